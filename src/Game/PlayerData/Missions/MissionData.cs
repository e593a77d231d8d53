namespace UserData;

/// <summary>A mission and how far it has come. Troops, strategic targets and the rover keep theirs in their records.</summary>
public sealed record MissionData
{
    /// <summary>Its place among its holder's missions.</summary>
    public int Index { get; set; }

    public MissionInfo MissionInfo { get; set; } = new();

    public int CurrentCount { get; set; }

    public bool IsRewardReceived { get; set; }

    public bool IsMissionSuccess => CurrentCount >= MissionInfo.Count;

    /// <summary>New missions; those that measure a state begin at what the player has already.</summary>
    public static List<MissionData> Begin(IEnumerable<MissionInfo> infos, GameSystem gameSystem)
    {
        var missions = infos.Select((info, index) => new MissionData { Index = index, MissionInfo = info }).ToList();
        missions.ForEach(mission => mission.RefreshCurrentCount(gameSystem));
        return missions;
    }

    public static MissionData[] GetMissionDataArray(List<MissionData> missionDataList, MissionType type, int value) =>
        [.. missionDataList.Where(mission => mission.Matches(type, value))];

    /// <summary>Whether the value of such a mission is a grade, which better ones meet too.</summary>
    public static bool IsThreshold(MissionType type) =>
        type is MissionType.GradeMonsterKill or MissionType.UpgradeChipGet or MissionType.UpgradeChipEquip;

    public bool Matches(MissionType type, int value)
    {
        if (MissionInfo.Type != type)
            return false;

        // The clear of a world is reported without naming it: the mission looks for itself whether it was its own.
        if (MissionInfo.Value == -1 || type == MissionType.MainWorldClear)
            return true;
        return IsThreshold(type) ? value >= MissionInfo.Value : value == MissionInfo.Value;
    }

    /// <summary>Counts a report; true when that changed the progress.</summary>
    public bool Advance(int count, GameSystem gameSystem)
    {
        var before = CurrentCount;
        CurrentCount = (int)Math.Max(0, Math.Min((long)CurrentCount + count, MissionInfo.Count));
        RefreshCurrentCount(gameSystem);
        return CurrentCount != before;
    }

    /// <summary>One that has paid stays met, even if the player takes off the chips that it counted.</summary>
    public void RefreshCurrentCount(GameSystem gameSystem) =>
        CurrentCount = IsRewardReceived ? MissionInfo.Count : Math.Min(Measure(gameSystem.UserData) ?? CurrentCount, MissionInfo.Count);

    /// <summary>Null for a mission that counts reports.</summary>
    private int? Measure(UserDataSystem records)
    {
        var value = MissionInfo.Value;
        var inventory = records.InventorySystem;
        return MissionInfo.Type switch
        {
            MissionType.MainWorldClear => records.DefenseWorld.IsClearHotSpot(value) ? 1 : 0,
            MissionType.TotalTechCount => records.Workshop.AllLearnTechCount,
            MissionType.TotalLabCount => records.Lab.AllEvolutionCount,
            MissionType.LevelUpMutation => records.Lab.GetTotalUpgradeLevel(value),
            MissionType.TotalTroopLevelUp => records.Troops.TotalLevelUp,
            MissionType.TotalMutationFinalUpgrade => records.Lab.AllFinalEvolutionCount,
            MissionType.SingleLevelCyberWare => records.Troops.GetSingleMaxCyberWareLevel(value),
            MissionType.TotalLevelCyberWare => records.Troops.GetTotalCyberWareLevel(value),
            MissionType.TotalLevelOfOwnedWeapons => inventory.Weapon.GetTotalLevel(value, WeaponType.None),
            MissionType.PrimaryWeaponLevel => inventory.Weapon.GetTotalLevel(value, WeaponType.PrimaryWeapon),
            MissionType.UpgradeChipEquip => records.Troops.GetEquipChipOfGradeOrHigherCount((GradeType2)value),
            MissionType.TotalRcrGearLevelUp => inventory.RcrBaseWeapon.TotalLevel + inventory.RcrTacticalWeapon.TotalLevel,
            _ => null,
        };
    }
}
