namespace Quarnel;

/// <summary>A circle; pushed to a side, its edge touches the actor.</summary>
public sealed class UnitNode_SetSharedCircleCastShape : UnitNode_SetSharedCastShape<Physics2D.CircleShape, SharedCircleShape>
{
    public required SharedFloat Radius { get; init; }

    protected override Physics2D.CircleShape MakeShape(Vector3 origin) => new(origin.XZO(), Radius.Value);

    protected override float GetDistance() => Radius.Value;
}
