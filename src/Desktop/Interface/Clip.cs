/*
 * Works out the pixel rectangle left visible by a mask and the masks around it. Of starts with
 * practically no limit and narrows it mask by mask, going outwards; without a mask it stays
 * unlimited.
 */
using System.Numerics;
using Quarnel.Engine;

namespace Quarnel.Desktop.Interface;

/// <summary>The part of the picture that an element may cover, in pixels.</summary>
/// <param name="Fade">Pixels over which it fades at the top and bottom.</param>
internal readonly record struct Clip(Vector2 Min, Vector2 Max, float Fade)
{
    private static readonly Clip Everything = new(new Vector2(-1e6f), new Vector2(1e6f), 0f);

    public bool IsEmpty => Min.X >= Max.X || Min.Y >= Max.Y;

    public Vector4 Window => new(Min.X, Min.Y, Max.X, Max.Y);

    public static Clip Of(Mask? mask, Vector2 pixelsPerUnit)
    {
        var clip = Everything;
        for (; mask != null; mask = mask.Object.Parent?.GetInParents<Mask>())
        {
            // A mask that is off is passed over, but those further out still count.
            if (!mask.IsOn)
                continue;
            var place = Place.Of(mask.Rect, pixelsPerUnit);
            // The corners may swap sides on the way to pixels, so the smaller and larger are
            // sorted out below.
            var (one, other) = (place.At(mask.Rect.Min - new Vector2(mask.Bleed)), place.At(mask.Rect.Max + new Vector2(mask.Bleed)));
            clip = clip.Within(Round(Vector2.Min(one, other)), Round(Vector2.Max(one, other))) with
            {
                Fade = Math.Max(clip.Fade, mask.Fade * pixelsPerUnit.Y),
            };
        }
        return clip;
    }

    /// <summary>
    /// Rectangles that don't meet give Min beyond Max, as 0 to 10 within 20 to 30 gives 20 to 10,
    /// which IsEmpty reports.
    /// </summary>
    public Clip Within(Vector2 min, Vector2 max) => this with { Min = Vector2.Max(Min, min), Max = Vector2.Min(Max, max) };

    private static Vector2 Round(Vector2 point) => new(MathF.Round(point.X), MathF.Round(point.Y));
}
