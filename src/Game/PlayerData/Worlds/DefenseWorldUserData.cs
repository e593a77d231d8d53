namespace UserData;

/// <summary>The player's way through the worlds, and the map of the one he is in.</summary>
public sealed class DefenseWorldUserData : BaseUserData
{
    /// <summary>The worlds whose main region was won.</summary>
    public List<int> ClearWorldTableIds { get; set; } = [];

    public List<HotSpotProgressData> HotSpotProgressDataList { get; set; } = [];

    /// <summary>The level of the hardest region that was won in this world.</summary>
    public int ClearMaxHotSpotLevel { get; set; }

    public int WorldTableId { get; set; } = 1;

    /// <summary>By slot. Null until the map is dealt.</summary>
    public HotSpotData[]? HotSpotDataList { get; set; }

    /// <summary>By region. Null until the map is dealt.</summary>
    public HotSpotInfo[]? HotSpotInfoList { get; set; }

    public bool IsLastHotSpotSuccess { get; set; }

    public Table.DefenseWorlds? DefenseWorldTable => Table.DefenseWorlds.ItemMap.GetValueOrDefault(WorldTableId);

    public int WonRegionCount => HotSpotProgressDataList.Count(static region => region.IsClear);

    public HotSpotData GetHotSpotData(int index) => (HotSpotDataList ?? [])[index];

    public HotSpotInfo? GetHotSpotInfo(int regionIndex) => HotSpotInfoList?.ElementAtOrDefault(regionIndex);

    public HotSpotData? GetRegionIndexToHotSpotData(int regionIndex) =>
        HotSpotDataList?.FirstOrDefault(slot => slot.RegionIndex == regionIndex);

    public bool CanEnter(int index) => GetHotSpotData(index) is { RegionIndex: >= 0, IsLock: false };

    /// <summary>The regions that no slot shows.</summary>
    public List<HotSpotInfo> GetSleepingDataList() =>
        [.. (HotSpotInfoList ?? []).Where(region => GetRegionIndexToHotSpotData(region.RegionIndex) == null)];

    public HotSpotProgressData? GetHotSpotProgressData(int worldTableId, int regionIndex) =>
        HotSpotProgressDataList.Find(region => region.WorldTableId == worldTableId && region.RegionIndex == regionIndex);

    /// <summary>True when the player has never come so far in a region that he hasn't won.</summary>
    public bool SetEnterHotSpotProgressData(int worldTableId, int regionIndex, int enterStage)
    {
        var region = GetHotSpotProgressData(worldTableId, regionIndex);
        if (region != null && (region.IsClear || region.EnterStage >= enterStage))
            return false;
        region ??= AddProgress(worldTableId, regionIndex, clearStage: regionIndex - 1);
        region.EnterStage = enterStage;
        return true;
    }

    /// <summary>Books a battle that was won or lost. That is always a change.</summary>
    public bool SetHotSpotProgressData(int worldTableId, int regionIndex, int clearStage, bool isClear)
    {
        IsLastHotSpotSuccess = isClear;
        var region = GetHotSpotProgressData(worldTableId, regionIndex) ?? AddProgress(worldTableId, regionIndex, clearStage);
        if (isClear)
        {
            region.IsClear = true;
            region.ClearStage = clearStage;
            region.ClearCount++;
            return true;
        }
        region.FailCount++;
        if (!region.IsClear)
            region.ClearStage = Math.Max(region.ClearStage, clearStage);
        return true;
    }

    public override void KeepWithin(Limits limits)
    {
        WorldTableId = limits.Within(WorldTableId, 1, Table.DefenseWorlds.Items[^1].Id);
        var regionCount = DefenseWorldTable!.InGameInfo.Count;
        if (HotSpotInfoList is { } dealt
            && dealt.Length != limits.Within(dealt.Length, regionCount, regionCount, $"{nameof(HotSpotInfoList)}.Length"))
        {
            HotSpotInfoList =
                [.. Enumerable.Range(0, regionCount).Select(i => dealt.ElementAtOrDefault(i) ?? new HotSpotInfo { RegionIndex = i })];
        }
        var longestLock = Math.Max(Table.Config.GetIntData("HotSpotWaitTimeM"), DefenseWorldUserDataController.MainRegionLockMinutes);
        foreach (var (index, slot) in (HotSpotDataList ?? []).Index())
        {
            slot.Index = limits.Within(slot.Index, index, index);
            // One that is gone gives way to one that no other slot shows.
            var last = slot.RegionIndex >= regionCount && GetSleepingDataList() is [.., var free] ? free.RegionIndex : regionCount - 1;
            slot.RegionIndex = limits.Within(slot.RegionIndex, Math.Min(index, 1), index == 0 ? 0 : last);
            slot.LockTime = limits.Begun(slot.LockTime);
            slot.LockUntilTime = limits.Due(slot.LockUntilTime, longestLock);
        }
    }

    internal HotSpotProgressData AddProgress(int worldTableId, int regionIndex, int clearStage)
    {
        var region = new HotSpotProgressData { WorldTableId = worldTableId, RegionIndex = regionIndex, ClearStage = clearStage };
        HotSpotProgressDataList.Add(region);
        return region;
    }
}
