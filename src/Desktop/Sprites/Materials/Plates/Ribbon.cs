using SkiaSharp;

namespace Quarnel.Desktop.Sprites.Materials;

/// <summary>The torn red ribbon behind the number of a critical hit.</summary>
public sealed class Ribbon : Material
{
    public override Insets Bleed => new(4f);

    public override Insets Border(float height) => default;

    public override void Paint(SKCanvas canvas, SKRect box)
    {
        // Shares of the box: the ribbon rises to the right and is torn at that end.
        ReadOnlySpan<(float X, float Y)> corners =
            [(0f, 0.88f), (0.15f, 0.36f), (0.21f, 0.45f), (1f, 0f), (0.86f, 0.42f), (0.92f, 0.67f), (0.19f, 1f), (0.17f, 0.78f)];
        using var ribbon = new SKPath();
        for (var i = 0; i < corners.Length; i++)
        {
            var point = new SKPoint(box.Left + corners[i].X * box.Width, box.Top + corners[i].Y * box.Height);
            if (i == 0)
                ribbon.MoveTo(point);
            else
                ribbon.LineTo(point);
        }

        ribbon.Close();
        canvas.Stroke(ribbon, new SKColor(0xFF2C0202), 6f);
        canvas.Fill(ribbon, Brush.Vertical(box.Top, box.Bottom, new SKColor(0xFFFF4A3A), new SKColor(0xFFC01612)));
    }
}
