namespace UserData;

/// <summary>The world that was won last works for the player, up to a limit, until he collects.</summary>
public sealed class ColonyUserData : BaseUserData
{
    /// <summary>The player was told that the stores are full.</summary>
    public bool CheckRedDot;
    public int OccupiedWorldId;

    /// <summary>0 before there is a colony.</summary>
    public double StartTime;

    /// <summary>What the last collection left of each yield, because nobody gets half a thing.</summary>
    public float[] Rests = [];

    public bool HaveBeenStarted => StartTime > 0;

    /// <summary>Never negative, whatever was done to the clock.</summary>
    public double PassedTime => Math.Clamp(Utility.GetTime() - StartTime, 0, MaxSeconds);

    public double RemainTime => MaxSeconds - PassedTime;

    public double Progress => PassedTime / MaxSeconds;

    public Table.ColonyRewards ColonyRewardsTableData => Table.ColonyRewards.ItemMap[OccupiedWorldId];

    public Table.DefenseWorlds CurrentOccupiedDefenseWorldTableData => Table.DefenseWorlds.ItemMap[OccupiedWorldId];

    private static int MaxSeconds => GameSystem.Instance.UserData.Colony.ColonyRewardMaxSec;

    public override void KeepWithin(Limits limits)
    {
        StartTime = limits.Begun(StartTime);
        Rests = [.. (Rests ?? []).Select(static rest => rest is > 0f and < 1f ? rest : 0f)];
        OccupiedWorldId = limits.Within(OccupiedWorldId, HaveBeenStarted ? 1 : 0, Table.DefenseWorlds.Items[^1].Id);
    }

    public ColonyUserData Copy() => (ColonyUserData)MemberwiseClone();
}
