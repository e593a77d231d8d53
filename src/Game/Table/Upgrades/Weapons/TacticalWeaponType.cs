namespace Quarnel.Generated;

/// <summary>How a tactical weapon hits.</summary>
public enum TacticalWeaponType { AreaStrike, PointDefense, PrecisionStrike }
