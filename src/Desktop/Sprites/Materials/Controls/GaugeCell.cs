using SkiaSharp;

namespace Quarnel.Desktop.Sprites.Materials;

/// <summary>One slanted step of a progress that is counted, not measured. Without a colour it is still to be done.</summary>
public sealed class GaugeCell(SKColor? color = null) : Material
{
    // Of the height; a cell that is higher than wide leans less, or nothing would be left of it.
    private const float Slant = 0.45f;
    private const float LargestShareOfWidth = 0.22f;

    public override Insets Bleed => new(2.5f);

    public override Insets Border(float height) => new(height * Slant + 3f, height / 2f, height * Slant + 3f, height / 2f);

    public override void Paint(SKCanvas canvas, SKRect box)
    {
        var slant = Math.Min(box.Height * Slant, box.Width * LargestShareOfWidth);
        using var cell = new SKPath();
        cell.MoveTo(box.Left + slant, box.Top);
        cell.LineTo(box.Right, box.Top);
        cell.LineTo(box.Right - slant, box.Bottom);
        cell.LineTo(box.Left, box.Bottom);
        cell.Close();

        canvas.Stroke(cell, Ink.Outline, 4f);
        if (color is { } filled)
            canvas.Fill(cell, Brush.Vertical(box.Top, box.Bottom, filled.Mix(SKColors.White, 0.4f), filled.Times(0.92f)));
        else
            canvas.Fill(cell, new SKColor(0xFF0B0F0E));
    }
}
