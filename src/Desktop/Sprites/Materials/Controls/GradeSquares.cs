using SkiaSharp;

namespace Quarnel.Desktop.Sprites.Materials;

/// <summary>The one to three squares that tell a grade, for things that don't stand in a grade's frame.</summary>
public sealed class GradeSquares(Grade grade) : Material
{
    public override Insets Border(float height) => default;

    public override void Paint(SKCanvas canvas, SKRect box) => GradeFace.PaintSquares(canvas, box.Location, box.Height, grade);
}
