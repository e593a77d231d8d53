/*
 * Moves the Watcher between ground and air by playing a clip while a tween shifts the view's
 * altitude. SetAirState awaits it once for take-off and once for landing, with the same token.
 * CancelFlight cancels that token, kills the tween and frees the animation lock.
 */
namespace InGame.Actor;

public sealed partial class Watcher
{
    private static readonly Curve _departCurve = new((0f, 0f), (0.4f, 0.65f), (1f, 1f));
    private static readonly Curve _landingCurve = new((0f, 0f), (0.5f, 0.3f), (1f, 1f));

    private Tween? _heightTween;

    /// <summary>A clip whose marks make no sense is reported, and played all the same.</summary>
    private static (float Start, float End) Repair(float duration, float startTime, float endTime)
    {
        // The first test that holds wins, and only its fault is mended: a clip of 1 s marked 0.2
        // to 1.5 runs from 0.2 to 1.
        var (fault, start, end) = duration < endTime ? ("duration < endTime", startTime, duration)
            : duration < startTime ? ("duration < startTime", 0f, endTime)
            : startTime > endTime ? ("startTime > endTime", 0f, endTime)
            : startTime < 0f ? ("startTime < 0", 0f, endTime)
            : endTime < 0f ? ("endTime < 0", startTime, 0f)
            : (null, startTime, endTime);
        if (fault != null)
            Log.Error(fault);
        return (start, end);
    }

    /// <summary>Plays the clip, and changes height between its marks "Start" and "End".</summary>
    private async Task StartChangeLayerMotion(AnimationState clip, float height, Curve curve, CancellationToken brokenOff)
    {
        var duration = Player.AnimationLengthMap[clip];
        var (start, end) = Repair(duration, Player.GetTimings(clip, "Start")[0].Time, Player.GetTimings(clip, "End")[0].Time);
        Player.SetAnimationState(clip, 1f, forceRun: true);
        Player.AnimStateLock.Lock(this);
        _heightTween?.Kill(complete: true);
        _heightTween = Tween.Value(View.Altitude, height, end - start, altitude => View.Altitude = altitude, Transform)
            .With(curve.Evaluate)
            .After(start);
        await Wait.Seconds(duration, brokenOff).Quietly();
        // After a break the lock is not touched here: CancelFlight frees it, and a newer flight
        // may already hold it under the same key.
        if (!brokenOff.IsCancellationRequested)
            Player.AnimStateLock.Unlock(this);
    }
}
