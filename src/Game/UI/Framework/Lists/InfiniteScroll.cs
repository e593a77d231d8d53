namespace Quarnel;

/// <summary>
/// A list of any length made of a few rows: the row that leaves the window comes in again at the other end and is filled
/// anew. It stands on the content of a scroll view.
/// </summary>
[Element]
public abstract class InfiniteScroll : Component
{
    private readonly ScrollView _scrollRect = null!;
    private readonly ElementRect? _itemPrototype;
    private readonly LinkedList<ScrollItem> _scrollItems = [];

    private ElementRect? _rectTransform;
    private int _instantateItemCount = 9;
    private Action<int, GameObject>? _refreshItemCallback;

    // The content's position from which the first row is counted as gone.
    private float _diffPreFramePosition;

    // Row number of the first row that exists; below zero while the list is pulled past its start.
    private int _currentItemNo;
    private float _itemScale = -1f;
    private float _sideItemScale = -1f;

    public readonly record struct ScrollItem(int Index, ElementRect ItemRect);

    public ScrollView ScrollRect
    {
        get => _scrollRect;
        init => _scrollRect = value;
    }

    /// <summary>What the scroll view moves: the list's own element unless a layout names another.</summary>
    public ElementRect RectTransform
    {
        get => _rectTransform ??= Rect;
        init => _rectTransform = value;
    }

    /// <summary>The element that all items are copies of.</summary>
    public ElementRect? ItemPrototype
    {
        get => _itemPrototype;
        init => _itemPrototype = value;
    }

    public DirectionUI Direction { get; init; }

    /// <summary>How many rows exist; without a number as many as the window needs.</summary>
    public int? Rows
    {
        get;
        init => (field, _instantateItemCount) = (value, value ?? 1);
    } = 9;

    /// <summary>Items in a row.</summary>
    public int SideItemCount { get; init; } = 1;

    /// <summary>Room on each side of an item along the list.</summary>
    public float ItemSpacing { get; init; }

    /// <summary>Room on each side of an item within its row.</summary>
    public float SideItemSpacing { get; init; }

    /// <summary>Room before the first row that the rows don't know of: they count as gone so much later.</summary>
    public int StartPading { get; init; }

    /// <summary>The items that exist, in the order of their numbers.</summary>
    public LinkedList<ScrollItem> ScrollItems => _scrollItems;

    public virtual int MaxItemCount => 0;

    public int InstantateItemCount => _instantateItemCount * SideItemCount;

    /// <summary>Falls as the list moves forward, in both directions.</summary>
    public float AnchoredPosition =>
        Direction == DirectionUI.Vertical ? -RectTransform.AnchoredPosition.Y : RectTransform.AnchoredPosition.X;

    /// <summary>From one row to the next; -1 without a prototype.</summary>
    public float ItemScale
    {
        get
        {
            if (_itemScale < 0f && ItemPrototype != null)
            {
                LayoutPass.Rebuild(ItemPrototype.Object);
                _itemScale = Along(ItemPrototype.Size) + (2f * ItemSpacing);
            }
            return _itemScale;
        }
    }

    /// <summary>From one item to the next within a row.</summary>
    public float SideItemScale
    {
        get
        {
            if (ItemPrototype != null)
                _sideItemScale = (Direction == DirectionUI.Vertical ? ItemPrototype.Width : ItemPrototype.Height) + (2f * SideItemSpacing);
            return _sideItemScale;
        }
    }

    /// <summary>
    /// Makes the items and fills them. The callback gets an item's number and its object, now and whenever it comes in
    /// again.
    /// </summary>
    public void Initialize(Action<int, GameObject> refreshItem)
    {
        _refreshItemCallback = refreshItem;
        ScrollRect.Horizontal = Direction == DirectionUI.Horizontal;
        ScrollRect.Vertical = Direction == DirectionUI.Vertical;
        ScrollRect.Content = RectTransform;
        ScrollRect.Stop();
        ItemPrototype!.Object.SetActive(false);
        RectTransform.AnchoredPosition = Direction == DirectionUI.Vertical
            ? RectTransform.AnchoredPosition with { Y = 0f }
            : RectTransform.AnchoredPosition with { X = 0f };
        ClearItems();

        _currentItemNo = 0;
        _diffPreFramePosition = ItemScale - StartPading;
        if (Rows == null)
        {
            LayoutPass.RebuildAround(ScrollRect.Object);
            _instantateItemCount = RowsForWindow();
        }
        for (var i = 0; i < InstantateItemCount; i++)
            AddItem(i);
        OnPostSetupItems();
    }

