namespace UserData;

/// <summary>How the player has fared in a region. Stages count from 0.</summary>
public sealed record HotSpotProgressData
{
    public int WorldTableId { get; set; }

    public int RegionIndex { get; set; }

    /// <summary>Won once, or part of a world that was.</summary>
    public bool IsClear { get; set; }

    /// <summary>The best of the lost attempts; -1 after a clear.</summary>
    public int ClearStage { get; set; }

    public int EnterStage { get; set; }

    public int ClearCount { get; set; }

    public int FailCount { get; set; }
}
