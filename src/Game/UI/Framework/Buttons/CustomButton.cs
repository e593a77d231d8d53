namespace View;

/// <summary>
/// The button of every screen. Its input passes a bridge, so that whole groups of buttons can be silenced by tag. How it looks
/// while it is pressed is the kit's business; a layout may add transitions of its own.
/// </summary>
public class CustomButton : View, ICustomButtonEvents, IButton
{
    private readonly List<ICustomButtonEvents> _buttonTransition = [];

    private bool _interactable = true;
    private bool _isClickSound = true;
    private Action<bool>? _clickEventsWithInteractable;
    private Action? _clickEvents;
    private InputBridge<PointerEvent?>? _inputBridge;
    private InputManager? _inputManager;

    /// <summary>While it is off, only listeners that take the flag hear of clicks: they can say why.</summary>
    public bool Interactable
    {
        get => _interactable;
        set
        {
            _interactable = value;
            OnChangeInteractable(value);
        }
    }

    /// <summary>Made when it is first needed: a copied button must not share its original's.</summary>
    private InputBridge<PointerEvent?> Bridge => _inputBridge ??= new InputBridge<PointerEvent?>();

    /// <summary>For layouts: further looks, told in this order.</summary>
    public CustomButton AddTransition(ICustomButtonEvents transition)
    {
        _buttonTransition.Add(transition);
        return this;
    }

    public void AddInputTags(params string[] tags) => Bridge.AddTags(tags);

    public void AddClickEvent(Action listener) => _clickEvents += listener;

    /// <summary>Hears every click, and whether the button reacts.</summary>
    public void AddClickEvent(Action<bool> listener) => _clickEventsWithInteractable += listener;

    /// <summary>From now on a click does this and nothing else.</summary>
    public void SetClickEvent(Action listener)
    {
        RemoveAll();
        AddClickEvent(listener);
    }

    /// <inheritdoc cref="SetClickEvent(Action)"/>
    public void SetClickEvent(Action<bool> listener)
    {
        RemoveAll();
        AddClickEvent(listener);
    }

    public void RemoveClickEvent(Action listener) => _clickEvents -= listener;

    public void RemoveClickEvent(Action<bool> listener) => _clickEventsWithInteractable -= listener;

    public void RemoveAll() => (_clickEvents, _clickEventsWithInteractable) = (null, null);

    public void SetClickSound(bool isOn) => _isClickSound = isOn;

    /// <summary>Tells the transitions once more.</summary>
    public void SyncInteractable() => OnChangeInteractable(_interactable);

    public virtual void OnInitialize(CustomButton button)
    {
        Bridge.OnPointerClickEvent = CustomButtonOnPointerClick;
        Bridge.OnPointerDownEvent = CustomButtonOnPointerDown;
        Bridge.OnPointerUpEvent = CustomButtonOnPointerUp;
        foreach (var transition in _buttonTransition)
            transition.OnInitialize(button);
        OnChangeInteractable(_interactable);
        _inputManager = GameSystem.InputManager;
        _inputManager.AddInputBridge(Bridge);
    }

    public virtual void OnChangeInteractable(bool isInteractable)
    {
        foreach (var transition in _buttonTransition)
            transition.OnChangeInteractable(isInteractable);
    }

    public virtual void OnPointerDown(PointerEvent? pointer) => Bridge.PointerDown(pointer);

    public virtual void OnPointerUp(PointerEvent? pointer) => Bridge.PointerUp(pointer);

    /// <summary>Code that presses the button itself passes no record.</summary>
    public virtual void OnPointerClick(PointerEvent? pointer) => Bridge.PointerClick(pointer);

    protected override void OnCreate()
    {
        base.OnCreate();
        OnInitialize(this);
    }

    protected override void OnDestroy()
    {
        _inputManager?.RemoveInputBridge(Bridge);
        base.OnDestroy();
    }

    private void CustomButtonOnPointerDown(PointerEvent? pointer)
    {
        foreach (var transition in _buttonTransition)
            transition.OnPointerDown(pointer);
    }

    private void CustomButtonOnPointerUp(PointerEvent? pointer)
    {
        foreach (var transition in _buttonTransition)
            transition.OnPointerUp(pointer);
    }

    private void CustomButtonOnPointerClick(PointerEvent? pointer)
    {
        _clickEventsWithInteractable?.Invoke(_interactable);
        if (_interactable)
            _clickEvents?.Invoke();
        if (_isClickSound)
            SoundPlayerManger.Instance.PlayOneShotSFX("click");
    }
}
