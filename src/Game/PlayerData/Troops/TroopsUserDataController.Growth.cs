namespace UserData;

public sealed partial class TroopsUserDataController
{
    /// <summary>Turns shards into experience.</summary>
    public bool TroopTraining(int troopId, TroopTrainingType troopTrainingType, int count, bool isSave)
    {
        if (count <= 0 || FindOrComplain(troopId) is not { } troop)
            return false;
        if (!UserData.PayItem(troopTrainingType == TroopTrainingType.MainShard ? troop.ShardCostType : Currency.ShardNormal, count))
            return false;

        AddExp(count * Table.Config.GetIntDataList("ExpIncreasePerShard").ElementAtOrDefault((int)troopTrainingType), troopId);
        if (isSave)
            Save();
        return true;
    }

    /// <summary>Each gets all of it. Levels are bought apart.</summary>
    public void AddExp(int exp, params int[]? troopIdArray)
    {
        if (troopIdArray is not { Length: > 0 })
            return;
        foreach (var troop in troopIdArray.Select(Find).OfType<TroopData>())
        {
            var couldLevelUp = troop.CanLevelUp;
            troop.Exp += exp;
            if (!couldLevelUp && troop.CanLevelUp)
                AddRedDot(RedDatStringKey.Barracks_TroopLevelUp, troop);
        }
        Save();
    }

    /// <summary>False when not all levels could be had. Those that were paid for stay.</summary>
    public bool LevelUp(int troopId, int addLevel)
    {
        if (Find(troopId) is not { } troop)
            return false;
        var gained = 0;
        while (gained < addLevel && BuyLevel(troop))
            gained++;
        if (gained > 0)
            FinishLevelUp(troop);
        return gained >= addLevel;
    }

    /// <summary>Only at the level cap, with the missions met and a grade left to reach.</summary>
    public bool GradeUp(int troopId)
    {
        if (Find(troopId) is not { CanGradeUp: true } troop)
            return false;
        troop.Grade++;
        RefreshMissionDataList(troopId);
        Save();
        return true;
    }

    /// <summary>Begins the missions for the next grade anew. Stops at the first troop that is below its level cap.</summary>
    public void RefreshMissionDataList(params int[] troopIds)
    {
        foreach (var troop in troopIds.Select(Find).OfType<TroopData>())
        {
            troop.MissionDataList.Clear();
            if (!troop.IsMaxLevel)
                return;
            if (Table.GradeTroops.GetGradeTroops(troop.TroopId, troop.Grade) is { } grade)
                troop.MissionDataList.AddRange(MissionData.Begin(grade.MissionInfoList, GameSystem));
            else if (troop.HasNextGrade)
                Log.Warning($"GradeTroops 테이블에 TroopId {troop.TroopId}가 존재하지 않습니다.");
        }
        Save();
    }

    /// <summary>Battles call this for every hit: while nothing moves it saves nothing.</summary>
    public void SetMission(MissionType type, int value, int count)
    {
        var (isAskedFor, isChanged) = (false, false);
        foreach (var troop in _data.TroopDataDic.Values)
        {
            foreach (var mission in troop.MissionDataList)
            {
                if (!CountsForTroops(mission, type, value) || !troop.IsMaxLevel)
                    continue;
                isAskedFor = true;
                isChanged |= mission.Advance(count, GameSystem);
            }

            // Also when it was met before: who has looked and not promoted is reminded.
            if (isAskedFor && troop.CanGradeUp)
                AddRedDot(RedDatStringKey.Barracks_TabElevate, troop);
        }
        if (isChanged)
            Save();
    }

    /// <summary>For tools: counts a mission as met.</summary>
    public void ClearMission(int troopId, int index)
    {
        if (Find(troopId) is not { } troop)
            return;
        troop.MissionDataList[index].CurrentCount = troop.MissionDataList[index].MissionInfo.Count;
        Save();
    }

    /// <summary>Unlike other holders, a troop takes no better grade for the one it asks for.</summary>
    private static bool CountsForTroops(MissionData mission, MissionType type, int value) =>
        mission.Matches(type, value)
        && (!MissionData.IsThreshold(type) || mission.MissionInfo.Value == -1 || mission.MissionInfo.Value == value);

    private bool BuyLevel(TroopData troop)
    {
        if (troop.Exp < troop.MaxExp)
            return Refuse("shortage_exp");
        if (troop.IsMaxLevel)
            return Refuse("toast_maximum_level");

        var level = troop.LevelTroopTable;
        if (!UserData.PayItem(level.LevelUpCostType, level.LevelUpCost, troop.ShardCostType, level.ShardCost))
            return false;
        troop.Level++;
        troop.Exp -= level.MaxExp;
        return true;
    }

    private void FinishLevelUp(TroopData troop)
    {
        if (troop.IsMaxLevel)
        {
            RefreshMissionDataList(troop.TroopId);
            if (troop.CanGradeUpLevel && troop.HasNextGrade)
                AddRedDot(RedDatStringKey.Barracks_TabElevate, troop);
        }
        RefreshCyberWare(troop.TroopId);
        GameSystem.Mission.SetMission(MissionType.TotalTroopLevelUp, troop.TroopId, 1);
        Save();
    }
}
