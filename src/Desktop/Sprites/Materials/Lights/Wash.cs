using SkiaSharp;

namespace Quarnel.Desktop.Sprites.Materials;

/// <summary>One colour running into another from top to bottom: the ground behind a portrait, the dusk at the screen's edge.</summary>
public sealed class Wash(SKColor top, SKColor bottom, float cut) : Material
{
    public override Insets Border(float height) => new(cut + 4f, height / 2f, cut + 4f, height / 2f);

    public override void Paint(SKCanvas canvas, SKRect box)
    {
        using var shape = CutBox.Path(box, cut, radius: cut > 0f ? 2f : 0f);
        canvas.Fill(shape, Brush.Vertical(box.Top, box.Bottom, top, bottom));
    }
}
