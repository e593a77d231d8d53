namespace Quarnel;

/// <summary>
/// One event bus. A listener is known by its owner and its method, so removing works without keeping the delegate.
/// </summary>
public class EventDispatcher<TEventParam>
{
    private readonly List<Action<TEventParam, object[]>?> _listeners = [];

    public int ListenerCount => _listeners.Count;

    /// <summary>Adds a listener once; adding it again changes nothing.</summary>
    public void AddListener(Action<TEventParam, object[]>? listener)
    {
        if (!_listeners.Contains(listener))
            _listeners.Add(listener);
    }

    public void AddListener(IEventListener<TEventParam> listener) => AddListener(listener.OnEvent);

    public void RemoveListener(Action<TEventParam, object[]>? listener) => _listeners.Remove(listener);

    public void RemoveListener(IEventListener<TEventParam> listener) => RemoveListener(listener.OnEvent);

    public void ClearListener() => _listeners.Clear();

    /// <summary>Calls every listener before it returns, the last added first. A listener's failure reaches the sender.</summary>
    public void DispatchEvent(TEventParam param, params object[] args)
    {
        // From the end, so that a listener may remove itself, and one added meanwhile waits for the next event.
        for (var i = _listeners.Count - 1; i >= 0; i--)
        {
            if (i >= _listeners.Count)
                continue; // a listener removed several

            if (_listeners[i] is { } listener)
                listener(param, args);
            else
                _listeners.RemoveAt(i);
        }
    }
}
