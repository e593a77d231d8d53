/*
 * Turns a kind of air into the emitters that keep it going. Air picks the recipe, and its arms
 * build on Floating, directly or through Sparkling and Blowing, or on Flickering, Banks, Lightning
 * and the single blocks of the same partial class, then change a few values by with. Steady air
 * has a Count of 0 and a Rate, so it trickles, while sparks and lightning come in bursts repeated
 * by Every. Nothing is kept between calls: what comes back is a description, and playing it is
 * left to the caller.
 */
namespace Quarnel;

/// <summary>
/// Each kind needs an arm in Air, which throws for a value it doesn't list. The numbers are
/// implicit, so a kind put in the middle renumbers those after it.
/// </summary>
public enum AirKind
{
    // In one place of a world's map or a battlefield.
    Scar, Smoke, Dust, Ripples, Fireflies, Motes, Fall, Embers, Furnace, Candles, Lava, Fumes, Leaves, Sparks,

    // Over a whole battlefield, as an hour of the day brings it.
    Breeze, Mist, Sand, Moths, Storm, Rain, Fog, Spores, Ash,
}

/// <summary>What moves in the air of a place. Few and pale: a fight has to be read through it.</summary>
internal static partial class EffectKit
{
    /// <summary>Beyond the field's corners.</summary>
    private const float FieldRadius = 10f;

