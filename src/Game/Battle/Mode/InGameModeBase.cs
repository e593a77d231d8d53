namespace Quarnel;

/// <summary>The rules of the running battle.</summary>
public abstract class InGameModeBase : GameSystemComponent
{
    protected InGameModeState _currentState;

    public virtual bool IsPlay => _currentState == InGameModeState.Play;

    public virtual bool IsContinue => _currentState == InGameModeState.Continue;

    public virtual bool IsEnd => _currentState is InGameModeState.GameOver or InGameModeState.GameClear;

    /// <summary>Builds the battle; its data is the first argument.</summary>
    public abstract Task Initialize(params object[] args);
}
