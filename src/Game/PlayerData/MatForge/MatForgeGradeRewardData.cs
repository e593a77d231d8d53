namespace UserData;

/// <summary>A gauge that deliveries of one grade fill. Full, it pays once.</summary>
public sealed class MatForgeGradeRewardData(int grade)
{
    public int Grade { get; set; } = grade;

    /// <summary>It counts on beyond <see cref="MaxCount"/>.</summary>
    public int Count { get; set; }

    public bool IsRewardReceived { get; set; }

    public int MaxCount => Table.Config.GetIntData("MatForgeGradeRewardMaxCount");

    public bool CanReward => Count >= MaxCount && !IsRewardReceived;

    public int RewardItemId => Table.Config.GetIntDataList("MatForgeGradeRewards")[Grade];

    public GradeType GradeType => (GradeType)Grade;
}
