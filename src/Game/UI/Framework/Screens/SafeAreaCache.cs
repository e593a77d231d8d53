using System.Drawing;

namespace Bootstrap.Initializer;

/// <summary>The part of the screen that nothing covers, in pixels. A window has no notches: it is all of it.</summary>
public sealed class SafeAreaCache
{
    public RectangleF Cache => new(0f, 0f, Screen.Width, Screen.Height);
}
