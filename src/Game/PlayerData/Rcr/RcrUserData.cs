namespace UserData;

/// <summary>The player's rover, and what it has to do for its next level.</summary>
public sealed class RcrUserData : BaseUserData
{
    public RcrData RcrData { get; set; } = new();

    public List<MissionData> MissionDataList { get; set; } = [];

    public override void KeepWithin(Limits limits) =>
        RcrData.Level = limits.Within(RcrData.Level, 0, Table.LevelRcr.Items[^1].Level);

    public bool IsMissionClear => MissionDataList.TrueForAll(static mission => mission.IsMissionSuccess);
}
