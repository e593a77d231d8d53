namespace InGame;

/// <summary>Owns the extra speed of a battle that drags on. Speed-ups add up, and each lasts until its token ends.</summary>
public class BurningTimeComponent : GameSystemComponent
{
    private const string MultiplierKey = nameof(BurningTimeComponent);

    private InGameInfoView? _view;

    public float TotalSpeedUpValue { get; set; } = 1f;

    public int BurningCount { get; set; }

    public void Initialize(InGameInfoView? view) => _view = view;

    /// <param name="duration">real seconds in which it comes on</param>
    public void StartBurningTime(float speedUp, float duration, CancellationToken ended)
    {
        if (!ended.IsCancellationRequested)
            StartRoutine(Burn(speedUp, duration, ended));
    }

    public void UpdateTimeMultiplier()
    {
        GameSystem.TimeScale.SetTimeMultiplier(MultiplierKey, TotalSpeedUpValue);
        _view?.BurningTimeView.SetSpeed(MathF.Round(TotalSpeedUpValue * 100f));
    }

    /// <summary>It may outlive its scene's exit by a frame, and would speed up the next one.</summary>
    protected override void OnDestroy()
    {
        if (BurningCount > 0 && GameSystem.IsCreated)
            GameSystem.TimeScale.RemoveTimeMultiplier(MultiplierKey);
    }

    private IEnumerator<RoutineStep> Burn(float speedUp, float duration, CancellationToken ended)
    {
        if (BurningCount++ == 0)
        {
            _view?.BurningTimeView.Show().Forget();
            _view?.GoTimer.SetActive(false);
            UpdateTimeMultiplier(); // or the label would come up empty
            SoundPlayerManger.Instance.PlayOneShotSFX("start_burning_time", InGameModeStage.SoundGroup);
        }

        var added = 0f;
        while (!ended.IsCancellationRequested)
        {
            yield return RoutineStep.NextFrame;
            if (added >= speedUp)
                continue;
            var reached = Math.Min(added + (speedUp * Time.RealDelta / duration), speedUp);
            TotalSpeedUpValue += reached - added;
            added = reached;
            UpdateTimeMultiplier();
        }

        TotalSpeedUpValue = --BurningCount == 0 ? 1f : TotalSpeedUpValue - added;
        UpdateTimeMultiplier();
        if (BurningCount == 0)
            _view?.BurningTimeView.Hide().Forget();
    }
}