    /// <summary>
    /// Helpers set defaults meant for pale specks of light, so an arm for smoke, leaves or ash has
    /// to switch IsLight off. Emitters that belong together share their Every: the sparks and their
    /// flash both repeat after 3.7 seconds and would drift apart if only one were changed. In a
    /// storm two strokes come at 2 and 2.25 seconds and again at 11.7 and 11.95, a double flash,
    /// while the third runs on its own beat of 23 seconds. Blowing derives its life from its speed:
    /// sand at 9 units a second lives 10 / 9, about 1.1 seconds, enough to cross one field radius.
    /// </summary>
    public static Emitter[] Air(AirKind kind) => kind switch
    {
        AirKind.Scar =>
        [
            Floating(Figure.Glow, 0.9f, [0x8A3DFF], (1.6f, 2.4f), 2.4f) with { Opacity = 0.3f, Radius = 0.3f, Speed = 0f },
            Floating(Figure.Shard, 2.2f, Abyss, (0.05f, 0.11f), 2.4f) with { Radius = (0f, 0.5f), Spin = (-120f, 120f), IsLight = false },
            Bolts(0, (0.5f, 1f), 0.14f, 0xF6E9FF) with { Rate = 0.35f, Radius = (0f, 0.4f) },
        ],
        AirKind.Smoke =>
        [
            Floating(Figure.Ball, 2.2f, [0x8C857E, 0xB5B0A4], (0.16f, 0.26f), 2.6f) with
            {
                Radius = 0.03f, Cone = 14f, Growth = Swelling, IsLight = false, IsShaded = true, Opacity = 0.6f, FadeIn = 0.1f,
            },
        ],
        AirKind.Dust =>
        [
            Floating(Figure.Glow, 0.35f, [0xE8CFA0], (1.8f, 3f), 7f) with { Flight = Flight.Forward, Speed = 0.5f, Opacity = 0.13f },
            Floating(Figure.Glow, 1f, [0xFFF0CC], (0.06f, 0.1f), 3f) with { Flight = Flight.Forward, Speed = (0.9f, 1.5f) },
        ],
        AirKind.Ripples => [Wave(0xBDEBD8, 0.9f, 2.6f, 0.04f) with { Count = 0, Rate = 0.45f, Opacity = 0.35f, Radius = (0f, 0.4f) }],
        AirKind.Fireflies => [Floating(Figure.Glow, 1.6f, [0xF4FFB0], (0.1f, 0.18f), 3f) with { Cone = 80f, Speed = (0.1f, 0.3f) }],
        AirKind.Motes => [Floating(Figure.Glow, 1.4f, [0xC9B4FF, 0x8FD0FF], (0.07f, 0.15f), 4f)],
        AirKind.Fall =>
        [
            Floating(Figure.Needle, 22f, [0xF4FFFF, 0xD2F0F2], (0.45f, 0.8f), 0.42f) with
            {
                Thickness = 0.13f, Offset = new Vector3(0f, 1.35f, 0.25f), Flight = Flight.Forward, Radius = (-0.68f, 0.68f),
                Cone = 0f, Speed = 0f, Wind = new Vector3(0f, -2.8f, 0f), Gravity = 2f, FollowsFlight = true, IsLight = false,
                PicksColor = true, FadeIn = 0.15f, FadeOut = 0.2f, Opacity = 0.75f,
            },
            Puffs(0, [0xEAF6F6], (0.12f, 0.26f), 0f, 0.9f) with
            {
                Rate = 4f, Flight = Flight.Forward, Radius = (-0.75f, 0.75f), Cone = 0f, Speed = (-0.2f, 0.2f),
                Gravity = -0.5f, FadeIn = 0.1f,
            },
            Floating(Figure.Glow, 1f, [0xCFEFF2], (1.3f, 2f), 2.4f) with { Radius = (0f, 0.5f), Speed = (0.1f, 0.25f), Opacity = 0.14f },
        ],
        AirKind.Embers => [Sparkling(3f, 1.2f)],
        AirKind.Furnace => [Sparkling(5f, 0.3f), Flickering(0xFF8A2B, 2.6f)],
        AirKind.Candles =>
        [
            Floating(Figure.Flame, 5f, [0xFFC860, 0xFFA030], (0.16f, 0.24f), 0.5f) with
            {
                Radius = (0f, 0.5f), Speed = 0f, IsLight = false, PicksColor = true,
            },
            Flickering(0xFFB060, 1.5f),
        ],
        AirKind.Lava =>
        [
            new Emitter(Figure.Ball)
            {
                // At 0.9 balls a second, each living 0.9 seconds, there is on average less than
                // one at a time. The curve makes a bubble: it grows for 0.63 seconds, bulges to
                // 1.15 at 0.72 and collapses to nothing at 0.9, so it needs no fade at its end.
                Count = 0, Rate = 0.9f, Colors = [0xFFD65C, 0xFFA030, 0xB53A1E], Size = (0.2f, 0.45f), Radius = (0f, 1.6f),
                Flight = Flight.Up, Life = 0.9f, Growth = new Curve((0f, 0f), (0.7f, 1f), (0.8f, 1.15f), (1f, 0f)), FadeOut = 0f,
            },
            Sparkling(1.6f, 1.6f),
        ],
        AirKind.Fumes =>
        [
            Floating(Figure.Ball, 4.5f, [0x4A4448, 0x6E666A, 0x9A9494], (0.35f, 0.6f), 2.8f) with
            {
                Radius = (0f, 0.08f), Cone = 16f, Speed = (0.5f, 0.75f), Wind = new Vector3(0.3f, 0f, 0f),
                Growth = new Curve((0f, 0.25f), (1f, 1.3f)), IsLight = false, IsShaded = true, Opacity = 0.7f, FadeIn = 0.1f, FadeOut = 0.7f,
            },
        ],
        AirKind.Leaves =>
        [
            Floating(Figure.Shard, 1.1f, [0x7FA860, 0xA8B860, 0x5E9068], (0.08f, 0.15f), 4f) with
            {
                Offset = new Vector3(0f, 2f, 0f), Radius = (0f, 1.1f), Speed = (-0.55f, -0.35f), Cone = 40f, Spin = (-200f, 200f),
                PicksColor = true, IsLight = false,
            },
        ],
        AirKind.Sparks =>
        [
            Sparks(7, [White, 0xFFE9A8, Amber], (0.1f, 0.22f), (0.9f, 2.2f), 0.5f) with { Every = 3.7f, Gravity = 4f },
            Flash(0xFFE3A0, 1.6f, 0.12f, 0.6f) with { Every = 3.7f },
        ],

        AirKind.Breeze => [Blowing(2.2f, [0xFFF4DC], (0.05f, 0.09f), 1.8f)],
        AirKind.Mist => [.. Banks(0xF8D0D0, 0.45f), Blowing(1.6f, [0xFFE0D0], (0.05f, 0.09f), 1.1f)],
        AirKind.Sand =>
        [
            Blowing(16f, [0xFFE0A0, 0xE8C080], (0.5f, 1.2f), 9f) with
            {
                Figure = Figure.Needle, Thickness = 0.03f, FollowsFlight = true, Opacity = 0.5f,
            },
            Blowing(0.7f, [0xF0C880], (3f, 5f), 3f) with { Opacity = 0.09f },
        ],
        AirKind.Moths => [Floating(Figure.Glow, 3f, [0xFFF0B0], (0.07f, 0.13f), 3.5f) with { Radius = (3f, FieldRadius), Cone = 85f }],
        AirKind.Storm =>
        [
            Blowing(14f, [0xD8C8FF], (0.4f, 0.9f), 10f) with
            {
                Figure = Figure.Needle, Thickness = 0.03f, FollowsFlight = true, Opacity = 0.4f,
            },
            Lightning(9.7f, 2f),
            Lightning(9.7f, 2.25f),
            Lightning(23f, 8f),
        ],
        AirKind.Rain =>
        [
            new Emitter(Figure.Needle)
            {
                // The negative speed turns the upward flight into a fall. Height, speed and life
                // belong together: from 5 units up, 12 to 15 units a second for 0.38 seconds make
                // 4.6 to 5.7 units, so drops end about at the ground. Change one and they stop in
                // the air or run on below it. About 32 are alive at once (85 × 0.38).
                Count = 0, Rate = 85f, Colors = [0xD8ECF4], Size = (0.5f, 0.9f), Thickness = 0.03f, Offset = new Vector3(0f, 5f, 0f),
                Radius = (0f, FieldRadius), Flight = Flight.Up, Cone = 6f, Speed = (-15f, -12f), Life = 0.38f,
                FollowsFlight = true, Opacity = 0.4f,
            },
            Wave(0xD8ECF4, 0.4f, 0.5f, 0.05f) with
            {
                Count = 0, Rate = 12f, Radius = (0f, FieldRadius), Flight = Flight.Ground, Opacity = 0.35f,
            },
        ],
        AirKind.Fog => Banks(0xE8F0EE, 0.85f),
        AirKind.Spores => [Floating(Figure.Glow, 6f, [0xE8FFB0, 0xC0F0A0], (0.06f, 0.14f), 5f) with { Radius = (0f, FieldRadius) }],
        AirKind.Ash =>
        [
            Floating(Figure.Shard, 7f, [0x5A4A4C, 0x8C7A74, 0xFF9A50], (0.05f, 0.1f), 5f) with
            {
                Offset = new Vector3(0f, 2.5f, 0f), Radius = (0f, FieldRadius), Speed = (-0.6f, -0.3f), Cone = 50f, Spin = (-150f, 150f),
                PicksColor = true, IsLight = false,
            },
        ],
        _ => throw new ArgumentOutOfRangeException(nameof(kind)),
    };

