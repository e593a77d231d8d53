/*
 * Adds up frame time in OnUpdate and ends the effect once the sum reaches the duration; OnPlay
 * starts the count again.
 */
namespace InGame.Effect;

/// <summary>Ends its effect after it has played for a while.</summary>
public sealed class DestroyByTime(float duration) : BaseEffectFunction
{
    private float _duration = duration;
    private bool _smoothKill;
    private float _elapsedTime;

    public DestroyByTime() : this(0f)
    {
    }

    public void Set(float duration, bool smoothKill = false) => (_duration, _smoothKill, _elapsedTime) = (duration, smoothKill, 0f);

    public override void OnPlay() => _elapsedTime = 0f;

    public override void OnUpdate()
    {
        _elapsedTime += Time.Delta;
        // With a duration of 0 the first update already ends it.
        if (_elapsedTime >= _duration)
            KillEffect(_smoothKill);
    }
}
