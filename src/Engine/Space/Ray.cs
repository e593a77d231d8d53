using System.Numerics;

namespace Quarnel.Engine.Space;

public readonly record struct RayHit(Collider Collider, float Distance, Vector3 Point);

public readonly record struct Ray(Vector3 Origin, Vector3 Direction)
{
    /// <summary>The nearest collider of that kind, or null.</summary>
    public RayHit? Cast(string kind, float length = float.MaxValue)
    {
        RayHit? nearest = null;
        foreach (var collider in FrameLoop.Current.Contacts.All)
        {
            if (collider.Kind == kind && collider.Hit(this) is { } distance && distance <= length && !(distance >= nearest?.Distance))
                nearest = new RayHit(collider, distance, Origin + (Direction * distance));
        }
        return nearest;
    }

    /// <summary>Fills the list with all that it hits, nearest first.</summary>
    public void CastAll(string kind, float length, List<RayHit> hits)
    {
        hits.Clear();
        foreach (var collider in FrameLoop.Current.Contacts.All)
        {
            if (collider.Kind == kind && collider.Hit(this) is { } distance && distance <= length)
                hits.Add(new RayHit(collider, distance, Origin + (Direction * distance)));
        }
        hits.Sort(static (a, b) => a.Distance.CompareTo(b.Distance));
    }

    /// <summary>Where it meets the ground; the origin when it never does.</summary>
    public Vector3 OnGround()
        => MathF.Abs(Direction.Y) < 1e-6f ? Origin : Origin - (Direction * (Origin.Y / Direction.Y));

    /// <summary>Narrows the part of the ray that lies between two walls; false when nothing is left.</summary>
    internal static bool Narrow(float from, float along, float half, ref float enter, ref float leave)
    {
        if (MathF.Abs(along) < 1e-8f)
            return MathF.Abs(from) <= half;
        var (a, b) = ((-half - from) / along, (half - from) / along);
        enter = Math.Max(enter, Math.Min(a, b));
        leave = Math.Min(leave, Math.Max(a, b));
        return enter <= leave;
    }

    internal float? Clip(float from, float along, float half, float enter, float leave)
        => Narrow(from, along, half, ref enter, ref leave) && leave >= 0f ? Math.Max(0f, enter) : null;
}
