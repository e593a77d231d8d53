namespace UserData;

/// <summary>Where the player may raid, and how often he has today.</summary>
public sealed class RaidUserData : BaseUserData
{
    /// <summary>The regions won in the current world.</summary>
    public List<int> ClearRegionIndex { get; set; } = [];

    public double LastRaidTime { get; set; }

    public override void KeepWithin(Limits limits) => LastRaidTime = limits.Daily(LastRaidTime);

    /// <summary>Raids paid with power. Those for a broadcast are counted with the broadcasts.</summary>
    public int UseRaidCount { get; set; }
}
