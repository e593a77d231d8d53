using R3;

namespace Quarnel.Engine;

/// <summary>The pulse behind a stream: <c>Observable.EveryUpdate(stream)</c>, or <see cref="Subscribe"/> without any stream.</summary>
public sealed class FrameStream : FrameProvider
{
    private readonly TurnList<Action> _steps = new();
    private long _count;
    private int _lastNumber;

    /// <summary>How many hear it, awake or not. A stream that has ended counts until the next pulse.</summary>
    public int ListenerCount => _steps.Count;

    public override long GetFrameCount() => _count;

    public override void Register(IFrameRunnerWorkItem callback)
    {
        var subscription = default(FrameSubscription);
        subscription = Subscribe(() =>
        {
            if (!callback.MoveNext(_count))
                subscription.Dispose();
        });
    }

    /// <summary>Calls the step at every pulse until the answer is disposed. A failure is logged and ends nothing.</summary>
    public FrameSubscription Subscribe(Action step, bool isAwake = true)
    {
        _steps.Add(++_lastNumber, step, isAwake);
        return new FrameSubscription(_steps, _lastNumber);
    }

    internal void Run()
    {
        _count++;
        _steps.Run(static step => step());
    }
}

/// <summary>A step's place in a stream. The default one has none, and does nothing.</summary>
public readonly struct FrameSubscription : IDisposable
{
    private readonly TurnList<Action>? _steps;
    private readonly int _number;

    internal FrameSubscription(TurnList<Action> steps, int number) => (_steps, _number) = (steps, number);

    /// <summary>Asleep it costs nothing, and keeps its place in the order.</summary>
    public void SetAwake(bool isAwake) => _steps?.SetAwake(_number, isAwake);

    public void Dispose() => _steps?.Remove(_number);
}
