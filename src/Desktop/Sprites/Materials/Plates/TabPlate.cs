using SkiaSharp;

namespace Quarnel.Desktop.Sprites.Materials;

/// <summary>A tab that isn't selected: a thin plate standing on the tabs' line. The selected one is a tag.</summary>
public sealed class TabPlate(PlateTone? tone = null) : Material
{
    private const float Cut = 13f;
    private readonly PlateTone _tone = tone ?? PlateTone.Steel;

    public override Insets Border(float height) => new(Cut + 8f, height / 2f, Cut + 8f, height / 2f);

    public override void Paint(SKCanvas canvas, SKRect box)
    {
        using var face = CutBox.Path(box, Cut);
        canvas.Fill(face, Brush.Vertical(box.Top, box.Bottom, _tone.Middle, _tone.Bottom));
        canvas.InnerLine(face, Brush.Vertical(box.Top, box.Bottom,
            [_tone.Line.Fade(0.8f), _tone.Line.Fade(0.3f), _tone.Line.Fade(0.2f)], [0f, 0.25f, 1f]), 2f);
    }
}
