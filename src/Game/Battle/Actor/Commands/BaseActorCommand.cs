namespace InGame.Actor.System;

/// <summary>An order from outside an actor's own behaviour. It is carried out by the actor's main tree.</summary>
public abstract class BaseActorCommand
{
    /// <summary>The highest of those that wait is next.</summary>
    public abstract int Priority { get; }

    /// <summary>Until it can, it waits.</summary>
    public abstract bool CanSendCommand(IActionActor actor);

    /// <summary>Whether what waited before this order came is forgotten over it. A move that is ordered after a skill follows it.</summary>
    public virtual bool Replaces(BaseActorCommand earlier) => Priority >= earlier.Priority;

    /// <summary>Whether it is given again when something else than an order has broken it off.</summary>
    public virtual bool IsToBeFinished(IActionActor actor) => false;

    /// <summary>The actor was free for it and still couldn't do it.</summary>
    public virtual void GiveUp(Unit unit) { }

    /// <summary>For the tree, when it has cancelled what the actor was doing.</summary>
    public void SendCommand(IActionActor actor)
    {
        InternalSendCommand(actor);
        GameSystem.Instance.ActorEvent.DispatchEvent(new ActorEventCommand(actor.Id, this));
    }

    protected abstract void InternalSendCommand(IActionActor actor);

    /// <summary>Whether its tree would listen: not while it is stunned, thrown or falling, nor in the middle of an ordered skill.</summary>
    protected static bool IsFree(IActionActor actor) =>
        actor is { CanAct: true, IsLockMainBt: false, State: { IsCommandSkill: false, CurrentState: not ActorStateType.Fall } };
}
