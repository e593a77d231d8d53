namespace UserData;

/// <summary>A troop that the player owns.</summary>
public partial record TroopData(int TroopId)
{
    public int TroopId { get; set; } = TroopId;

    public GradeType Grade { get; set; } = GradeType.Common;

    public int Level { get; set; }
}
