using System.Numerics;

namespace Quarnel.Engine;

/// <summary>Distances from the four edges of an element.</summary>
public readonly record struct Padding(float Left, float Top, float Right, float Bottom)
{
    public Padding(float all)
        : this(all, all, all, all)
    {
    }

    public Padding(float sides, float ends)
        : this(sides, ends, sides, ends)
    {
    }

    public Vector2 Sum => new(Left + Right, Top + Bottom);
}

/// <summary>
/// Places its children. When sizes have changed it moves only those children whose place is a new one,
/// so that a tween on a child is left alone.
/// </summary>
[Element]
public abstract class LayoutGroup : Component, ILayoutSize
{
    private readonly List<Place> _lastPlaces = [];
    private Vector2 _measured;
    private int _measuredIn = -1;
    private float _measuredFor;

    public Padding Padding { get; set => field = LayoutPass.Changed(this, value); }

    public float Spacing { get; set => field = LayoutPass.Changed(this, value); }

    public abstract float Narrowest { get; }

    private protected List<Slot> Slots { get; } = [];

    private readonly record struct Place(GameObject Child, Vector2 Corner, Vector2 Size);

    public Vector2 Measure(float width)
    {
        // Every group above asks again: without this, deep layouts would cost more with each level.
        if (_measuredIn != LayoutPass.Number || _measuredFor != width)
            (_measured, _measuredIn, _measuredFor) = (MeasureSlots(width), LayoutPass.Number, width);
        return _measured;
    }

    /// <summary>Places the children now instead of in the frame's layout step.</summary>
    public void Arrange()
    {
        PlaceSlots(Rect.Size);
        var isSame = _lastPlaces.Count == Slots.Count;
        for (var i = 0; i < Slots.Count; i++)
        {
            var slot = Slots[i];
            var place = new Place(slot.Child, slot.Corner, slot.Size);
            if (isSame && _lastPlaces[i] == place)
                continue;
            if (i < _lastPlaces.Count)
                _lastPlaces[i] = place;
            else
                _lastPlaces.Add(place);
            Apply(place);
        }
        if (_lastPlaces.Count > Slots.Count)
            _lastPlaces.RemoveRange(Slots.Count, _lastPlaces.Count - Slots.Count);
    }

    protected override void OnEnable()
    {
        _lastPlaces.Clear();
        Object.AskForLayout();
    }

    protected override void OnDisable() => Object.AskForLayout();

    private protected abstract Vector2 MeasureSlots(float width);

    /// <summary>Finds corner (from the top left, y down) and size of every slot.</summary>
    private protected abstract void PlaceSlots(Vector2 size);

    private protected void CollectSlots()
    {
        Slots.Clear();
        var children = Object.Children;
        for (var i = 0; i < children.Count; i++)
        {
            var child = children[i];
            if (!child.ActiveSelf || child.Transform is not ElementRect)
                continue;
            var item = child.Get<LayoutItem>();
            if (item is { IsFree: true })
                continue;
            Slots.Add(new Slot { Child = child, Item = item, Content = LayoutPass.FindSize(child) });
        }
    }

    private static void Apply(in Place place)
    {
        var rect = place.Child.Rect;
        rect.AnchorMin = rect.AnchorMax = new Vector2(0f, 1f);
        rect.SizeDelta = place.Size;
        rect.AnchoredPosition = new Vector2(
            place.Corner.X + (rect.Pivot.X * place.Size.X),
            -place.Corner.Y - ((1f - rect.Pivot.Y) * place.Size.Y));
    }

    /// <summary>A child while it is being measured and placed.</summary>
    private protected struct Slot
    {
        public GameObject Child;
        public LayoutItem? Item;
        public ILayoutSize? Content;
        public Vector2 Size;
        public Vector2 Corner;

        public readonly float Narrowest => LayoutPass.NarrowestOf(Child, Item, Content);

        public readonly Vector2 Measure(float width) => LayoutPass.Measure(Child, Item, Content, width);
    }
}
