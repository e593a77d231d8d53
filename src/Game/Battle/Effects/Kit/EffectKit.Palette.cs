namespace Quarnel;

/// <summary>Colours and courses. Lime is ours, red theirs, violet the void's; cyan is electricity and shields.</summary>
internal static partial class EffectKit
{
    public static readonly Vector3 BlastMiddle = new(0f, 0.55f, 0f);

    public const uint White = 0xFFFFFF;
    public const uint Lime = 0x96FF1E;
    public const uint PaleLime = 0xD8FF9E;
    public const uint Spark = 0x59D7FF;
    public const uint PaleSpark = 0xB8F4FF;
    public const uint Amber = 0xFFB23E;
    public const uint Red = 0xFF3A2A;

    /// <summary>Opaque and with an edge, it marks what hurts the squad and nothing else.</summary>
    public const uint Danger = 0xFF2A3A;

    public const uint Violet = 0xB96BFF;
    public const uint Bone = 0xEDE3CB;
    public const uint Ash = 0x3B3440;

    /// <summary>From the middle of a fire outwards, and from its first moment to its last.</summary>
    public static readonly uint[] Fire = [0xFFF6C8, 0xFFD65C, 0xFFA030, 0xF26A1E, 0xB53A1E];

    public static readonly uint[] Electric = [0xE8FBFF, 0x9BE9FF, Spark, 0x2A8FD0, 0x1E4F8E];
    public static readonly uint[] Abyss = [0xF6E9FF, 0xD9A8FF, Violet, 0x7A3FB0, 0x3B2562];
    public static readonly uint[] Blood = [0xFF9A8A, 0xF04A3C, 0xC02434, 0x8E1F2F, 0x571A33];

    /// <summary>Our poison, from its fumes to its dregs. The void's is violet.</summary>
    public static readonly uint[] Acid = [0xF2F08A, 0xC9C426, 0x7A7A16, 0x33360F];

    public static readonly uint[] Smoke = [0xA0826E, 0x7A665F, 0x5E5058];
    public static readonly uint[] Dust = [0xA39B82, 0x8E866F, 0x77705E];

    /// <summary>There at once, then smaller and smaller.</summary>
    public static readonly Curve Shrinking = new((0f, 1f), (0.4f, 0.85f), (1f, 0f));

    /// <summary>Bursts open, then shrinks.</summary>
    public static readonly Curve Popping = new((0f, 0.3f), (0.2f, 1f), (0.55f, 0.9f), (1f, 0f));

    /// <summary>Bursts open, and stays a heap until it has burnt out.</summary>
    public static readonly Curve Billowing = new((0f, 0.3f), (0.18f, 1f), (0.75f, 1.02f), (1f, 0.75f));

    /// <summary>Thrown up whole, and less and less of it comes down.</summary>
    public static readonly Curve Crumbling = new((0f, 0.5f), (0.25f, 1f), (0.5f, 0.85f), (1f, 0.2f));

    /// <summary>Spreads fast, then slower.</summary>
    public static readonly Curve Spreading = new((0f, 0.1f), (0.3f, 0.65f), (1f, 1f));

    /// <summary>Whole by the middle of its life, where what lasts stays.</summary>
    public static readonly Curve Flooding = new((0f, 0.3f), (0.2f, 0.85f), (0.5f, 1f), (1f, 1f));

    /// <summary>Draws together, faster and faster.</summary>
    public static readonly Curve Closing = new((0f, 1f), (0.6f, 0.7f), (1f, 0.05f));

    /// <summary>Swells up like smoke and thins out.</summary>
    public static readonly Curve Swelling = new((0f, 0.4f), (0.35f, 1f), (1f, 0.75f));

    /// <summary>A little too large at first, which makes it hit.</summary>
    public static readonly Curve Stamping = new((0f, 1.7f), (0.12f, 0.9f), (0.2f, 1f), (1f, 1f));
}
