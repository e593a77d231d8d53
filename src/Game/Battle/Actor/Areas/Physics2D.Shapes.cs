namespace InGame;

/// <summary>
/// Finds actors on the ground plane: x and z of the world, as x and y here. Each actor counts as a disc. Nothing of this
/// asks the engine's colliders.
/// </summary>
public static partial class Physics2D
{
    public interface IShape
    {
        Vector2 Origin { get; }

        /// <summary>Lets the debug picture show it for a moment.</summary>
        void ShowDebug();
    }

    public readonly record struct EmptyShape(Vector2 Origin) : IShape
    {
        public void ShowDebug() { }
    }

    public readonly record struct CircleShape(Vector2 Origin, float Radius) : IShape
    {
        public void ShowDebug() => Show(this);
    }

    /// <param name="Size">its length along the angle, and its width</param>
    /// <param name="Angle">in degrees, from the x axis to the second one</param>
    public readonly record struct BoxShape(Vector2 Origin, Vector2 Size, float Angle) : IShape
    {
        public BoxShape(Vector2 origin, Vector2 size, Vector2 dir)
            : this(origin, size, float.RadiansToDegrees(MathF.Atan2(dir.Y, dir.X)))
        {
        }

        /// <summary>A lane from one place of the world to another.</summary>
        public static BoxShape Between(Vector3 from, Vector3 to, float width) =>
            new(((from + to) / 2f).XZO(), new Vector2(from.GroundDistance(to), width), (to - from).XZO());

        public void ShowDebug() => Show(this);
    }

    /// <summary>A slice of a circle.</summary>
    public readonly record struct ArcShape : IShape
    {
        /// <param name="angle">the whole opening, in degrees</param>
        public ArcShape(Vector2 origin, Vector2 dir, float radius, float angle)
        {
            if (radius < 0f)
                Log.Error("ArcShape radius must be positive");
            if (radius >= 180f)
                Log.Error("ArcShape radius must be less than 180");
            (Origin, Dir, Radius, Angle) = (origin, dir.Normalized(), radius, angle);
        }

        public Vector2 Origin { get; }

        /// <summary>Its middle line.</summary>
        public Vector2 Dir { get; }

        public float Angle { get; }

        public float Radius { get; }

        public void ShowDebug() => Show(this);
    }
}
