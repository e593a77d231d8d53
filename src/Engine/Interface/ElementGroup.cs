namespace Quarnel.Engine;

/// <summary>Fades an element with everything in it, and says whether the pointer reaches it.</summary>
[Element]
public sealed class ElementGroup : Component
{
    /// <summary>On a slow machine the frame rather takes long than the group.</summary>
    private const double Patience = 0.4;

    private float _alpha = 1f;
    private bool _isInteractable = true;
    private bool _blocksPointer = true;
    private bool _isHeldBack;
    private double _heldUntil;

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

    /// <summary>Nothing of it is drawn yet: it waits for its painting, to appear as a whole.</summary>
    public bool IsHeldBack => _isHeldBack && Time.RealNow < _heldUntil;

    /// <summary>False from then on until it has been painted, however late that is.</summary>
    public bool IsDrawn => !_isHeldBack;

    /// <summary>For fades: nobody must press what is going, or hardly there yet. The pointer looks through that.</summary>
    public void FadeTo(float alpha) => (BlocksPointer, Alpha) = (alpha >= Alpha && alpha > 0.5f, alpha);

    /// <summary>Whoever paints lets it go; where nobody does, nothing happens.</summary>
    public void HoldBack()
    {
        _heldUntil = Time.RealNow + Patience;
        Set(ref _isHeldBack, InterfaceSystem.Current.HasPainter);
    }

    public void LetGo() => Set(ref _isHeldBack, false);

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
