/*
 * Puts single emitters together into whole things such as a landing, a muzzle flash, a hit or a
 * healing. Methods mostly take the blocks of the same partial class, scale them by a size from the
 * caller and return them as a new array; where pieces differ little, one local emitter serves as a
 * pattern that is copied by with. Parts start together unless they carry a Delay, and Later pushes
 * a finished array back as a whole. Spokes and Wreath give one emitter each, of a form that
 * Discharge takes as its lightning.
 */
namespace Quarnel;

/// <summary>Several emitters that make one thing.</summary>
internal static partial class EffectKit
{
    /// <summary>
    /// Adds to the delay that each emitter has already, so the rhythm within a group is kept: the
    /// cells of a shield at 0, 0.03 and 0.05 seconds, put off by 0.2, come at 0.2, 0.23 and 0.25.
    /// The array passed in stays as it was, and calls can be nested, their times adding up.
    /// </summary>
    public static Emitter[] Later(float seconds, Emitter[] emitters) => Array.ConvertAll(
        emitters, emitter => emitter with { Delay = emitter.Delay + seconds });

    /// <summary>
    /// The size scales light, wave and dust, with the dust's speed, but neither the times nor the
    /// splinters. The dust's inner radius is a fixed 0.2 and its outer one half the size, so the
    /// two meet at a size of 0.4 and the range needs more than that.
    /// </summary>
    public static Emitter[] Landing(float size) =>
    [
        Flash(0xFFE3B8, 2f * size, 0.2f, 0.4f),
        Wave(Bone, 3f * size, 0.35f) with { Opacity = 0.7f },
        new Emitter(Figure.Ball)
        {
            Count = 16,
            Colors = Dust,
            Size = (0.25f * size, 0.5f * size),
            Flight = Flight.Ground,
            Radius = (0.2f, 0.5f * size),
            Speed = (2f * size, 3.5f * size),
            Drag = 5f,
            Gravity = -0.6f,
            Life = (0.4f, 0.7f),
            Growth = Swelling,
            IsEven = true,
            IsShaded = true,
            Opacity = 0.75f,
            FadeOut = 0.6f,
        },
        Splinters(8, [0x6E7563, 0x8E866F], (0.08f, 0.16f), (2f, 4f)),
    ];

    /// <summary>
    /// The edge goes to the outer star alone; the core lies within it and has none.
    /// </summary>
    public static Emitter[] Muzzle(uint color, uint core, float edge = 0f)
    {
        // The star shrinks away instead of fading, and is gone before the glow. The core's largest
        // size, 0.42, is below the outer star's smallest, 0.58, so whatever sizes are drawn, a
        // coloured border shows around it.
        var ray = new Emitter(Figure.Star) { Life = 0.07f, FadeOut = 0f, Growth = Shrinking, IsInFront = true };
        return
        [
            Flash(color, 1.5f, 0.08f, 0.4f),
            Glow(color, 1.25f, 0.1f, 0.8f) with { Offset = new Vector3(0.15f, 0f, 0f) },
            ray with { Colors = [color], Size = (0.58f, 0.68f), Edge = edge },
            ray with { Colors = [core], Size = (0.36f, 0.42f) },
        ];
    }

    /// <summary>
    /// The number changes only how many sparks fly. They live 0.12 to 0.2 seconds and so outlast
    /// the star, which is gone after 0.1.
    /// </summary>
    public static Emitter[] Hit(int sparks)
    {
        // Turned by any angle, so that hits in quick succession don't show the same star. Its two
        // copies differ in colour and size only, the pale one inside.
        var star = new Emitter(Figure.Spangle) { Life = 0.1f, Angle = (0f, 360f), FadeOut = 0f, Growth = Shrinking, IsInFront = true };
        return
        [
            Flash(0xFFA030, 1.2f, 0.1f, 0.4f),
            Glow(Amber, 0.9f, 0.12f),
            Sparks(sparks, [White, 0xFFD65C, 0xFFA030], (0.22f, 0.42f), (2.5f, 5f), 0.2f) with { IsInFront = true },
            star with { Colors = [0xFFA030], Size = 0.46f },
            star with { Colors = [White, 0xFFF3B0], Size = 0.3f },
        ];
    }

    /// <summary>Four rays of light.</summary>
    public static Emitter[] Cross(uint color, float size, float seconds, float angle = 0f)
    {
        // Each beam runs through the middle and makes two of the four rays, so two copies are
        // enough.
        var ray = new Emitter(Figure.Beam)
        {
            Colors = [color],
            Size = size,
            Thickness = 0.09f,
            IsLight = true,
            Life = seconds,
            FadeOut = 0.6f,
            Growth = Shrinking,
        };
        // The second beam is always square to the first and shorter: a size of 2 at 45 degrees
        // gives one of 2 at 45 and one of 1.4 at 135.
        return [ray with { Angle = angle }, ray with { Angle = angle + 90f, Size = size * 0.7f }];
    }

