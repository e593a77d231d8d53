namespace InGame.Actor.System;

/// <summary>An order from outside an actor's own behaviour. It is carried out by the actor's main tree.</summary>
public abstract class BaseActorCommand
{
    /// <summary>An order replaces a waiting one unless that one's is higher.</summary>
    public abstract int Priority { get; }

    /// <summary>Until it can, it waits.</summary>
    public abstract bool CanSendCommand(IActionActor actor);

    /// <summary>For the tree, when it has cancelled what the actor was doing.</summary>
    public void SendCommand(IActionActor actor)
    {
        InternalSendCommand(actor);
        GameSystem.Instance.ActorEvent.DispatchEvent(new ActorEventCommand(actor.Id, this));
    }

    protected abstract void InternalSendCommand(IActionActor actor);
}
