/*
 * Gives timed streams their timestamps from the game's clock and builds their timers out of
 * awaited game waits. Each timer owns one cancellation source for its present run: a change
 * cancels that run and starts another, and disposal only cancels.
 */
namespace Quarnel.Engine;

/// <summary>Lets timed streams count game time, on the frame's thread.</summary>
internal sealed class GameTimeProvider : TimeProvider
{
    public override long TimestampFrequency => TimeSpan.TicksPerSecond;

    /// <summary>
    /// Seconds become ticks to match the frequency above: 1.5 seconds give 15,000,000.
    /// </summary>
    public override long GetTimestamp() => (long)(Time.Now * TimeSpan.TicksPerSecond);

    public override DateTimeOffset GetUtcNow() => Clock.UtcNow;

    public override ITimer CreateTimer(TimerCallback callback, object? state, TimeSpan dueTime, TimeSpan period)
        => new GameTimer(() => callback(state), dueTime, period);

    private sealed class GameTimer : ITimer
    {
        private readonly Action _call;
        /// <summary>
        /// Must exist from the beginning, because the constructor's call to Change cancels it
        /// first.
        /// </summary>
        private CancellationTokenSource _ended = new();

        public GameTimer(Action call, TimeSpan dueTime, TimeSpan period)
        {
            _call = call;
            Change(dueTime, period);
        }

        public bool Change(TimeSpan dueTime, TimeSpan period)
        {
            _ended.Cancel();
            _ended = new CancellationTokenSource();
            // An infinite due time leaves the timer idle until the next change.
            if (dueTime != Timeout.InfiniteTimeSpan)
                Run(dueTime, period, _ended.Token).Forget();
            return true;
        }

        public void Dispose() => _ended.Cancel();

        public ValueTask DisposeAsync()
        {
            Dispose();
            return ValueTask.CompletedTask;
        }

        private async Task Run(TimeSpan dueTime, TimeSpan period, CancellationToken ended)
        {
            await Wait.Seconds((float)dueTime.TotalSeconds, ended);
            _call();
            // A zero or infinite period means a single call. Otherwise each wait begins after the
            // call has returned, so calls of one run don't overlap.
            while (period > TimeSpan.Zero && period != Timeout.InfiniteTimeSpan)
            {
                await Wait.Seconds((float)period.TotalSeconds, ended);
                _call();
            }
        }
    }
}
