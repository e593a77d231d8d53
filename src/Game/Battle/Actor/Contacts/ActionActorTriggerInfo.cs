namespace Quarnel;

/// <summary>An actor inside another one's body collider.</summary>
public class ActionActorTriggerInfo(IActionActor actionActor) : GameObjectTriggerInfo(actionActor.Object)
{
    /// <summary>The actor's id when the contact began.</summary>
    public int Id { get; } = actionActor.Id;

    public IActionActor ActionActor { get; } = actionActor;

    /// <summary>True while it is still the same life of that actor, whatever the name says.</summary>
    public bool IsChanged => Id == ActionActor.Id;

    public override Type GameObjectType => Type.ActionActor;
}
