using R3;

namespace Quarnel.Engine;

/// <summary>The pulse behind a stream: <c>Observable.EveryUpdate(stream)</c>, or <see cref="Subscribe"/> without any stream.</summary>
public sealed class FrameStream : FrameProvider
{
    private readonly List<IFrameRunnerWorkItem?> _items = [];
    private long _count;
    private int _gaps;

    /// <summary>How many hear it. One that has ended counts until the next pulse.</summary>
    public int ListenerCount => _items.Count - _gaps;

    public override long GetFrameCount() => _count;

    public override void Register(IFrameRunnerWorkItem callback) => _items.Add(callback);

    /// <summary>Calls the step at every pulse until the answer is disposed. A failure is logged and ends nothing.</summary>
    public IDisposable Subscribe(Action step)
    {
        var subscription = new Subscription(step);
        _items.Add(subscription);
        return subscription;
    }

    internal void Run()
    {
        _count++;
        var count = _items.Count; // newcomers begin with the next pulse
        for (var i = 0; i < count; i++)
        {
            if (_items[i] is not { } item || GoesOn(item))
                continue;
            _items[i] = null;
            _gaps++;
        }
        if (_gaps == 0)
            return;
        _items.RemoveAll(static item => item == null);
        _gaps = 0;
    }

    private bool GoesOn(IFrameRunnerWorkItem item)
    {
        try
        {
            return item is Subscription own ? own.MoveNext(_count) : item.MoveNext(_count); // most are, and spare the interface
        }
        catch (Exception failure)
        {
            Log.Error(failure);
            return true;
        }
    }

    private sealed class Subscription(Action step) : IFrameRunnerWorkItem, IDisposable
    {
        private bool _isOver;

        public bool MoveNext(long frameCount)
        {
            if (!_isOver)
                step();
            return !_isOver;
        }

        public void Dispose() => _isOver = true;
    }
}
