namespace UserData;

/// <summary>Counts advertisements against their limits, which start over each day or with each battle.</summary>
public sealed class AdsLimitUserDataController : BaseUserDataController<AdsLimitUserData>
{
    public int GetShowAdsCount(AdsLimitType type) => Find(type)?.AdsShowCount ?? 0;

    public int GetLimitCount(AdsLimitType type) => Table.AdsLimit.ItemMap[type].LimitCount;

    public bool CanAds(AdsLimitType type) => !_data.Contains(type) || GetShowAdsCount(type) < GetLimitCount(type);

    public void OnEnterInGame()
    {
        foreach (var counter in _data.AdsLimitDataList.Where(counter => IsResetBy(LimitType.EnterInGame, counter.AdsLimitType)))
            counter.AdsShowCount = 0;
        Save();
    }

    /// <summary>Counts one that was watched.</summary>
    public void ShowAds(AdsLimitType type)
    {
        if (Find(type) is not { } counter)
            _data.AdsLimitDataList.Add(counter = new AdsLimitData { Type = (int)type });
        counter.AdsShowCount++;
        counter.FirstTime = Math.Max(counter.FirstTime, Utility.GetTime()); // a clock set back must not make today begin twice
        Save();
    }

    private static bool IsResetBy(LimitType reset, AdsLimitType type) => Table.AdsLimit.ItemMap.GetValueOrDefault(type)?.ResetLimitType == reset;

    /// <summary>The day is looked at here and not at a scene's enter: midnight may pass in the lobby.</summary>
    private AdsLimitData? Find(AdsLimitType type)
    {
        var counter = _data.Get(type);
        if (counter != null && IsResetBy(LimitType.Day, type) && Utility.HasDayPassed(counter.FirstTime, 1))
            counter.AdsShowCount = 0;
        return counter;
    }
}
