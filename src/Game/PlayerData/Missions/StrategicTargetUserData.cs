namespace UserData;

/// <summary>Where the player stands in the chain of a world's goals.</summary>
public sealed class StrategicTargetUserData : BaseUserData
{
    /// <summary>Of this group only.</summary>
    public List<int> ClearStrategicTargetIds { get; set; } = [];

    /// <summary>The reward for the current target as a whole.</summary>
    public bool IsRewardReceived { get; set; }

    /// <summary>The world that the chain belongs to.</summary>
    public int GroupId { get; set; } = 1;

    public int Index { get; set; }

    public List<MissionData> MissionDataList { get; set; } = [];

    public bool IsMissionSuccess => MissionDataList.TrueForAll(static mission => mission.IsMissionSuccess);

    public bool IsMissionRewardReceived => MissionDataList.TrueForAll(static mission => mission.IsRewardReceived);

    public override void KeepWithin(Limits limits)
    {
        GroupId = limits.Within(GroupId, 1, Table.StrategicTargets.GroupIdByData.Keys.Max());
        Index = limits.Within(Index, 0, int.MaxValue); // beyond the end of a chain that has grown shorter, Check leads back
        limits.Keep(MissionDataList, static mission => Enum.IsDefined(mission.MissionInfo.Type));
    }
}
