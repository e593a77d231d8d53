namespace View;

/// <summary>
/// Two buttons beside a row of things or a long list: each brings the next ones on its side to the start of the window, and is
/// there only while there are more.
/// </summary>
[Element]
public sealed class ContainerMoveButtons : Component
{
    private const float MoveSeconds = 0.25f;

    // In canvas units: what stands so near its end counts as being there.
    private const float Tolerance = 0.2f;

    // In world units: things up to here belong to those at the start of the window.
    private const float StartWidth = 3f;

    private InfiniteScroll? _infiniteScroll;
    private ElementRect? _container;
    private ElementRect? _viewport;
    private float _itemScale;
    private float _defaultRectPos;
    private int _maxItemCount;

    public required CustomButton LeftMoveButton { get; init; }

    public required CustomButton RightMoveButton { get; init; }

    public DirectionUI Direction { get; init; } = DirectionUI.Horizontal;

    /// <summary>What moves; a scroll list tells its window itself. The component's own element unless a layout says otherwise.</summary>
    public ElementRect? Container { init => _container = value; }

    public ElementRect? Viewport { init => _viewport = value; }

    public bool IsMoveLeft => Along(_container!.AnchoredPosition) < -Tolerance;

    public bool IsMoveRight => Along(_container!.AnchoredPosition) - LengthOf(_viewport!) > Tolerance - (_itemScale * _maxItemCount);

    /// <summary>Once the content stands, and again when it has changed.</summary>
    public void Initialize()
    {
        _container ??= Rect;
        _defaultRectPos = Along(_container.Position);
        _infiniteScroll = _container.Object.Get<InfiniteScroll>();
        if (_infiniteScroll != null)
        {
            _viewport = _infiniteScroll.ScrollRect.Viewport ?? _infiniteScroll.ScrollRect.Rect;
            (_maxItemCount, _itemScale) = (_infiniteScroll.MaxItemCount, _infiniteScroll.ItemScale);
        }
        else
        {
            LayoutPass.RebuildAround(_container.Object);
            _maxItemCount = _container.Object.Children.Count;
            _itemScale = _maxItemCount == 0
                ? 0f
                : LengthOf(_container.Object.Children[0].Rect) + (_container.Object.Get<LineGroup>()?.Spacing ?? 0f);
        }
        LeftMoveButton.SetClickEvent(MoveLeft);
        RightMoveButton.SetClickEvent(MoveRight);
    }

    public void MoveLeft()
    {
        if (_infiniteScroll == null)
            MoveToFirst(static (place, start) => place < start);
        else // counted, because the row before the window may not exist yet
            RefreshRectPos((int)MathF.Ceiling((-Along(_container!.AnchoredPosition) - Tolerance) / _itemScale) - 1);
    }

    public void MoveRight() => MoveToFirst(static (place, start) => place >= start);

    /// <summary>Brings the thing with that number to the start of the window.</summary>
    public void RefreshRectPos(int index)
    {
        Tween.KillAll(_container!);
        SetInertia(isOn: false);
        _container!.Object.SetActive(true);
        var way = Math.Max(0f, Math.Min(_itemScale * index, LengthOf(_container) - LengthOf(_viewport!)));
        var to = _container.AnchoredPosition;
        to = Direction == DirectionUI.Horizontal ? to with { X = -way } : to with { Y = way };
        Tween.MoveAnchored(_container, to, MoveSeconds).OnComplete(() => SetInertia(isOn: true));
    }

    protected override void OnLateUpdate()
    {
        if (_container == null || _viewport == null)
            return;
        LeftMoveButton.Object.SetActive(IsMoveLeft);
        RightMoveButton.Object.SetActive(IsMoveRight);
    }

    private void MoveToFirst(Func<float, float, bool> isOnThatSide)
    {
        var start = _defaultRectPos + StartWidth;
        if (_infiniteScroll == null)
        {
            for (var i = 0; i < _container!.Object.Children.Count; i++)
            {
                if (isOnThatSide(Along(_container.Object.Children[i].Transform.Position), start))
                {
                    RefreshRectPos(i);
                    return;
                }
            }
            return;
        }
        foreach (var (index, item) in _infiniteScroll.ScrollItems)
        {
            if (index >= 0 && index < _maxItemCount && isOnThatSide(Along(item.Position), start))
            {
                RefreshRectPos(index);
                return;
            }
        }
    }

    private void SetInertia(bool isOn)
    {
        if (_infiniteScroll != null)
            _infiniteScroll.ScrollRect.HasInertia = isOn;
    }

    private float LengthOf(ElementRect rect) => Direction == DirectionUI.Horizontal ? rect.Width : rect.Height;

    /// <summary>The place along the list: it falls as the content moves on, to the left or upwards.</summary>
    private float Along(Vector2 place) => Direction == DirectionUI.Horizontal ? place.X : -place.Y;

    private float Along(Vector3 place) => Along(new Vector2(place.X, place.Y));
}
