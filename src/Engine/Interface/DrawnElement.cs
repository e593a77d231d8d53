namespace Quarnel.Engine;

/// <summary>A graphic as it stands in the order of drawing, with what its parents do to it.</summary>
/// <param name="Mask">The nearest rectangle that cuts it off, which may itself stand in another.</param>
/// <param name="BlocksPointer">Whether the pointer can stop at it.</param>
/// <param name="IsInteractable">Whether it reacts to the pointer.</param>
/// <param name="HeldBack">The outermost group that waits for its painting.</param>
public readonly record struct DrawnElement(
    Graphic Graphic, float Alpha, Mask? Mask, bool BlocksPointer, bool IsInteractable, ElementGroup? HeldBack = null);