    /// <summary>After the data changed: fills every item again.</summary>
    public void RefreshItems()
    {
        Recycle();
        for (var node = _scrollItems.First; node != null; node = node.Next)
            OnRefreshItem(node.Value.Index, node.Value.ItemRect.Object);
    }

    protected abstract void OnPostSetupItems();

    protected virtual void OnRefreshItem(int index, GameObject item) => _refreshItemCallback?.Invoke(index, item);

    protected override void OnLateUpdate()
    {
        Recycle();
        if (Rows != null || _scrollItems.Count == 0)
            return;
        for (var rows = RowsForWindow(); _instantateItemCount < rows; _instantateItemCount++) // the window has grown
        {
            for (var column = 0; column < SideItemCount; column++)
                AddItem(((_currentItemNo + _instantateItemCount) * SideItemCount) + column);
        }
    }

    protected override void OnDisable() => ClearItems();

    protected virtual void ClearItems()
    {
        foreach (var item in _scrollItems)
        {
            item.ItemRect.Object.SetActive(false); // it goes only at the end of the frame
            item.ItemRect.Object.Destroy();
        }
        _scrollItems.Clear();
    }

    private float Along(Vector2 size) => Direction == DirectionUI.Vertical ? size.Y : size.X;

    /// <summary>One more than fit: two rows are cut while the list stands between them.</summary>
    private int RowsForWindow()
    {
        const int Delays = 3; // the margin counts in the first mark, in the step past it, and in every comparison
        var length = Along((ScrollRect.Viewport ?? ScrollRect.Rect).Size) + (Delays * StartPading);
        return Math.Max(1, (int)MathF.Ceiling(length / Math.Max(1f, ItemScale)) + 1);
    }

    private void AddItem(int index)
    {
        var item = ItemPrototype!.Object.Clone(Object);
        item.Name = $"{ItemPrototype.Object.Name}_{index}";
        Place(item.Rect, index / SideItemCount, index % SideItemCount);
        _scrollItems.AddLast(new ScrollItem(index, item.Rect));
        item.SetActive(true);
        OnRefreshItem(index, item);
    }

    private void Place(ElementRect item, int row, int column)
        => item.AnchoredPosition = Direction == DirectionUI.Vertical
            ? new Vector2(SideItemScale * column, -ItemScale * row)
            : new Vector2(ItemScale * row, SideItemScale * column);

    private void Recycle()
    {
        if (_scrollItems.Count == 0)
            return;
        while (AnchoredPosition - _diffPreFramePosition < -((2f * ItemScale) + StartPading))
        {
            _diffPreFramePosition -= ItemScale + (_currentItemNo == 0 ? StartPading : 0f);
            for (var column = 0; column < SideItemCount; column++)
                Reuse(_scrollItems.First!, _instantateItemCount + _currentItemNo, column, _scrollItems.AddLast);
            _currentItemNo++;
        }
        while (AnchoredPosition - _diffPreFramePosition > -ItemScale)
        {
            _currentItemNo--;
            _diffPreFramePosition += ItemScale + (_currentItemNo == 0 ? StartPading : 0f);
            for (var column = SideItemCount - 1; column >= 0; column--)
                Reuse(_scrollItems.Last!, _currentItemNo, column, _scrollItems.AddFirst);
        }
    }

    private void Reuse(LinkedListNode<ScrollItem> node, int row, int column, Action<LinkedListNode<ScrollItem>> add)
    {
        var index = (row * SideItemCount) + column;
        node.Value = node.Value with { Index = index };
        _scrollItems.Remove(node);
        add(node);
        Place(node.Value.ItemRect, row, column);
        OnRefreshItem(index, node.Value.ItemRect.Object);
    }
}
