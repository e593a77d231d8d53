namespace Quarnel.Generated;

/// <summary>The kind of weapon that a squad module improves.</summary>
public enum SquadModuleTag { PrimaryWeapon, Sidearms, SpecialWeapon }
