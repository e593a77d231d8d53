using System.Diagnostics.CodeAnalysis;
using System.Runtime.CompilerServices;

namespace Quarnel;

/// <summary>Where a piece is pinned on the one it lies on.</summary>
public enum Pin
{
    TopLeft,
    Top,
    TopRight,
    Left,
    Middle,
    Right,
    BottomLeft,
    Bottom,
    BottomRight,
}

/// <summary>
/// A part of a layout. Pieces are made and nested by the functions of <see cref="Kit"/>; what differs from the house style is
/// said in a chain behind them. A plain text may stand wherever a piece is asked for: it is the key of a localised text.
/// </summary>
public readonly struct Piece
{
    private readonly GameObject? _object;

    public Piece(GameObject made) => _object = made;

    private Piece(string key) => Key = key;

    /// <summary>The text key of a piece that is nothing but a text; the piece it stands in decides how it looks.</summary>
    internal string? Key { get; }

    public GameObject Object => _object ?? throw new InvalidOperationException($"'{Key}' is a text and has no element yet");

    public static implicit operator Piece(string key) => new(key);

    public static implicit operator Piece(GameObject made) => new(made);

    /// <summary>
    /// Puts the piece into a field of the view: one of its components (which is added when it has none) or the object itself.
    /// The piece gets the field's name without the underscore, and tutorials find it by that.
    /// </summary>
    public Piece As<T>([NotNull] out T? field, [CallerArgumentExpression(nameof(field))] string name = "") where T : Component, new()
    {
        field = Object.Get<T>() ?? Object.Add<T>();
        return Named(name);
    }

    public Piece As(out GameObject field, [CallerArgumentExpression(nameof(field))] string name = "")
    {
        field = Object;
        return Named(name);
    }

    public Piece As(out ElementRect field, [CallerArgumentExpression(nameof(field))] string name = "")
    {
        field = Object.Rect;
        return Named(name);
    }

    public Piece Named(string name)
    {
        Object.Name = name[(name.LastIndexOfAny([' ', '.']) + 1)..].TrimStart('_');
        return this;
    }

    /// <summary>Adds a component whose fields are filled already.</summary>
    public Piece With(Component component)
    {
        Object.Add(component);
        return this;
    }

    /// <summary>Switched off until code switches it on.</summary>
    public Piece Hidden()
    {
        Object.SetActive(false);
        return this;
    }

    public Piece Width(float width)
    {
        Item.Width = width;
        Object.Rect.SizeDelta = Object.Rect.SizeDelta with { X = width };
        return this;
    }

    public Piece Height(float height)
    {
        Item.Height = height;
        Object.Rect.SizeDelta = Object.Rect.SizeDelta with { Y = height };
        return this;
    }

    public Piece Size(float width, float height) => Width(width).Height(height);

    public Piece Size(float side) => Size(side, side);

    public Piece AtLeast(float width, float height = 0f)
    {
        (Item.MinWidth, Item.MinHeight) = (width, height);
        return this;
    }

    /// <summary>Takes the room that is left over in its row or column, or a part of it.</summary>
    public Piece Grow(float part = 1f)
    {
        Item.Grow = part;
        return this;
    }

    /// <summary>Gives up width when its row is too narrow for all.</summary>
    public Piece Shrinking()
    {
        Item.CanShrink = true;
        return this;
    }

    /// <summary>Where it stands across its row or column.</summary>
    public Piece Align(LayoutAlign align)
    {
        Item.Align = align;
        return this;
    }

    /// <summary>Lies on the piece that it stands in, at an edge or corner, and takes no room in its layout.</summary>
    /// <param name="right">Canvas units further to the right.</param>
    public Piece At(Pin pin, float right = 0f, float up = 0f)
    {
        var share = new Vector2((int)pin % 3 / 2f, 1f - ((int)pin / 3 / 2f));
        return Free(share, share, share, new Vector2(right, up));
    }

    /// <summary>The same with its middle on that edge or corner, as badges and stamps are.</summary>
    public Piece On(Pin pin, float right = 0f, float up = 0f)
    {
        var share = new Vector2((int)pin % 3 / 2f, 1f - ((int)pin / 3 / 2f));
        return Free(share, share, new Vector2(0.5f), new Vector2(right, up));
    }

    /// <summary>Covers the piece that it stands in, but for these margins.</summary>
    public Piece Cover(float left = 0f, float top = 0f, float right = 0f, float bottom = 0f)
    {
        Item.IsFree = true;
        Object.Rect.Stretch(left, top, right, bottom);
        return this;
    }

    public Piece Cover(float margin) => Cover(margin, margin, margin, margin);

    /// <summary>A place on the whole screen as it is measured in a picture: from the upper left corner.</summary>
    public Piece Box(float left, float top, float width, float height)
    {
        Size(width, height);
        return Free(new Vector2(0f, 1f), new Vector2(0f, 1f), new Vector2(0f, 1f), new Vector2(left, -top));
    }

    /// <summary>Takes its place in a row or column again, though it was made to stand free.</summary>
    public Piece InRow()
    {
        Item.IsFree = false;
        return this;
    }

    public Piece Turned(float degrees)
    {
        Object.Rect.LocalRotation = Rotations.AboutZ(degrees);
        return this;
    }

    /// <summary>Colours a text or a picture.</summary>
    public Piece Color(Color color)
    {
        Object.Get<Graphic>()!.Color = color;
        if (Object.Get<Label>() is { } label)
            label.Gradient = null;
        return this;
    }

    public Piece Faded(float alpha)
    {
        Object.GetOrAdd<ElementGroup>().Alpha = alpha;
        return this;
    }

    /// <summary>Room between the pieces in it: 8 in a group, 12 between controls, 24 between groups.</summary>
    public Piece Gap(float gap)
    {
        Object.Get<LayoutGroup>()!.Spacing = gap;
        return this;
    }

    public Piece Padding(float left, float top, float right, float bottom)
    {
        if (Object.Get<LayoutGroup>() is { } group)
            group.Padding = new Padding(left, top, right, bottom);
        return this;
    }

    public Piece Padding(float sides, float ends) => Padding(sides, ends, sides, ends);

    public Piece Padding(float all) => Padding(all, all, all, all);

    /// <summary>Where the pieces in it stand together along its line when there is room left.</summary>
    public Piece Gather(LayoutAlign along)
    {
        Object.Get<LineGroup>()!.Along = along;
        return this;
    }

    /// <summary>How the pieces in it stand across its line.</summary>
    public Piece Across(LayoutAlign across)
    {
        Object.Get<LineGroup>()!.Across = across;
        return this;
    }

    /// <summary>As large as its content, for pieces that stand in no row or column.</summary>
    public Piece Fit(bool width = true, bool height = true, float maxWidth = float.MaxValue)
    {
        Object.Add(new FitToContent { Width = width, Height = height, MaxWidth = maxWidth });
        return this;
    }

    /// <summary>Makes it the whole of a template: wherever that is put, it is as large as this piece.</summary>
    public Piece AsRoot(GameObject template)
    {
        template.Add(new LayerGroup());
        template.Add(new FitToContent());
        InRow().AddTo(template);
        Object.Rect.Stretch();
        return this;
    }

    /// <summary>Puts it below an object of a view, as its layout does with the outermost piece.</summary>
    public Piece AddTo(GameObject parent)
    {
        Object.SetParent(parent, keepWorldPlace: false);
        return this;
    }

    private LayoutItem Item => Object.GetOrAdd<LayoutItem>();

    private Piece Free(Vector2 anchorMin, Vector2 anchorMax, Vector2 pivot, Vector2 offset)
    {
        Item.IsFree = true;
        var rect = Object.Rect;
        (rect.AnchorMin, rect.AnchorMax, rect.Pivot, rect.AnchoredPosition) = (anchorMin, anchorMax, pivot, offset);
        if (Item is not { Width: not null, Height: not null } && Object.Get<FitToContent>() == null)
            Object.Add(new FitToContent { Width = Item.Width == null, Height = Item.Height == null });
        return this;
    }
}
