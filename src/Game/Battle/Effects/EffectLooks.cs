using InGame.Effect;
using Quarnel.Engine.World;

namespace Quarnel;

/// <summary>
/// What the battle's effects look like: a solid, faceted core, one round glow, sometimes a light on the ground, and gone
/// quickly. Each is a template that plays by itself; its object's x axis points where the effect goes. Lime is ours, red
/// theirs, violet the void's; cyan is electricity and shields.
/// </summary>
internal static partial class EffectLooks
{
    private const uint White = 0xFFFFFF;
    private const uint Lime = 0x96FF1E;
    private const uint PaleLime = 0xD8FF9E;
    private const uint Spark = 0x59D7FF;
    private const uint PaleSpark = 0xB8F4FF;
    private const uint Amber = 0xFFB23E;
    private const uint Red = 0xFF3A2A;
    private const uint Violet = 0xB96BFF;
    private const uint Bone = 0xEDE3CB;
    private const uint Ash = 0x3B3440;

    /// <summary>From the middle of a fire outwards, and from its first moment to its last.</summary>
    private static readonly uint[] Fire = [0xFFF6C8, 0xFFD65C, 0xFFA030, 0xF26A1E, 0xB53A1E];

    private static readonly uint[] Electric = [White, 0xE8FBFF, 0x9BE9FF, Spark, 0x2A7FB8];
    private static readonly uint[] Void = [0xF6E9FF, 0xD9A8FF, Violet, 0x7A3FB0, 0x3B2562];
    private static readonly uint[] Blood = [0xFF9A8A, 0xF04A3C, 0xC02434, 0x8E1F2F, 0x571A33];

    private static readonly uint[] Smoke = [0xA0826E, 0x7A665F, 0x5E5058];
    private static readonly uint[] Dust = [0xA39B82, 0x8E866F, 0x77705E];

    /// <summary>There at once, then smaller and smaller.</summary>
    private static readonly Curve Shrinking = new((0f, 1f), (0.4f, 0.85f), (1f, 0f));

    /// <summary>Bursts open, then shrinks.</summary>
    private static readonly Curve Popping = new((0f, 0.3f), (0.2f, 1f), (0.55f, 0.9f), (1f, 0f));

    /// <summary>Spreads fast, then slower.</summary>
    private static readonly Curve Spreading = new((0f, 0.1f), (0.3f, 0.65f), (1f, 1f));

    /// <summary>Draws together, faster and faster.</summary>
    private static readonly Curve Closing = new((0f, 1f), (0.6f, 0.7f), (1f, 0.05f));

    /// <summary>Swells up like smoke and thins out.</summary>
    private static readonly Curve Swelling = new((0f, 0.4f), (0.35f, 1f), (1f, 0.75f));

    /// <summary>A little too large at first, which makes it hit.</summary>
    private static readonly Curve Stamping = new((0f, 1.7f), (0.12f, 0.9f), (0.2f, 1f), (1f, 1f));

    private static void Show(GameObject effect, params Emitter[] emitters)
    {
        effect.GetOrAdd<Effect>();
        effect.Add(new ParticleView(emitters));
    }

    /// <summary>The same, larger or smaller than it was drawn.</summary>
    private static void Show(GameObject effect, float size, params Emitter[] emitters)
    {
        effect.GetOrAdd<Effect>();
        var body = new GameObject("Body", effect);
        body.Transform.LocalScale = new Vector3(size);
        body.Add(new ParticleView(emitters));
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

    /// <summary>A ring that runs out over the ground.</summary>
    private static Emitter Wave(uint color, float size, float seconds, float line = 0.08f) => new(Figure.Ring)
    {
        Colors = [color],
        Size = size,
        Line = line,
        Growth = Spreading,
        Life = seconds,
        Opacity = 0.9f,
        FadeOut = 0.7f,
        IsLight = true,
        IsFlat = true,
    };

    /// <summary>A ring that faces the player.</summary>
    private static Emitter Halo(uint color, float size, float seconds, float line = 0.08f) => Wave(color, size, seconds, line) with { IsFlat = false };

    /// <summary>Puffs that rise and thin out.</summary>
    private static Emitter Puffs(int count, uint[] colors, Spread size, float spread, float seconds) => new(Figure.Ball)
    {
        Count = count,
        Colors = colors,
        Size = size,
        Flight = Flight.Up,
        Cone = 55f,
        Radius = (spread * 0.15f, spread),
        Speed = (0.5f, 1.3f),
        Drag = 1.5f,
        Life = (seconds * 0.6f, seconds),
        Growth = Swelling,
        Opacity = 0.75f,
        FadeOut = 0.7f,
        IsShaded = true,
    };

    /// <summary>Splinters that fly up and fall down.</summary>
    private static Emitter Splinters(int count, uint[] colors, Spread size, Spread speed) => new(Figure.Shard)
    {
        Count = count,
        Colors = colors,
        PicksColor = true,
        Size = size,
        Flight = Flight.Up,
        Cone = 60f,
        Radius = (0f, 0.25f),
        Speed = speed,
        Gravity = 9.5f,
        Spin = (-700f, 700f),
        Life = (0.4f, 0.75f),
        FadeOut = 0.2f,
    };

    /// <summary>Figures that rise around a body as long as the effect lasts.</summary>
    private static Emitter Rising(Figure figure, float perSecond, uint[] colors, Spread size, float seconds = 0.6f) => new(figure)
    {
        Count = 0,
        Rate = perSecond,
        Colors = colors,
        PicksColor = true,
        Size = size,
        Flight = Flight.Up,
        Radius = (0.1f, 0.45f),
        Speed = (0.7f, 1.3f),
        Life = (seconds * 0.7f, seconds),
        Growth = Popping,
        IsCarried = true,
        FadeOut = 0f,
    };

    /// <summary>Lightning that changes its way all the time; the angle says where it may strike.</summary>
    private static Emitter Bolts(int count, Spread length, float seconds, uint color = 0xE8FBFF) => new(Figure.Bolt)
    {
        Count = count,
        Colors = [color],
        Size = length,
        Thickness = 0.45f,
        Line = 0.07f,
        Angle = (0f, 360f),
        Life = seconds,
        FadeOut = 0f,
    };

    /// <summary>What is drawn in from all sides.</summary>
    private static Emitter Drawn(int perSecond, uint[] colors, float from, float seconds, float duration) => new(Figure.Needle)
    {
        Count = 0,
        Rate = perSecond,
        Duration = duration,
        Colors = colors,
        PicksColor = true,
        Size = (0.25f, 0.5f),
        Thickness = 0.12f,
        Radius = (from * 0.75f, from),
        Speed = (-from / seconds, -from * 0.75f / seconds),
        Life = seconds,
        FollowsFlight = true,
        FadeIn = 0.3f,
        FadeOut = 0.1f,
        IsCarried = true,
    };

    /// <summary>A light that stays as long as the effect does: each of its pieces fades in while the one before fades out.</summary>
    private static Emitter Aura(Figure figure, uint color, float size, float opacity = 0.5f) => new(figure)
    {
        Colors = [color],
        Size = size,
        Life = 0.4f,
        Every = 0.2f,
        FadeIn = 0.5f,
        FadeOut = 0.5f,
        Opacity = opacity,
        IsLight = true,
        IsCarried = true,
    };
}
