/*
 * Shows which enemies a stage will bring and starts it when the countdown ends or is skipped.
 * OnOpen takes the rule from the event's first argument, counts its enemies by grade and calls
 * Open, which resets the button and runs CoTimer. That ends in StartWave, which closes the view
 * and dispatches StartStage with the rule. Open also works alone with ready counts; if no rule was
 * ever stored, StartWave only closes.
 */
namespace View;

/// <summary>Tells what a stage will bring while the player places the squad, counts down, and then starts the stage.</summary>
public partial class DeplyingForWaveView : InGamePopupView
{
    private const float FastForwardTutorialDelay = 0.5f;
    private static readonly ActorTag[] Grades = [ActorTag.Normal, ActorTag.Danger, ActorTag.HighDanger, ActorTag.Disaster];

    /// <summary>Seconds of real time.</summary>
    protected int _delayTime = 15;

    private RuleWave? _defenseRule;
    private Routine? _timer;
    private bool _isStopTimer;

    /// <summary>Neither reading nor a pause costs any of the time.</summary>
    private bool IsHeld => GameSystem.UserData.Tutorial.PopupTutorial is { Guide: null }
        || GameSystem.InGameModeBase is InGameModeStage { IsHeldByPlayer: true };

    /// <summary>The stage starts with the next tick.</summary>
    public void SkipTimer() => (_isStopTimer, _startButton.Interactable) = (true, false);

    public void ClosePopup() => OnClose();

    /// <summary>Closes without starting anything.</summary>
    public void CancelWave()
    {
        // Without this the countdown could run on to StartWave.
        _timer?.Stop();
        OnClose();
    }

    /// <param name="counts">Of the four grades, the most harmless first.</param>
    public void Open(IReadOnlyList<int> counts)
    {
        for (var i = 0; i < Grades.Length; i++)
            ShowCount(i, counts[i]);
        (_isStopTimer, _startButton.Interactable) = (false, true);
        // An earlier countdown has to end first, or both would reach StartWave.
        _timer?.Stop();
        _timer = StartRoutine(CoTimer());
        // The base is called directly, because this class's own OnOpen needs args[0] and would
        // lead back here.
        base.OnOpen([]);
    }

    protected override void OnOpen(object[] args)
    {
        _defenseRule = (RuleWave)args[0];
        var counts = new int[Grades.Length];
        foreach (var entry in _defenseRule.WaveActorGroupDataList.Take(_defenseRule.MaxWaveCount)
            .SelectMany(static group => group.ActorData))
        {
            // Gives the first grade found among the actor's tags: Danger alone gives 1, Normal
            // with Danger gives 0. An actor with none of them gives -1 and is not counted.
            var grade = Array.FindIndex(Grades, Table.Actors.GetActor(entry.Id).Tags.Contains);
            if (grade >= 0)
                counts[grade] += entry.Count;
        }
        Open(counts);
    }

    protected virtual void StartWave()
    {
        OnClose();
        if (_defenseRule == null)
            return;

        var userData = GameSystem.UserData;
        userData.Tutorial.StopTutorial();
        GameSystem.InGameEvent.DispatchEvent(InGameEventType.StartStage, _defenseRule);
        if (!userData.Tutorial.IsClearedTutorial(TutorialType.InGameFastForward)
            && userData.InventorySystem.Unlock.IsUnlock(Unlock.FastForward, false))
            TeachFastForward().Forget();
    }

    private async Task TeachFastForward()
    {
        if (GameSystem.InGameModeBase is { } mode && await mode.View.WaitForQuietScreen(FastForwardTutorialDelay))
            GameSystem.UserData.Tutorial.PlayTutorial(TutorialType.InGameFastForward);
    }

    /// <summary>
    /// With a _delayTime of 15 the cells read 15 down to 1. Each second adds up the real time of
    /// its frames, and a frame while IsHeld adds 0, so the countdown stands still. The stop flag is
    /// read between seconds.
    /// </summary>
    private IEnumerator<RoutineStep> CoTimer()
    {
        for (var i = 0; i < _delayTime && !_isStopTimer; i++)
        {
            AddTimeCell(LocalizationManager.L("timeleft_s", _delayTime - i));
            for (var passed = 0d; passed < 1d; passed += IsHeld ? 0f : Time.RealDelta)
                yield return RoutineStep.NextFrame;
        }
        if (GameSystem.InGameModeBase is { IsEnd: true }) // he has given up meanwhile
            OnClose();
        else
            StartWave();
    }
}
