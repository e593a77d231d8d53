/*
 * Decides contact by reducing both shapes to their distance on the ground plane, after a check
 * that their heights overlap at the present position. Swept shapes add their last step, and the
 * difference of the two steps gives one relative way, so b can be treated as standing still. Two
 * capsules are solved exactly as a point against a line; pairs with a box are sampled along the
 * way, from the present position backwards.
 */
using System.Numerics;

namespace Quarnel.Engine.Space;

/// <summary>Whether two shapes touch: discs and turned boxes on the ground, each with a height.</summary>
internal static class Overlap
{
    /// <summary>Tests the whole way of the last step for shapes that ask for it.</summary>
    public static bool Test(Collider a, Collider b)
    {
        var (reachA, heightA) = a.Extent;
        var (reachB, heightB) = b.Extent;
        if (MathF.Abs(a.Now.Y - b.Now.Y) > heightA + heightB)
            return false;
        var way = (a.IsSwept ? a.Now - a.Before : default) - (b.IsSwept ? b.Now - b.Before : default);
        var offset = Flat(a.Now - b.Now);
        var back = Flat(way);
        if (a is CapsuleCollider && b is CapsuleCollider)
            return DistanceToWay(offset, back) <= reachA + reachB;

        // Boxes: try points along the way, close enough that none can slip through.
        var thin = Math.Max(0.05f, Math.Min(Thinnest(a), Thinnest(b)));
        // A way of 1 with thin 0.25 gives 5 tries, 0.2 apart. Without movement there is one try,
        // at the present position.
        var tries = Math.Min(16, 1 + (int)(back.Length() / thin));
        for (var i = 0; i < tries; i++)
        {
            // The share stays below 1, so the start of the step itself isn't tried.
            if (Test(a, b, offset - (back * (i / (float)tries)), reachA, reachB))
                return true;
        }
        return false;
    }

    /// <summary>
    /// The offset leads from b to a, hence the minus sign where the disc is b.
    /// </summary>
    private static bool Test(Collider a, Collider b, Vector2 offset, float reachA, float reachB) => (a, b) switch
    {
        (BoxCollider box, BoxCollider other) => Test(box, other, offset),
        (BoxCollider box, _) => Test(box, -offset, reachB),
        (_, BoxCollider box) => Test(box, offset, reachA),
        _ => offset.Length() <= reachA + reachB,
    };

    private static bool Test(BoxCollider box, Vector2 disc, float radius)
    {
        var (x, z) = box.Sides;
        var half = box.WorldSize / 2f;
        // How far the disc's centre lies beyond each side, 0 within it. With halves of 1, a centre
        // at (1.3, 1.4) gives (0.3, 0.4), a distance of 0.5 from the corner.
        var outside = new Vector2(
            Math.Max(0f, MathF.Abs(Vector2.Dot(disc, x)) - half.X),
            Math.Max(0f, MathF.Abs(Vector2.Dot(disc, z)) - half.Z));
        return outside.LengthSquared() <= radius * radius;
    }

    private static bool Test(BoxCollider a, BoxCollider b, Vector2 offset)
    {
        var (ax, az) = a.Sides;
        var (bx, bz) = b.Sides;
        var (halfA, halfB) = (a.WorldSize / 2f, b.WorldSize / 2f);
        // Separating axes: one side direction on which the shadows don't meet proves that the
        // boxes are apart.
        return Reach(ax) && Reach(az) && Reach(bx) && Reach(bz);

        bool Reach(Vector2 axis)
            => MathF.Abs(Vector2.Dot(offset, axis)) <= Shadow(ax, az, halfA, axis) + Shadow(bx, bz, halfB, axis);
    }

    /// <summary>
    /// Half the length of the box's shadow on the axis; halves of 1 turned by 45 degrees give about
    /// 1.41.
    /// </summary>
    private static float Shadow(Vector2 x, Vector2 z, Vector3 half, Vector2 axis)
        => (MathF.Abs(Vector2.Dot(x, axis)) * half.X) + (MathF.Abs(Vector2.Dot(z, axis)) * half.Z);

    private static float DistanceToWay(Vector2 end, Vector2 way)
    {
        var length = way.LengthSquared();
        // Clamped to stay on the step; a way of almost no length would otherwise divide by zero.
        var share = length < 1e-10f ? 0f : Math.Clamp(Vector2.Dot(end, way) / length, 0f, 1f);
        return (end - (way * share)).Length();
    }

    private static float Thinnest(Collider shape)
        => shape is BoxCollider box ? Math.Min(box.WorldSize.X, box.WorldSize.Z) / 2f : shape.Extent.Reach;

    private static Vector2 Flat(Vector3 point) => new(point.X, point.Z);
}
