/*
 * Runs the end of a battle from show to close. OnBeforeShow locks the closing button, fills the
 * texts and lets Rank sort the troops by kills into _ranking before their views are shown.
 * OnAfterShow starts CoParade, which walks that ranking backwards to bring the troops in and
 * forwards to let them cheer and fill their gauges. Meanwhile OnUpdate counts _lockedSeconds down
 * until Unlock frees the button, whose Interactable state is what closing is checked against. On
 * closing, the content gives way to the reward popup if the mode is a defense.
 */
namespace View;

/// <summary>The end of a won region, and of every run in the rift: the squad comes in one by one, raises its weapons, and its experience
/// grows.</summary>
public partial class PopupGameComplete : InGamePopup<PopupGameComplete.Argument, bool>
{
    private const float ActiveButtonDuration = 3f;
    private const float FirstTroopSeconds = 0.3f;
    private const float SecondsPerTroop = 0.2f;
    private const float SecondsPerGauge = 0.06f;

    /// <summary>
    /// Indices into _sleepTroopViews, most kills first: kills of 4, 9 and 4 give 1, 0, 2. CoParade
    /// relies on Rank having filled it for this show.
    /// </summary>
    private int[] _ranking = [];
    private float _lockedSeconds;

    /// <param name="PlayTime">Seconds.</param>
    /// <param name="BaseWave">In the rift: the record before this run.</param>
    /// <param name="CurrentWave">In the rift: what this run has reached.</param>
    public readonly record struct Argument(
        ModeType ModeType, string ModeName, string? StageName, float PlayTime, int BaseWave, int CurrentWave, int KillCount,
        int TotalBattlePoint, SleepTroopView.Argument[] SleepTroopViewArgs);

    public override bool IsPopupClose => CanClose;

    private bool CanClose => _closeButton.Interactable;

    public override void OnClose()
    {
        if (CanClose)
            base.OnClose();
    }

    public void OnPlayExpTween(int index)
    {
        if (_sleepTroopViews[index].IsShown)
            _sleepTroopViews[index].PlayExpTween();
    }

    /// <summary>Makes the pictures of these troops, without opening it.</summary>
    public Task Rehearse(IEnumerable<IActionActor> squad) =>
        Task.WhenAll(_sleepTroopViews.Zip(squad, static (view, troop) => view.Rehearse(troop.DataId)));

    protected override async Task OnBeforeShow(Argument arg)
    {
        (_closeButton.Interactable, _lockedSeconds) = (false, ActiveButtonDuration);
        _content.SetActive(true);
        _backdrop.SetActive(true);
        await base.OnBeforeShow(arg);
        // The popup can be closed or destroyed while the base call is awaited, and then no jingle
        // may sound and no text be set.
        if (IsClosing || !this.IsAlive())
            return;

        BattleEnd.Announce("victory");
        _modeNameText.Text = arg.ModeName;
        _stageNameText.SetTextOrHide(arg.StageName);
        _returnBtnText.Text = LocalizationManager.L(arg.ModeType == ModeType.Rift ? "reward" : "return_button");
        ShowWaves(arg);
        await _playTimeText.InitTime(arg.PlayTime, TimeType.HMS).Show();
        await _killCountText.InitCount(arg.KillCount).Show();
        _totalBattlePointText.Text = $"{arg.TotalBattlePoint}";
        _battlePoints.SetActive(arg.TotalBattlePoint > 0);
        _totalSquadModuleText.Refresh();
        // Capped at the number of views, since Rank uses a troop's index as the index of its view.
        // A sixth troop would be left out.
        Rank(arg.SleepTroopViewArgs.AsSpan(0, Math.Min(arg.SleepTroopViewArgs.Length, _sleepTroopViews.Length)));
        for (var i = 0; i < _sleepTroopViews.Length; i++)
            await (i < arg.SleepTroopViewArgs.Length ? _sleepTroopViews[i].Show(arg.SleepTroopViewArgs[i]) : _sleepTroopViews[i].Hide());
    }

