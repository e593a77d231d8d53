namespace View;

public enum DragState { PrepareDrag, Drag, EndDrag }

/// <summary>
/// A button that a skill is aimed from. Leaving it with the pointer held begins the aim, coming back withdraws it, and only
/// letting go outside fires. What aiming means is its controller's business.
/// </summary>
public abstract class BaseUsingSkillButton<TParam> : View<TParam>, IUsingSkillButton, IPointerDown
{
    // For layouts to set.
    protected GameObject? _skillCancelAble;
    protected BulletTimeUsageGuideType _usageGuideType = BulletTimeUsageGuideType.All;

    private BaseUsingSkillController? _skillController;
    private PointerEvent? _lastEventData;

    public InputBridge<PointerEvent?>? InputBridge { get; private set; }

    public virtual BulletTimeUsageGuideType UsageGuideType => _usageGuideType;

    public DragState DragState { get; private set; }

    /// <summary>Whether this drag has been outside the button.</summary>
    public bool IsOutRectDrag { get; set; }

    /// <summary>For a tutorial's copy: it works under a popup, and only by dragging.</summary>
    public bool IsTutorial { get; set; }

    /// <summary>A bridge that the battle can silence together with all other skills.</summary>
    public static InputBridge<PointerEvent?> MakeInputBridge()
    {
        var bridge = new InputBridge<PointerEvent?>();
        bridge.AddTags(InGameModeBase.SkillInput);
        GameSystem.Instance.InputManager.AddInputBridge(bridge);
        return bridge;
    }

    public void SetSkillController(BaseUsingSkillController? controller) => _skillController = controller;

    public void SetInputBridge(InputBridge<PointerEvent?> bridge) => InputBridge = bridge;

    public abstract bool CanUseSkill();

    public virtual void OnRunSkill() => DragState = DragState.PrepareDrag;

    public virtual void OnCancelSkill(bool cancellable) => _skillCancelAble?.SetActive(cancellable);

    public void SetDrag() => InputBridge?.EndDrag(null);

    /// <param name="touchPos">A screen point.</param>
    public bool IsInRect(Vector2 touchPos)
    {
        var (at, min, max) = (Rect.ToLocal(Canvas.PositionAt(touchPos)), Rect.Min, Rect.Max);
        return at.X >= min.X && at.X <= max.X && at.Y >= min.Y && at.Y <= max.Y;
    }

    public virtual void OnPointerClick(PointerEvent? pointer)
    {
        if (CanUseSkill() && !IsTutorial)
            InputBridge?.PointerClick(pointer);
    }

    public virtual void OnBeginDrag(PointerEvent? pointer)
    {
        if (CanUseSkill())
            DragState = DragState.PrepareDrag;
    }

    public virtual void OnDrag(PointerEvent? pointer)
    {
        if (pointer == null || (!IsTutorial && GameSystem.Popup.GetPopupCount() > 0) || !CanUseSkill()
            || InputBridge is not { Pause: false })
            return;

        if (IsInRect(pointer.Position))
        {
            if (DragState != DragState.PrepareDrag)
                _skillController?.OnRange(false, pointer);
            DragState = DragState.PrepareDrag;
            return;
        }

        if (DragState == DragState.PrepareDrag)
            _skillController?.OnRange(true, pointer);
        (_lastEventData, DragState) = (pointer, DragState.Drag);
    }

    public virtual void OnEndDrag(PointerEvent? pointer)
    {
        var wasOutside = IsOutRectDrag;
        IsOutRectDrag = false;
        if (CanUseSkill())
        {
            if (DragState == DragState.Drag)
                InputBridge?.EndDrag(pointer);
            else if (wasOutside && IsTutorial)
                InputBridge?.PointerClick(pointer);
        }
        DragState = DragState.EndDrag;
    }

    void IPointerDown.OnPointerDown(PointerEvent? pointer) { }

    protected override void OnInitializeInPool()
    {
        base.OnInitializeInPool();
        (DragState, IsOutRectDrag) = (DragState.PrepareDrag, false);
        OnCancelSkill(false);
    }

    /// <summary>The aim follows moving targets also while the pointer rests.</summary>
    protected override void OnLateUpdate()
    {
        if (DragState != DragState.Drag || InputBridge is not { Pause: false })
            return;

        IsOutRectDrag = true;
        InputBridge.Drag(_lastEventData);
    }

    protected override void OnReleaseInPool(bool isDestroy)
    {
        base.OnReleaseInPool(isDestroy);
        if (InputBridge is { } bridge && GameSystem.IsCreated)
        {
            if (!isDestroy) // with the scene the battle has gone too: there is no aim left to end
                bridge.Kill();
            GameSystem.InputManager.RemoveInputBridge(bridge);
        }
        InputBridge = null;
    }

    /// <summary>The sign on a lifted button that says: back here, and nothing happens.</summary>
    protected Piece CancelMark()
        => Kit.Layers(
            Kit.Picture("kit_cover_20"),
            Kit.Column(Kit.Icon("ui_close", 52f).Color(Ink.Loss), Kit.Heading("cancel").Outlined(3f))
                .Gap(2f).Across(LayoutAlign.Middle).Gather(LayoutAlign.Middle)).As(out _skillCancelAble).Cover().Hidden();
}
