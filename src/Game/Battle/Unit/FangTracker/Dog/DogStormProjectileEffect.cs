namespace InGame.Effect;

/// <summary>A dog on its way back through the air. Bars and shots follow it.</summary>
public sealed class DogStormProjectileEffect : PoolableGameObject
{
    private static readonly Curve _moveCurve = ProgressMove.Arc(1.5f);

    private float _moveDuration;
    private float _elapsedTime;
    private Vector3 _startPos;
    private Vector3 _targetPos;
    private CancellationToken _cancellationToken;
    private Target _dogUnit = Target.Empty;
    private TaskCompletionSource? _completionSource;

    /// <summary>Until it has arrived or was broken off.</summary>
    public Task Completion => _completionSource?.Task ?? Task.CompletedTask;

    /// <summary>
    /// Must come after the effect is placed, as the start is read from its transform, and before
    /// Completion is awaited, which otherwise is done at once.
    /// </summary>
    public void Initialize(DogUnit dogUnit, float duration, Vector3 targetPos, CancellationToken cancellationToken)
    {
        _completionSource = new TaskCompletionSource();
        (_startPos, _targetPos, _moveDuration, _elapsedTime) = (Transform.Position, targetPos, duration, 0f);
        (_dogUnit, _cancellationToken) = (dogUnit.Self, cancellationToken);
    }

    public Vector3 UpdateTargetPos() => _targetPos;

    protected override void OnUpdate()
    {
        if (_completionSource is not { } flight)
            return;
        if (_elapsedTime > _moveDuration || _cancellationToken.IsCancellationRequested)
        {
            // The result comes last, as it can run the waiting code at once, and that lands the
            // dog. Being cancelled also completes normally, so the waiter gets no exception.
            _completionSource = null;
            PoolService.PushToPool(this);
            flight.SetResult();
            return;
        }
        // After 0.5 of 2 seconds the share is 0.25. A duration of zero goes straight to the
        // target.
        var share = _moveDuration > 0f ? _elapsedTime / _moveDuration : 1f;
        Transform.Position = Vector3.Lerp(_startPos, _targetPos, share) + (Vector3.UnitY * _moveCurve.Evaluate(share));
        _elapsedTime += Time.Delta;
        if (_dogUnit.GetActor() is DogUnit dog)
            dog.OverrideMiddlePosition = Transform.Position;
    }
}
