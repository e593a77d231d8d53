namespace View;

/// <summary>What a battle has made of one troop.</summary>
public partial class SleepTroopView : View<SleepTroopView.Argument>
{
    /// <summary>What it takes a troop to come to its place.</summary>
    public const float ArrivalSeconds = 0.5f;

    private const float ExpSeconds = 0.5f;
    private const float Distance = 318f;
    private static readonly Vector2 WayIn = new(-230f, 70f);

    private float _size = 1f;
    private float _aside;

    /// <param name="Level">As it is shown.</param>
    /// <param name="MaxExp">What fills the bar at this level.</param>
    public readonly record struct Argument(
        int DataId, int MutationCount, int Level, int OldExp, int NowExp, int MaxExp, int KillCount, string ActorName,
        ClassIconView.Data ClassIconViewArgument);

    /// <summary>Who has done most stands in the middle and in front, the others beside him in their order.</summary>
    /// <param name="rank">0 for the first.</param>
    public void Place(int rank, int count, bool holdsShield)
    {
        var slot = (count / 2) + ((rank + 1) / 2 * (rank % 2 == 0 ? 1 : -1));
        Rect.AnchoredPosition = Rect.AnchoredPosition with { X = (slot - ((count - 1) / 2f)) * Distance };
        Object.SiblingIndex = 0; // the next one stands behind
        var isFirst = rank == 0;
        _size = isFirst ? (holdsShield ? 1.15f : 1.25f) : 0.92f;
        _aside = isFirst && holdsShield ? -70f : 0f; // or it hides who stands beside him
        _stand.LocalScale = new Vector3(isFirst ? 1.12f : 0.92f);
        Approach(1f);
        _lamp.Color = isFirst ? Ink.Power : Color.White;
        _killSign.Color = _killPoinText.Color = isFirst ? Ink.Power : Ink.Bone;
    }

    /// <summary>Until then it only keeps its place.</summary>
    public void StepUp()
    {
        _body.SetActive(true);
        SoundPlayerManger.Instance.PlayOneShotSFX("swish_overlap");
        _unitRenderTextureView.LobbyActor?.Perform("run");
        Tween.Run(ArrivalSeconds, Approach, this).With(Ease.OutQuad).InRealTime();
    }

    public void Cheer() => _unitRenderTextureView.LobbyActor?.Perform("cheer");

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
        (_levelText.Text, _nameText.Text, _killPoinText.Text) = ($"lv.{arg.Level}", arg.ActorName, $"{arg.KillCount}");
        _maxAddExpGo.SetActive(false);
        _mutationRoot.SetCount(arg.MutationCount);
        ShowExp(arg.OldExp);
        await classIconView.Show(arg.ClassIconViewArgument);
        _body.SetActive(false);
    }

    private void Approach(float share)
    {
        var floor = CardHeight + 16f + (Width * 0.125f * _stand.LocalScale.Y) - (FigureHeight * UnitRenderTextureView.FloorShare);
        _unitRenderTextureView.Rect.AnchoredPosition = new Vector2(_aside, floor) + (WayIn * (1f - share));
        _unitRenderTextureView.Zoom = _size * (0.8f + (0.2f * share));
        _unitRenderTextureView.Tint = Color.White.WithAlpha(Math.Min(1f, share * 2.5f));
    }

    private void ShowExp(float exp)
    {
        var (old, max) = (CachedData.OldExp, Math.Max(1f, CachedData.MaxExp));
        _exp.Set(old / max, after: exp / max);
        _addExpText.Text = exp > old ? $"+{(int)exp - old}" : "";
    }
}
