namespace Quarnel;

public static partial class Extension
{
    private const float ShortestWithDirection = 1e-5f;

    /// <summary>Along the ground, whatever their heights.</summary>
    public static float GroundDistance(this Vector3 from, Vector3 to) => Vector2.Distance(from.XZO(), to.XZO());

    public static Vector3 ToVector(this Direction side) => side == Direction.Left ? -Vector3.UnitX : Vector3.UnitX;

    /// <summary>The direction, of length 1; zero when the vector is too short to have one.</summary>
    public static Vector3 Normalized(this Vector3 value)
    {
        var length = value.Length();
        return length > ShortestWithDirection ? value / length : Vector3.Zero;
    }

    /// <inheritdoc cref="Normalized(Vector3)"/>
    public static Vector2 Normalized(this Vector2 value)
    {
        var length = value.Length();
        return length > ShortestWithDirection ? value / length : Vector2.Zero;
    }
}
