namespace Quarnel;

/// <summary>Says which of the game's buses it hears while it is connected (<see cref="InGame.System.EventSystem.Connect"/>).</summary>
public interface IBusListener
{
    /// <summary>Whether it hears the game-system bus.</summary>
    bool OnGameSystemEvent { get; }

    /// <summary>Whether it hears the battle's bus.</summary>
    bool OnInGameEvent { get; }

    /// <summary>Whether it hears the lobby's bus.</summary>
    bool OnLobbyEvent { get; }

    void HandleGameSystemEvent(GameSystemEventType type, object[] args);

    void HandleInGameEvent(InGameEventType type, object[] args);

    void HandleLobbyEvent(LobbyEventType type, object[] args);
}
