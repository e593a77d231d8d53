using System.Numerics;

namespace Quarnel.Engine;

/// <summary>
/// The one place that turns points of the window, the screen and the world into each other. A screen point is in canvas
/// units, whatever the window's size: (0, 0) lower left, (1920, 1080) upper right of the picture.
/// </summary>
public static class ScreenSpace
{
    public const float Width = 1920f;
    public const float Height = 1080f;
    public const float Aspect = Width / Height;

    public static readonly Vector2 Size = new(Width, Height);

    /// <summary>In pixels.</summary>
    public static Vector2 WindowSize { get; private set; } = Size;

    /// <summary>Pixels per canvas unit.</summary>
    public static float Scale { get; private set; } = 1f;

    /// <summary>Lower left corner of the picture in the window: the width of the letter boxes, in pixels.</summary>
    public static Vector2 Margin { get; private set; }

    /// <summary>Called by the window; fits the picture into it.</summary>
    public static void SetWindowSize(Vector2 pixels)
    {
        WindowSize = Vector2.Max(pixels, Vector2.One);
        Scale = MathF.Min(WindowSize.X / Width, WindowSize.Y / Height);
        Margin = (WindowSize - (Size * Scale)) / 2f;
    }

    /// <summary>From a window pixel, counted from the upper left corner as windows do.</summary>
    public static Vector2 FromWindow(Vector2 pixel)
        => new Vector2(pixel.X - Margin.X, WindowSize.Y - pixel.Y - Margin.Y) / Scale;
}
