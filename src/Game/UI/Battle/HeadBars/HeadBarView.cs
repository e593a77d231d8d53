namespace View;

/// <summary>The gauges over an actor's head. Those of strangers stay unseen until their first hit.</summary>
public partial class HeadBarView : PositionSortingView<IActionActor>, IEventListener<ActorEventParam>
{
    private const float FadeSeconds = 0.5f;

    /// <summary>Higher up the HUD would hide it.</summary>
    private const float HighestShare = 0.85f;

    protected IActionActor _actor = null!;

    public override string GroupName => nameof(HeadBarView);

    public override float SortingOrder => SortingOrderOffset - _actor.Position.Z;

    public void Initialize(IActionActor actor)
    {
        _actor = actor;
        HeadBarGaugeBase.ShowAll(_hpGaugeList, actor);
        _canvasGroup.Alpha = IsStartTransparent() ? 0f : 1f;
        GameSystem.ActorEvent.AddListener(this);
        Follow();
    }

    public virtual void OnEvent(ActorEventParam param, object[] args)
    {
        if (param is ActorEventBeHit && param.ActorId == _actor.Id)
            FadeIn();
    }

    protected virtual bool IsStartTransparent() => _actor.Info.OriginTeam != HpGauge.MyTeam;

    protected virtual bool CanActive() => !_actor.IsDie && !_actor.View.IsHide;

    protected override async Task OnAfterShow(IActionActor param)
    {
        await base.OnAfterShow(param);
        Initialize(param);
    }

    /// <summary>Late, when the actor has made its step: else the bar would trail behind it.</summary>
    protected override void OnLateUpdate()
    {
        if (IsShown && _actor.IsAlive())
            Follow();
    }

    protected override async Task OnBeforeHide()
    {
        await base.OnBeforeHide();
        Tween.KillAll(_canvasGroup);
        GameSystem.ActorEvent.RemoveListener(this);
    }

    protected void FadeIn() => Fade(from: 0f, to: 1f);

    protected void FadeOut() => Fade(from: 1f, to: 0f);

    /// <summary>A fade that is under way is neither begun anew nor turned round.</summary>
    private void Fade(float from, float to)
    {
        if (_canvasGroup.Alpha != from)
            return;

        _canvasGroup.Alpha = float.Lerp(from, to, 0.01f);
        Tween.Value(_canvasGroup.Alpha, to, FadeSeconds, alpha => _canvasGroup.Alpha = alpha, _canvasGroup);
    }

    private void Follow()
    {
        // Most of a crowd hasn't been hit yet, and what nobody sees needs no work.
        _viewRoot.SetActive(_canvasGroup.Alpha > 0f && CanActive());
        if (!_viewRoot.ActiveSelf)
            return;

        var seen = ScreenSpace.FromWorld(_actor.View.GetRoot(ViewLocation.HP).Position);
        Transform.Position = Canvas.PositionAt(new Vector2(seen.X, Math.Min(seen.Y, ScreenSpace.Height * HighestShare)));
    }
}
