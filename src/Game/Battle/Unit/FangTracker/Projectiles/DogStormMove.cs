/*
 * Moves the projectile by the share of time that has passed, not by a speed. StartMove must run
 * first, as it fixes the start and resets the clock. The end point is read again at each step, so
 * a moving target is still reached on time.
 */
namespace InGame;

/// <summary>Flies straight to a target in a given time: to the feet of one who walks, to the middle of one who flies.</summary>
public sealed class DogStormMove : ProjectileMove
{
    private float _duration;
    private float _elapsedTime;
    private float _moveProgress;
    private Target _destTarget = Target.Empty;
    private CancellationToken _cancellationToken;
    private Vector3 _startPos;

    public void StartMove(float duration, Target target, CancellationToken cancellationToken)
    {
        (_startPos, _duration, _destTarget, _cancellationToken) = (Projectile.Position, duration, target, cancellationToken);
        _elapsedTime = _moveProgress = 0f;
        BeginMove();
    }

    /// <summary>
    /// A cancelled flight counts as arrived, wherever it is.
    /// </summary>
    public override bool IsArrive() => _moveProgress >= 1f || _cancellationToken.IsCancellationRequested;

    public override void UpdatePosition()
    {
        // The comparison also covers a duration of zero, which would otherwise divide by zero.
        // After 0.25 of 0.5 seconds the progress is 0.5.
        _moveProgress = _elapsedTime >= _duration ? 1f : _elapsedTime / _duration;
        Projectile.Position = Vector3.Lerp(_startPos, GetTargetPosition(), _moveProgress);
        _elapsedTime += Time.FixedStep;
    }

    public override void UpdateView() => MirrorTowards(GetTargetPosition());

    public override Vector3 GetTargetPosition() => _destTarget.Layer == Layer.Air ? _destTarget.MiddlePosition : _destTarget.Position;
}
