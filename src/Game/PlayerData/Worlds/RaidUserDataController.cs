namespace UserData;

/// <summary>A raid pays like a victory in a region that was won before, without the battle.</summary>
public sealed class RaidUserDataController : BaseUserDataController<RaidUserData>
{
    public int BaseRaidCount => IsLearned ? Table.Config.GetIntData("BaseRaidCount") : 0;

    public int MaxPowerRaidCount => BaseRaidCount + UserData.Workshop.GetLearnTechCount(Technology.RaidTicketLimitUp);

    public int MaxAdsRaidCount => IsLearned ? UserData.AdsLimit.GetLimitCount(AdsLimitType.Raid) : 0;

    public int MaxRaidCount => MaxAdsRaidCount + MaxPowerRaidCount;

    public int AvailablePowerCount => MaxPowerRaidCount - UsedToday;

    public int AvailableCount => MaxRaidCount - UsedToday - UserData.AdsLimit.GetShowAdsCount(AdsLimitType.Raid);

    private bool IsLearned => UserData.Workshop.HasLearnTechCount(Technology.RaidOpsUnlock);

    /// <summary>Midnight may pass in the lobby.</summary>
    private int UsedToday
    {
        get
        {
            CheckRaidCount();
            return _data.UseRaidCount;
        }
    }

    public bool IsClearRegion(int regionIndex) => _data.ClearRegionIndex.Contains(regionIndex);

    public bool IsOpenRaid(int regionIndex) => IsLearned && IsClearRegion(regionIndex);

    public bool CanRaid(int regionIndex) => IsOpenRaid(regionIndex) && AvailableCount > 0;

    public void SetClearRegionIndex(int regionIndex)
    {
        if (IsClearRegion(regionIndex))
            return;
        _data.ClearRegionIndex.Add(regionIndex);
        Save();
    }

    public void ResetClearRegionIndex()
    {
        _data.ClearRegionIndex.Clear();
        Save();
    }

    public void CheckRaidCount()
    {
        if (Utility.HasDayPassed(_data.LastRaidTime, 1))
            _data.UseRaidCount = 0;
    }

    /// <summary>The caller has paid the region's power.</summary>
    /// <param name="index">A slot of the world map.</param>
    public void UseRaid(int index)
    {
        var region = UserData.DefenseWorld.GetIndexToInGameInfo(index);
        if (!CanRaid(region.RegionIndex))
            return;
        OnRaid(index, region);
        _data.UseRaidCount++;
        Save();
    }

    /// <summary>The caller has shown a broadcast.</summary>
    public void UseRaidAds(int index)
    {
        var region = UserData.DefenseWorld.GetIndexToInGameInfo(index);
        if (IsOpenRaid(region.RegionIndex))
            OnRaid(index, region);
    }

    public void OnRaid(int index, InGameInfo inGameInfo)
    {
        CheckRaidCount();

        // A clock that was set back must not bring the same midnight again.
        _data.LastRaidTime = Math.Max(_data.LastRaidTime, Utility.GetTime());

        var drops = new Dictionary<int, float> { [Table.Items.GetItem(Currency.VoidFactor)!.Id] = DrawVoidFactors(inGameInfo) };
        UserData.ClearDefenseWorldRegion(index, null, UserData.Workshop.GetEffectValue(Technology.MetalGainUp), drops);
        UserData.ShowDefenseWorldRewardPopup(() => UserData.Profile.CheckLevel().Forget()).Forget(); // no new lobby will see to that

        // The clear has counted already: a raid is worth two.
        GameSystem.Mission.SetMission(MissionType.HotSpotTry, inGameInfo.RegionIndex, 1);
        GameSystem.Mission.SetMission(MissionType.HotSpotClear, inGameInfo.RegionIndex, 1);
        Announce(LobbyEventType.RaidUse, index);
    }

    private int DrawVoidFactors(InGameInfo region)
    {
        var lab = UserData.Lab.GetLabData();
        var finds = Utility.GetRandomRange(region.RewardTableData.VoidFactorCount[0], region.RewardTableData.VoidFactorCount[1]);
        return Enumerable.Range(0, finds).Sum(_ => Utility.GetRandomRange(lab.VoidFactorMin, lab.VoidFactorMax));
    }
}
