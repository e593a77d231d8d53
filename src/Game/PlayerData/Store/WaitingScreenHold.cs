namespace UserData;

/// <summary>Keeps the waiting screen up to the end of a <c>using</c>, however that is reached.</summary>
public readonly struct WaitingScreenHold : IDisposable
{
    private readonly GameSystem _gameSystem;
    private readonly object _holder;

    public WaitingScreenHold(GameSystem gameSystem, object holder)
    {
        (_gameSystem, _holder) = (gameSystem, holder);
        gameSystem.GameSystemEvent.DispatchEvent(GameSystemEventType.ShowWaitingScreen, holder);
    }

    public void Dispose() => _gameSystem.GameSystemEvent.DispatchEvent(GameSystemEventType.HideWaitingScreen, _holder);
}
