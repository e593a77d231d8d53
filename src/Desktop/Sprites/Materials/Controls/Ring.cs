using SkiaSharp;

namespace Quarnel.Desktop.Sprites.Materials;

/// <summary>
/// A line around a box: bone for the pointer and the keyboard's place, green for what is selected. The box is that
/// of the thing it goes around; without a cut of its own it follows that of an item's slot.
/// </summary>
public sealed class Ring : Material
{
    private const float LargestSlotCut = 32f;

    private readonly SKColor _color;
    private readonly float? _cut;
    private readonly float _cutBottomLeft;
    private readonly float _width;
    private readonly float _distance;
    private readonly bool _glows;

    private Ring(SKColor color, float? cut, float width, float distance, bool glows, float cutBottomLeft = 0f)
    {
        _color = color;
        _cut = cut;
        _cutBottomLeft = cutBottomLeft;
        _width = width;
        _distance = distance;
        _glows = glows;
    }

    public override Insets Bleed => new(_distance + _width + (_glows ? 30f : 2f) + (_cutBottomLeft / 2f)); // room for a button's lip

    /// <summary>Under the pointer or at the keyboard's place.</summary>
    public static Ring Focus(float? cut) => new(Ink.Bone, cut, 2.5f, 5f, false);

    /// <summary>The same around a button; the box is its face, the ring takes the lip in.</summary>
    public static Ring ButtonFocus(float height) =>
        new(Ink.Bone, ButtonFace.CutFor(height), 2.5f, 5f, false, ButtonFace.CutFor(height));

    public static Ring Selected(float? cut) => new(Ink.Ready, cut, 4f, 3f, false);

    /// <summary>Around a troop or weapon that waits for an order.</summary>
    public static Ring Ready(float? cut) => new(Ink.Ready, cut, 3.5f, 0f, true);

    /// <summary>The same around a button.</summary>
    public static Ring ButtonReady(float height) =>
        new(Ink.Ready, ButtonFace.CutFor(height), 3.5f, 0f, true, ButtonFace.CutFor(height));

    /// <summary>A frame's own line, in the colour of what it holds.</summary>
    public static Ring Line(SKColor color, float cut) => new(color, cut, 3f, -1.5f, false);

    public override Insets Border(float height) => new((_cut ?? LargestSlotCut) + 8f);

    public override void Paint(SKCanvas canvas, SKRect box)
    {
        var outer = SKRect.Inflate(box, _distance, _distance);
        if (_cutBottomLeft > 0f)
            outer.Bottom += ButtonFace.LipFor(box.Height);

        using var line = CutBox.Path(outer, Widened(_cut ?? GradeFrame.CutFor(box)), Widened(_cutBottomLeft), CutBox.Radius + _distance);
        if (_glows)
        {
            canvas.Save();
            canvas.ClipPath(line, SKClipOperation.Difference, antialias: true);
            canvas.Glow(line, _color.Fade(0.5f), 12f);
            canvas.Restore();
        }

        canvas.Stroke(line, _color, _width);
    }

    /// <summary>A line parallel to a cut corner runs longer than the cut.</summary>
    private float Widened(float cut) => cut > 0f ? cut + _distance * 0.586f : 0f;
}
