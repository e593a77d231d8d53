namespace Quarnel;

/// <summary>
/// What bursts is known by its shape, as it is by its sound: fuel billows, a grenade throws steel, a shell throws earth, a rocket's
/// fire rolls up. All reach equally far, for the wave on the ground tells whom they hurt.
/// </summary>
internal static partial class EffectKit
{
    /// <summary>A heap of balls, hottest in its heart, with dark ones behind and a few that are thrown out of it.</summary>
    public static Emitter[] Blast(uint[] hot, uint light)
    {
        var fire = new Emitter(Figure.Ball)
        {
            Growth = Billowing,
            FadeOut = 0.3f,
            Angle = (0f, 360f),
            Drag = 5f,
            Speed = (0.3f, 1.1f),
            IsEven = true,
            Offset = BlastMiddle,
        };
        return
        [
            .. Shock(hot, light),
            Puffs(12, Smoke, (0.7f, 1.25f), 0.8f, 1.25f) with { Offset = new Vector3(0f, 0.8f, 0.2f), Opacity = 0.85f, FadeIn = 0.3f },
            Needles(17, hot, (0.9f, 1.5f), (4f, 7f)),
            fire with
            {
                Count = 6, Colors = [hot[3], hot[3], hot[4], Smoke[2]], Size = (0.5f, 1.05f), Radius = (0.4f, 0.75f), Life = (0.3f, 0.44f),
            },
            fire with
            {
                Count = 5,
                Colors = [hot[1], hot[2], hot[4], Smoke[2]],
                Size = (0.55f, 1f),
                Radius = (0.3f, 0.62f),
                Gravity = -5f,
                Life = (0.24f, 0.36f),
            },
            fire with
            {
                Count = 3, Colors = [hot[0], hot[1], hot[3], hot[4]], Size = (0.6f, 0.85f), Radius = (0.15f, 0.35f), Life = (0.26f, 0.36f),
            },
            fire with { Colors = [White, hot[0], hot[1]], Size = 0.7f, Radius = 0.12f, Life = 0.24f },
            fire with
            {
                Count = 5, Colors = hot[1..], Size = (0.18f, 0.36f), Radius = 0.7f, Speed = (3f, 6f),
                Life = (0.3f, 0.42f), Growth = Popping,
            },
            Splinters(9, [Ash], (0.08f, 0.18f), (3f, 6f)) with { Offset = new Vector3(0f, 0.3f, 0f), Radius = (0.7f, 1.1f) },
        ];
    }

    /// <summary>Hardly any fire: a white star, a crown of splinters and a ring of pale smoke.</summary>
    public static Emitter[] SteelBlast(uint[] hot, uint light) =>
    [
        .. Shock(hot, light),
        new Emitter(Figure.Ball)
        {
            Count = 13,
            Colors = [0xE6DCC8, 0xB4A898, 0x8A8078],
            Size = (0.4f, 0.75f),
            Radius = (0.5f, 0.7f),
            Speed = (3f, 4.4f),
            Drag = 5f,
            Life = (0.4f, 0.65f),
            Offset = BlastMiddle,
            IsEven = true,
            IsShaded = true,
            Growth = Swelling,
            Opacity = 0.8f,
            FadeOut = 0.7f,
        },
        Burn(hot, 3.3f) with { Colors = [hot[2], hot[3]], Life = 0.16f },
        Burn(hot, 2.2f),
        Needles(26, hot, (0.7f, 1.9f), (9f, 15f)),
        Splinters(14, [Ash, 0x66707D], (0.1f, 0.22f), (5f, 9f)) with { Offset = BlastMiddle },
    ];

