namespace InGame;

/// <summary>
/// Turns what happens on a card or button into an aim. Dragged out of it, the aim follows the pointer and the release uses
/// the skill. Clicked, or let go on the card itself, the aim follows the pointer too, and a click on the field uses it.
/// </summary>
public abstract class BaseUsingSkillController : GameSystemComponent
{
    /// <summary>Canvas units that the pointer must move after a click before the aim leaves its first place.</summary>
    private const float HoverDistance = 110f;

    /// <summary>There is one pointer, so there is one aim.</summary>
    private static BaseUsingSkillController? _aiming;

    /// <summary>A release now would withdraw the aim.</summary>
    protected bool _isCancel;

    /// <summary>A click began the aim, not a drag.</summary>
    private bool _isClicked;

    /// <summary>Where that click was, until the pointer has left there.</summary>
    private Vector2? _restingAt;

    public InputBridge<PointerEvent?>? InputBridge { get; private set; }

    public bool IsPause { get; private set; }

    public bool IsBulletTime { get; private set; }

    private static Vector2 PointerPosition => InterfaceSystem.Current.Pointer.Position;

    /// <summary>Uses it as it is aimed now, and ends the aim.</summary>
    public virtual void RunSkill()
    {
        FollowFreePointer(); // a quick hand moves and clicks within one frame
        RunSkillInternal();
        SetBulletTime(false);
    }

    public void SetInputBridge(InputBridge<PointerEvent?> inputBridge)
    {
        RemoveListener();
        InputBridge = inputBridge;
        AddListener();
    }

    public virtual void Release() => RemoveListener();

    /// <summary>Paused, it doesn't hear its bridge.</summary>
    public virtual void Pause(bool isPause)
    {
        if (IsPause == isPause)
            return;
        IsPause = isPause;
        if (isPause)
        {
            SetBulletTime(false);
            RemoveListener();
        }
        else
        {
            AddListener();
        }
    }

    public virtual void AddListener()
    {
        RemoveListener();
        if (InputBridge == null || IsPause)
            return;
        InputBridge.OnPointerClickEvent += OnClick;
        InputBridge.OnDragEvent += OnDrag;
        InputBridge.OnEndDragEvent += OnEndDrag;
        InputBridge.OnCancelEvent += OnCancel;
        InputBridge.OnKillEvent += OnKill;
    }

    public virtual void RemoveListener()
    {
        if (InputBridge == null)
            return;
        InputBridge.OnPointerClickEvent -= OnClick;
        InputBridge.OnDragEvent -= OnDrag;
        InputBridge.OnEndDragEvent -= OnEndDrag;
        InputBridge.OnCancelEvent -= OnCancel;
        InputBridge.OnKillEvent -= OnKill;
    }

    /// <summary>The pressed pointer has left the card, or come back to it.</summary>
    public virtual void OnRange(bool isOn, PointerEvent? pointer)
    {
        // The card calls this past the bridge: slow time must not begin behind a pause.
        if (InputBridge is { Pause: true } || (!isOn && !IsBulletTime))
            return;
        (_isCancel, _isClicked) = (!isOn, false);
        SetBulletTime(true);
        OnLeaveOrReturn(isOn, pointer?.Position ?? PointerPosition);
    }

    public virtual void SetBulletTime(bool isActive)
    {
        if (IsBulletTime == isActive)
            return;
        Log.Info($"UsingSkill : {isActive}");
        if (isActive && _aiming.IsAlive())
            _aiming.SetBulletTime(false);
        (IsBulletTime, _aiming) = (isActive, isActive ? this : null);
        if (isActive)
            OnBulletTimeStart();
        else
            OnBulletTimeEnd();
    }

    protected abstract void RunSkillInternal();

    protected abstract void OnBulletTimeStart();

    protected abstract void OnBulletTimeEnd();

    /// <summary>A click has begun the aim.</summary>
    protected virtual void OnClicked() { }

    /// <inheritdoc cref="OnRange"/>
    protected virtual void OnLeaveOrReturn(bool isOutside, Vector2 screenPoint) { }

    /// <summary>The pressed pointer aims there.</summary>
    protected virtual void AimAt(Vector2 screenPoint) { }

    /// <summary>After a click, the pointer passes there without being pressed.</summary>
    protected virtual void HoverAt(Vector2 screenPoint) => AimAt(screenPoint);

    /// <summary>Each frame of an aim, once everybody has moved.</summary>
    protected virtual void OnAiming() { }

    protected virtual void OnKill(InputBridge<PointerEvent?> bridge) => OnCancel(bridge);

    protected override void OnLateUpdate()
    {
        // A drag that is let go on the card leaves the aim open. Any other has used the skill by now, or couldn't.
        if (IsBulletTime && !_isClicked && Input.WentUp(Key.MouseLeft))
        {
            if (_isCancel)
                KeepOpen();
            else
                SetBulletTime(false);
        }
        FollowFreePointer();
        if (IsBulletTime)
            OnAiming();
    }

    protected override void OnDestroy()
    {
        if (_aiming == this)
            _aiming = null;
        if (GameSystem.IsCreated) // at the very end it may have gone first
            Release();
    }

    private void FollowFreePointer()
    {
        if (!IsBulletTime || !_isClicked || (_restingAt is { } rest && Vector2.Distance(rest, PointerPosition) <= HoverDistance))
            return;
        _restingAt = null;
        HoverAt(PointerPosition);
    }

    private void OnClick(PointerEvent? pointer)
    {
        SetBulletTime(!IsBulletTime);
        if (IsBulletTime)
            KeepOpen();
    }

    /// <summary>Though nothing is pressed any more.</summary>
    private void KeepOpen()
    {
        (_isCancel, _isClicked, _restingAt) = (false, true, PointerPosition);
        OnClicked();
    }

    private void OnDrag(PointerEvent? pointer)
    {
        if (IsBulletTime && pointer != null)
            AimAt(pointer.Position);
    }

    /// <summary>An aim that was withdrawn while the button was still held stays withdrawn.</summary>
    private void OnEndDrag(PointerEvent? pointer)
    {
        if (IsBulletTime && !_isCancel)
        {
            OnDrag(pointer);
            RunSkill();
        }
        SetBulletTime(false);
    }

    private void OnCancel(InputBridge<PointerEvent?> bridge)
    {
        _isCancel = true;
        SetBulletTime(false);
    }
}
