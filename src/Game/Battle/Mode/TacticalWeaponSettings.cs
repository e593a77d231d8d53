namespace InGame;

/// <summary>What the rover can call in a battle.</summary>
public class TacticalWeaponSettings
{
    public RcrTacticalWeapon DataId { get; set; }

    public int Level { get; set; }

    /// <summary>How full its gauge is.</summary>
    public float Point { get; set; }

    public int UseCount { get; set; }
}
