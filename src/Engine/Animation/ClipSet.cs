using System.Numerics;
using System.Text.Json;

namespace Quarnel.Engine.Animation;

/// <summary>Something that happens at a moment of a clip: a call by name with a text.</summary>
public sealed record ClipEvent(float Time, string Function, string Text);

public sealed record Clip(string Name, float Length, bool IsLoop, IReadOnlyList<ClipEvent> Events)
{
    public static readonly Clip Nothing = new("", 0f, IsLoop: true, []);

    /// <summary>Units a second at which its feet don't slide; 0 for what isn't a way of walking.</summary>
    public float GroundSpeed { get; init; }
}

/// <summary>
/// A point that bars, muzzles and effects stick to, where it is while the model aims: x ahead, y up, z to its left. The
/// bone tells what carries it.
/// </summary>
public sealed record ModelAnchor(Vector3 At, string? Bone);

/// <summary>
/// What the game must know of a model without drawing it: its clips with their lengths and events, its size and its
/// anchors. Kept beside the model as <c>name.clips.json</c>.
/// </summary>
public sealed class ClipSet
{
    private static readonly Dictionary<string, ClipSet?> Loaded = new(StringComparer.OrdinalIgnoreCase);

    public ClipSet(string name, IEnumerable<Clip> clips)
    {
        Name = name;
        Clips = clips.ToDictionary(static clip => clip.Name, StringComparer.OrdinalIgnoreCase);
    }

    public string Name { get; }

    public IReadOnlyDictionary<string, Clip> Clips { get; }

    public IReadOnlyDictionary<string, ModelAnchor> Anchors { get; private init; } = new Dictionary<string, ModelAnchor>();

    public float Height { get; private init; } = 1f;

    public float Radius { get; private init; } = 0.3f;

    /// <summary>Degrees by which the model turns towards the camera and leans back from it to look its best.</summary>
    public (float Turn, float Lean) Stance { get; private init; } = (22f, 16f);

    /// <summary>The clips of a model, or null when the model has none.</summary>
    public static ClipSet? Load(string model)
    {
        if (Loaded.TryGetValue(model, out var known))
            return known;
        var path = Assets.FindFile("models/" + model, ".clips.json");
        try
        {
            return Loaded[model] = path == null ? null : Read(model, File.ReadAllText(path));
        }
        catch (Exception failure) when (failure is JsonException or KeyNotFoundException or InvalidOperationException or IOException)
        {
            Log.Error($"models/{model}.clips.json can't be read: {failure.Message}");
            return Loaded[model] = null;
        }
    }

    public static ClipSet Read(string name, string json)
    {
        using var document = JsonDocument.Parse(json);
        var root = document.RootElement;
        return new ClipSet(name, root.TryGetProperty("clips", out var clips) ? clips.EnumerateObject().Select(ReadClip) : [])
        {
            Height = root.TryGetProperty("height", out var height) ? height.GetSingle() : 1f,
            Radius = root.TryGetProperty("radius", out var radius) ? radius.GetSingle() : 0.3f,
            Stance = (root.TryGetProperty("turn", out var turn) ? turn.GetSingle() : 22f,
                root.TryGetProperty("lean", out var lean) ? lean.GetSingle() : 16f),
            Anchors = root.TryGetProperty("anchors", out var anchors)
                ? anchors.EnumerateObject().ToDictionary(static anchor => anchor.Name, static anchor => ReadAnchor(anchor.Value),
                    StringComparer.OrdinalIgnoreCase)
                : new Dictionary<string, ModelAnchor>(),
        };
    }

    /// <summary>The same set with another clip under one name.</summary>
    public ClipSet With(string name, Clip clip)
        => new(Name,
            Clips.Values.Where(old => !old.Name.Equals(name, StringComparison.OrdinalIgnoreCase)).Append(clip with { Name = name }))
        {
            Height = Height,
            Radius = Radius,
            Stance = Stance,
            Anchors = Anchors,
        };

    private static Clip ReadClip(JsonProperty clip)
    {
        var events = clip.Value.TryGetProperty("events", out var list)
            ? list.EnumerateArray()
                .Select(static it => new ClipEvent(
                    it.GetProperty("time").GetSingle(),
                    it.GetProperty("function").GetString()!,
                    it.TryGetProperty("text", out var text) ? text.GetString() ?? "" : ""))
                .OrderBy(static it => it.Time)
                .ToArray()
            : [];
        return new Clip(clip.Name, clip.Value.GetProperty("length").GetSingle(),
            clip.Value.TryGetProperty("loop", out var loop) && loop.GetBoolean(), events)
        {
            GroundSpeed = clip.Value.TryGetProperty("speed", out var speed) ? speed.GetSingle() : 0f,
        };
    }

    private static ModelAnchor ReadAnchor(JsonElement anchor)
    {
        var at = anchor.GetProperty("at");
        return new ModelAnchor(
            new Vector3(at[0].GetSingle(), at[1].GetSingle(), at[2].GetSingle()),
            anchor.TryGetProperty("bone", out var bone) ? bone.GetString() : null);
    }
}
