namespace UserData;

/// <summary>A weapon of the rover that the player owns.</summary>
public class RcrBaseWeaponInfo
{
    /// <summary>The row of <c>Table.RcrWeapons</c>.</summary>
    public string Id { get; set; } = "";

    public int Level { get; set; }
}
