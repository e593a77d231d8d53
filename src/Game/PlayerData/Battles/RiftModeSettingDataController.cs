/*
 * Keeps the record of a rift run. Save writes the run's whole standing when a stage begins, and
 * SaveSpin then changes only what a spin has touched. A resumed battle is entered with CopyData,
 * while a lost one is paid from the record alone, so its pay counts what stood at the last save.
 */
namespace UserData;

public sealed class RiftModeSettingDataController : ModeSettingDataController<RiftInfiltrationModeSettings>
{
    protected override ModeType Mode => ModeType.Rift;

    /// <summary>
    /// The base check comes first: IsRiftSound reads the rift's files and shows a toast on failure,
    /// which must not happen without a run to resume.
    /// </summary>
    public override bool CanReconnect() => base.CanReconnect() && UserData.IsRiftSound(_data.ModeTableId);

    public override RiftInfiltrationModeSettings GetCopy(RiftInfiltrationModeSettings settings) => settings.Copy();

    /// <summary>At the beginning of each stage.</summary>
    public void Save(IRiftRun mode) => Change(settings =>
    {
        settings.Stage = mode.CurrentStageNum;
        settings.ModeTableId = mode.RiftInfiltrationTableData.Id;
        settings.RiftStoneCount = mode.RiftStoneCount;
        settings.AddJackpotBonusPer = mode.AddJackpotBonusPer;
        // A list of its own, so that what the run adds later doesn't reach the record before the
        // next save.
        settings.RecordStageIndexList = [.. mode.RecordStageIndexList];
        settings.MyPlayerState = mode.MyPlayerState.Copy();
        settings.PlayTime = mode.InGameModePlayTime;
        settings.KillPointToSquareModuleCount = mode.KillPointToSquareModuleCount;
        settings.ExcavationItemList = [.. mode.ExcavationItemList];
        settings.TotalWave = mode.GetTotalWave();
    });

    /// <summary>
    /// A prize is had at once, and so is its price. The stage's own stones aren't saved yet, so there may be fewer than none:
    /// a stage that begins again brings them once more.
    /// </summary>
    public void SaveSpin(IRiftRun mode, int price) => Change(settings =>
    {
        // Subtracts from the saved count instead of taking the mode's. With 2 saved, 4 found since
        // and a price of 5, the record holds -3; the replayed stage's 4 make it 1.
        settings.RiftStoneCount -= price;
        settings.AddJackpotBonusPer = mode.AddJackpotBonusPer;
        settings.ExcavationItemList = [.. mode.ExcavationItemList];
    });

    protected override Task EnterBattle() => InGameRiftInfiltrationScene.Enter(new EnterInGameRiftInfiltrationData(CopyData));

    protected override Task PayLostBattle()
    {
        // The tank's value is in percent, the parameter a share: 20 becomes 0.2.
        UserData.FinishRiftInfiltration(
            _data.ModeTableId, _data.Stage, _data.TotalWave, _data.AddJackpotBonusPer, _data.RiftStoneCount,
            GetValue(Expansion.RiftStoneCompiler), GetValue(Expansion.StorageTank) / 100f, TroopIds, LastingDrops,
            _data.ExcavationItemList.ToDictionary(item => item.Id, item => item.Count), out var shown, out var excavated);

        foreach (var item in excavated)
        {
            // An item in both lists becomes one entry with the summed count. This only shapes the
            // popup, as everything has been granted by now.
            if (shown.Find(other => other.Id == item.Id) is { } same)
                same.Count += item.Count;
            else
                shown.Add(item);
        }
        return GameSystem.Reward.ShowRewardPopup(shown, null);
    }

    /// <summary>
    /// An expansion that the run hasn't taken counts as 0, so it adds nothing to the pay.
    /// </summary>
    private float GetValue(Expansion id) => _data.MyPlayerState.Expansions.Find(expansion => expansion.Id == id) is { } taken
        ? UpgradeCalculator.CalcUpgradeValue(Table.Expansions.ItemMap[id].UpgradeValueSets[0], taken.Level)
        : 0f;
}
