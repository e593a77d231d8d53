namespace View;

/// <summary>What a battle has made of one troop.</summary>
public partial class SleepTroopView : View<SleepTroopView.Argument>
{
    private const float ExpSeconds = 0.5f;

    /// <param name="Level">As it is shown.</param>
    /// <param name="MaxExp">What fills the bar at this level.</param>
    public readonly record struct Argument(
        int DataId, int MutationCount, int Level, int OldExp, int NowExp, int MaxExp, int KillCount, string ActorName,
        ClassIconView.Data ClassIconViewArgument);

    /// <summary>Until then it only keeps its place.</summary>
    public void StepUp()
    {
        _body.SetActive(true);
        SoundPlayerManger.Instance.PlayOneShotSFX("swish_overlap");
    }

    public Task Rehearse(int dataId) => _unitRenderTextureView.Rehearse(new UnitRenderTextureView.Data(dataId));

    public void PlayExpTween()
    {
        var arg = CachedData;
        Tween.Value(arg.OldExp, arg.NowExp, ExpSeconds, ShowExp, this).With(Ease.Linear).InRealTime().OnComplete(() =>
        {
            if (arg.OldExp >= arg.MaxExp || arg.NowExp < arg.MaxExp)
                return;
            _maxAddExpGo.SetActive(true);
            SoundPlayerManger.Instance.PlayOneShotSFX("item_pop");
        });
    }

    protected override async Task OnBeforeShow(Argument arg)
    {
        Tween.KillAll(this);
        _unitRenderTextureView.Show(new UnitRenderTextureView.Data(arg.DataId)).Forget();
        (_levelText.Text, _nameText.Text, _killPoinText.Text) = (Utility.ToLevel(arg.Level), arg.ActorName, $"{arg.KillCount}");
        _maxAddExpGo.SetActive(false);
        _mutationRoot.SetCount(arg.MutationCount);
        ShowExp(arg.OldExp);
        await classIconView.Show(arg.ClassIconViewArgument);
        _body.SetActive(false);
    }

    private void ShowExp(float exp)
    {
        var (old, max) = (CachedData.OldExp, Math.Max(1f, CachedData.MaxExp));
        _exp.Set(old / max, after: exp / max);
        _addExpText.Text = exp > old ? $"+{(int)exp - old}" : "";
    }
}
