namespace UserData;

/// <summary>A weapon of the rover that the player owns.</summary>
public sealed class RcrBaseWeaponInfo
{
    public RcrBaseWeaponInfo()
    {
    }

    public RcrBaseWeaponInfo(RcrBaseWeapon id, int level) => (Id, Level) = (id, level);

    public RcrBaseWeapon Id { get; set; }

    /// <summary>From 0.</summary>
    public int Level { get; set; }

    public RcrBaseWeaponInfo Copy() => new(Id, Level);
}
