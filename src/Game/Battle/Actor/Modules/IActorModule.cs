namespace InGame.Actor;

/// <summary>Something plugged into an actor that changes how it behaves: a buff, a chip, a weapon's gift, a mutation.</summary>
public interface IActorModule
{
    /// <param name="isReconnect">restored for a battle that was interrupted</param>
    void Start(ModuleSystem system, bool isReconnect);

    /// <summary>Every frame, unless its actor's modules are paused.</summary>
    void Update();

    /// <summary>Asked once, before its start: false where <see cref="Update"/> would never find anything to do.</summary>
    bool NeedsFrames(IActionActor actor) => true;

    void Pause(bool isPause);

    /// <summary>For good: a new life makes new modules.</summary>
    void Kill();
}
