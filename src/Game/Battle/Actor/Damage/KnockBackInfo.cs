namespace Quarnel;

/// <summary>A blast that throws back whoever stands in an area.</summary>
public class KnockBackInfo(Physics2D.IShape shape, Vector3 startPosition, float force)
{
    public Physics2D.IShape Shape { get; set; } = shape;

    /// <summary>The point that everybody flies away from.</summary>
    public Vector3 StartPosition { get; set; } = startPosition;

    /// <summary>How far something of normal mass flies.</summary>
    public float Force { get; set; } = force;
}
