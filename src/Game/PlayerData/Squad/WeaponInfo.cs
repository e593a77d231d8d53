namespace UserData;

/// <summary>A troop's weapon that the player owns.</summary>
public sealed class WeaponInfo
{
    public WeaponInfo()
    {
    }

    public WeaponInfo(Weapon id, int level) => (Id, Level) = (id, level);

    public Weapon Id { get; set; }

    /// <summary>From 0.</summary>
    public int Level { get; set; }

    public WeaponInfo Copy() => new(Id, Level);
}
