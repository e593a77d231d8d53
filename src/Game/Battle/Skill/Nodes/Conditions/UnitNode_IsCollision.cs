/*
 * Contacts that exist at the start are read from the trigger map, later ones come through the
 * contact callback, and either sets the flag that ends the run.
 */
using Quarnel.Engine.Space;

namespace Quarnel;

/// <summary>Runs until the actor touches somebody of another team on its own layer.</summary>
public sealed class UnitNode_IsCollision : UnitNode_Base
{
    private bool _isCollision;

    protected override void OnStart()
    {
        base.OnStart();
        _isCollision = Actor.TriggerMap.Values.OfType<ActionActorTriggerInfo>().Any(contact => Collides(contact.ActionActor));
    }

    protected override NodeStatus OnUpdate() => RunningWhile(!_isCollision);

    /// <summary>
    /// Or-ed in, so that touching a teammate later can't clear an earlier hit.
    /// </summary>
    protected override void OnContactEnter(Contact contact) =>
        _isCollision |= contact.OtherObject.Get<IActionActor>() is { } other && Collides(other);

    private bool Collides(IActionActor other) => other.Info.Team != Actor.Info.Team && other.Info.Layer == Actor.Info.Layer;
}
