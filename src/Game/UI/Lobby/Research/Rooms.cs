using static Quarnel.Kit;

namespace View.Lobby;

/// <summary>What the rooms of research are furnished with.</summary>
internal static class Rooms
{
    /// <summary>A pedestal under a lamp. What stands on it is pinned on top.</summary>
    public static Piece Stand(float width, float height)
        => Layers(
            Picture("kit_cone").Size(width, height - (width * 0.125f)).At(Pin.Top),
            Picture("kit_pedestal").Size(width, width * 0.25f).At(Pin.Bottom)).Size(width, height);

    /// <summary>Colours a picture but leaves it as faint as its layout made it.</summary>
    public static void Tint(this Graphic graphic, Color color) => graphic.Color = color.WithAlpha(graphic.Alpha);

    /// <summary>Makes it a bar between two places that are measured from its parent's middle.</summary>
    public static void Span(this ElementRect bar, Vector2 start, Vector2 end, float thickness)
    {
        var way = end - start;
        bar.AnchorMin = bar.AnchorMax = bar.Pivot = new Vector2(0.5f);
        (bar.AnchoredPosition, bar.SizeDelta) = ((start + end) / 2f, new Vector2(way.Length(), thickness));
        bar.LocalRotation = Rotations.AboutZ(float.RadiansToDegrees(MathF.Atan2(way.Y, way.X)));
    }

    /// <summary>As it stands in the names of sprites and texts.</summary>
    public static string Key(this Enum value) => value.ToString().ToLowerInvariant();
}
