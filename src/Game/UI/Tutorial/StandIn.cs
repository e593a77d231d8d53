namespace View;

/// <summary>Takes the pointer in place of a control that lies below the overlay. The real one lights up and gives way as ever.</summary>
[Element]
public sealed class StandIn : Component, IPointerEnter, IPointerExit, IPointerDown, IPointerUp, IPointerClick
{
    public GameObject Real { get; init; } = null!;

    public Action? Clicked { get; set; }

    /// <summary>Hears drags from now on. Without it, a hand that slips a little still clicks.</summary>
    public IUsingSkillButton Dragged
    {
        set => Object.Add(new DragRelay(value));
    }

    public void OnPointerEnter(PointerEvent? pointer) => Tell<IPointerEnter>(it => it.OnPointerEnter(pointer));

    public void OnPointerExit(PointerEvent? pointer) => Tell<IPointerExit>(it => it.OnPointerExit(pointer));

    public void OnPointerDown(PointerEvent? pointer) => Tell<IPointerDown>(it => it.OnPointerDown(pointer));

    public void OnPointerUp(PointerEvent? pointer) => Tell<IPointerUp>(it => it.OnPointerUp(pointer));

    public void OnPointerClick(PointerEvent? pointer) => Clicked?.Invoke();

    protected override void OnDisable() => OnPointerExit(null);

    private void Tell<T>(Action<T> tell)
    {
        foreach (var handler in Real.Components.Where(static it => it.IsOn).OfType<T>().ToList())
            tell(handler);
    }

    private sealed class DragRelay(IUsingSkillButton card) : Component, IBeginDrag, IDrag, IEndDrag
    {
        public void OnBeginDrag(PointerEvent? pointer) => card.OnBeginDrag(pointer);

        public void OnDrag(PointerEvent? pointer) => card.OnDrag(pointer);

        public void OnEndDrag(PointerEvent? pointer) => card.OnEndDrag(pointer);
    }
}
