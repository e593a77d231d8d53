using System.Text.Json;

namespace View.Lobby;

/// <summary>What lives on a world's map, as the file beside its model tells. Points are x, height and z.</summary>
/// <param name="Regions">Where each lies, the main one first.</param>
/// <param name="Keeper">The model of who holds the main region.</param>
public sealed record WorldMapPlan(float[][] Regions, string Keeper, WorldMapPlan.Dweller[] Dwellers, Air[] Airs)
{
    /// <summary>A figure that goes round its way; on a way of one point it stands.</summary>
    public sealed record Dweller(string Model, bool IsEnemy, float Size, float Speed, float RestSeconds, float[][] Way);

    public string Model { get; private init; } = "";

    /// <exception cref="FileNotFoundException">There is no such map.</exception>
    public static WorldMapPlan Load(string model)
    {
        var path = Assets.FindFile("models/" + model, ".json") ?? throw new FileNotFoundException($"There is no world map '{model}'");
        return JsonSerializer.Deserialize<WorldMapPlan>(File.ReadAllText(path), JsonSerializerOptions.Web)! with { Model = model };
    }

    /// <summary>From the canvas's lower left corner. Maps are made for the battle's camera.</summary>
    public Vector2 GetPlaceOnCanvas(int region)
    {
        var seen = CameraView.Battle.Project(new Vector3(Regions[region]));
        return (new Vector2(seen.X, seen.Y) + Vector2.One) * ScreenSpace.Size / 2f;
    }
}
