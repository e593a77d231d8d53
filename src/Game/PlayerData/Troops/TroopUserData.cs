namespace UserData;

/// <summary>What is kept of the player's troops.</summary>
public sealed class TroopUserData : BaseUserData
{
    /// <summary>By their ids, in the order in which they joined.</summary>
    public Dictionary<int, TroopData> TroopDataDic { get; set; } = [];

    public override void KeepWithin(Limits limits)
    {
        foreach (var (id, troop) in TroopDataDic)
        {
            troop.TroopId = limits.Within(troop.TroopId, id, id);
            troop.Grade = (GradeType)limits.Within((int)troop.Grade, 0, (int)GradeType.End - 1);
            troop.Level = limits.Within(troop.Level, 0, Table.LevelTroops.Items[^1].Level);
        }
    }
}
