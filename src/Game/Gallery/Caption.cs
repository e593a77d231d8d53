/*
 * Puts centred labels on a canvas; a world point is first projected to the screen, then takes the
 * same path as a screen point.
 */
namespace Quarnel.Gallery;

/// <summary>A line of text at a screen point.</summary>
internal static class Caption
{
    public static Label Add(GameObject canvas, string text, Vector2 screen, float size = 22f)
    {
        var element = new GameObject(text, canvas, isElement: true);
        // Turns the point into an offset from the middle: on a 1920 by 1080 screen, (960, 540)
        // becomes (0, 0).
        element.Rect.AnchoredPosition = screen - (ScreenSpace.Size / 2f);
        element.Rect.Size = new Vector2(900f, size * 1.4f);
        return element.Add(new Label { Text = text, FontSize = size, Align = TextAlign.Middle });
    }

    /// <summary>Under a point of the world.</summary>
    public static Label Add(GameObject canvas, string text, Vector3 world, float size = 22f)
    {
        var seen = ScreenSpace.FromWorld(world);
        return Add(canvas, text, new Vector2(seen.X, seen.Y), size);
    }
}
