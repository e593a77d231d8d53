namespace UserData;

/// <summary>A troop's weapon that the player owns.</summary>
public class WeaponInfo
{
    public Weapon Id { get; set; }

    public int Level { get; set; }
}
