using System.Numerics;
using Quarnel.Engine.World;

namespace Quarnel.Desktop.World;

/// <summary>Colours as light: the squares of what screens show, which can be added and multiplied.</summary>
internal static class Light
{
    /// <summary>Up, from the left and a little from the front.</summary>
    public static readonly Vector3 Sun = Vector3.Normalize(new Vector3(-0.55f, 1f, -0.42f));

    /// <summary>Presses a point onto the ground along the sun's rays.</summary>
    public static readonly Matrix4x4 Flatten = new(
        1f, 0f, 0f, 0f,
        -Sun.X / Sun.Y, 0f, -Sun.Z / Sun.Y, 0f,
        0f, 0f, 1f, 0f,
        0f, 0f, 0f, 1f);

    public static Vector3 Of(uint rgb)
    {
        return new Vector3(Channel(rgb >> 16), Channel(rgb >> 8), Channel(rgb));

        static float Channel(uint value) => (value & 0xFF) / 255f * ((value & 0xFF) / 255f);
    }

    /// <summary>What colours as the screen shows them are multiplied with: middle grey leaves them as they are.</summary>
    public static Vector3 Tint(uint rgb) => new Vector3((rgb >> 16) & 0xFF, (rgb >> 8) & 0xFF, rgb & 0xFF) / 128f;

    /// <summary>How much darker the ground is in the shadow, as the screen shows it.</summary>
    public static Vector3 Shade(WorldLight light)
    {
        var ambient = (Of(light.Sky) * 0.75f) + (Of(light.Ground) * 0.25f);
        var sun = Of(light.Sun) * light.SunStrength * Sun.Y;
        var share = ambient / (ambient + sun);
        return Vector3.SquareRoot(share);
    }
}
