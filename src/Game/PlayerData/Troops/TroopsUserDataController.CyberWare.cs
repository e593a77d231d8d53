/*
 * Unlocks the cyberware parts of a troop, prices their levels and sells them. A part is unlocked
 * once the troop has a record of it, which RefreshCyberWare adds when the troop's level is high
 * enough. LevelUpCyberWare checks the cap, takes the payment, raises the level and saves;
 * AllLevelUpCyberWare only works out how many levels to ask it for. Stored levels are one lower
 * than those the player sees.
 */
namespace UserData;

public sealed partial class TroopsUserDataController
{
    public bool IsUnlockSlot(int troopId, CyberWareType cyberWareType) => FindPart(troopId, cyberWareType) != null;

    /// <summary>
    /// Asks about the level after addLevel more. With level 8 and a maximum of 10, 1 gives false
    /// and 2 gives true. A locked part gives false.
    /// </summary>
    public bool IsMaxLevelCyberWare(int troopId, CyberWareType cyberWareType, int addLevel = 0) =>
        FindPart(troopId, cyberWareType) is { } part && part.Level + addLevel >= part.CyberWareTable.MaxLevel;

    /// <summary>A copy; null while the part is locked.</summary>
    public CyberWareData? GetCyberWareData(int troopId, CyberWareType type) => FindPart(troopId, type)?.Copy();

    /// <summary>Copies of all its parts.</summary>
    public List<CyberWareData>? GetEquipCyberWaveList(int troopId) =>
        FindOrComplain(troopId)?.CyberWareDataList.ConvertAll(part => part.Copy());

    public Currency GetCyberWareLevelUpCostType(int troopId, CyberWareType type) => GetPart(troopId, type).CyberWareTable.CostType;

    /// <param name="level">The one to be left; -1 for the part's own.</param>
    public int GetCyberWareLevelUpCostCount(int troopId, CyberWareType type, int level = -1) =>
        Table.CostCyberWare.ItemMap[level == -1 ? GetPart(troopId, type).Level : level].CostCount;

    /// <summary>
    /// Each level is paid at the price of the one left behind: from level 3, two levels cost rows 3
    /// and 4. A negative addLevel costs 0, where Range itself would throw.
    /// </summary>
    public int GetCyberWareLevelUpTotalCostCount(int troopId, CyberWareType type, int addLevel) =>
        Enumerable.Range(GetPart(troopId, type).Level, Math.Max(addLevel, 0))
            .Sum(level => GetCyberWareLevelUpCostCount(troopId, type, level));

    /// <summary>Levels as the player counts them, from 1. A negative id stands for all troops.</summary>
    public int GetTotalCyberWareLevel(params int[] troopIdArray)
    {
        // Ids of troops that aren't owned drop out, and an id given twice counts twice.
        var troops = troopIdArray.Any(id => id < 0) ? TroopDataList : troopIdArray.Select(Find).OfType<TroopData>();
        return troops.SelectMany(troop => troop.CyberWareDataList).Sum(part => part.Level + 1);
    }

    /// <summary>
    /// The cast to int? makes Max answer null for a troop without parts instead of throwing, so the
    /// result is 0.
    /// </summary>
    public int GetSingleMaxCyberWareLevel(int troopId) => Find(troopId)?.CyberWareDataList.Max(part => (int?)part.Level + 1) ?? 0;

    /// <summary>Unlocks the parts that the troop's level allows. Who calls it saves.</summary>
    public void RefreshCyberWare(int troopTableId)
    {
        if (Find(troopTableId) is not { } troop)
            return;
        for (var i = 0; i < troop.CyberWareUnlockOrder.Count; i++)
        {
            // The two lists are paired by position: the third type in the troop's order opens at
            // the third unlock level. A negative level never opens, and a part already there is
            // skipped, so repeated calls add nothing.
            var (type, unlockLevel) = (troop.CyberWareUnlockOrder[i], Table.CyberWare.UnlockLevels[i]);
            if (troop.Has(type) || unlockLevel < 0 || troop.Level < unlockLevel)
                continue;
            troop.CyberWareDataList.Add(new CyberWareData(type));
            AddRedDot(RedDatStringKey.Barracks_CyberWare, troop);
            GameSystem.Mission.SetMission(MissionType.SingleLevelCyberWare, troopTableId, 1);
            GameSystem.Mission.SetMission(MissionType.TotalLevelCyberWare, troopTableId, 1);
        }
    }

    public bool LevelUpCyberWare(int troopId, CyberWareType type, int addLevel)
    {
        if (addLevel <= 0 || FindPartOrComplain(troopId, type) is not { } part)
            return false;
        // The last level to be left must lie below the cap, hence the - 1. From level 8 with a cap
        // of 10, two levels pass and three are refused as a whole.
        if (IsMaxLevelCyberWare(troopId, type, addLevel - 1))
            return Refuse("toast_maximum_level");
        // The price is reckoned from the present level, so this must come before the level is
        // raised.
        if (!Inventory.PayItem(part.CyberWareTable.CostType, GetCyberWareLevelUpTotalCostCount(troopId, type, addLevel)))
            return false;

        part.Level += addLevel;
        GameSystem.Mission.SetMission(MissionType.TotalLevelCyberWare, troopId, 1);
        GameSystem.Mission.SetMission(MissionType.SingleLevelCyberWare, troopId, 1);
        Save();
        return true;
    }

    /// <summary>Buys as many levels as the player can pay.</summary>
    public bool AllLevelUpCyberWare(int troopId, CyberWareType type)
    {
        if (FindPartOrComplain(troopId, type) is not { } part)
            return false;
        var held = Inventory.Currency.GetItemCount(part.CyberWareTable.CostType);
        var levels = 0;
        // The cap is tested first, so no price is looked up for leaving the highest level. With
        // prices 100, 150 and 200 and 300 held, it stops at 2, as three would cost 450.
        while (!IsMaxLevelCyberWare(troopId, type, levels) && GetCyberWareLevelUpTotalCostCount(troopId, type, levels + 1) <= held)
            levels++;

        // Where not even one can be had, asking for it tells the player why.
        return LevelUpCyberWare(troopId, type, Math.Max(levels, 1));
    }

    private CyberWareData? FindPart(int troopId, CyberWareType type) => Find(troopId)?.GetCyberWareData(type);

    /// <summary>
    /// For callers who know that the part is unlocked; the price methods throw through it
    /// otherwise.
    /// </summary>
    private CyberWareData GetPart(int troopId, CyberWareType type) =>
        FindPart(troopId, type) ?? throw new InvalidOperationException($"Troop {troopId} has no {type}");

    private CyberWareData? FindPartOrComplain(int troopId, CyberWareType type)
    {
        var part = FindPart(troopId, type);
        if (part == null)
            Log.Error($"Not Exist CyberWareData : {troopId} {type}");
        return part;
    }
}
