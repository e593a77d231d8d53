/*
 * Derives new boxes from a box and leaves the given one as it was; a negative inset makes it grow.
 */
using SkiaSharp;

namespace Quarnel.Desktop.Sprites.Materials;

internal static class Boxes
{
    public static SKRect Moved(this SKRect box, float right, float down) =>
        new(box.Left + right, box.Top + down, box.Right + right, box.Bottom + down);

    public static SKRect Inset(this SKRect box, float by) =>
        new(box.Left + by, box.Top + by, box.Right - by, box.Bottom - by);
}
