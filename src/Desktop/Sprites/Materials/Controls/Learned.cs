/*
 * Draws two marks over whatever lies in the box: a line in the grade's colour around its
 * cut-cornered edge, then an enamel square with a dark tick at the lower right. Both are laid out
 * from the box alone.
 */
using SkiaSharp;

namespace Quarnel.Desktop.Sprites.Materials;

/// <summary>Lies on a technology that the player has learned: its frame lights up and its corner bears a tick.</summary>
public sealed class Learned(Grade grade) : Material
{
    private const float Cut = 20f;

    public override Insets Bleed => new(14f);

    public override Insets Border(float height) => new(height / 2f);

    public override void Paint(SKCanvas canvas, SKRect box)
    {
        using var edge = CutBox.Path(box.Inset(1.5f), Cut);
        canvas.Stroke(edge, grade.Color, 3f);

        // The square scales with the width but keeps 5 units from both edges: a box 100 wide gives
        // a side of 30, from 65 to 95. The tick's points and thickness are shares of that side.
        var size = box.Width * 0.3f;
        var corner = SKRect.Create(box.Right - size - 5f, box.Bottom - size - 5f, size, size);
        canvas.Fill(corner, Brush.Vertical(corner.Top, corner.Bottom, Tag.Enamel));

        using var tick = new SKPath();
        tick.MoveTo(corner.Left + size * 0.22f, corner.Top + size * 0.52f);
        tick.LineTo(corner.Left + size * 0.42f, corner.Top + size * 0.74f);
        tick.LineTo(corner.Left + size * 0.8f, corner.Top + size * 0.26f);
        canvas.Stroke(tick, Ink.Dark, size * 0.15f);
    }
}
