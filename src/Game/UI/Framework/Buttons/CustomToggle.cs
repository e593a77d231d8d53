namespace View;

/// <summary>
/// A switch or a tab. The kit's tabs, switches and check boxes bring the marks that it turns on and off: "On", "Lock", "RedDot".
/// </summary>
public class CustomToggle : CustomButton
{
    private GameObject? _graphicImage;
    private GameObject? _lockImage;
    private GameObject? _redDotImage;
    private bool _isOn;
    private Action<bool>? _onValueChanged;
    private Action? _onClickWhileLock;

    /// <summary>Setting it tells the listeners, also when nothing changes.</summary>
    public new bool IsOn
    {
        get => _isOn;
        set
        {
            SetOnSprite(value);
            _onValueChanged?.Invoke(value);
        }
    }

    public bool IsLock { get; private set; }

    public bool IsRedDot { get; private set; }

    /// <summary>Set by its group: a click can't turn it on.</summary>
    public bool IsNotSwitchOff { get; set; }

    /// <summary>Without telling anybody.</summary>
    public void SetOnSprite(bool isOn)
    {
        _isOn = isOn;
        FindMarks();
        _graphicImage?.SetActive(isOn);
    }

    /// <summary>Adds a listener for its changes. The same one hears them once, after all others.</summary>
    public new void SetClickEvent(Action<bool> listener)
    {
        _onValueChanged -= listener;
        _onValueChanged += listener;
    }

    public void SetClickEventWhileLock(Action listener)
    {
        _onClickWhileLock -= listener;
        _onClickWhileLock += listener;
    }

    public void SetLock(bool isLock)
    {
        IsLock = isLock;
        FindMarks();
        if (_lockImage == null)
            return;
        _lockImage.SetActive(isLock);
        if (isLock && _isOn)
            IsOn = false;
    }

    public void SetRedDot(bool isRedDot)
    {
        IsRedDot = isRedDot;
        FindMarks();
        _redDotImage?.SetActive(isRedDot);
    }

    public void OnClick()
    {
        if (IsLock)
        {
            if (_isOn)
                IsOn = false;
            _onClickWhileLock?.Invoke();
        }
        else if (_isOn || !IsNotSwitchOff)
        {
            IsOn = !_isOn;
        }
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        SetOnSprite(_isOn);
        AddClickEvent(OnClick);
    }

    private void FindMarks()
    {
        _graphicImage ??= Object.Find("On");
        _lockImage ??= Object.Find("Lock");
        _redDotImage ??= Object.Find("RedDot");
    }
}
