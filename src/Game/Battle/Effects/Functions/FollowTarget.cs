/*
 * Moves the effect along the line between two targets, read anew each frame, and lifts it by a
 * height curve. It idles until Set starts a flight, and OnUpdate then carries it to the end.
 * OnStop makes it idle again and drops the callback.
 */
namespace InGame.Effect;

/// <summary>Lets its effect fly in an arc from one target to another, wherever they go meanwhile.</summary>
public sealed class FollowTarget(float duration, Curve? heightCurve) : BaseEffectFunction
{
    private Curve? _heightCurve = heightCurve;
    private float _duration = duration;
    private Target _startTarget = Target.Empty;
    private Target _endTarget = Target.Empty;
    private float _elapsedTime;
    private Action? _onArrive;
    private bool _isArrive = true;

    public FollowTarget() : this(0f, null)
    {
    }

    /// <param name="duration">none: that of the template</param>
    /// <param name="onArrive">decides what follows; the effect just stays where it is</param>
    public void Set(Target startTarget, Target endTarget, float? duration = null, Action? onArrive = null)
    {
        // Without a curve the height stays 0 and the flight is straight.
        if (_heightCurve == null)
        {
            Log.Warning("heightCurve is null");
            _heightCurve = Curve.Linear(0f, 0f, 1f, 0f);
        }
        (_startTarget, _endTarget, _onArrive) = (startTarget, endTarget, onArrive);
        (_duration, _elapsedTime, _isArrive) = (duration ?? _duration, 0f, false);
    }

    public void Set(Vector3 startPosition, Vector3 endPosition, float? duration = null, Action? onArrive = null) =>
        Set(new Target(startPosition), new Target(endPosition), duration, onArrive);

    public override void OnStop() => (_isArrive, _onArrive) = (true, null);

    public override void OnUpdate()
    {
        if (_isArrive)
            return;
        _elapsedTime += Time.Delta;
        _isArrive = _elapsedTime >= _duration;
        // Arrival gives exactly 1, so a duration of 0 is never divided by; 0.1 of 0.4 seconds
        // gives 0.25, a quarter along both way and curve.
        var share = _isArrive ? 1f : _elapsedTime / _duration;
        var height = _heightCurve!.Evaluate(share * _heightCurve.Length);
        Effect.Transform.Position = Vector3.Lerp(_startTarget.MiddlePosition, _endTarget.MiddlePosition, share) + (Vector3.UnitY * height);
        // Comes last, so the callback may call Set and start another flight.
        if (_isArrive)
            _onArrive?.Invoke();
    }
}
