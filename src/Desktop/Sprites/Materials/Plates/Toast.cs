using SkiaSharp;

namespace Quarnel.Desktop.Sprites.Materials;

/// <summary>The short answer to a click: a dark plate whose edge and lamp say whether it went well.</summary>
public sealed class Toast(SKColor color) : Material
{
    private const float Cut = 14f;
    private static readonly PlateTone Tone =
        new(new SKColor(0xFF1B2221), new SKColor(0xFF161D1C), new SKColor(0xFF131918), new SKColor(0xFF94A29A));

    private readonly Plate _plate = new(Cut, Tone);

    public override Insets Bleed => _plate.Bleed;

    public override Insets Border(float height) => new(Cut + 8f, height / 2f, Cut + 8f, height / 2f);

    public override void Paint(SKCanvas canvas, SKRect box)
    {
        _plate.Paint(canvas, box);
        Ring.Line(color, Cut).Paint(canvas, box); // or it would be lost on the dark panels of a room
        canvas.Fill(new SKRect(box.Left + 1f, box.Top + 4f, box.Left + 6f, box.Bottom - 4f), color);
        new CornerLight(color).Paint(canvas, SKRect.Create(box.Right - Cut, box.Top, Cut, Cut));
    }
}
