/*
 * Shows one owned troop with its model, names, grade, level and experience gauge. Refresh stores
 * the argument and redraws, so it has to come before the other calls, which compare what they are
 * given with the stored troop. SetExpView can also draw a troop that isn't stored, such as the
 * result of AddExp. The two gauge animations share _isLockGauge and _tweenCts, and StopGauge ends
 * either of them.
 */
using UserData;
using static Quarnel.LocalizationManager;

namespace View.Lobby;

/// <summary>A troop on its stage with its name, level and experience. It also shows what more experience would make of it.</summary>
public partial class BarracksTroopView : View<CellBarrackTroop.Argument>
{
    private const float GaugeSeconds = 0.5f;
    private const float StillGaugeSeconds = 0.1f;

    private CellBarrackTroop.Argument _argument;
    /// <summary>
    /// True while TweenExp runs, so that Refresh leaves the gauge to it. It is false at the first
    /// Refresh, which keeps the check there from reading Troop while _argument is still empty.
    /// </summary>
    private bool _isLockGauge;
    private CancellationTokenSource? _tweenCts;

    private TroopData Troop => _argument.Owned;

    public void Refresh(CellBarrackTroop.Argument arg)
    {
        // A gain runs on through a redraw, but not onto another troop or level.
        if (!_isLockGauge || (arg.Owned.TroopId, arg.Owned.Level) != (Troop.TroopId, Troop.Level))
            StopGauge();
        _argument = arg;
        ShowModel().Forget();

        var row = arg.ShownTable;
        _nameText.Text = row.Name;
        _subNameText.SetTextOrHide(arg.ShowSubTroop ? arg.TableDataTroop.Name : null);
        _classIcon.Object.SetActive(row.TroopType is not (null or TroopType.None));
        // Asks the icon's own state set just above, so TroopType is read only when it has a value.
        if (_classIcon.Object.ActiveSelf)
            _classIcon.SetSprite(Table.Actors.GetClassIconName(row.TroopType!.Value));
        _gradeFrame.Initialize(Troop.Grade);
        _gradeText.Text = L(Troop.Grade.ToString().ToLowerInvariant());
        _gradeText.Color = _light.Color = Ink.OfGrade((int)ItemHelper.GetGradeType(Troop.Grade) + 1);
        _maxLevelGo.SetActive(Troop.IsMaxLevel);
        if (!_isLockGauge)
            ShowStoredExp();
    }

    public void SetExpView(TroopData troop)
    {
        SetViewLevel(troop.Level - Troop.Level);
        // The solid part is what the troop has, the after part what it would have. With 40 of 100
        // stored, a preview of 90 at the same level gives 0.4 and 0.9; a preview one level up
        // gives 0, as nothing of that level is stored yet.
        var stored = troop.Level != Troop.Level ? 0f : troop.IsMaxLevel ? 1f : (float)Troop.Exp / Troop.MaxExp;
        _expGauge.Set(stored, after: WriteExp(troop.Exp, troop.IsMaxLevel ? 0 : troop.MaxExp));
    }

    public void SetFullFill(TroopData troop) => _fullFillGo.SetActive(troop.IsMaxLevel || troop.IsMaxExp);

    public void SetViewLevel(int addLevel) => _levelText.Text = StatTexts.LevelText(Troop.Level, addLevel);

    /// <summary>What it can still use before its level cap.</summary>
    public int GetGettableExp() => Troop.IsMaxLevel ? 0 : Math.Max(0, Troop.GetExpForLevels(Troop.GetMaxLevel() - Troop.Level));

    /// <summary>The troop as it would be with that much more and all levels bought. Nothing is stored.</summary>
    public TroopData AddExp(int amount)
    {
        var grown = Troop with { Exp = Troop.Exp + amount };
        // Each round pays the MaxExp of the level it leaves. With 250 and costs of 100 and 120,
        // two rounds leave 30. The copies made by "with" keep the stored troop as it is.
        while (grown.CanLevelUp)
            grown = grown with { Level = grown.Level + 1, Exp = grown.Exp - grown.MaxExp };
        return grown;
    }

