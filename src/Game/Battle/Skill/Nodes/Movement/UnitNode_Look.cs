/*
 * Turns the actor once per update by the first source that is usable: position, then direction,
 * then target actor.
 */
namespace Quarnel;

/// <summary>Turns the actor to a place, to a side or to somebody.</summary>
public sealed class UnitNode_Look : UnitNode_UseTargetBase
{
    public bool UsePosition { get; init; }

    public SharedVector3? Position { get; init; }

    public bool UseDirection { get; init; }

    public SharedDirection? Direction { get; init; }

    protected override NodeStatus OnUpdate()
    {
        // A flag that is set while its value is null falls through to the next choice.
        if (UsePosition && Position != null)
            ActorHelper.Action.LookPosition(Actor, Position.Value);
        else if (UseDirection && Direction != null)
            ActorHelper.Action.LookDirection(Actor, Direction.Value.ToVector());
        else if (TryGetTargetActor(out var target))
            ActorHelper.Action.LookPosition(Actor, target.Position);
        // Succeeds even when no target was found, and then the actor isn't turned.
        return NodeStatus.Success;
    }
}
