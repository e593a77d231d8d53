/*
 * Converts between angles in degrees and quaternions; ToEuler undoes the turn order of FromEuler
 * (z, x, then y), so both must change together.
 */
using System.Numerics;

namespace Quarnel.Engine;

/// <summary>Degrees for people, quaternions for arithmetic.</summary>
public static class Rotations
{
    public static Quaternion FromEuler(Vector3 degrees)
        => Quaternion.CreateFromYawPitchRoll(Radians(degrees.Y), Radians(degrees.X), Radians(degrees.Z));

    public static Quaternion AboutZ(float degrees) => Quaternion.CreateFromAxisAngle(Vector3.UnitZ, Radians(degrees));

    /// <summary>
    /// x comes back within -90 to 90, so (120, 0, 0) returns as (60, 180, 180), the same rotation.
    /// </summary>
    public static Vector3 ToEuler(Quaternion q)
    {
        // Rounding can push the sine past 1, where Asin gives NaN.
        var sinX = Math.Clamp(2f * ((q.W * q.X) - (q.Y * q.Z)), -1f, 1f);
        // Past about 89.7 degrees of x, y and z turn about nearly one axis, so y takes the whole
        // turn and z is 0.
        var isUpright = MathF.Abs(sinX) < 0.99999f;
        var x = MathF.Asin(sinX);
        var y = isUpright
            ? MathF.Atan2(2f * ((q.X * q.Z) + (q.W * q.Y)), 1f - (2f * ((q.X * q.X) + (q.Y * q.Y))))
            : MathF.Atan2(-2f * ((q.X * q.Z) - (q.W * q.Y)), 1f - (2f * ((q.Y * q.Y) + (q.Z * q.Z))));
        var z = isUpright ? MathF.Atan2(2f * ((q.X * q.Y) + (q.W * q.Z)), 1f - (2f * ((q.X * q.X) + (q.Z * q.Z)))) : 0f;
        return new Vector3(Degrees(x), Degrees(y), Degrees(z));
    }

    public static float Radians(float degrees) => degrees * (MathF.PI / 180f);

    public static float Degrees(float radians) => radians * (180f / MathF.PI);
}