    /// <summary>Struck into the ground: it stands up as a pillar of soil, over a skirt of dust.</summary>
    public static Emitter[] EarthBlast(uint[] hot, uint light)
    {
        var soil = new Emitter(Figure.Ball)
        {
            Colors = [0x4E4038, 0x6A5C50, 0x7C7468],
            Flight = Flight.Up,
            Gravity = 28f,
            IsEven = true,
            IsShaded = true,
            Growth = Crumbling,
            FadeOut = 0.5f,
        };
        return
        [
            .. Shock(hot, light),
            BlownDust(16, (0.45f, 0.85f), (4f, 6.5f)),
            soil with { Count = 9, Size = (0.4f, 0.65f), Cone = 26f, Radius = (0f, 0.5f), Speed = (4f, 8f), Life = (0.4f, 0.6f) },
            soil with { Count = 18, Size = (0.35f, 0.75f), Cone = 7f, Radius = (0f, 0.45f), Speed = (6f, 16f), Life = (0.6f, 0.9f) },
            soil with
            {
                Count = 8, Colors = [hot[0], hot[1], hot[3], hot[4]], Size = (0.5f, 0.85f), Cone = 24f, Radius = (0.1f, 0.6f), Speed = (2f, 4f),
                Life = (0.25f, 0.4f), Gravity = 5f, IsShaded = false, Growth = Billowing,
            },
            Burn(hot, 2.4f),
            Splinters(13, [0x4A3A32, Ash, 0x6E5642], (0.12f, 0.3f), (6f, 11f)),
        ];
    }

    /// <summary>A ball of fire that rolls up on a stalk, and blackens.</summary>
    public static Emitter[] RocketBlast(uint[] hot, uint light)
    {
        var fire = new Emitter(Figure.Ball) { Flight = Flight.Up, Drag = 3.5f, IsEven = true, Growth = Billowing, FadeOut = 0.3f };
        var head = fire with { Count = 9, Size = (0.6f, 1.05f), Cone = 17f, Radius = (0.25f, 0.65f), Speed = (6.5f, 8f), Life = (0.5f, 0.8f) };
        return
        [
            .. Shock(hot, light),
            fire with
            {
                Count = 9, Colors = [hot[1], hot[3], 0x6A5A58, 0x5E5058], Size = (0.35f, 0.6f), Cone = 5f, Radius = (0f, 0.15f), Speed = (0.5f, 6f),
                Life = (0.5f, 0.75f),
            },
            head with { Colors = [hot[1], hot[2], hot[3], hot[4], 0x4A3F46] },
            head with { Count = 4, Colors = [White, hot[0], hot[1], hot[3]], Size = (0.5f, 0.8f), Radius = (0f, 0.3f), Life = (0.3f, 0.45f) },
            Burn(hot, 1.8f),
            Needles(9, hot, (0.7f, 1.2f), (4f, 7f)),
        ];
    }

    /// <summary>Light, and the wave that shows how far it reaches.</summary>
    private static Emitter[] Shock(uint[] hot, uint light) =>
    [
        Flash(light, 4.2f, 0.35f),
        Glow(light, 4.2f, 0.3f, 0.9f) with { Offset = BlastMiddle },
        Wave(hot[1], 5.4f, 0.4f, 0.045f) with { Colors = [hot[1], hot[2]] },
    ];

    /// <summary>Too bright to have a shape: the first moment of whatever bursts hard.</summary>
    private static Emitter Burn(uint[] hot, float size) => new(Figure.Scorch)
    {
        Colors = [White, hot[0]],
        Size = size,
        Life = 0.13f,
        Angle = (0f, 360f),
        Offset = BlastMiddle,
        Growth = Popping,
        FadeOut = 0f,
    };

    private static Emitter Needles(int count, uint[] hot, Spread length, Spread speed) => new(Figure.Needle)
    {
        Count = count,
        Colors = [hot[0], hot[1]],
        Size = length,
        Thickness = 0.055f,
        Radius = (0.7f, 0.9f),
        Speed = speed,
        Drag = 7f,
        Life = (0.16f, 0.26f),
        Offset = BlastMiddle,
        FollowsFlight = true,
        IsEven = true,
        Growth = Popping,
        FadeOut = 0f,
    };
}
