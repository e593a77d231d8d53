namespace Quarnel.Engine;

/// <summary>The window's inner area, in pixels. Whoever owns the window reports its size.</summary>
public static class Screen
{
    public const int LandscapeLeft = 3;

    public static int Width { get; private set; } = 1920;

    public static int Height { get; private set; } = 1080;

    public static float AspectRatio => (float)Width / Height;

    public static int Orientation => LandscapeLeft;

    public static void Resize(int width, int height) => (Width, Height) = (Math.Max(1, width), Math.Max(1, height));
}
