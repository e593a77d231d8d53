using Quarnel.Engine.Waiting;

namespace Quarnel.Engine;

/// <summary>
/// Everything an async method can wait for. A cancelled wait ends within the frame of its cancellation and throws;
/// with <see cref="Tasks.Quietly(ValueTask)"/> it just ends.
/// </summary>
public static class Wait
{
    public static ValueTask NextFrame(CancellationToken ended = default) => Frames(1, ended);

    /// <summary>Goes on at once when there is nothing to wait for.</summary>
    public static ValueTask Frames(int count, CancellationToken ended = default)
        => count <= 0 ? Now(ended) : FrameWait.Start(WaitKind.Frames, count, null, ended);

    /// <summary>Until all else of this frame is done.</summary>
    public static ValueTask EndOfFrame(CancellationToken ended = default) => FrameWait.Start(WaitKind.EndOfFrame, 0, null, ended);

    /// <summary>In game time: stands still while the game does.</summary>
    public static ValueTask Seconds(float seconds, CancellationToken ended = default)
        => seconds <= 0f ? Now(ended) : FrameWait.Start(WaitKind.GameTime, Time.Now + seconds, null, ended);

    /// <summary>In real time, whatever the game's speed.</summary>
    public static ValueTask RealSeconds(float seconds, CancellationToken ended = default)
        => seconds <= 0f ? Now(ended) : FrameWait.Start(WaitKind.RealTime, Time.RealNow + seconds, null, ended);

    /// <summary>Asks once a frame; goes on at once when it is so already.</summary>
    public static ValueTask Until(Func<bool> condition, CancellationToken ended = default)
        => condition() ? Now(ended) : FrameWait.Start(WaitKind.Condition, 0, condition, ended);

    private static ValueTask Now(CancellationToken ended)
        => ended.IsCancellationRequested ? ValueTask.FromCanceled(ended) : ValueTask.CompletedTask;
}
