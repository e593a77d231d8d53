namespace View;

/// <summary>A rectangle between two screen points.</summary>
public readonly record struct ScreenBox(Vector2 Min, Vector2 Max)
{
    public static readonly ScreenBox Whole = new(Vector2.Zero, ScreenSpace.Size);

    public Vector2 Middle => (Min + Max) / 2f;

    public static ScreenBox Of(ElementRect rect) =>
        new(Canvas.ScreenAt(rect.ToWorld(new(rect.Min, 0f))), Canvas.ScreenAt(rect.ToWorld(new(rect.Max, 0f))));

    public static ScreenBox Around(Vector2 middle, Vector2 size) => new(middle - (size / 2f), middle + (size / 2f));

    public static ScreenBox Lerp(ScreenBox from, ScreenBox to, float share) =>
        new(Vector2.Lerp(from.Min, to.Min, share), Vector2.Lerp(from.Max, to.Max, share));

    public ScreenBox Grown(float margin) => new(Min - new Vector2(margin), Max + new Vector2(margin));

    /// <summary>On the screen, with its edges at multiples of that.</summary>
    public ScreenBox Snapped(float raster) => new(Snap(Min, raster), Snap(Max, raster));

    /// <summary>Puts an element there whose pivot is its middle.</summary>
    public void Place(ElementRect rect) => (rect.Size, rect.Position) = (Max - Min, Canvas.PositionAt(Middle));

    private static Vector2 Snap(Vector2 point, float raster) =>
        Vector2.Clamp(Vector2.Round(point / raster) * raster, Vector2.Zero, ScreenSpace.Size);
}
