namespace Quarnel;

/// <summary>
/// What screens are put together from. Layouts say <c>using static Quarnel.Kit;</c> and nest the pieces; sizes, gaps, fonts and
/// colours are the house's own unless something else is said.
/// </summary>
public static partial class Kit
{
    private const float Gap = 12f;

    /// <summary>Pieces from left to right, each as wide as it needs and in the middle of the height.</summary>
    public static Piece Row(params ReadOnlySpan<Piece> pieces)
        => Filled(With(new HorizontalGroup { Spacing = Gap, Across = LayoutAlign.Middle }), pieces);

    /// <summary>Pieces from top to bottom, each as wide as the column.</summary>
    public static Piece Column(params ReadOnlySpan<Piece> pieces)
        => Filled(With(new VerticalGroup { Spacing = Gap }), pieces);

    /// <summary>Pieces on each other, the first one lowest. Each covers the whole unless it says where it stands.</summary>
    public static Piece Layers(params ReadOnlySpan<Piece> pieces)
    {
        var layers = Filled(With(new LayerGroup()), pieces);
        foreach (var layer in layers.Object.Children)
        {
            if (layer.Get<LayoutItem>() is not { IsFree: true })
                layer.Rect.Stretch();
        }
        return layers;
    }

    /// <summary>Cells of one size, as many in a row as fit.</summary>
    public static Piece Grid(float cellWidth, float cellHeight, params ReadOnlySpan<Piece> cells)
        => Filled(With(new GridGroup { Spacing = Gap, CellSize = new Vector2(cellWidth, cellHeight) }), cells);

    /// <summary>Takes up the room that is left, and so pushes what follows to the end.</summary>
    public static Piece Filler() => Empty().Size(0f).Grow();

    public static Piece Empty() => new(GameObject.Part());

    /// <summary>A sprite at its native size.</summary>
    public static Piece Picture(string sprite)
    {
        var found = FindSprite(sprite);
        var picture = With(new Image { Sprite = found, IsPointerTarget = false });
        picture.Object.Rect.SizeDelta = found.Size;
        return picture;
    }

    /// <summary>An area of one colour.</summary>
    public static Piece Block(Color color) => With(new Image { Color = color, IsPointerTarget = false });

    /// <summary>A sign: "icon_" may be left out ("ui_back", "stat_attack").</summary>
    public static Piece Icon(string sprite, float size = 40f)
    {
        var icon = Picture(sprite.StartsWith("icon_", StringComparison.OrdinalIgnoreCase) ? sprite : "icon_" + sprite).Size(size);
        icon.Object.Get<Image>()!.KeepsAspect = true;
        return icon;
    }

    /// <summary>A picture that code sets later, with <c>SetSprite</c>: until then it is clear.</summary>
    public static Piece Icon(float size = 40f)
    {
        var icon = With(new Image { IsPointerTarget = false, KeepsAspect = true, Alpha = 0f }).Size(size);
        return icon;
    }

    /// <summary>Another view with its own layout: the template of that address becomes a part of this one.</summary>
    public static Piece Child<T>() where T : Component => Child(typeof(T).Name);

    public static Piece Child(string address)
        => new(Templates.MakePart(address) ?? throw new InvalidOperationException($"There is no template '{address}'"));

    private static Sprite FindSprite(string name) => Assets.Load<Sprite>(name) ?? Sprite.StandIn(name);

    private static Piece With(Component component)
    {
        var part = GameObject.Part();
        part.Add(component);
        return new Piece(part);
    }

    /// <summary>A plain text among the pieces looks like body text.</summary>
    private static Piece Filled(Piece holder, ReadOnlySpan<Piece> pieces) => Filled(holder, pieces, static key => Body(key));

    private static Piece Filled(Piece holder, ReadOnlySpan<Piece> pieces, Func<string, Piece> write)
    {
        foreach (var piece in pieces)
            (piece.Key is { } key ? write(key) : piece).AddTo(holder.Object);
        return holder;
    }
}