    protected override Task OnAfterShow(Argument arg)
    {
        StartRoutine(CoParade());
        return base.OnAfterShow(arg);
    }

    protected override void OnUpdate()
    {
        if (CanClose || IsClosing)
            return;

        // Game time, but never slower than the player's own: a battle that ends at a standstill must not hold him for ever.
        _lockedSeconds -= Math.Max(Time.Delta, Time.RealDelta);
        if (_lockedSeconds <= 0f)
            Unlock();
    }

    protected override async Task OnBeforeClose()
    {
        _content.SetActive(false); // the rewards take the stage
        // Not awaited, so the fade runs while the reward popup is already being opened.
        BattleEnd.Darken(_backdrop).Forget();
        if (GameSystem.InGameModeBase is InGameModeDefense)
            await GameSystem.UserData.ShowDefenseWorldRewardPopup();
        await base.OnBeforeClose();
    }

    private void ShowWaves(Argument arg)
    {
        // A tie counts as a record for the labels but not for the sound: with 12 before and 12 now
        // the badge shows in silence, with 13 both come.
        var isRecord = arg.CurrentWave >= arg.BaseWave;
        if (arg.ModeType == ModeType.Rift && arg.CurrentWave > arg.BaseWave)
            SoundPlayerManger.Instance.PlayOneShotSFX("record_beaten");
        _riftRoot.SetActive(arg.ModeType == ModeType.Rift);
        _topWaveText.Text = LocalizationManager.L("rift_infiltration_redcord_best", arg.BaseWave);
        _waveText.SetTextOrHide(isRecord ? null : LocalizationManager.L("rift_infiltration_redcord_now", arg.CurrentWave));
        _newTopWaveGo.SetActive(isRecord);
        _newTopWaveText.Text = LocalizationManager.L("rift_infiltration_redcord_newbest", arg.CurrentWave);
    }

    /// <summary>Those with the most kills first; among equals the squad's order holds.</summary>
    private void Rank(ReadOnlySpan<SleepTroopView.Argument> troops)
    {
        var kills = troops.ToArray().Select(static troop => troop.KillCount).ToArray();
        _ranking = [.. Enumerable.Range(0, kills.Length).OrderByDescending(i => kills[i])];
        // Must go in rank order, because Place puts each view at sibling index 0 and so behind
        // those placed before it. Three troops land at X 0, -318 and 318.
        foreach (var (rank, i) in _ranking.Index())
            _sleepTroopViews[i].Place(rank, kills.Length, troops[i].ClassIconViewArgument.ClassType == TroopType.Tanker);
    }

    /// <summary>The best one comes last.</summary>
    private IEnumerator<RoutineStep> CoParade()
    {
        yield return RoutineStep.RealSeconds(FirstTroopSeconds);
        foreach (var i in _ranking.Reverse())
        {
            _sleepTroopViews[i].StepUp();
            yield return RoutineStep.RealSeconds(SecondsPerTroop);
        }
        // The loop has already given the last troop 0.2 of its 0.5 seconds of arrival, so 0.3
        // remain. With five troops the cheering starts after 0.3 + 5 * 0.2 + 0.3 = 1.6 seconds.
        yield return RoutineStep.RealSeconds(SleepTroopView.ArrivalSeconds - SecondsPerTroop);
        foreach (var i in _ranking)
        {
            _sleepTroopViews[i].Cheer();
            OnPlayExpTween(i);
            yield return RoutineStep.RealSeconds(SecondsPerGauge);
        }
    }

    private void Unlock()
    {
        // Makes CanClose true, so OnUpdate returns early and doesn't come here again until the
        // next show locks the button.
        _closeButton.Interactable = true;
        GameSystem.GetCurrentScene()?.PlayBGM("bgm_ingame_victory");
        var tutorial = GameSystem.UserData.Tutorial;
        if (!tutorial.IsClearedTutorial(TutorialType.InGameClearHotSpot))
            tutorial.PlayTutorial(TutorialType.InGameClearHotSpot, (_, _) => tutorial.AddClearedTutorial(TutorialType.TutorialInGameAll));
    }
}
