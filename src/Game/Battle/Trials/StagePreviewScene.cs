using Mode.Defense.Tool;

namespace Scene;

/// <summary>The stage preview with its panel. The files are read anew at every press, so a designer can edit beside it.</summary>
[Template]
public partial class StagePreviewScene : InGameScene<InGameDefenseScene.Data>
{
    private List<InGameInfo> _regions = [];
    private int _region;
    private int _stage;

    public new Tool_InGameModeDefense Mode => (Tool_InGameModeDefense)base.Mode;

    protected override async Task OnEnterScene()
    {
        // The battle's own interface stays away: there is nobody to command.
        View.Object.DestroyNow();
        var settings = SceneData!.EnterInGameData.DefenseModeSettings!;
        await Mode.Initialize(SceneData.EnterInGameData);
        _regions = [.. Table.DefenseWorlds.Items.SelectMany(static world => world.InGameInfo)];
        Choose(_regions.IndexOf(Mode.InGameInfo), settings.Stage - 1);
    }

    protected override void OnUpdate()
    {
        var state = Mode.Rule is RuleWave rule ? (Mode.CurrentStageNum, rule.CurrentWaveIndex + 1, rule.MaxWaveCount) : default;
        if (state != _shownState)
            ShowState(state);
    }

    /// <summary>Nobody is to be saved from a preview.</summary>
    protected override void OnPause(bool isPaused) { }

    private ModeDefenseWorldData2 ReadWorld() => ModeDataHelper.GetDefenseWorldData(_regions[_region].WorldDataKey);

    /// <summary>Shows the stage's map with those who stand on it at the beginning.</summary>
    private void Choose(int region, int stage)
    {
        _region = (region + _regions.Count) % _regions.Count;
        var world = ReadWorld();
        _stage = (stage + world.TotalStageCount) % world.TotalStageCount;
        var group = world.StageGroupDataList[_stage];
        var standing = (group.StageDataList?.ActorGroups ?? []).SelectMany(static actors => actors.ActorData)
            .Where(static entry => entry.SpawnType == ActorSpawnType.Field);

        Mode.Stop();
        Mode.RefreshMap(world.MapOf(group), world.HourOf(group));
        Mode.PreviewFieldActor(new ModeDefenseActorGroupData { ActorData = [.. standing] });
        ShowChoice(world, group);
    }

    private void PlayStage()
    {
        if (ReadWorld().StageGroupDataList.ElementAtOrDefault(_stage)?.StageDataList is { } stage)
            Mode.PlayStage(stage).Forget();
    }
}
