/*
 * Turns the bytes of a binary glTF file into one mesh and, if the file has a skin, a skeleton with
 * its clips. The constructor first works out each node's parent, which placing meshes and linking
 * bones both rely on. ReadMesh then merges the parts of all nodes, and ReadSkeleton reads the
 * first skin and samples every animation into it. Bones are numbered by their position in the
 * skin's joint list, in the vertices as in the skeleton. Broken data may throw exceptions of many
 * kinds, which ModelShapes.Read turns into InvalidDataException.
 */
using System.Numerics;
using System.Text.Json;

namespace Quarnel.Desktop.World;

/// <summary>Makes a model of a glTF file.</summary>
internal sealed class ModelReader
{
    private readonly GlbFile _file;
    private readonly JsonElement[] _nodes;
    private readonly int[] _parents;

    private ModelReader(GlbFile file)
    {
        _file = file;
        _nodes = [.. file.All("nodes")];
        _parents = new int[_nodes.Length];
        // The file lists only children, so this is the way back up. Roots need -1, because 0 is a
        // node itself.
        Array.Fill(_parents, -1);
        for (var i = 0; i < _nodes.Length; i++)
        {
            if (_nodes[i].TryGetProperty("children", out var children))
            {
                foreach (var child in children.EnumerateArray())
                    _parents[child.GetInt32()] = i;
            }
        }
    }

    /// <summary>Track of one bone: what it moves, when, and to where.</summary>
    private sealed record Track(string Path, float[] Times, float[] Values);

    public static (MeshData Mesh, Skeleton? Skeleton) Read(byte[] file)
    {
        var reader = new ModelReader(GlbFile.Read(file));
        return (reader.ReadMesh(), reader.ReadSkeleton());
    }

    private MeshData ReadMesh()
    {
        var mesh = new MeshData();
        for (var node = 0; node < _nodes.Length; node++)
        {
            // A mesh that two nodes use is added twice, each time at its node's place.
            if (!_nodes[node].TryGetProperty("mesh", out var at))
                continue;
            // The bones place a skinned mesh; its node doesn't.
            var place = _nodes[node].TryGetProperty("skin", out _) ? Matrix4x4.Identity : PlaceOf(node);
            foreach (var part in _file.Root.GetProperty("meshes")[at.GetInt32()].GetProperty("primitives").EnumerateArray())
                AddPart(mesh, part, place);
        }
        return mesh;
    }

    private void AddPart(MeshData mesh, JsonElement part, Matrix4x4 place)
    {
        var attributes = part.GetProperty("attributes");
        var points = _file.Points(attributes.GetProperty("POSITION").GetInt32());
        // Missing normals become zero vectors. The body doesn't mind, as WithFacets works out its
        // own.
        var normals = attributes.TryGetProperty("NORMAL", out var normal) ? _file.Points(normal.GetInt32()) : new Vector3[points.Length];
        // Each part counts its vertices from 0. After 100 vertices of earlier parts, its index 5
        // becomes 105.
        var first = mesh.Vertices.Count;

        float[]? colors = null, joints = null, weights = null;
        var colorWidth = 4;
        if (attributes.TryGetProperty("COLOR_0", out var color))
            (colors, colorWidth) = (_file.Numbers(color.GetInt32()), _file.WidthOf(color.GetInt32()));
        if (attributes.TryGetProperty("JOINTS_0", out var joint))
            (joints, weights) = (_file.Numbers(joint.GetInt32()), _file.Numbers(attributes.GetProperty("WEIGHTS_0").GetInt32()));

        for (var i = 0; i < points.Length; i++)
        {
            // Colours may have three or four numbers for each vertex; with three, alpha becomes 1,
            // which means lit by the world.
            var paint = colors == null
                ? Vector4.One
                : new Vector4(colors[i * colorWidth], colors[(i * colorWidth) + 1], colors[(i * colorWidth) + 2],
                    colorWidth == 4 ? colors[(i * 4) + 3] : 1f);
            // A vertex follows a single bone, the heaviest of its four, so joints bend without
            // blending.
            mesh.Vertices.Add(new ModelVertex(
                Vector3.Transform(points[i], place),
                Vector3.TransformNormal(normals[i], place),
                paint,
                joints == null ? 0 : (int)joints[(i * 4) + HeaviestOf(weights.AsSpan(i * 4, 4))]));
        }
        if (part.TryGetProperty("indices", out var indices))
        {
            foreach (var index in _file.Numbers(indices.GetInt32()))
                mesh.Indices.Add(first + (int)index);
        }
        else
        {
            // Without an index list, every three points in a row are a triangle.
            mesh.Indices.AddRange(Enumerable.Range(first, points.Length));
        }
    }

    /// <summary>
    /// Weights 0.1, 0.6, 0.3, 0 give slot 1. Of equal weights the first wins, so all zeros give
    /// slot 0.
    /// </summary>
    private static int HeaviestOf(ReadOnlySpan<float> weights)
    {
        var heaviest = 0;
        for (var i = 1; i < weights.Length; i++)
        {
            if (weights[i] > weights[heaviest])
                heaviest = i;
        }
        return heaviest;
    }

