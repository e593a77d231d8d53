using System.Numerics;
using Quarnel.Engine.Space;
using Quarnel.Engine.World;

namespace Quarnel.Engine;

/// <summary>
/// The one place that turns points of the window, the screen and the world into each other. A screen point is in canvas
/// units, whatever the window's size: (0, 0) lower left, (1920, 1080) upper right of the picture.
/// </summary>
public static class ScreenSpace
{
    public const float Width = 1920f;
    public const float Height = 1080f;
    public const float Aspect = Width / Height;

    public static readonly Vector2 Size = new(Width, Height);

    /// <summary>In pixels.</summary>
    public static Vector2 WindowSize { get; private set; } = Size;

    /// <summary>Pixels per canvas unit.</summary>
    public static float Scale { get; private set; } = 1f;

    /// <summary>Lower left corner of the picture in the window: the width of the letter boxes, in pixels.</summary>
    public static Vector2 Margin { get; private set; }

    /// <summary>Called by the window; fits the picture into it.</summary>
    public static void SetWindowSize(Vector2 pixels)
    {
        WindowSize = Vector2.Max(pixels, Vector2.One);
        Scale = MathF.Min(WindowSize.X / Width, WindowSize.Y / Height);
        Margin = (WindowSize - (Size * Scale)) / 2f;
    }

    /// <summary>From a window pixel, counted from the upper left corner as windows do.</summary>
    public static Vector2 FromWindow(Vector2 pixel)
        => new Vector2(pixel.X - Margin.X, WindowSize.Y - pixel.Y - Margin.Y) / Scale;

    /// <summary>Where a point of the world is seen; z is its distance from the camera, in world units.</summary>
    public static Vector3 FromWorld(Vector3 world, Camera? camera = null)
    {
        var (view, box) = Look(camera);
        var point = view.Project(world);
        return new Vector3(
            (box.X + (((point.X + 1f) / 2f) * box.Width)) * Width,
            (box.Y + (((point.Y + 1f) / 2f) * box.Height)) * Height,
            point.Z);
    }

    /// <summary>What lies under a screen point, as a ray into the world.</summary>
    public static Ray ToRay(Vector2 point, Camera? camera = null)
    {
        var (view, box) = Look(camera);
        var share = new Vector2(((point.X / Width) - box.X) / box.Width, ((point.Y / Height) - box.Y) / box.Height);
        return view.ToRay((share * 2f) - Vector2.One);
    }

    /// <summary>The point of the ground under a screen point.</summary>
    public static Vector3 ToGround(Vector2 point, Camera? camera = null) => ToRay(point, camera).OnGround();

    /// <summary>How long a world unit across the screen is, in canvas units.</summary>
    public static float UnitsPerWorldUnit() => Height / (2f * Look(null).View.HalfHeight);

    /// <summary>Before a scene has a camera, points are where the battle's would show them.</summary>
    private static (CameraView View, ViewBox Box) Look(Camera? camera)
        => (camera ?? Camera.Main) is { } seen ? (seen.View, seen.Viewport) : (CameraView.Battle, ViewBox.Whole);
}
