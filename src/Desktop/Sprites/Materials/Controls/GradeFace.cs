/*
 * Paints a radial glow in the grade's colour, then a pattern chosen by the number of squares, then
 * a dark line along the inner edge. PaintGlow and PaintSquares also serve GradeFrame, which paints
 * slots with them, so a change to either shows there as well.
 */
using SkiaSharp;

namespace Quarnel.Desktop.Sprites.Materials;

/// <summary>The picture area of a choice card: a glow in the grade's colour, hatched from advanced on, with rays for superior.</summary>
public sealed class GradeFace(Grade grade) : Material
{
    // Follows the corner of the card around it.
    private const float CutShare = 0.21f;

    public override Insets Border(float height) => new((height * CutShare) + 8f);

    public override void Paint(SKCanvas canvas, SKRect box)
    {
        using var face = CutBox.Path(box, box.Height * CutShare, radius: 2f);
        PaintGlow(canvas, face, box, grade, isWide: true);

        // Hatching and rays reach beyond the box and rely on this clip. The inner line follows
        // after the restore, so that it lies over them.
        canvas.Save();
        canvas.ClipPath(face, antialias: true);
        // Half grades count by their squares as well and get the same pattern. One square, or
        // none, leaves the glow bare.
        if (grade.Squares == 2)
            PaintHatching(canvas, box);
        else if (grade.Squares == 3)
            PaintRays(canvas, box);
        canvas.Restore();

        canvas.InnerLine(face, Brush.Vertical(box.Top, box.Bottom, SKColors.Black.Fade(0.85f), SKColors.Black.Fade(0.5f)), 2f);
    }

    internal static void PaintGlow(SKCanvas canvas, SKPath face, SKRect box, Grade grade, bool isWide)
    {
        var dark = new SKColor(0xFF181E1D);

        // Signs are as pale as the common grade: its light stays low, or they would drown in it.
        var bright = grade.Color.Times(grade.IsSemi ? 0.43f : grade.Squares == 1 ? 0.52f : 0.75f);
        // A wide face is lit from a point 70 % of the way down, a slot from the middle of its
        // lower edge.
        var center = new SKPoint(box.MidX, isWide ? box.Top + box.Height * 0.7f : box.Bottom);
        canvas.Fill(face, SKShader.CreateRadialGradient(
            center,
            isWide ? Math.Max(box.Width * 0.6f, box.Height) : box.Height,
            [bright, dark.Mix(bright, 0.84f), dark.Mix(bright, 0.55f), dark.Mix(bright, 0.25f), dark.Mix(bright, 0.06f)],
            [0f, 0.25f, 0.5f, 0.75f, 1f],
            SKShaderTileMode.Clamp));
    }

    internal static void PaintSquares(SKCanvas canvas, SKPoint corner, float size, Grade grade)
    {
        var pitch = size * 1.35f;
        using var paint = new SKPaint { IsAntialias = true, Color = grade.Color };
        if (grade.IsSemi)
        {
            paint.Style = SKPaintStyle.Stroke;
            paint.StrokeWidth = size * 0.16f;
        }

        for (var i = 0; i < grade.Squares; i++)
        {
            // The inset is half the stroke of 0.16, so a hollow square is as large outside as a
            // filled one. With a size of 8 the squares start 10.8 apart.
            var square = SKRect.Create(corner.X + i * pitch, corner.Y, size, size);
            canvas.DrawRect(grade.IsSemi ? square.Inset(size * 0.08f) : square, paint);
        }
    }

    private static void PaintHatching(SKCanvas canvas, SKRect box)
    {
        const float pitch = 22f;
        using var paint = new SKPaint { IsAntialias = true, Color = SKColors.Black.Fade(0.12f), StrokeWidth = pitch / 2f };
        // The lines rise at 45 degrees, so a step of 22 × √2 along the x axis puts them 22 apart,
        // and a stroke of 11 makes bands and gaps equal. The first starts a full height to the
        // left, as each line moves that far right on its way up.
        for (var x = box.Left - box.Height; x < box.Right + pitch; x += pitch * MathF.Sqrt(2f))
            canvas.DrawLine(x, box.Bottom + pitch, x + box.Height + 2f * pitch, box.Top - pitch, paint);
    }

    private static void PaintRays(SKCanvas canvas, SKRect box)
    {
        var center = new SKPoint(box.MidX, box.MidY + box.Height * 0.12f);
        using var rays = Rays.Path(center, box.Width + box.Height);
        canvas.Fill(rays, new SKColor(0xFFFFD873).Fade(0.14f));
    }
}
