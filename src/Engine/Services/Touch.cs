using System.Numerics;

namespace Quarnel.Engine;

public enum TouchPhase
{
    Began = 0,
    Moved = 1,
    Stationary = 2,
    Ended = 3,
    Canceled = 4,
}

/// <summary>A finger on the screen, or the mouse while its left button is held.</summary>
/// <param name="Position">A screen point, in canvas units from the lower left corner.</param>
public readonly record struct Touch(Vector2 Position, TouchPhase Phase);
