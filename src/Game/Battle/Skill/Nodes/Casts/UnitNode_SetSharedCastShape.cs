namespace Quarnel;

/// <summary>Lays out an area at an actor, for a cast to look into. Fails when that actor is gone.</summary>
public abstract class UnitNode_SetSharedCastShape<TShape, TSharedShape> : UnitNode_UseTargetBase
    where TShape : struct, Physics2D.IShape
    where TSharedShape : SharedVariable<TShape>
{
    /// <summary>Begins at the actor's outline, not at its middle.</summary>
    public SharedBool? UseActorSize { get; init; }

    public CastDirection CastDirectionType { get; init; }

    /// <summary>Gets the area.</summary>
    public required TSharedShape Shape { get; init; }

    protected override NodeStatus OnUpdate()
    {
        if (!TryGetPosition(out var origin))
            return NodeStatus.Failure;
        Shape.Value = MakeShape(origin);
        return NodeStatus.Success;
    }

    protected abstract TShape MakeShape(Vector3 origin);

    /// <summary>How far from the actor the area's origin lies.</summary>
    protected abstract float GetDistance();

    private bool TryGetPosition(out Vector3 origin)
    {
        origin = Vector3.Zero;
        if (!TryGetTargetActor(out var actor))
            return false;
        var direction = CastDirectionType switch
        {
            CastDirection.Target => (actor.Target.Position - actor.Position).Normalized(),
            CastDirection.Front => ActorHelper.GetInfo.GetActorDirection(actor, ActorDirection.Front),
            CastDirection.Back => ActorHelper.GetInfo.GetActorDirection(actor, ActorDirection.Back),
            _ => Vector3.Zero,
        };
        origin = actor.Position + (direction * (GetDistance() + (UseActorSize is { Value: true } ? actor.SizeRadius : 0f)));
        return true;
    }
}
