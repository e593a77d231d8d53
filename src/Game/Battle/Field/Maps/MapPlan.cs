using System.Text.Json;

namespace InGame;

/// <summary>
/// Where things are on a battlefield, as the file beside its model tells. Sizes are widths and depths about the origin.
/// </summary>
public sealed record MapPlan(Vector2 Ground, Vector2 FightArea, Vector2 Walkable, SpawnRange SpawnMonsterRange)
{
    private readonly Dictionary<string, Vector3[]> _points = new(StringComparer.OrdinalIgnoreCase);

    /// <summary>The middle of the tear.</summary>
    public Vector3 TearPlace { get; private set; }

    public float TearSize { get; private set; }

    public IReadOnlyList<Air> Airs { get; private set; } = [];

    public IReadOnlyList<Mover> Movers { get; private set; } = [];

    public Vector3 this[string point] => _points[point][0];

    public IReadOnlyList<Vector3> All(string point) => _points[point];

    /// <param name="map">The model of the ground, "map_oldroad".</param>
    /// <exception cref="FileNotFoundException">There is no such map.</exception>
    public static MapPlan Load(string map)
    {
        var path = Assets.FindFile("models/" + map, ".json") ?? throw new FileNotFoundException($"There is no map '{map}'");
        using var file = JsonDocument.Parse(File.ReadAllText(path));
        var root = file.RootElement;
        var range = root.GetProperty("spawnMonsterRange");
        var plan = new MapPlan(
            ToSize(root.GetProperty("ground")),
            ToSize(root.GetProperty("fightArea")),
            ToSize(root.GetProperty("walkable")),
            new SpawnRange(ToPoint(range.GetProperty("at")), range.TryGetProperty("size", out var size) ? ToSize(size) : null,
                range.TryGetProperty("radius", out var radius) ? radius.GetSingle() : 0f));
        var tear = root.GetProperty("tear");
        (plan.TearPlace, plan.TearSize) = (ToPoint(tear.GetProperty("at")), tear.GetProperty("size").GetSingle());
        (plan.Airs, plan.Movers) = (Read<Air>("airs"), Read<Mover>("movers"));
        foreach (var point in root.GetProperty("points").EnumerateObject())
            plan._points[point.Name] = point.Value[0].ValueKind == JsonValueKind.Array
                ? [.. point.Value.EnumerateArray().Select(ToPoint)] : [ToPoint(point.Value)];
        return plan;

        T[] Read<T>(string name) => root.TryGetProperty(name, out var list) ? list.Deserialize<T[]>(JsonSerializerOptions.Web)! : [];
    }

    /// <summary>All that moves on it while nobody fights: the tear, its machines, its air.</summary>
    public void AddLife(GameObject ground)
    {
        Tear.AddTo(ground, this);
        foreach (var mover in Movers)
            mover.AddTo(ground);
        foreach (var air in Airs)
            air.AddTo(ground);
    }

    private static Vector2 ToSize(JsonElement numbers) => new(numbers[0].GetSingle(), numbers[1].GetSingle());

    private static Vector3 ToPoint(JsonElement numbers) => new(numbers[0].GetSingle(), numbers[1].GetSingle(), numbers[2].GetSingle());
}

/// <summary>Where enemies appear: a box, or in the rift a circle.</summary>
public readonly record struct SpawnRange(Vector3 At, Vector2? Size, float Radius);
