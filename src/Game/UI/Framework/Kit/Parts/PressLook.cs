namespace Quarnel;

/// <summary>
/// How something that can be pressed answers to the pointer: lighter under it, sunk onto its lip while pressed, grey while it
/// doesn't react.
/// </summary>
[Element]
public sealed class PressLook : Component, IPointerEnter, IPointerExit, IPointerDown, IPointerUp
{
    private const float HoverSeconds = 0.08f;
    private const float PressSeconds = 0.06f;
    private const float ReleaseSeconds = 0.12f;

    private bool _isHovered;
    private bool _isPressed;
    private bool _isEnabled = true;
    private float _sink;
    private float _hover;
    private string _name = "";
    private InkedLook? _grey;

    /// <summary>The picture of the whole thing.</summary>
    public Image Face { get; set; } = null!;

    /// <summary>Lies over the face and fades in under the pointer.</summary>
    public Image? Light { get; set; }

    /// <summary>What stands on the face and sinks with it.</summary>
    public ElementRect? Content { get; set; }

    /// <summary>How far the face sinks, as a share of its height.</summary>
    public float Lip { get; set; } = 0.09f;

    /// <summary>How far it rises under the pointer, in canvas units.</summary>
    public float Rise { get; set; }

    /// <summary>The ring around it under the pointer; none when empty.</summary>
    public string Ring { get; set; } = "";

    /// <summary>The face's sprite. Setting another one changes its kind.</summary>
    public string Name
    {
        get => _name;
        set
        {
            _name = value;
            if (Face != null)
                Face.Sprite = Sprite.Find(value);
            Show();
        }
    }

    /// <summary>The sprite of the light.</summary>
    public string HoverName
    {
        get;
        set
        {
            field = value;
            if (Light != null)
                Light.Sprite = Sprite.Find(value);
        }
    } = "";

    /// <summary>There are sprites of the same name with "_pressed" and "_disabled".</summary>
    public bool HasStates { get; set; }

    /// <summary>The keyboard is at it.</summary>
    public bool HasFocus
    {
        get;
        set
        {
            field = value;
            Show();
        }
    }

    /// <summary>The pointer or the keyboard is at it.</summary>
    public bool IsPointed => _isHovered || HasFocus;

    void IPointerEnter.OnPointerEnter(PointerEvent? pointer)
    {
        _isHovered = true;
        Show();
    }

    void IPointerExit.OnPointerExit(PointerEvent? pointer)
    {
        _isHovered = _isPressed = false;
        Show();
    }

    void IPointerDown.OnPointerDown(PointerEvent? pointer)
    {
        _isPressed = true;
        Show();
    }

    void IPointerUp.OnPointerUp(PointerEvent? pointer)
    {
        _isPressed = false;
        Show();
    }

    /// <summary>Holds a state for a picture of it.</summary>
    public void Pose(bool isHovered, bool isPressed)
    {
        (_isHovered, _isPressed) = (isHovered, isPressed);
        Show();
    }

    protected override void OnCreate()
    {
        // A slot or row that nobody can press leaves the pointer to what it lies on.
        if (Object.Get<IButton>() == null)
            Enabled = false;
        Show();
    }

    protected override void OnEnable() => Show();

    protected override void OnDisable()
    {
        _isHovered = _isPressed = false;
        _sink = _hover = 0f;
        Show();
        Place();
    }

    protected override void OnUpdate()
    {
        var isEnabled = Object.Get<IButton>()?.Interactable ?? true;
        if (isEnabled != _isEnabled)
        {
            _isEnabled = isEnabled;
            if (Content != null && HasStates) // a price that is too high says why
                (_grey ??= new InkedLook(Content.Object)).Turn(isEnabled ? null : Ink.Disabled, spared: Ink.Loss);
            Show();
        }
        var isDown = _isPressed && _isEnabled;
        if (Step(ref _sink, isDown ? 1f : 0f, isDown ? PressSeconds : ReleaseSeconds))
            Place();
        if (Step(ref _hover, _isHovered && _isEnabled && !_isPressed ? 1f : 0f, HoverSeconds))
            Place();
    }

    private static bool Step(ref float value, float target, float seconds)
    {
        if (value == target)
            return false;
        var step = Time.RealDelta / seconds;
        value = value < target ? Math.Min(target, value + step) : Math.Max(target, value - step);
        return true;
    }

    private void Place()
    {
        if (Content != null)
            Content.AnchoredPosition = new Vector2(0f, MathF.Round((_hover * Rise) - (_sink * Rect.Height * Lip)));
        if (Light != null)
            Light.Alpha = _hover;
    }

    private void Show()
    {
        if (HasStates)
            Face.Sprite = Sprite.Find(_name + (!_isEnabled ? "_disabled" : _isPressed ? "_pressed" : ""));
        if (!IsOn || Ring.Length == 0)
            return;
        var holder = Rise > 0f ? Content!.Object : Object;
        if ((_isHovered && _isEnabled) || HasFocus)
            FocusRing.Show(holder, Ring);
        else
            FocusRing.Hide(holder);
    }
}
