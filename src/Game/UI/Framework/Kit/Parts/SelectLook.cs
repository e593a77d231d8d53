namespace Quarnel;

/// <summary>Shows which of several rows is the chosen one: it becomes a tag, and everything written on it turns to ink.</summary>
[Element]
public sealed class SelectLook : Component
{
    private (string Face, string Hover) _usual;
    private InkedLook? _ink;

    public PressLook Press { get; set; } = null!;

    /// <summary>Its face while it is selected.</summary>
    public string Selected { get; set; } = "";

    public GameObject Content { get; set; } = null!;

    public bool IsSelected
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            if (value)
                _usual = (Press.Name, Press.HoverName);
            (Press.Name, Press.HoverName) = value ? (Selected, Selected) : _usual;
            _ink ??= new InkedLook(Content);
            _ink.Turn(value ? Ink.Dark : null);
        }
    }
}
