using SkiaSharp;

namespace Quarnel.Desktop.Sprites.Materials;

/// <summary>Bare metal on the top edge of plates over 180 wide. A strip of its own, because it must never be stretched.</summary>
public sealed class Wear : Material
{
    private static readonly (float From, float To)[] Strokes =
        [(0f, 0.27f), (0.31f, 0.34f), (0.42f, 0.5f), (0.83f, 0.89f), (0.95f, 1f)];

    public override Insets Border(float height) => default;

    public override void Paint(SKCanvas canvas, SKRect box)
    {
        var edge = box.Top + 1f;
        using var paint = new SKPaint { IsAntialias = true, Color = Ink.Bone.Fade(0.42f), StrokeWidth = 1.6f };
        foreach (var (from, to) in Strokes)
            canvas.DrawLine(box.Left + from * box.Width, edge, box.Left + to * box.Width, edge, paint);
    }
}
