namespace UserData;

/// <summary>One of the four slots of the world map. The first always shows the main region.</summary>
public sealed record HotSpotData
{
    public int Index { get; set; }

    public int RegionIndex { get; set; }

    public double LockTime { get; set; }

    public double LockUntilTime { get; set; }

    public bool IsLock => LockUntilTime > Utility.GetTime();
}

/// <summary>How likely a region is to be drawn for a slot.</summary>
public sealed record HotSpotInfo
{
    public int RegionIndex { get; set; }

    public int Ratio { get; set; }
}
