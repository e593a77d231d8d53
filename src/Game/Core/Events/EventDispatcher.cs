namespace Quarnel;

/// <summary>
/// One event bus. A listener is known by its owner and its method, so removing works without keeping the delegate.
/// </summary>
public class EventDispatcher<TEventParam>
{
    private readonly Roster<Action<TEventParam, object[]>> _listeners = new();

    public int ListenerCount => _listeners.Count;

    /// <summary>Adds a listener once; adding it again changes nothing.</summary>
    public void AddListener(Action<TEventParam, object[]>? listener)
    {
        if (listener != null && !_listeners.Contains(listener))
            _listeners.Add(listener);
    }

    public void AddListener(IEventListener<TEventParam> listener) => AddListener(listener.OnEvent);

    public void RemoveListener(Action<TEventParam, object[]>? listener)
    {
        if (listener != null)
            _listeners.Remove(listener);
    }

    public void RemoveListener(IEventListener<TEventParam> listener) => RemoveListener(listener.OnEvent);

    public void ClearListener() => _listeners.Clear();

    /// <summary>Calls every listener once before it returns, the last added first. A listener's failure reaches the sender.</summary>
    public void DispatchEvent(TEventParam param, params object[] args)
    {
        foreach (var listener in _listeners)
            listener(param, args);
    }
}
