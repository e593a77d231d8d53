namespace Quarnel;

/// <summary>
/// For what lies in an area: all one unit wide. Ours have a thin pale rim, lime where they help the squad and bone where they
/// hurt the enemy. Theirs have none: a <see cref="InGame.DangerZone"/> lies on them.
/// </summary>
internal static partial class EffectKit
{
    public static Emitter Ground(uint color, float opacity) => Lasting(Figure.Disc, color, 1f, opacity) with { IsFlat = true };

    public static Emitter Rim(uint color, float wide = 1f) => Lasting(Figure.Ring, color, wide, 0.95f) with
    {
        Line = 0.016f / MathF.Sqrt(wide),
        IsFlat = true,
    };

    /// <summary>Runs out over the ground and stays.</summary>
    public static Emitter Blot(Figure figure, uint color, float size, float opacity) => Lasting(figure, color, size, opacity) with
    {
        IsFlat = true,
        Growth = Flooding,
    };

    /// <summary>Deep at its shore, with brighter pools in it.</summary>
    public static Emitter[] Puddle(uint deep, uint bright) =>
    [
        Blot(Figure.Puddle, deep, 1f, 0.72f),
        Blot(Figure.Puddle, bright, 1f, 0.85f) with
        {
            Count = 4,
            Size = (0.2f, 0.36f),
            Flight = Flight.Ground,
            Radius = (0.16f, 0.24f),
            IsEven = true,
        },
    ];

    /// <summary>They swell where they lie, and burst.</summary>
    public static Emitter Bubbles(float perSecond, uint[] colors) => Within(Figure.Ring, perSecond, colors, (0.035f, 0.075f), 0.9f) with
    {
        Radius = (0.05f, 0.38f),
        Speed = (0.01f, 0.08f),
        Line = 0.16f,
        Growth = Spreading,
    };

    /// <summary>Figures that rise anywhere in the area.</summary>
    public static Emitter Within(Figure figure, float perSecond, uint[] colors, Spread size, float seconds)
        => Rising(figure, perSecond, colors, size, seconds) with { Radius = (0f, 0.44f), Speed = (0.15f, 0.4f) };

    public static Emitter[] BurningGround(float perSecond) =>
    [
        Blot(Figure.Puddle, 0x2E2226, 0.98f, 0.3f),
        Blot(Figure.Scorch, 0x241A1C, 1.05f, 0.55f),
        Blot(Figure.Puddle, 0x160E12, 0.62f, 0.45f),
        Lasting(Figure.Glow, 0xFF7A20, 1.1f) with { IsFlat = true, IsLight = true },
        Rim(Bone),
        Aura(Figure.Light, 0xFF8A2B, 0.75f, 0.6f),
        Tongues(perSecond * 0.8f, 0.4f, (0.13f, 0.28f)) with { Radius = (0.08f, 0.4f) },
        Within(Figure.Shard, perSecond * 0.25f, [0xFFD65C, 0xFFA030], (0.015f, 0.03f), 0.8f) with { Speed = (0.4f, 0.7f), Spin = 400f },
    ];

    public static Emitter[] ToxicGround() =>
    [
        .. Puddle(Acid[3], Acid[2]),
        Rim(Bone),
        Bubbles(18f, Acid[..2]),
        Within(Figure.Skull, 2.6f, Acid[..2], (0.085f, 0.11f), 1.5f) with
        {
            Count = 1,
            Radius = (0.1f, 0.34f),
            Speed = (0.12f, 0.2f),
            Edge = EdgeWidth,
        },
    ];

    /// <summary>A ring that closes on the point where something of ours will strike.</summary>
    public static Emitter[] Target(uint color, uint pale) =>
    [
        Rim(Bone),
        Lasting(Figure.Chevron, Bone, 0.12f) with
        {
            Count = 4,
            Radius = 0.38f,
            Angle = 180f,
            Flight = Flight.Ground,
            FollowsFlight = true,
            IsEven = true,
            IsFlat = true,
        },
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
