namespace UserData;

/// <summary>What the forge asks for and what it pays.</summary>
/// <param name="id">The pattern it was made from.</param>
public sealed class MatForgeRequestData(int id, List<MatRequestData> matRequestDataList, int rewardId, int rewardCount)
{
    public int Id { get; set; } = id;

    /// <summary>The player has looked at it.</summary>
    public bool IsOpen { get; set; }

    /// <summary>When the search for it began; -1 when there was none.</summary>
    public double FindTime { get; set; } = -1;

    public List<MatRequestData> MatRequestDataList { get; set; } = matRequestDataList;

    public int RewardId { get; set; } = rewardId;

    public int RewardCount { get; set; } = rewardCount;

    public int RequestFindTimeM => Table.Config.GetIntData("MatForgeRequestFindTimeM");

    public double FindTimeUntil => Utility.AddTimeM(FindTime, RequestFindTimeM);

    /// <summary>Seconds of the search; 0 or less when it is over.</summary>
    public double RemainTime => FindTime > 0 ? FindTimeUntil - Utility.GetTime() : 0;

    public bool CanOpen => RemainTime <= 0;

    public Table.MatForge MatForgeTable => Table.MatForge.ItemMap[Id];
}