    /// <summary>
    /// The base for whatever drifts. With a Count of 0 nothing bursts out at the start, and about
    /// perSecond × seconds pieces are alive once it has run for a while: 6 spores a second for 5
    /// seconds make 30. Raising either number costs as much as raising the other. The fades are
    /// shares of the life, 0.35 and 0.5, which leaves 0.15 at full strength; an arm that lengthens
    /// one should keep their sum within 1.
    /// </summary>
    private static Emitter Floating(Figure figure, float perSecond, uint[] colors, Spread size, float seconds) => new(figure)
    {
        Count = 0,
        Rate = perSecond,
        Colors = colors,
        Size = size,
        Life = seconds,
        Flight = Flight.Up,
        Cone = 20f,
        Speed = (0.2f, 0.45f),
        Radius = (0f, 1.8f),
        IsLight = true,
        FadeIn = 0.35f,
        FadeOut = 0.5f,
    };

    /// <summary>
    /// Shards that live 2 seconds and climb 0.6 to 1.5 units in each, so they end some 1.2 to 3
    /// units up. The radius only says how far from the middle they start: 0.3 keeps them in a
    /// furnace's mouth, 1.6 spreads them over lava.
    /// </summary>
    private static Emitter Sparkling(float perSecond, float radius) =>
        Floating(Figure.Shard, perSecond, [0xFFD65C, 0xFF8A2B], (0.05f, 0.11f), 2f) with
        {
            Radius = (0f, radius),
            Speed = (0.6f, 1.5f),
            Spin = (-300f, 300f),
            PicksColor = true,
            FadeIn = 0.1f,
        };

    /// <summary>A fire's light is never quite the same.</summary>
    private static Emitter Flickering(uint color, float radius) => new(Figure.Light)
    {
        Colors = [color],
        Size = (radius * 0.8f, radius * 1.1f),
        Every = 0.23f,
        Life = (0.3f, 0.6f),
        FadeIn = 0.4f,
        FadeOut = 0.5f,
        Opacity = 0.15f,
        IsCarried = true,
    };

    /// <summary>From the left over the whole field.</summary>
    private static Emitter Blowing(float perSecond, uint[] colors, Spread size, float speed) =>
        Floating(Figure.Glow, perSecond, colors, size, 1f) with
        {
            Flight = Flight.Ground,
            Radius = (0f, FieldRadius),
            Speed = (0f, speed * 0.2f),
            Wind = new Vector3(speed, 0.05f * speed, 0f),
            Life = FieldRadius / speed,
            PicksColor = true,
            FadeIn = 0.2f,
            FadeOut = 0.3f,
            Opacity = 0.5f,
        };

    /// <summary>Behind the field and before it, never over the fighters.</summary>
    private static Emitter[] Banks(uint color, float opacity)
    {
        // The range starts further out on the negative side because the puffs drift forward: in 12
        // seconds they cover 2.4 to 6 units. At 0.9 a second about 11 hang in each bank, so they
        // overlap into one layer. It takes that long to fill, too, as it starts with none.
        var bank = Floating(Figure.Glow, 0.9f, [color], (4f, 8f), 12f) with
        {
            Flight = Flight.Forward,
            Radius = (-11f, 9f),
            Speed = (0.2f, 0.5f),
            Thickness = 0.4f,
            Opacity = opacity,
            IsLight = false,
        };
        // Both banks share every value but their place. The gap between the two depths is what
        // keeps the fighters clear, so bring them closer only with smaller puffs.
        return [bank with { Offset = new Vector3(0f, 0.3f, 5.4f) }, bank with { Offset = new Vector3(0f, 0f, -5.6f) }];
    }

    /// <summary>
    /// One stroke lights the whole battlefield: its radius of 30 is three times that of the field,
    /// so the offset doesn't leave a corner dark. Flash multiplies the 0.5 by LightStrength, which
    /// gives an opacity of 0.275. The first stroke waits for the delay, and the others follow at
    /// the interval.
    /// </summary>
    private static Emitter Lightning(float every, float first) =>
        Flash(0xD8D0FF, 30f, 0.2f, 0.5f) with { Every = every, Delay = first, Offset = new Vector3(0f, 3f, 2f) };
}
