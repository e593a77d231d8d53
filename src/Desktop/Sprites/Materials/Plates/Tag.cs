using SkiaSharp;

namespace Quarnel.Desktop.Sprites.Materials;

/// <summary>Bone enamel with ink on it. It names things: titles, selected tabs and rows, key caps, stamps.</summary>
/// <param name="lip">How thick the enamel is: 3 to 5, 0 for a tab that grows out of its panel.</param>
/// <param name="hasHole">Screen and popup titles hang on a nail, as it were.</param>
public sealed class Tag(float cut, float lip = 4f, bool hasHole = false) : Material
{
    private const float HoleRadius = 6f;

    public static readonly SKColor[] Enamel = [new(0xFFFBF8EC), new(0xFFE6E1CF), new(0xFFCFC9B3)];

    private static readonly SKColor Edge = new(0xFF6E6A58);

    public override Insets Bleed => new(14f, 8f, 14f, 18f + lip);

    public override Insets Border(float height) =>
        new(hasHole ? 40f : cut + 8f, Math.Min(cut + 8f, height / 2f), cut + 8f, Math.Min(8f, height / 2f));

    public override void Paint(SKCanvas canvas, SKRect box)
    {
        var radius = Math.Min(3f, box.Height * 0.2f);
        using var face = CutBox.Path(box, cut, radius: radius);
        if (lip > 0f)
        {
            using var edge = CutBox.Path(box.Moved(0f, lip), cut, radius: radius);
            canvas.Shadow(edge, 4f, 5f, 0.45f);
            canvas.Fill(edge, Edge);
        }

        canvas.Fill(face, Brush.Vertical(box.Top, box.Bottom, Enamel));
        canvas.InnerLine(
            face,
            Brush.Vertical(box.Top, box.Bottom, SKColors.White.Fade(0.45f), SKColors.White.Fade(0.3f)),
            Math.Min(2f, box.Height * 0.05f));

        if (hasHole)
            PaintHole(canvas, new SKPoint(box.Left + 26f, box.MidY));
    }

    private static void PaintHole(SKCanvas canvas, SKPoint center)
    {
        using var paint = new SKPaint { IsAntialias = true, Color = SKColors.White.Fade(0.8f) };
        canvas.DrawCircle(center.X, center.Y + 1.4f, HoleRadius, paint);
        paint.Color = Ink.Dark;
        canvas.DrawCircle(center, HoleRadius, paint);
    }
}
