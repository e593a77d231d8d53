/*
 * Plays the movements and fades between the phases of a defense battle. Each override handles one
 * phase: it hides the main UI, places or moves the squad and the rover, and waits. After a wait
 * the scene may be gone, so IsGone is checked before anything is touched again. OnNextStage leaves
 * the screen dark, and the next ready phase lifts it through LiftCurtain.
 */
namespace InGame;

/// <summary>The squad's march onto the field and off it, the rover's retreat, and the last fade.</summary>
public class DefenseSequenceComponent : StageSequenceComponent
{
    private const float FadeSeconds = 0.5f;
    private const float MarchSeconds = 3f;

    private InGameModeDefense Mode => (InGameModeDefense)_mode;

    /// <summary>
    /// Null in any other kind of scene; the UI calls are then skipped.
    /// </summary>
    private InGameDefenseScene? Scene => _scene as InGameDefenseScene;

    private Map Map => Mode.Map!;

    private Rcr Rover => Mode.MyRcr!;

    protected override async Task OnReadyStage(CancellationToken ended)
    {
        ShowMainUI(false);
        var formation = Mode.GetFormation();
        // The formation is fetched once, so the places they are lined up for are also those they
        // march to.
        PlaceSquad(formation, Map.StartUnitPoint.Position.X);
        DirectMoveRcr(GetRcrPos(Map.StartRcrPoint.Position.X));
        await LiftCurtain(ended);
        if (IsGone)
            return;
        foreach (var (troop, place) in formation)
            MoveUnits(troop, place);
        // The walk isn't awaited. Outside a meeting the UI returns after 1.5 of its 3 seconds.
        MoveRcrWalk(Map.SpawnRcrPoint.Position, MarchSeconds);
        // Deploying may begin on the way. A talk stops time, and would leave the squad standing in mid-stride.
        var seconds = Mode.CurrentStageType == DefenseStageType.Meet ? MarchSeconds : MarchSeconds / 2f;
        await DelaySecondsTask(seconds, isIgnoreTimeScale: false, ended);
        ShowMainUI(true);
    }

    protected override async Task OnReadyStageTutorialHeavyShielder(CancellationToken ended)
    {
        ShowMainUI(false);
        // No march here: without an x everybody stands at his own place before the screen clears.
        PlaceSquad(Mode.GetFormation(), x: null);
        DirectMoveRcr(Map.SpawnRcrPoint.Position);
        await LiftCurtain(ended);
        ShowMainUI(true);
    }

    protected override Task OnStartStage(CancellationToken ended) => Task.CompletedTask;

    /// <summary>The screen stays black until the next stage is readied.</summary>
    protected override async Task OnNextStage(CancellationToken ended)
    {
        ShowMainUI(false);
        // A copy, so that those who are sent off are the same ones who are stopped after the fade.
        var troops = Mode.SubUnits.ToList();
        troops.ForEach(MoveUnitLastGround);
        Rover.StartCollisionKnockBack = true;
        // The drive lasts 3.5 seconds, but the wait and the fade take only about 2.5. The rover is
        // still rolling when the screen is dark, which is why it has to be stopped below.
        MoveRcrDrive(GetRcrPos(Map.EndRcrPoint.Position.X), 3.5f);
        await DelaySecondsTask(2f, isIgnoreTimeScale: false, ended);
        if (IsGone)
            return;
        Rover.StartCollisionKnockBack = false;
        await FadeIn(FadeSeconds, ended);
        if (IsGone)
            return;
        troops.ForEach(MoveStopMoveUnit);
        MoveStopRcr();
        ShowMainUI(true);
    }

    protected override Task OnGameOver(CancellationToken ended)
    {
        ShowMainUI(false);
        // The wait is half a second shorter than the drive, so the phase ends while the rover
        // still moves.
        MoveRcrDrive(GetRcrPos(Map.StartRcrPoint.Position.X), 3f);
        return DelaySecondsTask(2.5f, isIgnoreTimeScale: false, ended);
    }

    protected override Task OnGameEnd(CancellationToken ended)
    {
        ShowMainUI(false);
        return FadeIn(FadeSeconds, ended);
    }

    /// <param name="x">at which they wait beside the field; none puts them at their places</param>
    private static void PlaceSquad(List<(IActionActor Troop, Vector3 Place)> formation, float? x)
    {
        foreach (var (troop, place) in formation)
        {
            // Only units are placed; other actors in the formation stay where they are.
            if (troop is Unit unit)
                DirectMoveUnit(unit, GetPos(place, x ?? place.X));
        }
    }

    private async Task LiftCurtain(CancellationToken ended)
    {
        await DelaySecondsTask(0.5f, isIgnoreTimeScale: false, ended);
        // FadeOut takes the black away, and FadeIn brings it.
        await FadeOut(FadeSeconds, ended);
    }

    private void ShowMainUI(bool isShown)
    {
        // Checked here, so callers can show the UI right after a wait.
        if (!IsGone)
            Scene?.ShowMainUI(isShown, FadeSeconds);
    }

    private Vector3 GetRcrPos(float x) => GetPos(Rover.Position, x);

    private void DirectMoveRcr(Vector3 position) => Rover.Transform.Position = position;

    private void MoveRcrDrive(Vector3 position, float duration) => Rover.View.Drive(position, duration);

    private void MoveRcrWalk(Vector3 position, float duration) => Rover.View.Walk(position, duration);

    private void MoveStopRcr() => Rover.View.MoveStop();
}
