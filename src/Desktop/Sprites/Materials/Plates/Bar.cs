using SkiaSharp;

namespace Quarnel.Desktop.Sprites.Materials;

/// <summary>A plain piece of one colour: lines, a gauge's tip.</summary>
public sealed class Bar(SKColor color) : Material
{
    public override Insets Border(float height) => default;

    public override void Paint(SKCanvas canvas, SKRect box) => canvas.Fill(box, color);
}
