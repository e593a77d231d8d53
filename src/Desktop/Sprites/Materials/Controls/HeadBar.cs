using SkiaSharp;

namespace Quarnel.Desktop.Sprites.Materials;

/// <summary>
/// The solid frame of a bar that floats over a unit. Ours add a hairline of bone, or dark packs of enemies swallow
/// them. The box is the room for the fills.
/// </summary>
public sealed class HeadBar(bool isOurs) : Material
{
    private const float Frame = 3f;

    public override Insets Bleed => new(Frame + 2f);

    public override Insets Border(float height) => new(2f, height / 2f, 2f, height / 2f);

    public override void Paint(SKCanvas canvas, SKRect box)
    {
        using var frame = CutBox.Path(SKRect.Inflate(box, Frame, Frame), 0f, radius: isOurs ? 4f : 2f);
        if (isOurs)
            canvas.Stroke(frame, new SKColor(0xFF9F9E95), 2f);
        canvas.Fill(frame, Ink.Outline);
    }
}
