/*
 * Lays out the control bar of the stage preview and fills its labels. Build creates the labels and
 * the buttons, which either call Choose with a new region and stage or drive the mode. ShowChoice
 * and ShowState write into those labels, so Build has to run before them.
 */
using Mode.Defense.Tool;
using static Quarnel.Kit;

namespace Scene;

public partial class StagePreviewScene
{
    private Label _regionText = null!;
    private Label _stageText = null!;
    private Label _stateText = null!;
    /// <summary>
    /// What ShowState was last given; its default stands for no wave to show.
    /// </summary>
    private (int Stage, int Wave, int Waves) _shownState;

    protected override void Build()
    {
        BuildBattle<Tool_InGameModeDefense, InGameDefenseView>();
        Cell(
            Row(
                Stepper(Plain("", 24f, TextFace.Bold).As(out _regionText).Width(300f), step => Choose(_region + step, 0)),
                Stepper(Plain("", 24f, TextFace.Bold).As(out _stageText).Width(460f), step => Choose(_region, _stage + step)),
                Filler(),
                Plain("", 24f).Color(Ink.Gain).As(out _stateText)).Gap(32f),
            Row(
                GreenButton(Text("Play stage").OnTag()).OnClick(PlayStage),
                SteelButton(Text("Play region")).OnClick(() => Mode.PlayWorld(ReadWorld()).Forget()),
                SteelButton(Text("Next stage")).OnClick(() => Mode.NextStage().Forget()),
                SteelButton(Text("Stop")).OnClick(() => Mode.Stop()),
                SteelButton(Text("Show the field")).OnClick(() => Choose(_region, _stage))))
            .Width(1360f).At(Pin.Bottom, up: 20f).AddTo(UIRoot_3);
    }

    private static Piece Text(string text) => Plain(text, 24f, TextFace.Bold);

    /// <summary>
    /// The arrows pass only -1 or 1, and the caller adds that to its own index. From region 2 the
    /// right arrow asks for region 3 at stage 0, while the stage stepper keeps the region.
    /// </summary>
    private static Piece Stepper(Piece text, Action<int> step) =>
        Row(IconButton("ui_left").OnClick(() => step(-1)), text.Centred(), IconButton("ui_right").OnClick(() => step(1)));

    private void ShowChoice(ModeDefenseWorldData2 world, ModeDefenseStageGroupData2 group)
    {
        var region = _regions[_region];
        // Stage data of any other type, or none, reads as a meeting.
        var what = group.StageDataList is ModeDefenseWaveStageData fight
            ? $"{fight.WaveCount} waves, {fight.TotalActorCount} enemies"
            : "a meeting";
        _regionText.Text = $"World {region.TableDataId}, region {region.RegionIndex}";
        // _stage counts from zero: index 0 of 10 stages shows as "Stage 1 of 10".
        _stageText.Text = $"Stage {_stage + 1} of {world.TotalStageCount}: {what}";
    }

    private void ShowState((int Stage, int Wave, int Waves) state)
    {
        _shownState = state;
        _stateText.Text = state == default ? "" : $"Wave {state.Wave} of {state.Waves}";
    }
}
