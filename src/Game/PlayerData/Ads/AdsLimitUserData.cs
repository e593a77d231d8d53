namespace UserData;

/// <summary>How many advertisements were watched, for each use that ever had one.</summary>
public sealed class AdsLimitUserData : BaseUserData
{
    public List<AdsLimitData> AdsLimitDataList { get; set; } = [];

    public AdsLimitData? Get(AdsLimitType type) => AdsLimitDataList.Find(counter => counter.AdsLimitType == type);

    public bool Contains(AdsLimitType type) => Get(type) != null;

    public override void KeepWithin(Limits limits) =>
        AdsLimitDataList.ForEach(counter => counter.FirstTime = limits.Daily(counter.FirstTime));
}

public sealed class AdsLimitData
{
    public int Type { get; set; }

    /// <summary>When the latest was watched.</summary>
    public double FirstTime { get; set; }

    /// <summary>Since the last reset.</summary>
    public int AdsShowCount { get; set; }

    public AdsLimitType AdsLimitType => (AdsLimitType)Type;
}
