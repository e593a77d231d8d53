namespace UserData;

/// <summary>A troop that the player owns.</summary>
public sealed record TroopData(int TroopId)
{
    public int TroopId { get; set; } = TroopId;

    public GradeType Grade { get; set; } = GradeType.Common;

    /// <summary>From 0.</summary>
    public int Level { get; set; }

    /// <summary>Within this level. What is more than it needs is carried over.</summary>
    public int Exp { get; set; }

    public List<CyberWareData> CyberWareDataList { get; set; } = [];

    /// <summary>What it has to show for the next grade. Empty below the level cap.</summary>
    public List<MissionData> MissionDataList { get; set; } = [];

    public Table.Troops TroopTable => Table.Troops.ItemMap[TroopId];

    public Table.LevelTroops LevelTroopTable => Table.LevelTroops.ItemMap[Level];

    /// <summary>Negative on a level that can't be left.</summary>
    public int MaxExp => LevelTroopTable.MaxExp;

    public bool IsMaxExp => MaxExp > 0 && Exp >= MaxExp;

    public bool IsMaxLevel => CheckIsMaxLevel(Level);

    public bool CanLevelUp => IsMaxExp && !IsMaxLevel;

    public bool CanGradeUpLevel => Level >= GradeMaxLevels.ElementAtOrDefault((int)Grade);

    public bool HasNextGrade => (int)Grade + 1 < GradeMaxLevels.Count;

    public bool IsMissionSuccess => MissionDataList.TrueForAll(static mission => mission.IsMissionSuccess);

    public bool CanGradeUp => HasNextGrade && CanGradeUpLevel && IsMissionSuccess;

    public IReadOnlyList<CyberWareType> CyberWareUnlockOrder => TroopTable.CyberWareUnlockOrder;

    public Currency ShardCostType => Table.Troops.GetUpgradeCostType(TroopId);

    public List<string> TotalEquipInventoryUidList => [.. CyberWareDataList.SelectMany(part => part.EquipSlotChipUid)];

    private static IReadOnlyList<int> GradeMaxLevels => Table.Config.GetIntDataList("GradeMaxLevels");

    public int GetMaxLevel() => Math.Min(GradeMaxLevels[(int)Grade], Table.LevelTroops.Items.Last(static row => row.MaxExp > 0).Level + 1);

    /// <summary>What is missing for so many levels more; negative when it has more than that.</summary>
    public int GetExpForLevels(int levels) =>
        Enumerable.Range(Level, levels).Sum(level => Table.LevelTroops.ItemMap.GetValueOrDefault(level)?.MaxExp ?? 0) - Exp;

    public bool CheckIsMaxLevel(int level) => level >= GetMaxLevel() || Table.LevelTroops.ItemMap[level].MaxExp < 0;

    public CyberWareData? GetCyberWareData(CyberWareType type) => CyberWareDataList.Find(part => part.CyberWareType == type);

    public int GetCyberWareLevel(CyberWareType type) => CyberWareDataList.First(part => part.CyberWareType == type).Level;

    public bool Has(CyberWareType type) => GetCyberWareData(type) != null;

    /// <summary>Shares both lists.</summary>
    public TroopData Copy() => this with { };
}
