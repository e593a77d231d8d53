using SkiaSharp;

namespace Quarnel.Desktop.Sprites.Materials;

/// <summary>The interface's own shape: a box whose top right corner is cut off, for things to press the bottom left one too.</summary>
public static class CutBox
{
    public const float Radius = 5f;

    public static SKPath Path(SKRect box, float cut, float cutBottomLeft = 0f, float radius = Radius)
    {
        var path = new SKPath();
        radius = Math.Min(radius, Math.Min(box.Width, box.Height) / 2f);

        // Rounding what is left of a cut corner softens it as a worn edge would be.
        var cutRadius = Math.Min(radius * 0.4f, cut * 0.3f);

        path.MoveTo(box.Left + radius, box.Top);
        if (cut > 0f)
        {
            path.ArcTo(box.Right - cut, box.Top, box.Right, box.Top + cut, cutRadius);
            path.ArcTo(box.Right, box.Top + cut, box.Right, box.Bottom, cutRadius);
        }
        else
        {
            path.ArcTo(box.Right, box.Top, box.Right, box.Bottom, radius);
        }

        path.ArcTo(box.Right, box.Bottom, box.Left, box.Bottom, radius);
        if (cutBottomLeft > 0f)
        {
            path.ArcTo(box.Left + cutBottomLeft, box.Bottom, box.Left, box.Bottom - cutBottomLeft, cutRadius);
            path.ArcTo(box.Left, box.Bottom - cutBottomLeft, box.Left, box.Top, cutRadius);
        }
        else
        {
            path.ArcTo(box.Left, box.Bottom, box.Left, box.Top, radius);
        }

        path.ArcTo(box.Left, box.Top, box.Right, box.Top, radius);
        path.Close();
        return path;
    }
}
