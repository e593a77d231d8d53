namespace UserData;

/// <summary>The world before the current one works for the player, up to a limit, until he collects.</summary>
public sealed class ColonyUserData : BaseUserData
{
    /// <summary>The player was told that the stores are full.</summary>
    public bool CheckRedDot;
    public int OccupiedWorldId;

    /// <summary>0 before there is a colony.</summary>
    public double StartTime;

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
        OccupiedWorldId = limits.Within(OccupiedWorldId, HaveBeenStarted ? 1 : 0, Table.DefenseWorlds.Items[^1].Id);
    }

    public ColonyUserData Copy() => (ColonyUserData)MemberwiseClone();
}
