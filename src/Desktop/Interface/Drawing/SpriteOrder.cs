using Quarnel.Desktop.Sprites;
using SkiaSharp;

namespace Quarnel.Desktop.Interface;

/// <summary>A sprite at the size in which it is wanted.</summary>
/// <param name="Width">Of the sprite on the canvas; materials have lines and corners of set sizes.</param>
/// <param name="PixelWidth">The same width in pixels.</param>
internal readonly record struct SpriteOrder(string Name, float Width, float Height, int PixelWidth, int PixelHeight)
{
    /// <summary>Orders that are served by the same painting.</summary>
    public (string Name, int Width, int Height) Key => (Name, PixelWidth, PixelHeight);

    /// <summary>The whole painting in pixels, with shadow and glow, and where the sprite's own corner lies in it.</summary>
    public (int Width, int Height, int Left, int Top) Measure(SpritePainter painter)
    {
        var bleed = painter.Bleed(Name);
        var (scaleX, scaleY) = (PixelWidth / Width, PixelHeight / Height);
        var (left, top) = (Pixels(bleed.Left * scaleX), Pixels(bleed.Top * scaleY));
        return (left + PixelWidth + Pixels(bleed.Right * scaleX), top + PixelHeight + Pixels(bleed.Bottom * scaleY), left, top);
    }

    public void Paint(SpritePainter painter, SKCanvas canvas, int left, int top)
    {
        canvas.Translate(left, top);
        canvas.Scale(PixelWidth / Width, PixelHeight / Height);
        painter.Paint(canvas, Name, Width, Height);
    }

    private static int Pixels(float length) => (int)MathF.Ceiling(length);
}
