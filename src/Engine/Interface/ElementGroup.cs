namespace Quarnel.Engine;

/// <summary>Fades an element with everything in it, and says whether the pointer reaches it.</summary>
[Element]
public sealed class ElementGroup : Component
{
    private float _alpha = 1f;
    private bool _isInteractable = true;
    private bool _blocksPointer = true;

    public float Alpha
    {
        get => _alpha;
        set => Set(ref _alpha, Math.Clamp(value, 0f, 1f));
    }

    /// <summary>Off: its elements stop the pointer, but nothing in it reacts.</summary>
    public bool IsInteractable
    {
        get => _isInteractable;
        set => Set(ref _isInteractable, value);
    }

    /// <summary>Off: the pointer looks through to what lies below.</summary>
    public bool BlocksPointer
    {
        get => _blocksPointer;
        set => Set(ref _blocksPointer, value);
    }

    protected override void OnEnable() => InterfaceSystem.StructureChanges++;

    protected override void OnDisable() => InterfaceSystem.StructureChanges++;

    private static void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        InterfaceSystem.StructureChanges++;
    }
}
