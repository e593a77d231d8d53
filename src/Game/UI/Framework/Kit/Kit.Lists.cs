namespace Quarnel;

public static partial class Kit
{
    private const float BarWidth = 14f;

    /// <summary>One line of a list. <see cref="SelectLook"/> turns it into a tag while it is the chosen one.</summary>
    public static Piece ListRow(params ReadOnlySpan<Piece> pieces)
    {
        var content = Row(pieces).Padding(16f, 0f);
        var row = Pressable("kit_row", "kit_row_hover", "", content).Height(46f);
        return row.With(new SelectLook { Press = row.Object.Get<PressLook>()!, Selected = "kit_row_selected", Content = content.Object });
    }

    /// <summary>The bar at the start of a row that tells the grade of what stands in it.</summary>
    public static Piece GradeBar(int grade) => Block(Ink.OfGrade(grade)).Size(5f, 28f);

    /// <summary>Content that may be higher than its window: it scrolls by wheel, by drag and by its bar.</summary>
    public static Piece Scroll(params ReadOnlySpan<Piece> pieces)
    {
        var content = Column(pieces).Fit(width: false);
        return Window(content.Object, DirectionUI.Vertical, out _);
    }

    /// <summary>The same from left to right.</summary>
    public static Piece ScrollSideways(params ReadOnlySpan<Piece> pieces)
    {
        var content = Row(pieces).Fit(height: false);
        return Window(content.Object, DirectionUI.Horizontal, out _);
    }

    /// <summary>
    /// A list of any length, of which only the visible entries exist. The piece is an entry; <see cref="InfiniteScrollLimit.Initialize"/>
    /// tells how many there are and fills them.
    /// </summary>
    /// <param name="columns">Entries side by side; they need a width of their own then.</param>
    public static Piece ScrollList(Piece entry, out InfiniteScrollLimit list, int columns = 1, float gap = 8f)
        => MakeList(entry, out list, columns, gap, DirectionUI.Vertical);

    /// <summary>The same from left to right.</summary>
    public static Piece ScrollListSideways(Piece entry, out InfiniteScrollLimit list, float gap = 8f)
        => MakeList(entry, out list, 1, gap, DirectionUI.Horizontal);

    private static Piece MakeList(Piece entry, out InfiniteScrollLimit list, int columns, float gap, DirectionUI direction)
    {
        var isVertical = direction == DirectionUI.Vertical;
        var content = Empty().Object;
        var window = Window(content, direction, out var view);
        var prototype = entry.Hidden().AddTo(content).Object;
        var rect = prototype.Rect;
        var corner = isVertical ? new Vector2(0f, 1f) : Vector2.Zero;
        (rect.AnchorMin, rect.AnchorMax, rect.Pivot, rect.AnchoredPosition) = (corner, corner, corner, Vector2.Zero);
        if (isVertical && columns == 1)
            (rect.AnchorMax, rect.SizeDelta) = (Vector2.One, rect.SizeDelta with { X = 0f });
        else if (!isVertical)
            (rect.AnchorMax, rect.SizeDelta) = (Vector2.UnitY, rect.SizeDelta with { Y = 0f });
        prototype.Add(new FitToContent { Width = !isVertical || columns > 1, Height = isVertical });
        list = new InfiniteScrollLimit
        {
            ScrollRect = view,
            ItemPrototype = rect,
            Direction = direction,
            SideItemCount = columns,
            ItemSpacing = gap / 2f,
            SideItemSpacing = gap / 2f,
            Rows = null,
        };
        content.Add(list);
        return window;
    }

    private static Piece Window(GameObject content, DirectionUI direction, out ScrollView view)
    {
        var isVertical = direction == DirectionUI.Vertical;
        var rect = content.Rect;
        (rect.AnchorMin, rect.AnchorMax, rect.Pivot) = isVertical
            ? (Vector2.UnitY, Vector2.One, Vector2.UnitY)
            : (Vector2.Zero, Vector2.UnitY, Vector2.Zero);
        (rect.AnchoredPosition, rect.SizeDelta) = (Vector2.Zero, Vector2.Zero);

        // The empty image lets the gaps between the entries take the pointer, too.
        var window = With(new Image { Color = Clear }).With(new Mask { Fade = isVertical ? 10f : 0f, Bleed = 8f }).Grow();
        view = window.Object.Add(new ScrollView { Content = rect, Horizontal = !isVertical, Vertical = isVertical });
        content.SetParent(window.Object, keepWorldPlace: false);

        var handle = Picture("kit_tag_4").Object;
        handle.Rect.Stretch(2f, 2f, 2f, 2f);
        var bar = Picture("kit_well_4");
        bar.Object.Get<Image>()!.IsPointerTarget = true;
        bar.Object.Add(new ScrollBar { View = view, Handle = handle.Rect, IsHorizontal = !isVertical });
        handle.SetParent(bar.Object, keepWorldPlace: false);
        return isVertical
            ? Row(window, bar.Width(BarWidth)).Across(LayoutAlign.Stretch)
            : Column(window, bar.Height(BarWidth));
    }
}
