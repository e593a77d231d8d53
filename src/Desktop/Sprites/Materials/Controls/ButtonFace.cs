/*
 * Paints a button as a raised face on a darker lip, with an outline and a shadow beneath. Hue and
 * state are fixed when the material is made, and Colors turns them into the four colours that
 * Paint needs. All sizes follow from the height of the box through LipFor and CutFor. Pressing
 * moves the face down by the lip, while the lower edge of the whole stays in place.
 */
using SkiaSharp;

namespace Quarnel.Desktop.Sprites.Materials;

/// <summary>
/// Green has to keep the value zero, as a recipe without a hue gets that one.
/// </summary>
public enum ButtonHue
{
    /// <summary>The one thing to do now.</summary>
    Green,
    Steel,

    /// <summary>Gives up or deletes something.</summary>
    Red,

    /// <summary>Watches an advert.</summary>
    Violet,
}

public enum ButtonState
{
    Normal,
    Hover,
    Pressed,
    Disabled,
}

/// <summary>The shape with two cut corners: it always means "press". The box is the face; lip and outline lie outside.</summary>
public sealed class ButtonFace(ButtonHue hue, ButtonState state = ButtonState.Normal) : Material
{
    private const float CutShare = 0.24f;
    private const float LipShare = 0.09f;
    private const float OutlineWidth = 2f;

    // Buttons higher than this would lose a whole corner.
    private const float LargestCut = 22f;

    private static readonly SKColor OutlineColor = new(0xFF070909);

    /// <summary>
    /// More room below than above, since the lip and the shadow both reach downwards.
    /// </summary>
    public override Insets Bleed => new(14f, 12f, 14f, 24f);

    public override Insets Border(float height) =>
        new(CutFor(height) + 8f, height / 2f, CutFor(height) + 8f, height / 2f);

    /// <summary>How far face and label sink when the button is pressed.</summary>
    public static float LipFor(float height) => MathF.Round(height * LipShare);

    /// <summary>
    /// A height of 50 gives a cut of 12; at 100 the share would be 24, so the limit of 22 holds.
    /// </summary>
    public static float CutFor(float height) => Math.Min(height * CutShare, LargestCut);

    public override void Paint(SKCanvas canvas, SKRect box)
    {
        var cut = CutFor(box.Height);
        var lip = LipFor(box.Height);
        var isPressed = state == ButtonState.Pressed;
        var (shine, top, bottom, edge) = Colors();

        using var face = CutBox.Path(isPressed ? box.Moved(0f, lip) : box, cut, cut, 4f);
        // With a height of 60 the lip is 5. At rest the face spans 0 to 60 and the body 0 to 65;
        // pressed, both span 5 to 65 and no lip shows.
        using var body = CutBox.Path(new SKRect(box.Left, isPressed ? box.Top + lip : box.Top, box.Right, box.Bottom + lip), cut, cut, 4f);
        using var low = CutBox.Path(box.Moved(0f, lip), cut, cut, 4f);

        canvas.Shadow(low, 5f, 5f, 0.4f);
        // Both outlines come before both fills. The fills cover the inner half of each stroke,
        // which leaves OutlineWidth outside, and they hide the line where one shape crosses the
        // other.
        canvas.Stroke(body, OutlineColor, OutlineWidth * 2f);
        canvas.Stroke(low, OutlineColor, OutlineWidth * 2f);
        canvas.Fill(body, edge);
        canvas.Fill(low, edge);

        var faceTop = isPressed ? box.Top + lip : box.Top;
        canvas.Fill(face, Brush.Vertical(faceTop, faceTop + box.Height, [shine, top, bottom], [0f, 0.12f, 1f]));

        var light = state == ButtonState.Disabled ? 0.25f : 1f;
        canvas.InnerLine(
            face,
            Brush.Vertical(
                faceTop,
                faceTop + box.Height,
                [SKColors.White.Fade(0.55f * light), SKColors.White.Fade(0.5f * light), SKColors.White.Fade(0.12f * light),
                    SKColors.White.Fade(0.08f * light)],
                [0f, 0.04f, 0.2f, 1f]),
            2f);
    }

    private (SKColor Shine, SKColor Top, SKColor Bottom, SKColor Edge) Colors()
    {
        var (shine, top, bottom) = hue switch
        {
            ButtonHue.Green => (new SKColor(0xFFD2FF86), new SKColor(0xFF96FF1E), new SKColor(0xFF66C70A)),
            ButtonHue.Red => (new SKColor(0xFFFF7A6A), new SKColor(0xFFE5221C), new SKColor(0xFFA8100E)),
            ButtonHue.Violet => (new SKColor(0xFFB493FF), new SKColor(0xFF7C52F0), new SKColor(0xFF5933C4)),
            _ => (new SKColor(0xFF5B6864), new SKColor(0xFF46524E), new SKColor(0xFF35403D)),
        };
        // Taken from the hue before the state is applied, so the lip keeps its colour under the
        // pointer and when pressed.
        var edge = hue == ButtonHue.Steel ? new SKColor(0xFF0C0E0E) : bottom.Times(0.31f);

        // Disabled drops the hue altogether: a red and a green button then look the same.
        return state switch
        {
            ButtonState.Hover =>
                (shine.Mix(SKColors.White, 0.16f), top.Mix(SKColors.White, 0.16f), bottom.Mix(SKColors.White, 0.16f), edge),
            ButtonState.Pressed => (shine.Times(0.86f), top.Times(0.86f), bottom.Times(0.86f), edge),
            ButtonState.Disabled => (new SKColor(0xFF313A38), new SKColor(0xFF2A3130), new SKColor(0xFF262D2C), new SKColor(0xFF0C0E0E)),
            _ => (shine, top, bottom, edge),
        };
    }
}
