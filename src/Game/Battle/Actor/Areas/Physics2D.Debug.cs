/*
 * Draws the shape of an area query on the ground as a flat sprite that is destroyed after a short
 * wait. Each shape's ShowDebug leads to its own overload, which sets up the sprite; the last
 * overload places it.
 */
namespace InGame;

public static partial class Physics2D
{
    private const float _debugDuration = 0.5f;

    private static readonly Color DebugColor = new(0.3f, 1f, 0.4f, 0.35f);

    private static void Show(CircleShape shape) =>
        Show(shape.Origin, 0f, new SpriteView(Figure.Disc) { Size = new Vector2(shape.Radius * 2f) });

    private static void Show(BoxShape shape) => Show(shape.Origin, shape.Angle, new SpriteView(Figure.Bar) { Size = shape.Size });

    /// <summary>
    /// Atan2 counts from the x axis the other way round, hence 90 minus it: a Dir of (1, 0) with an
    /// angle of 60 gives a slice from 60 to 120.
    /// </summary>
    private static void Show(ArcShape shape)
    {
        // Parts of a disc are counted clockwise from its top.
        var middle = 90f - float.RadiansToDegrees(MathF.Atan2(shape.Dir.Y, shape.Dir.X));
        Show(shape.Origin, 0f, new SpriteView(Figure.Disc)
        {
            Size = new Vector2(shape.Radius * 2f),
            ArcFrom = middle - (shape.Angle / 2f),
            ArcTo = middle + (shape.Angle / 2f),
        });
    }

    /// <summary>Colours the ground for a moment.</summary>
    private static void Show(Vector2 origin, float angle, SpriteView area)
    {
        (area.IsFlat, area.Color) = (true, DebugColor);
        var shown = new GameObject("Area");
        shown.Transform.Position = origin.XOY();
        // Negated because a positive turn about y leads from x towards negative z, while a box's
        // angle runs from x towards positive z.
        shown.Transform.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitY, float.DegreesToRadians(-angle));
        shown.Add(area);
        End(shown).Forget();

        static async Task End(GameObject shown)
        {
            await Wait.RealSeconds(_debugDuration, shown.DestroyToken);
            shown.Destroy();
        }
    }
}
