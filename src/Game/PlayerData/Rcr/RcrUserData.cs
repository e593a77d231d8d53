namespace UserData;

/// <summary>The player's rover, and what it has to do for its next level.</summary>
public sealed class RcrUserData : BaseUserData
{
    public RcrData RcrData { get; set; } = new();

    public List<MissionData> MissionDataList { get; set; } = [];

    public bool IsMissionClear => MissionDataList.TrueForAll(static mission => mission.IsMissionSuccess);
}
