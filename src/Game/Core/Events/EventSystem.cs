namespace InGame.System;

/// <summary>Holds the five buses. All but the one for the window are emptied when a scene is left.</summary>
public class EventSystem : BaseSystem
{
    public EventDispatcher<GameSystemEventType> GameSystemEvent { get; set; } = new();

    /// <summary>An event's topic is its type.</summary>
    public EventDispatcher<InGameEventType> InGameEvent { get; set; } = new(static type => (int)type);

    public EventDispatcher<LobbyEventType> LobbyEvent { get; set; } = new();

    /// <summary>An event's topic is the id of its actor.</summary>
    public EventDispatcher<ActorEventParam> ActorEvent { get; set; } = new(static happened => happened.ActorId);

    public EventDispatcher<SystemEventParam> SystemEvent { get; set; } = new();

    public override Task Release()
    {
        GameSystemEvent.ClearListener();
        InGameEvent.ClearListener();
        LobbyEvent.ClearListener();
        ActorEvent.ClearListener();
        return base.Release();
    }

    /// <summary>Adds it to the buses that it asks for; twice is as good as once.</summary>
    public void Connect(IBusListener listener)
    {
        if (listener.OnGameSystemEvent)
            GameSystemEvent.AddListener(listener.HandleGameSystemEvent);
        if (listener.OnInGameEvent)
            InGameEvent.AddListener(listener.HandleInGameEvent);
        if (listener.OnLobbyEvent)
            LobbyEvent.AddListener(listener.HandleLobbyEvent);
    }

    public void Disconnect(IBusListener listener)
    {
        if (listener.OnGameSystemEvent)
            GameSystemEvent.RemoveListener(listener.HandleGameSystemEvent);
        if (listener.OnInGameEvent)
            InGameEvent.RemoveListener(listener.HandleInGameEvent);
        if (listener.OnLobbyEvent)
            LobbyEvent.RemoveListener(listener.HandleLobbyEvent);
    }
}
