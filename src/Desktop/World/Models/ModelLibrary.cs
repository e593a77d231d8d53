/*
 * Hands out models by address, and builds each on its first Get to keep it until Dispose. Files
 * are parsed beforehand inside Lazy objects, which background tasks fill and Get takes out,
 * waiting if one is still being read. The two dictionaries have no lock: the tasks only touch the
 * Lazy objects handed to them, so all public methods belong on one thread, the one that owns the
 * graphics card.
 */
using System.Numerics;
using Quarnel.Engine;
using Quarnel.Engine.World;

namespace Quarnel.Desktop.World;

/// <summary>
/// Models by address. They are read ahead on another core, and go to the graphics card when they are first seen. Grounds are large,
/// and a scene needs one or two: those are read when they are expected.
/// </summary>
internal sealed class ModelLibrary : IDisposable
{
    public const string StandIn = "<stand-in>";

    /// <summary>
    /// 327,680 bytes. A larger file is left out of the first batch and is read by Expect, or by Get
    /// itself.
    /// </summary>
    private const int MostBytesOfAFigure = 320 << 10;

    private readonly Dictionary<string, Model> _models = new(StringComparer.OrdinalIgnoreCase);
    private readonly Dictionary<string, Lazy<ModelShapes>> _readAhead = Assets.FilesIn("models", ".glb")
        .Where(static file => new FileInfo(file).Length <= MostBytesOfAFigure)
        .OrderBy(static file => new FileInfo(file).Length)
        .ToDictionary(static file => file, static file => new Lazy<ModelShapes>(() => ModelShapes.Read(file)));

    public Task ReadAhead()
    {
        // Copied before the task starts, since Get and Expect change the dictionary while it runs.
        var models = _readAhead.Values.ToArray();
        return Task.Run(() => Array.ForEach(models, ReadAhead));
    }

    /// <summary>Reads a model on another core. Whoever needs it earlier waits for the rest.</summary>
    public void Expect(string address)
    {
        // Get removes what it uses from _readAhead, so a model already built must be looked for in
        // _models, or it would be read again.
        if (_models.ContainsKey(address) || Assets.FindFile("models/" + address, ".glb") is not { } file || _readAhead.ContainsKey(file))
            return;
        // A Lazy runs its read once, whichever thread asks first; others wait for that result.
        var model = new Lazy<ModelShapes>(() => ModelShapes.Read(file));
        _readAhead.Add(file, model);
        _ = Task.Run(() => ReadAhead(model));
    }

    /// <summary>The model, or the stand-in that nobody can overlook.</summary>
    public Model Get(string address)
    {
        if (!_models.TryGetValue(address, out var model))
            _models[address] = model = Load(address);
        return model;
    }

    public void Dispose()
    {
        foreach (var model in _models.Values)
            model.Dispose();
        _models.Clear();
    }

    private static void ReadAhead(Lazy<ModelShapes> model)
    {
        try
        {
            _ = model.Value;
        }
        catch (InvalidDataException)
        {
            // It is thrown again for whoever wants to draw it.
        }
    }

    private Model Load(string address) => new(address switch
    {
        GroundView.Plain => ModelShapes.Of(BuildFloor()),
        StandIn => ModelShapes.Of(BuildStandIn()),
        _ => Read(address) ?? ModelShapes.Of(BuildStandIn()),
    });

    private ModelShapes? Read(string address)
    {
        try
        {
            // Removing the entry lets go of the parsed shapes once the model is built. Without an
            // entry the file is read here, while the caller waits.
            if (Assets.FindFile("models/" + address, ".glb") is { } file)
                return _readAhead.Remove(file, out var model) ? model.Value : ModelShapes.Read(file);
            Log.Error($"There is no model '{address}'");
        }
        catch (InvalidDataException failure)
        {
            Log.Error($"The model '{address}' can't be read: {failure.Message}");
        }
        return null;
    }

    private static MeshData BuildFloor()
    {
        const int Half = 14;
        var mesh = new MeshData();
        for (var x = -Half; x < Half; x++)
        {
            for (var z = -Half; z < Half; z++)
            {
                // Works below zero too, as only 0 is compared: -14 + -13 = -27 leaves -1, which
                // takes the second colour.
                var paint = (x + z) % 2 == 0 ? new Vector4(0.53f, 0.57f, 0.53f, 1f) : new Vector4(0.56f, 0.6f, 0.56f, 1f);
                AddBox(mesh, new Vector3(x, -0.1f, z), new Vector3(x + 1f, 0f, z + 1f), paint);
            }
        }
        return mesh;
    }

    /// <summary>A post striped in glaring pink.</summary>
    private static MeshData BuildStandIn()
    {
        const int Stripes = 5;
        var mesh = new MeshData();
        for (var stripe = 0; stripe < Stripes; stripe++)
        {
            // Alpha 0 makes both colours glow by themselves, so the post shows in the dark too.
            var paint = stripe % 2 == 0 ? new Vector4(1f, 0f, 0.8f, 0f) : new Vector4(0.05f, 0.05f, 0.05f, 0f);
            AddBox(mesh, new Vector3(-0.25f, stripe * 0.22f, -0.25f), new Vector3(0.25f, (stripe + 1) * 0.22f, 0.25f), paint);
        }
        return mesh;
    }

    private static void AddBox(MeshData mesh, Vector3 min, Vector3 max, Vector4 paint)
    {
        ReadOnlySpan<byte> sides = [0, 2, 3, 1, 4, 5, 7, 6, 0, 1, 5, 4, 2, 6, 7, 3, 0, 4, 6, 2, 1, 3, 7, 5];
        var first = mesh.Vertices.Count;
        for (var corner = 0; corner < 8; corner++)
        {
            // The bits of the corner's number choose its ends: 5 is binary 101, so largest X,
            // smallest Y, largest Z.
            var point = new Vector3((corner & 1) == 0 ? min.X : max.X, (corner & 2) == 0 ? min.Y : max.Y,
                (corner & 4) == 0 ? min.Z : max.Z);
            // Points away from the middle of the box, which gives smooth normals. WithFacets
            // replaces them for the body; the shell keeps them.
            mesh.Vertices.Add(new ModelVertex(point, Vector3.Normalize(point - ((min + max) / 2f)), paint, 0));
        }
        // Four entries make one side, cut into the triangles 0-1-2 and 0-2-3. Their order decides
        // which way MeshData.NormalOf lets the side face.
        for (var side = 0; side < sides.Length; side += 4)
        {
            foreach (var corner in (ReadOnlySpan<int>)[0, 1, 2, 0, 2, 3])
                mesh.Indices.Add(first + sides[side + corner]);
        }
    }
}
