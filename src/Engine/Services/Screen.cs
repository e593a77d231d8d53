/*
 * Asks ScreenSpace for the window's size at each access and keeps none of it.
 */
namespace Quarnel.Engine;

/// <summary>The window's inner area, in pixels.</summary>
public static class Screen
{
    public const int LandscapeLeft = 3;

    public static float Width => ScreenSpace.WindowSize.X;

    public static float Height => ScreenSpace.WindowSize.Y;

    /// <summary>
    /// A height of 0 gives infinity or NaN, not an exception.
    /// </summary>
    public static float AspectRatio => Width / Height;

    public static int Orientation => LandscapeLeft;
}
