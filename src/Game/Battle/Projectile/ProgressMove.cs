namespace InGame;

/// <summary>Flies to its target in a time that is fixed at the start, straight or in an arc. It follows one who moves.</summary>
public sealed class ProgressMove : ProjectileMove
{
    private const float LookAhead = 0.01f;

    private float _moveProgress;
    private float _moveElapsedTime;
    private float _predictDuration;
    private Curve? _currentHeightCurve;
    private Curve? _currentProgressCurve;
    private Target _target = Target.Empty;
    private Vector3 _startMovePosition;

    /// <summary>Units a second, along the straight line.</summary>
    public float Speed { get; set; } = 10f;

    public bool LookAtTarget { get; set; } = true;

    /// <summary>Points along its way; this wins over <see cref="LookAtTarget"/>.</summary>
    public bool LookDirection { get; set; } = true;

    /// <summary>Is mirrored when it flies to the left, so that it isn't upside down.</summary>
    public bool LookAtTargetScale { get; set; } = true;

    /// <summary>Added to the straight line.</summary>
    public Curve? HeightCurve { get; set; }

    /// <summary>From the share of the time to the share of the way. It must reach 1.</summary>
    public Curve? ProgressCurve { get; set; }

    /// <summary>The heights of something thrown.</summary>
    public static Curve Arc(float height) => new((0f, 0f), (0.25f, 0.75f * height), (0.5f, height), (0.75f, 0.75f * height), (1f, 0f));

    /// <summary>What isn't given comes from the projectile's record and template.</summary>
    public void StartMove(Target? target = null, float? speed = null, Curve? heightCurve = null, Curve? progressCurve = null)
    {
        (_moveProgress, _moveElapsedTime, _startMovePosition) = (0f, 0f, Projectile.Position);
        (_currentHeightCurve, _currentProgressCurve) = (heightCurve ?? HeightCurve, progressCurve ?? ProgressCurve);
        _target = target ?? Projectile.Info.Target;
        _predictDuration = Vector3.Distance(_startMovePosition, GetTargetPosition()) / (speed ?? Speed);
        BeginMove();
    }

    public float GetProgress() => _moveProgress;

    public Vector3 GetPosition(float progress)
    {
        var position = Vector3.Lerp(_startMovePosition, GetTargetPosition(), Math.Clamp(progress, 0f, 1f));
        position.Y += _currentHeightCurve?.Evaluate(_currentHeightCurve.Length * progress) ?? 0f;
        return position;
    }

    public override bool IsArrive() => _moveProgress >= 1f;

    public override void UpdatePosition()
    {
        _moveElapsedTime += Time.FixedStep;
        var share = Math.Min(1f, _moveElapsedTime / _predictDuration);
        _moveProgress = _currentProgressCurve?.Evaluate(_currentProgressCurve.Length * share) ?? share;
        Projectile.Position = GetPosition(_moveProgress);
    }

    public override void UpdateView()
    {
        if (LookAtTargetScale)
            MirrorTowards(GetTargetPosition());
        if (LookDirection) // the way between two points of the same path: the target may have moved since the last step
            TurnTowards(Projectile.Position + GetPosition(_moveProgress + LookAhead) - GetPosition(_moveProgress));
        else if (LookAtTarget)
            TurnTowards(GetTargetPosition());
    }

    public override Vector3 GetTargetPosition() => _target.MiddlePosition;
}
