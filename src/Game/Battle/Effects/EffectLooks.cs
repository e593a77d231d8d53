using InGame.Effect;
using Quarnel.Engine;
using Quarnel.Engine.World;

namespace Quarnel;

/// <summary>
/// What the battle's effects look like: a solid, faceted core, one round glow, sometimes a light on the ground, and gone
/// quickly. Each is a template that plays by itself; its object's x axis points where the effect goes.
/// </summary>
internal static partial class EffectLooks
{
    private const uint White = 0xFFFFFF;
    private const uint Lime = 0x96FF1E;
    private const uint Ash = 0x3B3440;

    private static readonly uint[] Fire = [0xFFF6C8, 0xFFD65C, 0xFFA030, 0xF26A1E, 0xB53A1E];

    /// <summary>There at once, then smaller and smaller.</summary>
    private static readonly Curve Shrinking = new((0f, 1f), (0.4f, 0.85f), (1f, 0f));

    /// <summary>Bursts open, then shrinks.</summary>
    private static readonly Curve Popping = new((0f, 0.3f), (0.2f, 1f), (0.55f, 0.9f), (1f, 0f));

    /// <summary>Spreads fast, then slower.</summary>
    private static readonly Curve Spreading = new((0f, 0.1f), (0.3f, 0.65f), (1f, 1f));

    private static void Show(GameObject effect, params Emitter[] emitters)
    {
        effect.GetOrAdd<Effect>();
        effect.Add(new ParticleView(emitters));
    }

    private static Emitter Glow(uint color, float size, float seconds, float opacity = 0.8f) => new(Figure.Glow)
    {
        Colors = [color],
        Size = size,
        Life = seconds,
        Opacity = opacity,
        IsLight = true,
        FadeOut = 0.8f,
    };

    /// <summary>Lights up ground and units around.</summary>
    private static Emitter Flash(uint color, float radius, float seconds, float opacity = 1f) => new(Figure.Light)
    {
        Colors = [color],
        Size = radius,
        Life = seconds,
        Opacity = opacity,
        FadeOut = 0.9f,
    };

    /// <summary>Sparks that fly off on all sides.</summary>
    private static Emitter Sparks(int count, uint[] colors, Spread length, Spread speed, float seconds) => new(Figure.Needle)
    {
        Count = count,
        Colors = colors,
        PicksColor = true,
        Size = length,
        Thickness = 0.13f,
        Speed = speed,
        Radius = 0.05f,
        Drag = 4f,
        Life = (seconds * 0.6f, seconds),
        FollowsFlight = true,
        IsEven = true,
        Growth = Shrinking,
        FadeOut = 0f,
    };
}
