using SkiaSharp;

namespace Quarnel.Desktop.Sprites.Materials;

/// <summary>A sign of one colour, lit from above, with a hard shadow and never an outline.</summary>
public sealed class Glyph(SKPath path) : Material
{
    private const float ShadowShare = 0.045f;
    private const float BadgeSize = 0.52f;

    private static readonly SKColor Light = SKColors.White;
    private static readonly SKColor Shade = new(0xFFCFC9B4);

    /// <summary>White to bone without one.</summary>
    public SKColor? Tint { get; init; }

    /// <summary>Mixes the tint with white, for frames that bring a colour of their own.</summary>
    public bool IsPale { get; init; }

    /// <summary>Share of the box that the sign takes up.</summary>
    public float Fill { get; init; } = 1f;

    public float Turn { get; init; }

    /// <summary>A small second sign in the lower right corner, which says what the first one is for.</summary>
    public SKPath? Badge { get; init; }

    public override Insets Bleed => new(3f, 2f, 3f, 8f);

    public override Insets Border(float height) => default;

    public override void Paint(SKCanvas canvas, SKRect box)
    {
        var side = Math.Min(box.Width, box.Height);
        var square = SKRect.Create(box.MidX - side / 2f, box.MidY - side / 2f, side, side);
        if (Badge == null)
        {
            PaintSign(canvas, path, square.Inset(side * (1f - Fill) / 2f), side, Turn, Top, Bottom);
            return;
        }

        var main = SKRect.Create(square.Left, square.Top, side * 0.88f, side * 0.88f);
        PaintSign(canvas, path, main, side, Turn, Top, Bottom);

        var size = side * BadgeSize;
        var corner = SKRect.Create(square.Right - size, square.Bottom - size, size, size);
        using var badge = Fit(Badge, corner, 0f);
        canvas.Stroke(badge, new SKColor(0xFF0B0F0E), side * 0.11f);
        PaintSign(canvas, Badge, corner, side * 0.6f, 0f, Light, new SKColor(0xFFE9E4D3));
    }

    private SKColor Top => Tint is { } tint ? tint.Mix(Light, IsPale ? 0.6f : 0.45f) : Light;

    private SKColor Bottom => Tint is { } tint ? tint.Times(0.86f).Mix(Shade, IsPale ? 0.2f : 0f) : Shade;

    private static void PaintSign(SKCanvas canvas, SKPath path, SKRect box, float side, float turn, SKColor top, SKColor bottom)
    {
        using var sign = Fit(path, box, turn);
        canvas.Save();
        canvas.Translate(0f, side * ShadowShare);
        canvas.Fill(sign, SKColors.Black.Fade(0.6f));
        canvas.Restore();

        var bounds = sign.Bounds;
        canvas.Fill(sign, Brush.Vertical(bounds.Top, bounds.Bottom, top, bottom));
    }

    /// <summary>Fills the box whatever margin the drawing has, so that all signs weigh the same beside each other.</summary>
    private static SKPath Fit(SKPath path, SKRect box, float turn)
    {
        var bounds = path.TightBounds;
        var scale = Math.Min(box.Width, box.Height) / Math.Max(bounds.Width, bounds.Height);
        var place = SKMatrix.CreateTranslation(-bounds.MidX, -bounds.MidY)
            .PostConcat(SKMatrix.CreateRotationDegrees(turn))
            .PostConcat(SKMatrix.CreateScale(scale, scale))
            .PostConcat(SKMatrix.CreateTranslation(box.MidX, box.MidY));
        var fitted = new SKPath();
        path.Transform(place, fitted);
        return fitted;
    }
}
