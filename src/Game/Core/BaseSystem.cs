namespace InGame.System;

/// <summary>
/// A service held by <see cref="Quarnel.GameSystem"/>. Who overrides a phase calls the base's as well.
/// </summary>
public abstract class BaseSystem : IBusListener
{
    /// <summary>Absent until <see cref="Initialize"/>.</summary>
    protected GameSystem? _gameSystem;

    /// <summary>Whether it hears the game-system bus between a scene's enter and its exit.</summary>
    public virtual bool OnGameSystemEvent => false;

    /// <summary>Whether it hears the battle's bus.</summary>
    public virtual bool OnInGameEvent => false;

    /// <summary>Whether it hears the lobby's bus.</summary>
    public virtual bool OnLobbyEvent => false;

    public UserDataSystem UserData => GameSystem.UserData;

    protected GameSystem GameSystem
        => _gameSystem ?? throw new InvalidOperationException($"{GetType().Name} is used before it is initialised");

    /// <summary>Once, at the start.</summary>
    public virtual Task Initialize(GameSystem gameSystem)
    {
        _gameSystem = gameSystem;
        return Task.CompletedTask;
    }

    /// <summary>When all systems are initialised, and after the account's data has changed.</summary>
    public virtual void Check() { }

    /// <summary>At every scene's enter.</summary>
    public virtual Task Refresh()
    {
        GameSystem.Event.Connect(this);
        return Task.CompletedTask;
    }

    /// <summary>At every scene's exit.</summary>
    public virtual Task Release()
    {
        GameSystem.Event.Disconnect(this);
        return Task.CompletedTask;
    }

    public virtual void HandleGameSystemEvent(GameSystemEventType type, object[] args) { }

    public virtual void HandleInGameEvent(InGameEventType type, object[] args) { }

    public virtual void HandleLobbyEvent(LobbyEventType type, object[] args) { }
}
