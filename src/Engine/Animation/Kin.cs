using System.Text.Json;

namespace Quarnel.Engine.Animation;

/// <summary>How somebody looks who wears the model of another, in another size and colour. <c>models/kin.json</c> names them.</summary>
public sealed record Kin(string Model, float Size, Color Dye)
{
    private static Dictionary<string, Kin>? _all;

    /// <summary>Who is larger sounds deeper.</summary>
    public float Pitch => 1f / MathF.Sqrt(Size);

    /// <summary>Whoever isn't named there has a model of his own.</summary>
    public static Kin Of(string name) => (_all ??= Load()).GetValueOrDefault(name) ?? new Kin(name, 1f, Color.White);

    public static Dictionary<string, Kin> Read(string json)
    {
        using var document = JsonDocument.Parse(json);
        return document.RootElement.EnumerateObject()
            .ToDictionary(static entry => entry.Name, static entry => ReadOne(entry.Value), StringComparer.OrdinalIgnoreCase);
    }

    private static Dictionary<string, Kin> Load() =>
        Assets.FindFile("models/kin", ".json") is { } path ? Read(File.ReadAllText(path)) : [];

    private static Kin ReadOne(JsonElement kin)
    {
        var dye = kin.GetProperty("dye");
        return new Kin(
            kin.GetProperty("model").GetString()!,
            kin.GetProperty("size").GetSingle(),
            new Color(dye[0].GetSingle(), dye[1].GetSingle(), dye[2].GetSingle()));
    }
}
