namespace Quarnel;

/// <summary>What the rover can call once enough enemies fell.</summary>
public enum RcrTacticalWeapon { None = -1, DropCover, OrbitalLaserStrike, AreaShelling }
