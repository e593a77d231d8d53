using SkiaSharp;

namespace Quarnel.Desktop.Sprites.Materials;

/// <summary>The picture of a key, small and without a cut corner, so that nobody takes it for a button.</summary>
public sealed class KeyCap : Material
{
    public override Insets Bleed => new(4f, 2f, 4f, 8f);

    public override void Paint(SKCanvas canvas, SKRect box)
    {
        using var rim = CutBox.Path(SKRect.Inflate(box, 1.5f, 1.5f), 0f);
        using var edge = CutBox.Path(box.Moved(0f, 4f), 0f, radius: 4f);
        using var face = CutBox.Path(box, 0f, radius: 4f);

        canvas.Fill(edge, new SKColor(0xFF5F5C4C));
        canvas.Fill(rim, new SKColor(0xFF23221C));
        canvas.Fill(face, Brush.Vertical(box.Top, box.Bottom, new SKColor(0xFFF9F6EA), new SKColor(0xFFD8D2BD)));
    }
}
