using System.Numerics;

namespace Quarnel.Engine.Space;

/// <summary>A shape that reports what it touches. Nothing is ever pushed by it.</summary>
public abstract class Collider : Component
{
    private GameObject? _bodyObject;

    /// <summary>The centre, in the object's own space.</summary>
    public Vector3 Center { get; set; }

    /// <summary>What rays ask for ("Troop", "TouchArea", "Ground"). Not what cameras draw.</summary>
    public string Kind { get; set; } = "Default";

    /// <summary>Looks at the whole way of each step, so that fast shots don't jump over bodies.</summary>
    public bool IsSwept { get; set; }

    /// <summary>Takes part in contacts; shapes that are only measured or hit by rays don't need to.</summary>
    public bool HasContacts { get; set; } = true;

    public GameObject BodyObject => _bodyObject.IsAlive() ? _bodyObject : Object;

    public Vector3 WorldCenter => Transform.ToWorld(Center);

    internal int Number { get; set; }

    /// <summary>Where it was in the last step; the same as now in its first one.</summary>
    internal Vector3 Before { get; set; }

    internal Vector3 Now { get; set; }

    /// <summary>Its <see cref="Bounds"/> in this step.</summary>
    internal (float Reach, float HalfHeight) Extent { get; set; }

    /// <summary>Half the height and the greatest half width over the ground.</summary>
    internal abstract (float Reach, float HalfHeight) Bounds { get; }

    /// <summary>Forgets the way here: what was moved by a leap has touched nothing on it.</summary>
    public void ForgetWay() => Before = Now = WorldCenter;

    /// <summary>The distance along the ray at which it hits, or null.</summary>
    public abstract float? Hit(Ray ray);

    protected override void OnEnable()
    {
        _bodyObject = Object.GetInParents<Body>()?.Object;
        FrameLoop.Current.Contacts.Add(this);
    }

    protected override void OnDisable() => FrameLoop.Current.Contacts.Remove(this);
}

/// <summary>An upright capsule: a disc on the ground with a height.</summary>
public sealed class CapsuleCollider : Collider
{
    public float Radius { get; set; } = 0.5f;

    public float Height { get; set; } = 1f;

    public float WorldRadius => Math.Abs(Transform.WorldScale.X * Radius);

    internal override (float Reach, float HalfHeight) Bounds
    {
        get
        {
            var scale = Vector3.Abs(Transform.WorldScale);
            var radius = Math.Max(scale.X, scale.Z) * Radius;
            return (radius, Math.Max(radius, scale.Y * Height / 2f));
        }
    }

    public override float? Hit(Ray ray)
    {
        var center = WorldCenter;
        var (radius, halfHeight) = Bounds;
        var from = new Vector2(ray.Origin.X - center.X, ray.Origin.Z - center.Z);
        var along = new Vector2(ray.Direction.X, ray.Direction.Z);
        var a = Vector2.Dot(along, along);
        var (enter, leave) = (float.NegativeInfinity, float.PositiveInfinity);
        var c = Vector2.Dot(from, from) - (radius * radius);
        if (a < 1e-8f)
        {
            if (c > 0f)
                return null;
        }
        else
        {
            var b = Vector2.Dot(from, along);
            var root = (b * b) - (a * c);
            if (root < 0f)
                return null;
            var half = MathF.Sqrt(root);
            (enter, leave) = ((-b - half) / a, (-b + half) / a);
        }
        return ray.Clip(ray.Origin.Y - center.Y, ray.Direction.Y, halfHeight, enter, leave);
    }
}

/// <summary>A box that may be turned about the height axis.</summary>
public sealed class BoxCollider : Collider
{
    public Vector3 Size { get; set; } = Vector3.One;

    public Vector3 WorldSize => Vector3.Abs(Transform.WorldScale) * Size;

    internal override (float Reach, float HalfHeight) Bounds
    {
        get
        {
            var half = WorldSize / 2f;
            return (MathF.Sqrt((half.X * half.X) + (half.Z * half.Z)), half.Y);
        }
    }

    /// <summary>The directions of its sides over the ground.</summary>
    internal (Vector2 X, Vector2 Z) Sides
    {
        get
        {
            var x = Vector3.Transform(Vector3.UnitX, Transform.Rotation);
            var side = new Vector2(x.X, x.Z);
            side = side.LengthSquared() < 1e-8f ? Vector2.UnitX : Vector2.Normalize(side);
            return (side, new Vector2(-side.Y, side.X));
        }
    }

    public override float? Hit(Ray ray)
    {
        var (sideX, sideZ) = Sides;
        var half = WorldSize / 2f;
        var from = ray.Origin - WorldCenter;
        var (flatFrom, flatAlong) = (new Vector2(from.X, from.Z), new Vector2(ray.Direction.X, ray.Direction.Z));
        var (enter, leave) = (float.NegativeInfinity, float.PositiveInfinity);
        return Ray.Narrow(Vector2.Dot(flatFrom, sideX), Vector2.Dot(flatAlong, sideX), half.X, ref enter, ref leave)
            && Ray.Narrow(Vector2.Dot(flatFrom, sideZ), Vector2.Dot(flatAlong, sideZ), half.Z, ref enter, ref leave)
            ? ray.Clip(from.Y, ray.Direction.Y, half.Y, enter, leave)
            : null;
    }

    /// <summary>Whether a point of the ground lies within it.</summary>
    public bool Contains(Vector3 point)
    {
        var (sideX, sideZ) = Sides;
        var offset = point - WorldCenter;
        var flat = new Vector2(offset.X, offset.Z);
        return MathF.Abs(Vector2.Dot(flat, sideX)) <= WorldSize.X / 2f && MathF.Abs(Vector2.Dot(flat, sideZ)) <= WorldSize.Z / 2f;
    }
}
