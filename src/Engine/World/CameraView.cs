using System.Numerics;
using Quarnel.Engine.Space;

namespace Quarnel.Engine.World;

/// <summary>A part of the picture, as shares of its width and height from the lower left corner.</summary>
public readonly record struct ViewBox(float X, float Y, float Width, float Height)
{
    public static readonly ViewBox Whole = new(0f, 0f, 1f, 1f);
}

/// <summary>What a camera sees, as plain numbers: enough to turn points of the world into points of its picture and back.</summary>
/// <param name="HalfHeight">Half of what it shows from bottom to top, in world units.</param>
/// <param name="Aspect">Width by height of its picture.</param>
public readonly record struct CameraView(Vector3 Position, Quaternion Rotation, float HalfHeight, float Aspect)
{
    /// <summary>The battle as it is meant to be seen: 10 units high, from 45 degrees above.</summary>
    public static readonly CameraView Battle = LookingAt(new Vector3(0f, 0f, 0.3f), pitch: 45f, halfHeight: 5f);

    public Vector3 Right => Vector3.Transform(Vector3.UnitX, Rotation);

    public Vector3 Up => Vector3.Transform(Vector3.UnitY, Rotation);

    public Vector3 Forward => Vector3.Transform(Vector3.UnitZ, Rotation);

    public static CameraView LookingAt(Vector3 point, float pitch, float halfHeight)
    {
        const float Distance = 40f;
        var rotation = Rotations.FromEuler(new Vector3(pitch, 0f, 0f));
        return new CameraView(point - (Vector3.Transform(Vector3.UnitZ, rotation) * Distance), rotation, halfHeight, ScreenSpace.Aspect);
    }

    /// <summary>From the world to the picture: x and y from -1 to 1, z the distance from the camera in world units.</summary>
    public Vector3 Project(Vector3 world)
    {
        var from = world - Position;
        return new Vector3(
            Vector3.Dot(from, Right) / (HalfHeight * Aspect),
            Vector3.Dot(from, Up) / HalfHeight,
            Vector3.Dot(from, Forward));
    }

    /// <summary>The ray through a point of the picture, x and y from -1 to 1.</summary>
    public Ray ToRay(Vector2 point)
        => new(Position + (Right * (point.X * HalfHeight * Aspect)) + (Up * (point.Y * HalfHeight)), Forward);
}
