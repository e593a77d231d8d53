using System.Numerics;
using Quarnel.Engine.World;

namespace Quarnel.Engine;

/// <summary>
/// The root of a scene's interface: 1920 × 1080 units with the origin in the middle and y up. In world units it is as
/// large as the screen (10 high), so positions of elements can be compared with what the camera shows.
/// </summary>
[Element]
public sealed class Canvas : Component
{
    /// <summary>Length of one canvas unit in the world.</summary>
    public const float WorldUnits = 10f / ScreenSpace.Height;

    private int _order;

    /// <summary>Canvases with a higher order lie on top.</summary>
    public int Order
    {
        get => _order;
        set
        {
            _order = value;
            InterfaceSystem.StructureChanges++;
        }
    }

    /// <summary>The position that puts an element where a screen point is.</summary>
    public static Vector3 PositionAt(Vector2 screen) => new((screen - (ScreenSpace.Size / 2f)) * WorldUnits, 0f);

    /// <summary>The position that puts an element where a point of the world is seen.</summary>
    public static Vector3 PositionOf(Vector3 world, Camera? camera = null)
    {
        var seen = ScreenSpace.FromWorld(world, camera);
        return PositionAt(new Vector2(seen.X, seen.Y));
    }

    /// <summary>The screen point at which a position on the canvas is seen.</summary>
    public static Vector2 ScreenAt(Vector3 position) => (new Vector2(position.X, position.Y) / WorldUnits) + (ScreenSpace.Size / 2f);

    protected override void OnCreate()
    {
        Rect.AnchorMin = Rect.AnchorMax = Rect.Pivot = new Vector2(0.5f);
        Rect.SizeDelta = ScreenSpace.Size;
        Rect.LocalScale = new Vector3(WorldUnits);
    }

    protected override void OnEnable() => InterfaceSystem.Current.Add(this);

    protected override void OnDisable() => InterfaceSystem.Current.Remove(this);
}
