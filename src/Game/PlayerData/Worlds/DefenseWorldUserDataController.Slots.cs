namespace UserData;

public sealed partial class DefenseWorldUserDataController
{
    /// <summary>What another region for a slot costs.</summary>
    public const int RefreshCrystals = 30;

    public const int MainRegionLockMinutes = 15;

    private const int SlotCount = Table.DefenseWorlds.HotSpotCount + 1;
    private const int NoRegion = -1;

    public HotSpotData GetIndexToHotSpotUserData(int index) => _data.GetHotSpotData(index);

    /// <summary>The slots themselves.</summary>
    public List<HotSpotData> GetHotSpotUserData() => [.. _data.HotSpotDataList ?? []];

    public bool IsActiveHotSpot(int index) => !GetIndexToHotSpotUserData(index).IsLock;

    public HotSpotInfo GetHotSpotInfoList(int regionIndex) => (_data.HotSpotInfoList ?? [])[regionIndex];

    /// <summary>A new world's map: its first regions, and the starting weights.</summary>
    public void FirstResetHotsPotData()
    {
        if (DefenseWorldTable is not { } world)
            return;
        var weights = Table.Config.GetIntDataList("HotSpotRationList");
        _data.HotSpotInfoList =
            [.. world.InGameInfo.Select((_, i) => new HotSpotInfo { RegionIndex = i, Ratio = weights.ElementAtOrDefault(i - 1) })];
        _data.HotSpotDataList = [.. Enumerable.Range(0, SlotCount).Select(i => new HotSpotData { Index = i, RegionIndex = i })];
        Save();
    }

    /// <summary>
    /// Earlier versions dealt less weight and left most of it with regions that are won, so that the next one took hours to
    /// come. Now it comes with the next victory.
    /// </summary>
    private void CheckHotSpotWeights()
    {
        var (regions, dealt) = (_data.HotSpotInfoList ?? [], Table.Config.GetIntDataList("HotSpotRationList").Sum());
        if (regions.Length == 0 || regions.Sum(static region => (long)region.Ratio) >= dealt)
            return;
        var least = HotSpotWeights.FromConfig().Min;
        var next = regions.Skip(1).FirstOrDefault(region => !IsWon(region) && !(IsOfTheFirst(region) && IsShown(region))) ?? regions[^1];
        foreach (var region in regions.Skip(1))
        {
            // From a region with the least weight a victory would send all that there is to the one behind it.
            region.Ratio = region == next ? dealt : IsShown(region) ? least + 1 : IsWon(region) || IsOfTheFirst(region) ? least : 0;
        }
        Save();

        bool IsShown(HotSpotInfo region) => _data.GetRegionIndexToHotSpotData(region.RegionIndex) != null;
        bool IsWon(HotSpotInfo region) => IsClearHotSpot(WorldTableId, region.RegionIndex);
        static bool IsOfTheFirst(HotSpotInfo region) => region.RegionIndex < SlotCount;
    }

    /// <summary>Draws all hot spots anew, by the weights as they are.</summary>
    public void ResetHotsPotData()
    {
        if (DefenseWorldTable == null)
            return;
        _data.HotSpotDataList = [new HotSpotData { RegionIndex = MainWorldIndex }];
        for (var i = 1; i < SlotCount; i++)
            _data.HotSpotDataList = [.. _data.HotSpotDataList, new HotSpotData { Index = i, RegionIndex = GetRandomHotSpotRegionIndex() }];
        Save();
    }

    /// <summary>One of the regions that no slot shows; -1 when all are shown.</summary>
    public int GetRandomHotSpotRegionIndex()
    {
        var candidates = _data.GetSleepingDataList();
        return candidates.ElementAtOrDefault(Utility.GetRandomIndexByRatio(candidates.Select(region => region.Ratio)))
            ?.RegionIndex ?? NoRegion;
    }

    /// <summary>Shortens a lock, always by the same time.</summary>
    /// <param name="isAds">The caller has shown a broadcast, so nothing is paid.</param>
    /// <param name="leftTimeM">The minutes to pay for.</param>
    public bool AccelHotSpot(int index, bool isAds, int leftTimeM)
    {
        var slot = GetIndexToHotSpotUserData(index);
        if (!isAds && !Inventory.AccelPayItem(leftTimeM))
            return false;
        slot.LockUntilTime = Utility.AddTimeM(slot.LockUntilTime, -Table.Config.GetIntData("AccelTimeM_Ads"));
        Save();
        return true;
    }

    /// <summary>Gives a hot spot another region.</summary>
    public bool RefreshConflictZone(int index, bool isAds)
    {
        var slot = GetIndexToHotSpotUserData(index);
        if (index == MainWorldIndex || _data.GetSleepingDataList().Count == 0)
            return false;
        if (!isAds && !UserData.PayItem(Currency.Crystal, RefreshCrystals))
            return false;
        slot.RegionIndex = GetRandomHotSpotRegionIndex();
        Save();
        return true;
    }

    /// <summary>A step of a clear; doesn't save.</summary>
    public void SetHotSpotLock(int index)
    {
        var factor = (UserData.Workshop.GetEffectValue(Technology.ConflictZoneCooltimeReduce) * -0.01f) + 1f;
        var minutes = index == MainWorldIndex ? MainRegionLockMinutes : Table.Config.GetIntData("HotSpotWaitTimeM");
        var slot = GetIndexToHotSpotUserData(index);
        slot.LockTime = Utility.GetTime();
        slot.LockUntilTime = slot.LockTime + (factor * minutes * 60f);
    }

    /// <summary>A step of a clear: shifts the weights and draws the slot's next region. Doesn't save.</summary>
    public void HotSpotRatioAdjust(int index)
    {
        var slot = GetIndexToHotSpotUserData(index);
        var cleared = slot.RegionIndex;
        if (!HotSpotWeights.FromConfig().Shift(_data.HotSpotInfoList ?? [], cleared))
            return;

        // A beginner always gets something else. Later the same region may come again.
        if (WorldTableId > 1)
            slot.RegionIndex = NoRegion;
        var drawn = GetRandomHotSpotRegionIndex();
        slot.RegionIndex = drawn == NoRegion ? cleared : drawn;
    }
}
