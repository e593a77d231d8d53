namespace View;

/// <summary>While it is shown a view hears the buses that it asks for.</summary>
public partial class BaseView : IBusListener
{
    /// <summary>Whether it hears the game-system bus.</summary>
    public virtual bool OnGameSystemEvent => false;

    /// <summary>Whether it hears the battle's bus.</summary>
    public virtual bool OnInGameEvent => false;

    /// <summary>Whether it hears the lobby's bus.</summary>
    public virtual bool OnLobbyEvent => false;

    public virtual void HandleGameSystemEvent(GameSystemEventType type, object[] args) { }

    public virtual void HandleInGameEvent(InGameEventType type, object[] args) { }

    public virtual void HandleLobbyEvent(LobbyEventType type, object[] args) { }

    private protected void StartListening()
    {
        if (HasShowBegun && !IsClosing) // a popup may have been closed while it waited to open
            GameSystem.Event.Connect(this);
    }

    private protected void StopListening()
    {
        if (GameSystem.IsCreated) // at the end of the run it goes before the views
            GameSystem.Event.Disconnect(this);
    }
}
