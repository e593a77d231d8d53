using System.Numerics;
using Quarnel.Engine.World;

namespace Quarnel.Desktop.World;

/// <summary>The bones of a model and its clips, sampled at even steps so that any moment is found without a search.</summary>
internal sealed class Skeleton
{
    public const int MostBones = 32;

    private const float StepsPerSecond = 60f;

    private readonly int[] _parents;
    private readonly BonePose[] _rest;
    private readonly Matrix4x4[] _binds;
    private readonly Dictionary<string, Clip> _clips = new(StringComparer.OrdinalIgnoreCase);
    private readonly BonePose[] _pose;
    private readonly Matrix4x4[] _places;

    private sealed record Clip(int Steps, BoneTrack[] Bones);

    /// <param name="parents">By bone; parents come before their children, -1 has none.</param>
    /// <param name="binds">From the model to each bone at rest.</param>
    public Skeleton(string[] names, int[] parents, BonePose[] rest, Matrix4x4[] binds)
    {
        (Names, _parents, _rest, _binds) = (names, parents, rest, binds);
        _pose = new BonePose[names.Length];
        _places = new Matrix4x4[names.Length];
    }

    public string[] Names { get; }

    public int Count => Names.Length;

    /// <param name="sample">The pose of a bone at that second.</param>
    public void AddClip(string name, float seconds, Func<int, float, BonePose> sample)
    {
        var steps = Math.Max(1, (int)MathF.Ceiling(seconds * StepsPerSecond) + 1);
        var (bones, poses) = (new BoneTrack[Count], new BonePose[steps]);
        for (var bone = 0; bone < Count; bone++)
        {
            for (var step = 0; step < steps; step++)
                poses[step] = sample(bone, Math.Min(seconds, step / StepsPerSecond));
            bones[bone] = new BoneTrack(poses);
        }
        _clips[name] = new Clip(steps, bones);
    }

    /// <summary>
    /// Fills in how each bone moves its points, as the first three columns of its matrix (three times four numbers).
    /// </summary>
    public void Pose(IPose? pose, Span<Vector4> columns)
    {
        if (!TryRead(pose?.Clip, pose?.Time ?? 0f, 1f))
            _rest.CopyTo(_pose, 0);
        if (pose is { PreviousClip: { } previous, Blend: < 1f })
            TryRead(previous, pose.PreviousTime, 1f - pose.Blend);

        for (var bone = 0; bone < Count; bone++)
        {
            var place = _pose[bone].ToMatrix();
            if (_parents[bone] >= 0)
                place *= _places[_parents[bone]];
            _places[bone] = place;
            var moved = _binds[bone] * place;
            columns[bone * 3] = new Vector4(moved.M11, moved.M21, moved.M31, moved.M41);
            columns[(bone * 3) + 1] = new Vector4(moved.M12, moved.M22, moved.M32, moved.M42);
            columns[(bone * 3) + 2] = new Vector4(moved.M13, moved.M23, moved.M33, moved.M43);
        }
    }

    /// <summary>Blends the pose towards that moment of a clip; false without such a clip.</summary>
    private bool TryRead(string? name, float seconds, float share)
    {
        if (name == null || !_clips.TryGetValue(name, out var clip))
            return false;
        var at = Math.Clamp(seconds * StepsPerSecond, 0f, clip.Steps - 1);
        var step = (int)at;
        var next = Math.Min(step + 1, clip.Steps - 1);
        for (var bone = 0; bone < Count; bone++)
        {
            var moment = BonePose.Between(clip.Bones[bone][step], clip.Bones[bone][next], at - step);
            _pose[bone] = share >= 1f ? moment : BonePose.Between(_pose[bone], moment, share);
        }
        return true;
    }
}
