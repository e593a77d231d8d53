namespace UserData;

public sealed class UserGuideData : BaseUserData
{
    public SquadModuleGuidData SquadModule = new();

    public UserGuideData Copy()
    {
        var copy = (UserGuideData)MemberwiseClone();
        copy.SquadModule = new SquadModuleGuidData { FinishedGroupIds = [.. SquadModule.FinishedGroupIds] };
        return copy;
    }
}

public sealed class SquadModuleGuidData
{
    /// <summary>The guides with which a battle was won.</summary>
    public List<int> FinishedGroupIds = [];
}

/// <summary>A guide steers a battle's offers towards modules that work together, until the player has won with them once.</summary>
public sealed class UserGuideDataController : BaseUserDataController<UserGuideData>
{
    public override bool UseNet => false;

    public UserGuideData OriginData => _data;

    public UserGuideData CopyData => _data.Copy();

    public void SetFinishSquadModuleGroupId(int groupId)
    {
        _data.SquadModule.FinishedGroupIds.Add(groupId);
        Save();
    }

    /// <param name="stageId">The index of the region.</param>
    public List<Table.SquadModuleGuide> GetGuideDataSetList(IReadOnlyList<int> troopIds, int worldId, int stageId) =>
    [
        .. Table.SquadModuleGuide.Items
            .Where(guide => guide.TargetWorld == worldId && guide.TargetStage.Contains(stageId) && troopIds.Contains(guide.TroopId))
            .Where(guide => !_data.SquadModule.FinishedGroupIds.Contains(guide.Id)),
    ];
}
