namespace Quarnel;

/// <summary>Whoever reaches the registry through a property of its own.</summary>
public interface IGameSystemProvider
{
    GameSystem GameSystem { get; }

    /// <summary>Fetches the registry anew.</summary>
    void RefreshSystem();
}

/// <summary>Base of plain classes that need the registry.</summary>
public abstract class GameSystemClass : IGameSystemProvider
{
    private GameSystem? _gameSystem;

    public virtual GameSystem GameSystem
    {
        get
        {
            if (!_gameSystem.IsAlive())
                RefreshSystem();
            return _gameSystem!;
        }
    }

    public virtual void RefreshSystem() => _gameSystem = GameSystem.Instance;
}

/// <summary>Base of components that need the registry.</summary>
public abstract class GameSystemComponent : Component, IGameSystemProvider
{
    private GameSystem? _gameSystem;

    public virtual GameSystem GameSystem
    {
        get
        {
            if (!_gameSystem.IsAlive())
                RefreshSystem();
            return _gameSystem!;
        }
    }

    public virtual void RefreshSystem() => _gameSystem = GameSystem.Instance;
}

/// <summary>Base of components whose layouts fill maps and interfaces; of every pooled object.</summary>
public abstract class GameSystemSerializedComponent : GameSystemComponent;

/// <summary>Base of interface elements that need the registry.</summary>
public abstract class GameSystemUIComponent : GameSystemComponent;
