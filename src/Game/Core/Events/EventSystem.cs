namespace InGame.System;

/// <summary>Holds the five buses. All but the one for the window are emptied when a scene is left.</summary>
public class EventSystem : BaseSystem
{
    public EventDispatcher<GameSystemEventType> GameSystemEvent { get; set; } = new();

    public EventDispatcher<InGameEventType> InGameEvent { get; set; } = new();

    public EventDispatcher<LobbyEventType> LobbyEvent { get; set; } = new();

    public EventDispatcher<ActorEventParam> ActorEvent { get; set; } = new();

    public EventDispatcher<SystemEventParam> SystemEvent { get; set; } = new();

    public override Task Release()
    {
        GameSystemEvent.ClearListener();
        InGameEvent.ClearListener();
        LobbyEvent.ClearListener();
        ActorEvent.ClearListener();
        return base.Release();
    }
}
