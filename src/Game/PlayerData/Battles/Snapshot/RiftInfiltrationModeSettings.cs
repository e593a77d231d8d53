using UserData;

namespace InGame;

/// <summary>Where a run in the rift stands.</summary>
public class RiftInfiltrationModeSettings : ModeSettings
{
    /// <summary>Nobody gets so far. The pay follows from these numbers, and each stone is spun.</summary>
    private const int Endless = 9999;

    /// <summary>None only in the record of somebody who has never entered the rift.</summary>
    public RiftModePlayerState MyPlayerState { get; set; } = null!;

    public List<WorldItemData> ExcavationItemList { get; set; } = [];

    /// <summary>The stage groups that were played last, the oldest first: they don't come again at once.</summary>
    public List<int> RecordStageIndexList { get; set; } = [];

    public int RiftStoneCount { get; set; }

    public float AddJackpotBonusPer { get; set; }

    /// <summary>The best wave before this run.</summary>
    public int BastWave { get; set; }

    public int TotalWave { get; set; }

    public override BaseModePlayerState BaseMyPlayerState => MyPlayerState;

    public Table.RiftInfiltration TableData => Table.RiftInfiltration.ItemMap[ModeTableId];

    public override void KeepWithin(Limits limits)
    {
        if (State == ModeState.None)
            return;
        ModeTableId = limits.Within(ModeTableId, 1, Table.RiftInfiltration.Items[^1].Id);
        Stage = limits.Within(Stage, 1, Endless);
        TotalWave = limits.Within(TotalWave, 0, Endless);
        RiftStoneCount = limits.Within(RiftStoneCount, -Endless, Endless);
    }

    public RiftInfiltrationModeSettings Copy()
    {
        var copy = Copy<RiftInfiltrationModeSettings>();
        copy.MyPlayerState = MyPlayerState?.Copy()!;
        copy.ExcavationItemList = [.. ExcavationItemList];
        copy.RecordStageIndexList = [.. RecordStageIndexList];
        return copy;
    }
}
