using System.Numerics;

namespace Quarnel.Engine;

/// <summary>
/// The rectangle of an interface element, in canvas units with y up. Anchors are shares of the parent's rectangle
/// (0,0 bottom left, 1,1 top right); where both anchors differ the element stretches with its parent.
/// </summary>
public sealed class ElementRect(GameObject owner) : Transform(owner)
{
    private Vector2 _anchorMin = new(0.5f);
    private Vector2 _anchorMax = new(0.5f);
    private Vector2 _pivot = new(0.5f);
    private Vector2 _anchored;
    private Vector2 _sizeDelta = new(100f);
    private float _z;

    /// <summary>Grows with every change of any element's place or size: drawing rests while it stands still.</summary>
    public static int Changes { get; private set; }

    public Vector2 AnchorMin { get => _anchorMin; set => Set(ref _anchorMin, value); }

    public Vector2 AnchorMax { get => _anchorMax; set => Set(ref _anchorMax, value); }

    /// <summary>The point of the rectangle that its position names and about which it turns and grows.</summary>
    public Vector2 Pivot { get => _pivot; set => Set(ref _pivot, value); }

    /// <summary>From the anchors to the pivot.</summary>
    public Vector2 AnchoredPosition { get => _anchored; set => Move(value, _z); }

    /// <summary>The size beyond what the anchors span; the plain size where the anchors are one point.</summary>
    public Vector2 SizeDelta { get => _sizeDelta; set => Set(ref _sizeDelta, value); }

    public Vector2 Size
    {
        get => ((_anchorMax - _anchorMin) * ParentSize) + _sizeDelta;
        set => SizeDelta = value - ((_anchorMax - _anchorMin) * ParentSize);
    }

    public float Width { get => Size.X; set => Size = new Vector2(value, Size.Y); }

    public float Height { get => Size.Y; set => Size = new Vector2(Size.X, value); }

    /// <summary>Lower left corner, from the pivot.</summary>
    public Vector2 Min => -_pivot * Size;

    /// <summary>Upper right corner, from the pivot.</summary>
    public Vector2 Max => (Vector2.One - _pivot) * Size;

    public Vector2 OffsetMin
    {
        get => _anchored - (_sizeDelta * _pivot);
        set
        {
            var offset = value - OffsetMin;
            _sizeDelta -= offset;
            _anchored += offset * (Vector2.One - _pivot);
            Invalidate();
        }
    }

    public Vector2 OffsetMax
    {
        get => _anchored + (_sizeDelta * (Vector2.One - _pivot));
        set
        {
            var offset = value - OffsetMax;
            _sizeDelta += offset;
            _anchored += offset * _pivot;
            Invalidate();
        }
    }

    public override Vector3 LocalPosition
    {
        get => new(AnchorPoint + _anchored, _z);
        set => Move(new Vector2(value.X, value.Y) - AnchorPoint, value.Z);
    }

    private Vector2 ParentSize => Parent is ElementRect parent ? parent.Size : Vector2.Zero;

    /// <summary>What the anchored position counts from, seen from the parent's pivot.</summary>
    private Vector2 AnchorPoint
    {
        get
        {
            if (Parent is not ElementRect parent)
                return Vector2.Zero;
            var share = _anchorMin + ((_anchorMax - _anchorMin) * _pivot);
            return parent.Min + (share * parent.Size);
        }
    }

    /// <summary>Fills the parent, leaving these margins.</summary>
    public ElementRect Stretch(float left = 0f, float top = 0f, float right = 0f, float bottom = 0f)
    {
        _anchorMin = Vector2.Zero;
        _anchorMax = Vector2.One;
        _sizeDelta = new Vector2(-left - right, -top - bottom);
        _anchored = new Vector2(left, bottom) + (_sizeDelta * _pivot);
        Invalidate();
        return this;
    }

    internal override void CopyFrom(Transform original)
    {
        var rect = (ElementRect)original;
        (_anchorMin, _anchorMax, _pivot) = (rect._anchorMin, rect._anchorMax, rect._pivot);
        (_anchored, _sizeDelta, _z) = (rect._anchored, rect._sizeDelta, rect._z);
        base.CopyFrom(original);
    }

    private protected override void Invalidate()
    {
        Object.AskForLayout();
        Resize();
    }

    private protected override void Forget(Known kept)
    {
        Changes++;
        base.Forget(kept);
    }

    /// <summary>What is anchored in it may stretch along.</summary>
    private void Resize()
    {
        Object.NeedsLayout = true;
        Forget(Known.Nothing);
        foreach (var child in Object.ChildSpan)
            (child.Transform as ElementRect)?.Resize();
    }

    /// <summary>No layout depends on a place.</summary>
    private void Move(Vector2 anchored, float z)
    {
        if (anchored == _anchored && z == _z)
            return;
        (_anchored, _z) = (anchored, z);
        Forget(Known.Axes);
    }

    private void Set(ref Vector2 field, Vector2 value)
    {
        if (field == value)
            return;
        field = value;
        Invalidate();
    }
}
