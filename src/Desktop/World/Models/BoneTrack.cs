using System.Numerics;

namespace Quarnel.Desktop.World;

/// <summary>A bone's poses through a clip. Most bones only turn, or not even that: what stays the same is kept once.</summary>
internal readonly struct BoneTrack(BonePose[] poses)
{
    private readonly Vector3[] _shifts = Keep(poses, static pose => pose.Shift);
    private readonly Quaternion[] _turns = Keep(poses, static pose => pose.Turn);
    private readonly Vector3[] _scales = Keep(poses, static pose => pose.Scale);

    public BonePose this[int step] => new(At(_shifts, step), At(_turns, step), At(_scales, step));

    private static T At<T>(T[] values, int step) => values[Math.Min(step, values.Length - 1)];

    private static T[] Keep<T>(BonePose[] poses, Converter<BonePose, T> part) where T : IEquatable<T>
    {
        var values = Array.ConvertAll(poses, part);
        return values[..(values.AsSpan().LastIndexOfAnyExcept(values[^1]) + 2)];
    }
}
