namespace Quarnel;

/// <summary>A box; pushed to a side, its middle lies its whole length away.</summary>
public sealed class UnitNode_SetSharedBoxCastShape : UnitNode_SetSharedCastShape<Physics2D.BoxShape, SharedBoxShape>
{
    public required SharedVector2 Size { get; init; }

    /// <summary>In degrees.</summary>
    public SharedFloat Angle { get; init; } = 90f;

    protected override Physics2D.BoxShape MakeShape(Vector3 origin) => new(origin.XZO(), Size.Value, Angle.Value);

    protected override float GetDistance() => Size.Value.X;
}