    /// <summary>Lightning within a circle that many units wide, and the way it takes.</summary>
    public static Emitter[] Discharge(float wide, params Emitter[] lightning) =>
    [
        Flash(Spark, wide * 0.7f, 0.25f, 0.8f),
        Glow(Spark, wide * 0.5f, 0.22f, 0.7f),
        .. lightning,
        Sparks(8, [White, PaleSpark, Spark], (wide * 0.04f, wide * 0.08f), (wide * 0.8f, wide * 1.5f), 0.25f),
    ];

    /// <summary>Bolts from the middle to the rim.</summary>
    public static Emitter Spokes(int count, float wide) => Bolts(count, (wide * 0.38f, wide * 0.5f), 0.2f) with
    {
        Angle = 0f,
        Radius = wide * 0.25f,
        IsEven = true,
        FollowsFlight = true,
        Thickness = 0.35f,
        Line = 0.09f,
    };

    /// <summary>Bolts that join hands along the rim.</summary>
    public static Emitter Wreath(float wide) =>
        Spokes(8, wide) with { Angle = 90f, Radius = wide * 0.42f, Size = wide * 0.35f, Thickness = 0.3f };

    /// <summary>Ground on which something helps the squad, that many units wide, with what moves on it.</summary>
    public static Emitter[] Field(float wide, uint color, Emitter inside) =>
    [
        Ground(color, 0.1f) with { Size = wide },
        Rim(Lime, wide),
        Wave(color, wide, 1.1f, 0.03f) with { Every = 1f, Opacity = 0.4f, IsCarried = true },
        inside,
    ];

    /// <summary>Three cells of a shield, at a hit or when it is switched on.</summary>
    public static Emitter[] Cells(float size)
    {
        // It snaps from 0.7 to its full size within 0.075 seconds, then hardly grows while it
        // fades.
        var cell = new Emitter(Figure.Hexagon)
        {
            Colors = [PaleSpark],
            Size = 0.5f * size,
            Line = 0.07f,
            IsInFront = true,
            Life = 0.25f,
            FadeOut = 0.5f,
            IsCarried = true,
            Growth = new Curve((0f, 0.7f), (0.3f, 1f), (1f, 1.05f)),
        };
        // The offsets are multiplied by the size like the cells themselves, so the column keeps
        // its spacing at any scale. The small delays let the middle cell light up first, then the
        // upper, then the lower.
        return
        [
            Glow(Spark, 1.5f * size, 0.25f) with { IsCarried = true, IsInFront = true },
            cell,
            cell with { Offset = new Vector3(0.05f, 0.44f, 0f) * size, Delay = 0.03f },
            cell with { Offset = new Vector3(0.05f, -0.44f, 0f) * size, Delay = 0.05f },
        ];
    }

    /// <summary>Fire that holds on to something as wide as twice the radius.</summary>
    public static Emitter[] Flames(float perSecond, float radius) =>
    [
        Aura(Figure.Light, 0xFF8A2B, 1.3f + radius, 0.45f),
        Tongues(perSecond, radius, (0.45f, 0.75f)).AsSign() with { Count = 2, Speed = (0.2f, 0.7f), Edge = EdgeWidth / 2f },
    ];

    /// <summary>
    /// The last colour also tints the flash and the ring, so the array must hold at least one, or
    /// the index throws. The size sets the ring's width and how far out the signs start, but not
    /// how large they are. The ring's own curve replaces that of Wave: it opens at half its width
    /// and is full after 0.3 seconds.
    /// </summary>
    public static Emitter[] Healing(int signs, float size, uint[] colors) =>
    [
        Flash(colors[^1], size, 0.5f, 0.4f),
        Wave(colors[^1], size, 0.6f, 0.12f) with { IsCarried = true, Growth = new Curve((0f, 0.5f), (0.5f, 1f), (1f, 1.05f)) },
        new Emitter(Figure.Plus)
        {
            Count = signs,
            Colors = colors,
            Size = (0.2f, 0.3f),
            Edge = EdgeWidth * 0.7f,
            IsInFront = true,
            Flight = Flight.Up,
            Radius = (0.1f * size, 0.33f * size),
            Speed = (1f, 1.5f),
            Drag = 1f,
            Life = (0.45f, 0.7f),
            Growth = Popping,
            IsEven = true,
            IsCarried = true,
            FadeOut = 0f,
        },
    ];
}
