/*
 * Records a defense battle in progress so that it can be resumed or paid as lost. The battle calls
 * the save methods, each of which changes a copy and stores that through the base's Change. On a
 * later start the base's Reconnect either enters the battle again through EnterBattle or settles
 * it through PayLostBattle. State and UnpaidProgress together decide which of these is open.
 */
namespace UserData;

public sealed class DefenseModeSettingsDataController : ModeSettingDataController<DefenseModeSettings>
{
    /// <summary>
    /// After SaveDefeat the state is Finish, so the battle can't be resumed, yet the progress that
    /// was set still marks it as owed.
    /// </summary>
    public override bool IsUnpaid => base.IsUnpaid || _data.UnpaidProgress != null;

    protected override ModeType Mode => ModeType.Defense;

    /// <summary>
    /// The region index is checked against the world's table before resuming, as EnterBattle would
    /// go to that region.
    /// </summary>
    public override bool CanReconnect() => base.CanReconnect() && UserData.IsBattleSound(_data.TableData.InGameInfo[_data.RegionIndex]);

    public override DefenseModeSettings GetCopy(DefenseModeSettings settings) => settings.Copy();

    /// <summary>At the beginning of each stage.</summary>
    public void Save(InGameModeDefense mode) => Change(settings => Note(settings, mode));

    /// <summary>While a revival is offered. Should the game end then, the next start pays what the result would have paid.</summary>
    public void SaveDefeat(InGameModeDefense mode) => Change(settings =>
    {
        Note(settings, mode);
        (settings.State, settings.UnpaidProgress) = (ModeState.Finish, mode.StageProgress);
    });

    /// <summary>
    /// Clearing the progress settles the debt; otherwise IsUnpaid would stay true and GiveUp would
    /// pay again.
    /// </summary>
    public override void SaveModeState(ModeState state) =>
        Change(settings => (settings.State, settings.UnpaidProgress) = (state, null));

    /// <summary>A revival mends the rover too.</summary>
    public void SaveRevivalCount(int revivalCount) =>
        Change(settings => (settings.MyPlayerState.Ads.RevivalCount, settings.MyPlayerState.Rcr.HpRatio) = (revivalCount, 1f));

    protected override Task EnterBattle() => InGameDefenseScene.Enter(new EnterInGameDefenseData(CopyData));

    protected override Task PayLostBattle()
    {
        foreach (var troop in _data.MyPlayerState.Troops)
            GameSystem.Mission.SetMission(MissionType.ObtainMutation, troop.DataId, troop.Mutations.Count);
        var stageCount = CountStages(UserData.DefenseWorld.GetRegionIndexToInGameInfo(_data.RegionIndex));
        // Stage is the one being fought, so a battle lost in stage 4 reports 3 finished stages.
        // Progress within the stage is known only after SaveDefeat and otherwise counts as 0.
        UserData.FailDefenseWorldRegion(
            _data.Index, TroopIds, _data.UnpaidProgress ?? 0f, _data.Stage - 1, stageCount, GetMetalBonusPercent(), LastingDrops);
        return UserData.ShowDefenseWorldRewardPopup();
    }

    private static void Note(DefenseModeSettings settings, InGameModeDefense mode)
    {
        settings.MyPlayerState = mode.MyPlayerState.Copy();
        // Without a rover, or with a maximum of 0, the ratio copied with the player state stays
        // and no division takes place. 150 of 200 health gives 0.75.
        if (mode.MyRcr is { Info: { MaxHp: > 0f } rover })
            settings.MyPlayerState.Rcr.HpRatio = Math.Clamp(rover.Hp / rover.MaxHp, 0f, 1f);
        settings.Stage = mode.CurrentStageNum;
        settings.PlayTime = mode.InGameModePlayTime;
        // Collections are copied too, so later pickups in the battle don't leak into the record.
        settings.WorldDropItemDic = mode.WorldDropItemDic.Clone();
        settings.NotOverlapMeetIdList = [.. mode.NotOverlapMeetIdList];
    }

    private static int CountStages(InGameInfo region)
    {
        try
        {
            return ModeDataHelper.GetDefenseWorldData(region.WorldDataKey).StageGroupDataList.Count;
        }
        catch (ModeDataException failure)
        {
            Log.Error(failure); // the player still gets what he picked up, and the pay for trying
            return 0;
        }
    }

    /// <summary>
    /// With 5 from the workshop, an effect value of 20 and a first upgrade value of 50, the
    /// extractor adds 20 * 0.5 = 10, giving 15. With no upgrade values it adds nothing.
    /// </summary>
    private float GetMetalBonusPercent()
    {
        var percent = UserData.Workshop.GetEffectValue(Technology.MetalGainUp);
        if (!_data.MyPlayerState.SquadModules.Exists(module => module.Type == SquadModuleType.MetalExtractor))
            return percent;
        var extractor = Table.SquadModules.ItemMap[SquadModuleType.MetalExtractor];
        return percent + (extractor.EffectValues[0] * (extractor.UpgradeValues.ElementAtOrDefault(0) * 0.01f));
    }
}
