using SkiaSharp;

namespace Quarnel.Desktop.Sprites.Materials;

/// <summary>The triangle that leads from a tooltip's lower edge down to its target.</summary>
public sealed class TooltipTip : Material
{
    public override Insets Border(float height) => default;

    public override void Paint(SKCanvas canvas, SKRect box)
    {
        using var tip = new SKPath();
        tip.MoveTo(box.Left, box.Top);
        tip.LineTo(box.Right, box.Top);
        tip.LineTo(box.MidX, box.Bottom);
        tip.Close();
        canvas.Fill(tip, new SKColor(0xFFDDD8C4));
    }
}
