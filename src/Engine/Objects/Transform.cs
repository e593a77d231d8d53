using System.Numerics;

namespace Quarnel.Engine;

/// <summary>Position, rotation and scale in the world, whatever the parents do.</summary>
public readonly record struct WorldPlace(Vector3 Position, Quaternion Rotation, Vector3 Scale);

/// <summary>
/// Where an object is. World: x to the right, y height, z up the screen. A negative x scale faces left and is inherited.
/// </summary>
public class Transform(GameObject owner) : ILife
{
    private Vector3 _localPosition;
    private Quaternion _localRotation = Quaternion.Identity;
    private Vector3 _localScale = Vector3.One;
    private Matrix4x4 _world = Matrix4x4.Identity;
    private Known _known;

    // The children that have lately worked out their place, in no order: only they need to hear of a change.
    private Transform? _firstChild;
    private Transform? _next;
    private Transform? _previous;
    private bool _isHeeded;

    /// <summary>How much of the world matrix still holds. Most things only move, which leaves their axes as they are.</summary>
    private protected enum Known : byte { Nothing, Axes, All }

    public GameObject Object { get; } = owner;

    public Transform? Parent { get; private set; }

    public bool IsDestroyed => Object.IsDestroyed;

    /// <summary>Grows with every change of the place in the world; compare it to keep what was derived from it.</summary>
    public int Version { get; private set; }

    public virtual Vector3 LocalPosition
    {
        get => _localPosition;
        set
        {
            if (_localPosition == value)
                return;
            _localPosition = value;
            Forget(Known.Axes);
        }
    }

    public Quaternion LocalRotation
    {
        get => _localRotation;
        set
        {
            if (_localRotation == value)
                return;
            _localRotation = value;
            Forget(Known.Nothing);
        }
    }

    /// <summary>Degrees about x, y and z; turned about z first, then x, then y.</summary>
    public Vector3 LocalEuler
    {
        get => Rotations.ToEuler(_localRotation);
        set => LocalRotation = Rotations.FromEuler(value);
    }

    public Vector3 LocalScale
    {
        get => _localScale;
        set
        {
            if (_localScale == value)
                return;
            _localScale = value;
            Forget(Known.Nothing);
        }
    }

    public Vector3 Position
    {
        get => World.Translation;
        set => LocalPosition = Parent is { } parent ? parent.ToLocal(value) : value;
    }

    public Quaternion Rotation
    {
        get => Parent is { } parent ? Quaternion.Normalize(parent.Rotation * _localRotation) : _localRotation;
        set => LocalRotation = Parent is { } parent ? Quaternion.Normalize(Quaternion.Inverse(parent.Rotation) * value) : value;
    }

    public Vector3 Euler
    {
        get => Rotations.ToEuler(Rotation);
        set => Rotation = Rotations.FromEuler(value);
    }

    /// <summary>The product of all scales from the root down; exact while no parent is both turned and stretched.</summary>
    public Vector3 WorldScale => Parent is { } parent ? parent.WorldScale * _localScale : _localScale;

    public WorldPlace WorldPlace
    {
        get => new(Position, Rotation, WorldScale);
        set
        {
            Position = value.Position;
            Rotation = value.Rotation;
            var above = Parent?.WorldScale ?? Vector3.One;
            LocalScale = new Vector3(Divide(value.Scale.X, above.X), Divide(value.Scale.Y, above.Y), Divide(value.Scale.Z, above.Z));
        }
    }

    /// <summary>From this object's space to the world's (row vectors).</summary>
    public Matrix4x4 Matrix => World;

    /// <summary>+1 when it faces right, -1 when it is mirrored.</summary>
    public float Facing => WorldScale.X < 0 ? -1f : 1f;

    private ref readonly Matrix4x4 World
    {
        get
        {
            if (_known != Known.All)
                WorkOut();
            return ref _world;
        }
    }

    public Vector3 ToWorld(Vector3 local) => Vector3.Transform(local, World);

    public Vector3 ToLocal(Vector3 world)
        => World.IsIdentity ? world : Matrix4x4.Invert(_world, out var back) ? Vector3.Transform(world, back) : Vector3.Zero;

    internal virtual void CopyFrom(Transform original)
    {
        (_localPosition, _localRotation, _localScale) = (original._localPosition, original._localRotation, original._localScale);
        Invalidate();
    }

    internal void OnParentChanged()
    {
        LeaveParent();
        Parent = Object.Parent?.Transform;
        Invalidate();
    }

    /// <summary>It no longer hears of its parent's changes.</summary>
    internal void LeaveParent()
    {
        _isHeeded = false;
        if (Parent?._firstChild == this)
            Parent._firstChild = _next;
        _previous?._next = _next;
        _next?._previous = _previous;
        (_previous, _next) = (null, null);
    }

    /// <summary>Anything about it may be different now.</summary>
    private protected virtual void Invalidate() => Forget(Known.Nothing);

    private protected virtual void Forget(Known kept)
    {
        Version++;
        // Who never asked since the last change has no children that did.
        if (_known <= kept)
            return;
        _known = kept;
        for (Transform? child = _firstChild, next; child != null; child = next)
        {
            next = child._next;
            if (child._known == Known.All)
            {
                child.Forget(kept);
                continue;
            }
            // Not asked since the last move, like most points of a model: it need not hear of the next ones.
            child.Forget(Known.Nothing);
            child.LeaveParent();
        }
    }

    private void WorkOut()
    {
        var parent = Parent;
        if (parent != null && !_isHeeded && !IsDestroyed)
        {
            (_next, parent._firstChild, _isHeeded) = (parent._firstChild, this, true);
            _next?._previous = this;
        }
        if (_known == Known.Axes)
        {
            _world.Translation = parent?.ToWorld(LocalPosition) ?? LocalPosition;
        }
        else
        {
            var local = Matrix4x4.CreateScale(_localScale) * Matrix4x4.CreateFromQuaternion(_localRotation);
            local.Translation = LocalPosition;
            _world = parent != null ? local * parent.World : local;
        }
        _known = Known.All;
    }

    private static float Divide(float value, float by) => by == 0f ? value : value / by;
}
