namespace Quarnel;

/// <summary>What lies under a troop: a ring that fills until it may be moved again, and the light that marks it in bullet time.</summary>
public partial class ShadowTroop : Shadow
{
    private const float RefusalSeconds = 0.7f;

    private Unit? _unit;
    private Tween? _refusal;
    private float? _currentProgress;

    public void SetLight(bool isOn) => _goLight.SetActive(isOn);

    public bool IsRefusing => _srRefusal.Object.ActiveSelf;

    /// <summary>Shows that the troop can't be moved now.</summary>
    public void Refuse()
    {
        _refusal?.Kill();
        _srRefusal.Object.SetActive(true);
        _refusal = Tween.Value(1f, 0f, RefusalSeconds, left => _srRefusal.Color = Ink.Loss.WithAlpha(MathF.Min(2f * left, 1f))).InRealTime()
            .OnComplete(() => _srRefusal.Object.SetActive(false));
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _unit = Object.GetInParents<Unit>();
        if (GameSystem.InGameModeBase?.ModeType == ModeType.Rift)
            _srMoveCoolTime.Object.SetActive(false); // there nobody is moved
    }

    protected override void OnEnable() => _currentProgress = null;

    protected override void OnUpdate()
    {
        if (!_srMoveCoolTime.Object.ActiveSelf || _unit?.Info is not { } info)
            return;
        var progress = info.MaxMoveCoolTime > 0f ? Math.Clamp(info.MoveCoolTime / info.MaxMoveCoolTime, 0f, 1f) : 1f;
        if (progress == _currentProgress)
            return;
        _currentProgress = progress;
        _animatorMoveCoolTime.SetBool(AnimFinish, progress >= 1f);
        _animatorMoveCoolTime.SetBool(AnimCharging, progress < 1f);
        _srMoveCoolTime.ArcTo = progress * 360f;
        // Not mirrored with the troop: it fills clockwise whichever way that looks.
        _srMoveCoolTime.Transform.LocalScale = new Vector3(Transform.Facing, 1f, 1f);
    }
}
