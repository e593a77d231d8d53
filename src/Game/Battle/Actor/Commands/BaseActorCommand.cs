namespace InGame.Actor.System;

/// <summary>An order from outside an actor's own behaviour. It is carried out by the actor's main tree.</summary>
public abstract class BaseActorCommand
{
    /// <summary>An order replaces a waiting one unless that one's is higher.</summary>
    public abstract int Priority { get; }

    /// <summary>He is shown when nothing comes of it.</summary>
    public bool IsPlayers { get; init; }

    /// <summary>Its reason is gone: it was for somebody who has died meanwhile.</summary>
    public virtual bool IsPointless => false;

    /// <summary>Until it can, it waits.</summary>
    public abstract bool CanSendCommand(IActionActor actor);

    /// <summary>For the tree, when it has cancelled what the actor was doing.</summary>
    public void SendCommand(IActionActor actor)
    {
        InternalSendCommand(actor);
        GameSystem.Instance.ActorEvent.DispatchEvent(new ActorEventCommand(actor.Id, this));
    }

    /// <summary>Nothing comes of it.</summary>
    public void Refuse(IActionActor actor)
    {
        if (IsPlayers && !HasTakenEffect(actor) && actor is Unit { IsDie: false } unit)
            unit.ShowRefusal();
    }

    /// <summary>Whether its tree would listen: not while it is stunned, thrown or falling, nor in the middle of an ordered skill.</summary>
    internal static bool IsHeardBy(IActionActor actor) =>
        actor is { CanAct: true, IsLockMainBt: false, State: { IsCommandSkill: false, CurrentState: not ActorStateType.Fall } };

    protected abstract void InternalSendCommand(IActionActor actor);

    protected virtual bool HasTakenEffect(IActionActor actor) => false;
}