    public Tween TweenExp(int from, int to, int maxExp)
    {
        // Comes before the lock is set, because StopGauge also clears it.
        StopGauge();
        _isLockGauge = true;
        return TweenExpGauge(fill => _expGauge.Set(fill), from, to, maxExp).OnComplete(() =>
        {
            _isLockGauge = false;
            ShowStoredExp();
        });
    }

    public void TweenExpView(TroopData before, TroopData after, bool isStepped)
    {
        StopGauge();
        _fullFillGo.SetActive(false);
        if (isStepped)
            StepThroughLevels(before, after, (_tweenCts = new CancellationTokenSource()).Token).Forget();
        else
            SetExpView(after);
    }

    protected override Task OnBeforeShow(CellBarrackTroop.Argument arg)
    {
        Refresh(arg);
        return base.OnBeforeShow(arg);
    }

    protected override void OnDisable()
    {
        StopGauge();
        base.OnDisable();
    }

    private async Task ShowModel()
    {
        // _argument is read again after this wait, so a Refresh in the meantime decides between
        // dog and tracker.
        await _unitView.Show(new UnitRenderTextureView.Data(Troop.TroopId));
        if (_unitView.LobbyActor is not LobbyFangTracker tracker)
            return;
        if (_argument.ShowSubTroop)
            tracker.ShowCombatDog();
        else
            tracker.ShowFangTracker();
    }

    private void ShowStoredExp()
    {
        SetExpView(Troop);
        SetFullFill(Troop);
        // Replaces the level that SetExpView has just written, so that a level ready to be bought
        // shows as a gain of 1.
        SetViewLevel(Troop.CanLevelUp ? 1 : 0);
        _expGauge.Set(_expGauge.Value);
    }

    /// <summary>Answers the share of the gauge that it makes.</summary>
    private float WriteExp(float exp, int maxExp)
    {
        // A limit below 1 means there is none to show: the text drops it and the share is full,
        // without dividing by zero. Otherwise 40.7 of 100 reads (40 / 100) and gives 0.407.
        _expText.Text = maxExp < 1 ? $"({(int)exp})" : $"({(int)exp} / {maxExp})";
        return maxExp < 1 ? 1f : exp / maxExp;
    }

    private Tween TweenExpGauge(Action<float> fill, int from, int to, int maxExp)
    {
        fill(WriteExp(from, maxExp));
        // The gauge is passed as the tween's target, which is how Tween.KillAll in StopGauge finds
        // it.
        return Tween.Value(from, to, from == to ? StillGaugeSeconds : GaugeSeconds, exp => fill(WriteExp(exp, maxExp)), _expGauge);
    }

    private async Task StepThroughLevels(TroopData before, TroopData after, CancellationToken ended)
    {
        var (shown, from, step) = (before, before.Exp, Math.Sign(after.Level - before.Level));
        while (true)
        {
            var isLast = shown.Level == after.Level;
            // Going up, a level fills to its MaxExp; going down, it empties to 0; the last one
            // stops at the final amount. From level 3 with 40 of 100 to level 5 with 20, it runs
            // 40 to 100, then 0 to level 4's MaxExp, then 0 to 20.
            var to = isLast ? after.Exp : step > 0 ? shown.MaxExp : 0;
            SetExpView(shown);
            await TweenExpGauge(fill => _expGauge.After = fill, from, to, shown.IsMaxLevel ? 0 : shown.MaxExp).Over().Quietly();
            // After a cancel nothing more may be written here, since the gauge then belongs to
            // whoever called StopGauge.
            if (ended.IsCancellationRequested)
                return;
            if (isLast)
                break;
            shown = shown with { Level = shown.Level + step };
            // shown is already the next level here, so a way down starts at the full amount of the
            // lower level.
            from = step > 0 ? 0 : shown.MaxExp;
        }
        SetExpView(after);
    }

    private void StopGauge()
    {
        // Cancelled before the tweens are killed, so that StepThroughLevels finds the token
        // cancelled if the kill ends its wait, and doesn't start another level.
        _tweenCts?.Cancel();
        (_tweenCts, _isLockGauge) = (null, false);
        Tween.KillAll(_expGauge);
    }
}
