using SkiaSharp;

namespace Quarnel.Desktop.Sprites.Materials;

/// <summary>An item's slot: a frame in its grade's colour, lit from below, with the grade's squares and lamp.</summary>
public sealed class GradeFrame(Grade grade, bool hasSquares = true) : Material
{
    // Everything keeps its proportion to the usual slot of 92.
    private const float UsualSize = 92f;

    public override Insets Bleed => new(14f, 14f, 14f, 20f);

    public override Insets Border(float height) => new(height / 2f);

    /// <summary>The corner that is cut off a slot of that size; whatever lies on or around it follows.</summary>
    public static float CutFor(SKRect box) => 20f * ScaleFor(box);

    public override void Paint(SKCanvas canvas, SKRect box)
    {
        var scale = ScaleFor(box);
        var cut = CutFor(box);
        var thickness = 4.5f * scale;
        var color = grade.Color;
        var (top, bottom) = grade.IsSemi ? (0.57f, 0.33f) : (0.81f, 0.5f);

        using var frame = CutBox.Path(box, cut);
        using var lip = CutBox.Path(box.Moved(0f, 4f * scale), cut);
        canvas.Shadow(lip, 4f, 5f, 0.4f);
        canvas.Fill(lip, color.Times(0.28f));
        canvas.Fill(frame, Brush.Vertical(box.Top, box.Bottom, color.Times(top), color.Times(bottom)));

        var inside = box.Inset(thickness);
        using var face = CutBox.Path(inside, cut * 0.9f, radius: 2f * scale);
        GradeFace.PaintGlow(canvas, face, inside, grade, isWide: false);
        canvas.InnerLine(face,
            Brush.Vertical(inside.Top, inside.Bottom, SKColors.Black.Fade(0.3f), color.Times(bottom).Fade(0.35f)), 1.5f * scale);

        if (hasSquares)
            GradeFace.PaintSquares(canvas, new SKPoint(inside.Left + 5.5f * scale, inside.Top + 5f * scale), 8f * scale, grade);

        var light = new CornerLight(grade.IsSemi ? color.Times(0.9f) : color.Mix(SKColors.White, 0.15f));
        light.Paint(canvas, SKRect.Create(box.Right - cut, box.Top, cut, cut));
    }

    private static float ScaleFor(SKRect box) => Math.Clamp(Math.Min(box.Width, box.Height) / UsualSize, 0.5f, 1.6f);
}
