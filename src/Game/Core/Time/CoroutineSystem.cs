namespace InGame.System;

/// <summary>
/// Delayed calls that live until the scene's exit. Each answers with its handle; without a started registry there is none,
/// and nothing is called.
/// </summary>
public class CoroutineSystem : BaseSystem
{
    private const float SecondsPerMinute = 60f;
    private const float SecondsPerHour = 3600f;

    public override Task Release()
    {
        GameSystem.StopAllRoutines();
        return base.Release();
    }

    /// <summary>With no frames to wait the call comes before this returns.</summary>
    public Routine? DelayFrame(int count, Action? callback) => Start(CoDelayFrame(count, callback));

    /// <summary>Waits for that many ends of a frame.</summary>
    public Routine? DelayLastUpdate(int count, Action? callback) => Start(CoDelayLastUpdate(count, callback));

    /// <summary>In game time.</summary>
    public Routine? DelaySeconds(float seconds, Action? callback) => Start(CoDelaySeconds(seconds, callback));

    public Routine? DelayMilliseconds(float milliseconds, Action? callback) => DelaySeconds(milliseconds / 1000f, callback);

    public Routine? DelayMinutes(float minutes, Action? callback) => DelaySeconds(minutes * SecondsPerMinute, callback);

    public Routine? DelayHours(float hours, Action? callback) => DelaySeconds(hours * SecondsPerHour, callback);

    public Routine? DelaySecondsRealtime(float seconds, Action? callback) => Start(CoDelaySecondsRealtime(seconds, callback));

    public void StopCoroutine(Routine? routine) => routine?.Stop();

    /// <summary>For those who start it on an object of their own.</summary>
    public IEnumerator<RoutineStep> CoDelaySeconds(float seconds, Action? callback)
    {
        yield return RoutineStep.Seconds(seconds);
        callback?.Invoke();
    }

    /// <inheritdoc cref="CoDelaySeconds"/>
    public IEnumerator<RoutineStep> CoDelaySecondsRealtime(float seconds, Action? callback)
    {
        yield return RoutineStep.RealSeconds(seconds);
        callback?.Invoke();
    }

    private static IEnumerator<RoutineStep> CoDelayFrame(int count, Action? callback)
    {
        for (var i = 0; i < count; i++)
            yield return RoutineStep.NextFrame;
        callback?.Invoke();
    }

    private static IEnumerator<RoutineStep> CoDelayLastUpdate(int count, Action? callback)
    {
        for (var i = 0; i < count; i++)
            yield return RoutineStep.EndOfFrame;
        callback?.Invoke();
    }

    private Routine? Start(IEnumerator<RoutineStep> steps) => _gameSystem.IsAlive() ? _gameSystem.StartRoutine(steps) : null;
}
