namespace UserData;

/// <summary>What is kept of the player's troops.</summary>
public sealed class TroopUserData : BaseUserData
{
    /// <summary>By their ids, in the order in which they joined.</summary>
    public Dictionary<int, TroopData> TroopDataDic { get; set; } = [];
}
