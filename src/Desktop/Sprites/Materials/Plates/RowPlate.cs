using SkiaSharp;

namespace Quarnel.Desktop.Sprites.Materials;

/// <summary>A list's row under the pointer. At rest a row is a well, selected it is a tag.</summary>
public sealed class RowPlate : Material
{
    private const float Cut = 13f;

    public override Insets Bleed => new(2f);

    public override Insets Border(float height) => new(Cut + 8f, height / 2f, Cut + 8f, height / 2f);

    public override void Paint(SKCanvas canvas, SKRect box)
    {
        using var face = CutBox.Path(box, Cut);
        canvas.Fill(face, Brush.Vertical(box.Top, box.Bottom, new SKColor(0xFF36413E), new SKColor(0xFF46534F)));
        canvas.InnerLine(face, Brush.Vertical(box.Top, box.Bottom, Ink.Bone.Fade(0.75f), Ink.Bone.Fade(0.6f)), 2f);
    }
}
