using Quarnel.Engine.World;

namespace Quarnel;

/// <summary>For what lies in an area: all one unit wide.</summary>
internal static partial class EffectKit
{
    public static Emitter Ground(uint color, float opacity) => Aura(Figure.Disc, color, 1f, opacity) with
    {
        IsLight = false,
        IsFlat = true,
    };

    public static Emitter Border(uint color, float opacity) => Aura(Figure.Ring, color, 1f, opacity) with { Line = 0.035f, IsFlat = true };

    /// <summary>Figures that rise anywhere in the area.</summary>
    public static Emitter Within(Figure figure, float perSecond, uint[] colors, Spread size, float seconds)
        => Rising(figure, perSecond, colors, size, seconds) with { Radius = (0f, 0.44f), Speed = (0.15f, 0.4f) };

    public static Emitter[] BurningGround(float perSecond) =>
    [
        Ground(0xB53A1E, 0.22f),
        Border(0xFF7A20, 0.7f),
        Aura(Figure.Light, 0xFF8A2B, 0.75f, 0.6f),
        Within(Figure.Ball, perSecond, [0xFFF6C8], (0.11f, 0.22f), 0.55f) with
        {
            Colors = Fire,
            PicksColor = false,
            Speed = (0.25f, 0.5f),
            Angle = (0f, 360f),
        },
        Within(Figure.Ball, perSecond * 0.2f, [0x5E5058, 0x4A3F46], (0.08f, 0.14f), 0.9f) with
        {
            Speed = (0.4f, 0.6f),
            Growth = Swelling,
            Opacity = 0.4f,
            FadeIn = 0.3f,
            FadeOut = 0.5f,
            IsShaded = true,
        },
    ];

    public static Emitter[] ToxicGround(uint[] colors, uint light) =>
    [
        Ground(colors[^1], 0.4f),
        Border(light, 0.5f),
        Within(Figure.Ball, 18f, colors, (0.12f, 0.24f), 1f) with
        {
            Speed = (0.04f, 0.14f),
            Growth = Swelling,
            Opacity = 0.5f,
            FadeIn = 0.25f,
            FadeOut = 0.5f,
            IsShaded = true,
        },
        Within(Figure.Ball, 20f, [light], (0.03f, 0.06f), 0.7f),
    ];

    /// <summary>A ring that closes on the point where something will strike.</summary>
    public static Emitter[] Target(uint color, uint pale) =>
    [
        Ground(color, 0.14f),
        Border(color, 0.9f),
        new Emitter(Figure.Ring)
        {
            Colors = [pale, color],
            Size = 1f,
            Line = 0.06f,
            Life = 0.5f,
            Every = 0.45f,
            IsFlat = true,
            IsLight = true,
            IsCarried = true,
            Growth = Closing,
            FadeIn = 0.2f,
            FadeOut = 0.1f,
        },
    ];

    /// <summary>From the sky to the middle of the area, in half a second.</summary>
    public static Emitter Falling(uint core, uint color) => new(Figure.Needle)
    {
        Colors = [core, color],
        Size = 0.6f,
        Thickness = 0.14f,
        Offset = new Vector3(0f, 3f, 0f),
        Flight = Flight.Up,
        Speed = -6f,
        Life = 0.5f,
        FollowsFlight = true,
        IsCarried = true,
        FadeIn = 0.05f,
        FadeOut = 0f,
    };
}
