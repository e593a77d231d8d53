namespace Quarnel;

/// <summary>
/// One event bus. A listener is known by its owner and its method, so removing works without keeping the delegate.
/// </summary>
/// <param name="topicOf">what an event is about, for listeners that want only some</param>
public class EventDispatcher<TEventParam>(Func<TEventParam, int>? topicOf = null)
{
    private readonly Roster<Action<TEventParam, object[]>> _listeners = new();

    /// <summary>Each listener as it was added: comparing hundreds of delegates for each effect that comes and goes is slow.</summary>
    private readonly HashSet<Action<TEventParam, object[]>> _known = [];

    public int ListenerCount => _listeners.Count;

    /// <summary>Adds a listener once; added again, it keeps its place.</summary>
    /// <param name="topic">spares it the other events: with a hundred actors, most are somebody else's</param>
    public void AddListener(Action<TEventParam, object[]>? listener, int topic = Topic.All)
    {
        if (listener == null)
            return;
        if (topic != Topic.All && topicOf == null)
            throw new ArgumentException("The events of this bus have no topics: the listener would never hear one", nameof(topic));
        if (_known.Add(listener))
            _listeners.Add(listener, topic);
        else
            ChangeTopic(listener, topic);
    }

    public void AddListener(IEventListener<TEventParam> listener) => AddListener(listener.OnEvent);

    /// <summary>Of a listener that is there.</summary>
    public void ChangeTopic(Action<TEventParam, object[]> listener, int topic)
    {
        if (_known.TryGetValue(listener, out var added))
            _listeners.ChangeTopic(added, topic);
    }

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
        foreach (var listener in _listeners.For(topicOf?.Invoke(param) ?? Topic.All))
            listener(param, args);
    }
}
