namespace InGame;

/// <summary>What the rover can call in a battle.</summary>
public class TacticalWeaponSettings
{
    public TacticalWeaponSettings()
    {
    }

    public TacticalWeaponSettings(UserData.TacticalWeapon weapon) => (DataId, Level) = (weapon.DataId, weapon.Level);

    public RcrTacticalWeapon DataId { get; set; }

    public int Level { get; set; }

    /// <summary>How full its gauge is.</summary>
    public float Point { get; set; }

    public int UseCount { get; set; }

    public TacticalWeaponSettings Copy() => (TacticalWeaponSettings)MemberwiseClone();
}
