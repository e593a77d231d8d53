/*
 * Keeps a bone's shift, turn and scale apart, so that two poses can be blended part by part before
 * ToMatrix joins them.
 */
using System.Numerics;

namespace Quarnel.Desktop.World;

/// <summary>Where a bone is, seen from its parent.</summary>
internal readonly record struct BonePose(Vector3 Shift, Quaternion Turn, Vector3 Scale)
{
    /// <summary>
    /// Lerp for turns takes the shorter way round and gives a unit quaternion again.
    /// </summary>
    public static BonePose Between(in BonePose from, in BonePose to, float share)
        => new(Vector3.Lerp(from.Shift, to.Shift, share), Quaternion.Lerp(from.Turn, to.Turn, share),
            Vector3.Lerp(from.Scale, to.Scale, share));

    public Matrix4x4 ToMatrix()
    {
        var matrix = Matrix4x4.CreateFromQuaternion(Turn);
        // Scale stands on the left, so it works before the turn, along the bone's own axes. The
        // shift is set last and stays unscaled.
        if (Scale != Vector3.One)
            matrix = Matrix4x4.CreateScale(Scale) * matrix;
        matrix.Translation = Shift;
        return matrix;
    }
}
