namespace Quarnel;

/// <summary>
/// One event bus. A listener is known by its owner and its method, so removing works without keeping the delegate.
/// </summary>
public class EventDispatcher<TEventParam>
{
    private readonly Roster<Action<TEventParam, object[]>> _listeners = new();

    /// <summary>Each listener as it was added: comparing hundreds of delegates for each effect that comes and goes is slow.</summary>
    private readonly HashSet<Action<TEventParam, object[]>> _known = [];

    public int ListenerCount => _listeners.Count;

    /// <summary>Adds a listener once; adding it again changes nothing.</summary>
    public void AddListener(Action<TEventParam, object[]>? listener)
    {
        if (listener != null && _known.Add(listener))
            _listeners.Add(listener);
    }

    public void AddListener(IEventListener<TEventParam> listener) => AddListener(listener.OnEvent);

    public void RemoveListener(Action<TEventParam, object[]>? listener)
    {
        if (listener != null && _known.TryGetValue(listener, out var added) && _known.Remove(added))
            _listeners.Remove(added);
    }

    public void RemoveListener(IEventListener<TEventParam> listener) => RemoveListener(listener.OnEvent);

    public void ClearListener()
    {
        _listeners.Clear();
        _known.Clear();
    }

    /// <summary>Calls every listener once before it returns, the last added first. A listener's failure reaches the sender.</summary>
    public void DispatchEvent(TEventParam param, params object[] args)
    {
        foreach (var listener in _listeners)
            listener(param, args);
    }
}
