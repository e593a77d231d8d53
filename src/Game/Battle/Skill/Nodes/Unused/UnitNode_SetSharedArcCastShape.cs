namespace Quarnel;

/// <summary>A slice of a circle; pushed to a side, its tip lies a radius away.</summary>
public sealed class UnitNode_SetSharedArcCastShape : UnitNode_SetSharedCastShape<Physics2D.ArcShape, SharedArcShape>
{
    public required SharedVector3 Dir { get; init; }

    public required SharedFloat Radius { get; init; }

    /// <summary>The whole opening, in degrees.</summary>
    public SharedFloat AngleRange { get; init; } = 90f;

    protected override Physics2D.ArcShape MakeShape(Vector3 origin) => new(origin.XZO(), Dir.Value.XZO(), Radius.Value, AngleRange.Value);

    protected override float GetDistance() => Radius.Value;
}
