/*
 * Keeps the upper edge of the battle's screen up to date in two ways. HandleEvent takes what
 * changes at certain moments, such as the stage name and the waves; OnUpdate polls the time to the
 * next wave and the number of mutations. StartStage picks the rule whose time is counted.
 * Initialize, called on SceneLoaded, sets the mode, without which neither kill points nor
 * mutations are followed. While the burning time is shown, the wave timer is left alone.
 */
using R3;

namespace View;

/// <summary>The upper edge of the battle's screen: the stage, its waves, the time until the next, and the squad's upgrades.</summary>
public partial class InGameInfoView : BattleElement
{
    private InGameModeStage? _mode;
    private RuleWave? _countedRule;
    private IDisposable? _killPoints;
    /// <summary>
    /// The last second written, so that OnUpdate doesn't build the same text again in every frame.
    /// </summary>
    private int _shownSeconds;
    private int _shownMutations;

    public GameObject GoTimer => _stageTimerRoot;

    public BurningTimeView BurningTimeView => _burningTimeView;

    private bool IsBurning => _burningTimeView.Object.ActiveSelf;

    public void Initialize(IInGameScene scene)
    {
        _upgradeInfoView.Initialize();
        _mode = scene.Mode as InGameModeStage;
        // Without this, a second call would leave two subscriptions refreshing the panel.
        _killPoints?.Dispose();
        _killPoints = _mode?.Currency.KillPointAmount.Subscribe(_ => _upgradeInfoView.RefreshKillPoint());
    }

    /// <param name="totalStageNum">Below 1 where the stages have no end.</param>
    public void RefreshStageName(string ingameName, int stage, int totalStageNum)
        => _stageName.Text = totalStageNum < 1 ? $"{ingameName} - {stage}" : $"{ingameName} {stage}/{totalStageNum}";

    public void RefreshStageNextWaveTimer(RuleBase rule)
    {
        if (IsBurning)
            return;

        // Null for any other kind of rule, which stops the countdown. The timer then stays hidden
        // until OnUpdate gives it a time above 0.
        _countedRule = rule as RuleWave;
        SetStageTimerText(-1);
    }

    public void SetStageTimerText(int remainTime)
    {
        if (IsBurning)
            return;

        _stageTimerRoot.SetActive(remainTime > 0);
        if (remainTime > 0 && remainTime != _shownSeconds)
            (_shownSeconds, _stageTimerText.Text) = (remainTime, LocalizationManager.L("timeleft_s", remainTime));
    }

    protected override void HandleEvent(InGameEventType type, object[] args)
    {
        switch (type, args)
        {
            case (InGameEventType.SceneLoaded, [IInGameScene scene, ..]):
                Initialize(scene);
                break;
            case (InGameEventType.InitStage, [string name, int stage, int total, ..]):
                RefreshStageName(name, stage, total);
                break;
            // This has to stand before the general InitRule case, which hides the wave bar for
            // rules without waves. CurrentWaveIndex counts from 0, so index 0 of 5 is shown as
            // wave 1 of 5.
            case (InGameEventType.InitRule, [RuleWave rule, ..]):
                ShowWaves(rule.CurrentWaveIndex + 1, rule.MaxWaveCount);
                SetStageTimerText(-1);
                break;
            case (InGameEventType.InitRule or InGameEventType.ClearStage, _):
                _waveProgressView.Hide().Forget();
                _waveRoot.SetActive(false);
                SetStageTimerText(-1);
                break;
            case (InGameEventType.StartStage, [RuleBase rule, ..]):
                RefreshStageNextWaveTimer(rule);
                break;
            case (InGameEventType.NextWave, [int index, int count, ..]):
                ShowWaves(index + 1, count);
                break;
            case (InGameEventType.SquadModule, _):
                _upgradeInfoView.RefreshSquadModuleCount();
                break;
            case (InGameEventType.InitMode, _):
                _upgradeInfoView.Refresh();
                break;
        }
    }

    protected override void OnUpdate()
    {
        if (_countedRule is { IsEndRule: true })
            _countedRule = null;
        // Rounded up, so 0.2 seconds still show as 1 and the timer hides only at 0.
        if (_countedRule != null)
            SetStageTimerText((int)MathF.Ceiling(_countedRule.NextWaveRemainTime));

        if (_mode != null && InGameUpgradeInfoView.CountMutations(_mode) is var mutations && mutations != _shownMutations)
            _upgradeInfoView.SetMutationCount(_shownMutations = mutations);
    }

    protected override void OnDestroy()
    {
        _killPoints?.Dispose();
        base.OnDestroy();
    }

    private void ShowWaves(int now, int count)
    {
        _waveRoot.SetActive(true);
        _waveProgressView.Show(new IndicatorProgressView.Argument(now, count)).Forget();
        // Only active cells count: with now at 3, the third of them, index 2, gets the mark. A
        // number out of range finds no cell and lights none.
        var cells = _waveProgressView.Object.Children.Where(static cell => cell.ActiveSelf);
        cells.ElementAtOrDefault(now - 1)?.Find(PresentMark)?.SetActive(true);
    }
}
