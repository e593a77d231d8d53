using UserData;

namespace InGame;

/// <summary>Where a run through a region stands.</summary>
public class DefenseModeSettings : ModeSettings
{
    /// <summary>None only in the record of somebody who has never entered a battle.</summary>
    public DefenseModePlayerState MyPlayerState { get; set; } = null!;

    /// <summary>The entry of the world map that it was entered from: 0 is the main region, the others are hot spots.</summary>
    public int Index { get; set; }

    public int RegionIndex { get; set; }

    /// <summary>The void factors that were planned when the run began.</summary>
    public WorldItemDataGroup WorldDropItemDic { get; set; } = new();

    /// <summary>Who has been met and is not met again.</summary>
    public List<int> NotOverlapMeetIdList { get; set; } = [];

    public int? SquadModuleGuideId { get; set; }

    /// <summary>How much of its last stage a beaten squad had won. Only there while it can still be revived.</summary>
    public float? UnpaidProgress { get; set; }

    public override BaseModePlayerState BaseMyPlayerState => MyPlayerState;

    public Table.DefenseWorlds TableData => Table.DefenseWorlds.ItemMap[ModeTableId];

    public Table.SquadModuleGuide? SquadModuleGuideData => Table.SquadModuleGuide.ItemMap.GetValueOrDefault(SquadModuleGuideId ?? 0);

    public override void KeepWithin(Limits limits)
    {
        if (State == ModeState.None)
            return;
        ModeTableId = limits.Within(ModeTableId, 1, Table.DefenseWorlds.Items[^1].Id);
        RegionIndex = limits.Within(RegionIndex, 0, TableData.InGameInfo.Count - 1);
        Index = limits.Within(Index, 0, Table.DefenseWorlds.HotSpotCount);
    }

    public DefenseModeSettings Copy()
    {
        var copy = Copy<DefenseModeSettings>();
        copy.MyPlayerState = MyPlayerState?.Copy()!;
        copy.WorldDropItemDic = WorldDropItemDic.Clone();
        copy.NotOverlapMeetIdList = [.. NotOverlapMeetIdList];
        return copy;
    }
}
