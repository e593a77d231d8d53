/*
 * Holds the troops by id and brings their ids, grades, levels and cyberware back within what the
 * game's tables know.
 */
namespace UserData;

/// <summary>What is kept of the player's troops.</summary>
public sealed class TroopUserData : BaseUserData
{
    /// <summary>By their ids, in the order in which they joined.</summary>
    public Dictionary<int, TroopData> TroopDataDic { get; set; } = [];

    public override void KeepWithin(Limits limits)
    {
        limits.Keep(TroopDataDic, Table.Troops.ItemMap.ContainsKey);
        foreach (var (id, troop) in TroopDataDic)
        {
            // Both bounds are the key, so the key decides: under key 7 only 7 is within range.
            troop.TroopId = limits.Within(troop.TroopId, id, id);
            troop.Grade = (GradeType)limits.Within((int)troop.Grade, 0, (int)GradeType.End - 1);
            troop.Level = limits.Within(troop.Level, 0, Table.LevelTroops.Items[^1].Level);
            // Must come before the loop: CyberWareTable looks the type up in the same map and
            // would throw on an unknown one.
            limits.Keep(troop.CyberWareDataList, static part => Table.CyberWare.ItemMap.ContainsKey(part.CyberWareType));
            foreach (var part in troop.CyberWareDataList)
                part.Level = limits.Within(part.Level, 0, part.CyberWareTable.MaxLevel);
        }
    }
}
