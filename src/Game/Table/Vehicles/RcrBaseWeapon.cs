namespace Quarnel;

/// <summary>What the rover itself is armed with.</summary>
public enum RcrBaseWeapon { None = -1, KineticCannon, ExternalArmor, ShieldingField }
