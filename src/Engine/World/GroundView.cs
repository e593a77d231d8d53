using System.Globalization;
using System.Text.Json;

namespace Quarnel.Engine.World;

/// <summary>The light of a place. Colours are 0xRRGGBB.</summary>
public sealed record WorldLight
{
    public uint Sun { get; init; } = 0xFFE3B8;

    public float SunStrength { get; init; } = 1.05f;

    /// <summary>From above and from below, where the sun doesn't reach.</summary>
    public uint Sky { get; init; } = 0x7F9BB8;

    public uint Ground { get; init; } = 0x4A3F5A;

    /// <summary>What things far behind fade into.</summary>
    public uint Haze { get; init; } = 0x8FB0AC;

    /// <summary>What is seen where nothing is.</summary>
    public uint Depth { get; init; } = 0x1B2C3C;

    /// <summary>The light that the file beside a ground's model names.</summary>
    public static WorldLight Of(string model)
    {
        if (Assets.FindFile("models/" + model, ".json") is not { } path)
            return new WorldLight();
        using var file = JsonDocument.Parse(File.ReadAllText(path));
        var light = file.RootElement.GetProperty("light");
        return new WorldLight
        {
            Sun = Color("sun"),
            SunStrength = light.GetProperty("sunStrength").GetSingle(),
            Sky = Color("sky"),
            Ground = Color("ground"),
            Haze = Color("haze"),
            Depth = Color("depth"),
        };

        uint Color(string name) => uint.Parse(light.GetProperty(name).GetString()!, NumberStyles.HexNumber, CultureInfo.InvariantCulture);
    }
}

/// <summary>
/// The scenery of a place. It never moves, so it is drawn once and shown as a picture behind everything; units throw
/// their shadows on it.
/// </summary>
public sealed class GroundView(string model) : Component
{
    /// <summary>A bare floor with squares of one world unit.</summary>
    public const string Plain = "plain";

    public string Model { get; } = model;

    public WorldLight Light { get; init; } = WorldLight.Of(model);

    protected override void OnEnable() => VisibleWorld.Current.Grounds.Add(this);

    protected override void OnDisable() => VisibleWorld.Current.Grounds.Remove(this);
}
