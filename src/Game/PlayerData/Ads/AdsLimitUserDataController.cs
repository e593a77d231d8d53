namespace UserData;

/// <summary>Counts advertisements against their limits, which start over each day or with each battle.</summary>
public sealed class AdsLimitUserDataController : BaseUserDataController<AdsLimitUserData>
{
    public int GetShowAdsCount(AdsLimitType type) => _data.Get(type)?.AdsShowCount ?? 0;

    public int GetLimitCount(AdsLimitType type) => Table.AdsLimit.ItemMap[type].LimitCount;

    public bool CanAds(AdsLimitType type) => !_data.Contains(type) || GetShowAdsCount(type) < GetLimitCount(type);

    public override void Refresh()
    {
        base.Refresh();
        foreach (var counter in GetCounters(LimitType.Day).Where(counter => Utility.HasDayPassed(counter.FirstTime, 1)))
            counter.AdsShowCount = 0;
    }

    public void OnEnterInGame()
    {
        foreach (var counter in GetCounters(LimitType.EnterInGame))
            counter.AdsShowCount = 0;
        Save();
    }

    /// <summary>Counts one that was watched.</summary>
    public void ShowAds(AdsLimitType type)
    {
        if (_data.Get(type) is not { } counter)
            _data.AdsLimitDataList.Add(counter = new AdsLimitData { Type = (int)type });
        counter.AdsShowCount++;
        counter.FirstTime = Math.Max(counter.FirstTime, Utility.GetTime()); // a clock set back must not make today begin twice
        Save();
    }

    private IEnumerable<AdsLimitData> GetCounters(LimitType reset)
        => _data.AdsLimitDataList.Where(counter => Table.AdsLimit.ItemMap.GetValueOrDefault(counter.AdsLimitType)?.ResetLimitType == reset);
}
