using System.Numerics;

namespace Quarnel.Engine.World;

/// <summary>
/// The plane that the player looks at squarely. Flat effects turn and fly in it, so that a circle is round and an angle
/// is what it looks like. All cameras of the game look down at the same slant.
/// </summary>
public static class ScreenPlane
{
    public static readonly Vector3 Right = CameraView.Battle.Right;
    public static readonly Vector3 Up = CameraView.Battle.Up;
    public static readonly Vector3 Forward = CameraView.Battle.Forward;

    public static Vector3 Direction(float degrees)
    {
        var (sin, cos) = MathF.SinCos(Rotations.Radians(degrees));
        return (Right * cos) + (Up * sin);
    }

    /// <summary>The angle at which the player sees a direction of the world, in degrees; 0 is to the right.</summary>
    public static float AngleOf(Vector3 direction)
        => Rotations.Degrees(MathF.Atan2(Vector3.Dot(direction, Up), Vector3.Dot(direction, Right)));

    /// <summary>Where an object's x axis points on the screen. Objects turn about z for that.</summary>
    public static float AngleOf(Transform transform)
    {
        var matrix = transform.Matrix;
        return Rotations.Degrees(MathF.Atan2(matrix.M12, matrix.M11));
    }

    /// <summary>Where an object's x axis points on the ground, for what lies there. Objects turn about y for that.</summary>
    public static float GroundAngleOf(Transform transform)
    {
        var matrix = transform.Matrix;
        return Rotations.Degrees(MathF.Atan2(matrix.M13, matrix.M11));
    }
}
