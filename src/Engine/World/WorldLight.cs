using System.Globalization;
using System.Text.Json;

namespace Quarnel.Engine.World;

/// <summary>The light of a place. Colours are 0xRRGGBB.</summary>
public sealed record WorldLight
{
    private const string HoursFile = "models/hours";

    public uint Sun { get; init; } = 0xFFE3B8;

    public float SunStrength { get; init; } = 1.05f;

    /// <summary>From above and from below, where the sun doesn't reach.</summary>
    public uint Sky { get; init; } = 0x7F9BB8;

    public uint Ground { get; init; } = 0x4A3F5A;

    /// <summary>What things far behind fade into.</summary>
    public uint Haze { get; init; } = 0x8FB0AC;

    /// <summary>What is seen where nothing is.</summary>
    public uint Depth { get; init; } = 0x1B2C3C;

    /// <summary>What the ground's colours are multiplied with on the left and on the right; 808080 leaves them as they are.</summary>
    public uint LeftTint { get; init; } = 0x808080;

    public uint RightTint { get; init; } = 0x808080;

    /// <summary>What fills the air, by the name that the game has for it.</summary>
    public string Weather { get; init; } = "Breeze";

    /// <summary>Whose light can lie on any ground.</summary>
    public static IReadOnlyList<string> Hours
    {
        get
        {
            if (Assets.FindFile(HoursFile, ".json") is not { } path)
                return [];
            using var file = Open(path);
            return [.. file.RootElement.EnumerateObject().Select(static hour => hour.Name)];
        }
    }

    /// <summary>The light that the file beside a ground's model names, at an hour of the day.</summary>
    /// <param name="hour">by its name in the file of hours; none leaves the ground in its own light</param>
    public static WorldLight Of(string model, string? hour = null)
    {
        var light = new WorldLight();
        if (Assets.FindFile("models/" + model, ".json") is { } path)
            light = light.With(path, "light");
        return string.IsNullOrEmpty(hour) ? light : light.With(Assets.FindFile(HoursFile, ".json")!, hour);
    }

    private static JsonDocument Open(string path) => JsonDocument.Parse(File.ReadAllText(path));

    /// <summary>What the file doesn't name stays as it is.</summary>
    private WorldLight With(string path, string part)
    {
        using var file = Open(path);
        var light = file.RootElement.GetProperty(part);
        return new WorldLight
        {
            Sun = Color("sun", Sun),
            SunStrength = light.TryGetProperty("sunStrength", out var strength) ? strength.GetSingle() : SunStrength,
            Sky = Color("sky", Sky),
            Ground = Color("ground", Ground),
            Haze = Color("haze", Haze),
            Depth = Color("depth", Depth),
            LeftTint = Color("leftTint", LeftTint),
            RightTint = Color("rightTint", RightTint),
            Weather = light.TryGetProperty("weather", out var weather) ? weather.GetString()! : Weather,
        };

        uint Color(string name, uint otherwise) => light.TryGetProperty(name, out var color)
            ? uint.Parse(color.GetString()!, NumberStyles.HexNumber, CultureInfo.InvariantCulture) : otherwise;
    }
}
