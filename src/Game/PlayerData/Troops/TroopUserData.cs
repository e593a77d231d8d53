namespace UserData;

/// <summary>What is kept of the player's troops.</summary>
public class TroopUserData
{
    /// <summary>By their ids.</summary>
    public Dictionary<int, TroopData> TroopDataDic { get; } = [];
}
