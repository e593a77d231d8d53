namespace Quarnel.Engine;

/// <summary>An element that is drawn. What stands later in the tree lies on top.</summary>
[Element]
public abstract class Graphic : Component
{
    private Color _color = Color.White;

    public Color Color
    {
        get => _color;
        set => Set(ref _color, value);
    }

    public float Alpha
    {
        get => _color.A;
        set => Color = _color.WithAlpha(value);
    }

    /// <summary>Whether the pointer stops at it or looks through to what lies below.</summary>
    public bool IsPointerTarget { get; set; } = true;

    /// <summary>Room for whoever draws it to keep what belongs to it.</summary>
    public object? Drawing { get; set; }

    protected override void OnEnable() => InterfaceSystem.StructureChanges++;

    protected override void OnDisable() => InterfaceSystem.StructureChanges++;

    protected void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        MarkChanged();
    }

    protected void MarkChanged() => InterfaceSystem.LookChanges++;
}
