namespace UserData;

/// <summary>What is saved of a run in the rift. The rift mode answers.</summary>
public interface IRiftRun
{
    RiftModePlayerState MyPlayerState { get; }

    Table.RiftInfiltration RiftInfiltrationTableData { get; }

    int CurrentStageNum { get; }

    float InGameModePlayTime { get; }

    int KillPointToSquareModuleCount { get; }

    int RiftStoneCount { get; }

    float AddJackpotBonusPer { get; }

    IReadOnlyList<int> RecordStageIndexList { get; }

    IReadOnlyList<WorldItemData> ExcavationItemList { get; }

    int GetTotalWave();
}