    private Skeleton? ReadSkeleton()
    {
        // Without skins FirstOrDefault gives an empty element, not null, hence the test of its
        // kind.
        if (_file.All("skins").FirstOrDefault() is not { ValueKind: JsonValueKind.Object } skin)
            return null;
        int[] joints = [.. skin.GetProperty("joints").EnumerateArray().Select(static it => it.GetInt32())];
        if (joints.Length > Skeleton.MostBones)
            throw new InvalidDataException($"{joints.Length} bones are more than {Skeleton.MostBones}");

        var binds = new Matrix4x4[joints.Length];
        var numbers = _file.Numbers(skin.GetProperty("inverseBindMatrices").GetInt32());
        for (var i = 0; i < joints.Length; i++)
            binds[i] = ToMatrix(numbers.AsSpan(i * 16, 16));

        // From node numbers to bone numbers: with joints 7, 3, 9 and node 7 as parent of node 3,
        // bone 1 gets parent 0. A parent outside the skin isn't found and gives -1, so that bone
        // becomes a root.
        var parents = Array.ConvertAll(joints, joint => Array.IndexOf(joints, _parents[joint]));
        // Skeleton.Pose goes through the bones once in order and uses the parent's finished place;
        // a later parent would still hold the one from the pose before.
        if (parents.Where((parent, bone) => parent >= bone).Any())
            throw new InvalidDataException("A bone comes before its parent");

        var rest = Array.ConvertAll(joints, RestOf);
        var skeleton = new Skeleton([.. joints.Select(joint => _nodes[joint].GetProperty("name").GetString()!)], parents, rest, binds);
        foreach (var clip in _file.All("animations"))
            AddClip(skeleton, clip, joints, rest);
        return skeleton;
    }

    private void AddClip(Skeleton skeleton, JsonElement clip, int[] joints, BonePose[] rest)
    {
        var tracks = new List<Track>[joints.Length];
        var length = 0f;
        foreach (var channel in clip.GetProperty("channels").EnumerateArray())
        {
            var target = channel.GetProperty("target");
            var bone = Array.IndexOf(joints, target.GetProperty("node").GetInt32());
            // The channel moves a node that is no bone; it doesn't count for the clip's length
            // either.
            if (bone < 0)
                continue;
            var sampler = clip.GetProperty("samplers")[channel.GetProperty("sampler").GetInt32()];
            var track = new Track(
                target.GetProperty("path").GetString()!,
                _file.Numbers(sampler.GetProperty("input").GetInt32()),
                _file.Numbers(sampler.GetProperty("output").GetInt32()));
            // The clip lasts until the latest final key of its tracks; shorter tracks hold their
            // last value.
            length = Math.Max(length, track.Times[^1]);
            (tracks[bone] ??= []).Add(track);
        }
        // Skeleton.AddClip calls this for each bone and step before it returns, and keeps only the
        // poses. Starting from rest, a bone keeps whatever no track changes.
        skeleton.AddClip(clip.GetProperty("name").GetString()!, length, (bone, seconds) =>
        {
            var pose = rest[bone];
            foreach (var track in tracks[bone] ?? [])
                pose = Sample(pose, track, seconds);
            return pose;
        });
    }

    private static BonePose Sample(BonePose pose, Track track, float seconds)
    {
        // With keys at 0, 0.5 and 1, second 0.75 finds next = 2 and blends keys 1 and 2 by half.
        // After the last key nothing is found and that key holds; before the first, both ends are
        // key 0. The share is then 0, which avoids dividing by zero.
        var next = Array.FindIndex(track.Times, time => time > seconds);
        var to = next < 0 ? track.Times.Length - 1 : next;
        var from = next < 0 ? to : Math.Max(0, next - 1);
        var share = from == to ? 0f : (seconds - track.Times[from]) / (track.Times[to] - track.Times[from]);
        var values = track.Values;
        Quaternion TurnAt(int key) => new Vector4(values.AsSpan(key * 4, 4)).AsQuaternion();

        switch (track.Path)
        {
            case "rotation":
                return pose with { Turn = Quaternion.Slerp(TurnAt(from), TurnAt(to), share) };
            case "translation":
                return pose with { Shift = Vector3.Lerp(new(values.AsSpan(from * 3, 3)), new(values.AsSpan(to * 3, 3)), share) };
            case "scale":
                return pose with { Scale = Vector3.Lerp(new(values.AsSpan(from * 3, 3)), new(values.AsSpan(to * 3, 3)), share) };
            // Other paths, such as morph weights, have no place in a bone's pose.
            default:
                return pose;
        }
    }

    private BonePose RestOf(int node)
    {
        // Whatever the node leaves out is null here and becomes neutral: no shift, no turn, scale
        // one.
        var shift = GlbFile.Floats(_nodes[node], "translation");
        var turn = GlbFile.Floats(_nodes[node], "rotation");
        var scale = GlbFile.Floats(_nodes[node], "scale");
        return new BonePose(
            shift == null ? Vector3.Zero : new Vector3(shift),
            turn == null ? Quaternion.Identity : new Quaternion(turn[0], turn[1], turn[2], turn[3]),
            scale == null ? Vector3.One : new Vector3(scale));
    }

    private Matrix4x4 PlaceOf(int node)
    {
        var place = Matrix4x4.Identity;
        // The node's own matrix comes first and each parent's is multiplied on the right. A child
        // shifted by 1 under a parent scaled by 2 ends up at 2.
        for (; node >= 0; node = _parents[node])
            place *= GlbFile.Floats(_nodes[node], "matrix") is { } matrix ? ToMatrix(matrix) : RestOf(node).ToMatrix();
        return place;
    }

    // Columns there are rows here: points are multiplied from the left.
    private static Matrix4x4 ToMatrix(ReadOnlySpan<float> m)
        => new(m[0], m[1], m[2], m[3], m[4], m[5], m[6], m[7], m[8], m[9], m[10], m[11], m[12], m[13], m[14], m[15]);
}
