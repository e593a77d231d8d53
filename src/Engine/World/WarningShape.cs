using System.Numerics;

namespace Quarnel.Engine.World;

public enum WarningForm { Circle, Cone, Lane }

/// <summary>A convex piece of the ground; x and y here are x and z of the world.</summary>
/// <param name="Origin">from where it fills: a circle's middle, a cone's tip, the middle of a lane's near end</param>
/// <param name="Reach">from there to its far edge</param>
/// <param name="Spread">a cone's opening in degrees, at most 180; a lane's width</param>
public readonly record struct WarningShape(WarningForm Form, Vector2 Origin, Vector2 Direction, float Reach, float Spread)
{
    public const int MostCorners = 48;

    private const int ArcCorners = 17;

    /// <summary>The longest way out that anybody inside can have.</summary>
    public float Depth => Form switch
    {
        WarningForm.Cone when MathF.Sin(Rotations.Radians(Spread / 2f)) is var sine => Reach * sine / (1f + sine),
        WarningForm.Lane => MathF.Min(Reach, Spread) / 2f,
        _ => Reach,
    };

    /// <summary>Its corners, counter-clockwise, when it has filled to that share.</summary>
    /// <param name="room">for <see cref="MostCorners"/></param>
    public Span<Vector2> Trace(Span<Vector2> room, float share = 1f)
    {
        var (ahead, left) = (Direction * Reach * share, new Vector2(-Direction.Y, Direction.X));
        switch (Form)
        {
            case WarningForm.Lane:
                var side = left * Spread / 2f;
                (room[0], room[1], room[2], room[3]) = (Origin - side, Origin + ahead - side, Origin + ahead + side, Origin + side);
                return room[..4];
            case WarningForm.Cone:
                for (var i = 0; i < ArcCorners; i++)
                    room[i] = Origin + Turn(ahead, Spread * ((i / (ArcCorners - 1f)) - 0.5f));
                room[ArcCorners] = Origin;
                return room[..(ArcCorners + 1)];
            default:
                for (var i = 0; i < MostCorners; i++)
                    room[i] = Origin + Turn(ahead, 360f * i / MostCorners);
                return room[..MostCorners];
        }
    }

    /// <summary>Whether a disc reaches into it. One just beside a corner counts too.</summary>
    public bool Touches(Vector2 point, float radius)
    {
        var corners = Trace(stackalloc Vector2[MostCorners]);
        for (var i = 0; i < corners.Length; i++)
        {
            if (Vector2.Dot(point - corners[i], Outwards(corners, i)) > radius)
                return false;
        }
        return true;
    }

    /// <summary>Square to the edge that begins at that corner.</summary>
    public static Vector2 Outwards(ReadOnlySpan<Vector2> corners, int corner)
    {
        var edge = corners[(corner + 1) % corners.Length] - corners[corner];
        return new Vector2(edge.Y, -edge.X) / MathF.Max(edge.Length(), 1e-6f);
    }

    /// <summary>Which part of a line lies within such corners; what runs along their edge doesn't.</summary>
    /// <returns>shares of the line; nothing lies within if the first isn't the lower</returns>
    public static (float From, float To) FindWithin(ReadOnlySpan<Vector2> corners, Vector2 from, Vector2 to)
    {
        const float Edge = 0.005f;
        var (enters, leaves) = (0f, 1f);
        for (var i = 0; i < corners.Length && enters < leaves; i++)
        {
            var outwards = Outwards(corners, i);
            var (start, end) = (Vector2.Dot(from - corners[i], outwards) + Edge, Vector2.Dot(to - corners[i], outwards) + Edge);
            if (start >= 0f && end >= 0f)
                return (0f, 0f);
            if (start > 0f)
                enters = MathF.Max(enters, start / (start - end));
            else if (end > 0f)
                leaves = MathF.Min(leaves, start / (start - end));
        }
        return (enters, leaves);
    }

    private static Vector2 Turn(Vector2 way, float degrees) => Vector2.Transform(way, Matrix3x2.CreateRotation(Rotations.Radians(degrees)));
}
