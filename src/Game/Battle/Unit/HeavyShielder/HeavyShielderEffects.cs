/*
 * Builds the looks of his effects from emitters, each under the template name that gameplay code
 * spawns it by. Most methods hand their emitters to Show and the two blasts to Explode, with
 * EffectKit giving the common shapes and colours, which a with expression then copies and adjusts.
 * The shotgun and the bash look along x and clear FixScaleRotation, because whoever spawns them
 * turns them. Some sizes are a contract with other code: ShieldFieldRunner takes both of its
 * fields to be drawn five units wide and scales from that, so a new width here needs a new
 * DrawnDiameter there.
 */
using static Quarnel.EffectKit;

namespace Quarnel;

/// <summary>The heavy shielder's shield, fields and flying armour.</summary>
internal static class HeavyShielderEffects
{
    /// <summary>Everything within a right angle; looks along x. Turned on the ground.</summary>
    [Template("effect_shotgunmod")]
    private static void BuildShotgun(GameObject effect) => Show(
        effect,
        Flash(Amber, 2.4f, 0.12f, 0.8f),
        Glow(0xFFA030, 2.2f, 0.14f) with { Offset = new Vector3(0.5f, 0f, 0f) },
        new Emitter(Figure.Needle)
        {
            Count = 16,
            Colors = [White, 0xFFE9A0, 0xFFD65C],
            PicksColor = true,
            Size = (0.9f, 1.7f),
            Thickness = 0.06f,
            Flight = Flight.Forward,
            Cone = 42f,
            Offset = new Vector3(0.3f, 0f, 0f),
            Speed = (10f, 17f),
            Drag = 4f,
            Life = (0.12f, 0.2f),
            FollowsFlight = true,
            FadeOut = 0.3f,
        },
        new Emitter(Figure.Ball)
        {
            Count = 9,
            Colors = Smoke,
            Size = (0.2f, 0.4f),
            Flight = Flight.Forward,
            Cone = 38f,
            Offset = new Vector3(0.35f, 0f, 0f),
            Speed = (1.5f, 4f),
            Drag = 6f,
            Life = (0.25f, 0.45f),
            Growth = Swelling,
            Opacity = 0.6f,
            FadeOut = 0.6f,
            IsShaded = true,
        },
        new Emitter(Figure.Star)
        {
            Colors = [0xFFF3B0],
            Size = 0.8f,
            Life = 0.07f,
            Offset = new Vector3(0.3f, 0f, 0f),
            Growth = Shrinking,
            FadeOut = 0f,
        })
        .FixScaleRotation = false;

    /// <summary>The thrust of the bash; looks along x. Turned on the ground.</summary>
    [Template("effect_shieldbash")]
    private static void BuildBash(GameObject effect) => Show(
        effect,
        Flash(Spark, 2f, 0.2f, 0.6f) with { Offset = new Vector3(1f, 0f, 0f) },
        BashFront(2.6f, 9f, [White, Spark]),
        BashFront(2.1f, 6f, [PaleSpark, Spark]),
        BashFront(1.6f, 3f, [Spark, 0x2A8FD0]),
        Sparks(12, [White, PaleSpark, Spark], (0.4f, 0.9f), (6f, 11f), 0.2f) with
        {
            Flight = Flight.Forward,
            Cone = 28f,
            Offset = new Vector3(0.5f, 0f, 0f),
        })
        .FixScaleRotation = false;

    /// <summary>One turn of the whirling plates; one unit wide.</summary>
    [Template("effect_flyingexplosivearmor_whirl")]
    private static void BuildWhirl(GameObject effect) => Show(
        effect,
        new Emitter(Figure.Crescent)
        {
            Count = 3,
            Colors = [PaleSpark, Spark],
            Size = (0.7f, 1f),
            Line = 0.04f,
            Angle = (0f, 360f),
            Spin = 900f,
            Life = 0.35f,
            FadeOut = 0.6f,
            IsFlat = true,
        });

    /// <summary>
    /// BarrierShockerRunner spawns this once for each shield that goes up, at his middle and
    /// without a scale, so it shows at the size given here and doesn't follow the module's search
    /// radius. The halo is the usual one with only its figure and its light changed; colour, size,
    /// life and line stay as passed to Halo, so the hexagon keeps in step with the six spokes
    /// inside it.
    /// </summary>
    [Template("effect_barriershocker")]
    private static void BuildBarrierShock(GameObject effect) => Show(
        effect, Discharge(4f, Spokes(6, 4f), Halo(PaleSpark, 4.2f, 0.3f, 0.015f) with { Figure = Figure.Hexagon, IsLight = false }));

    /// <summary>The shield turns into a storm of cells around its bearer.</summary>
    [Template("effect_shieldstorm")]
    private static void BuildShieldStorm(GameObject effect) => Show(
        effect,
        Flash(Spark, 2.6f, 0.8f, 0.6f),
        Wave(PaleSpark, 5f, 0.45f, 0.07f) with { Every = 0.2f, Duration = 0.7f, IsCarried = true, Offset = new Vector3(0f, -0.5f, 0f) },
        new Emitter(Figure.Hexagon)
        {
            Count = 0,
            Rate = 42f,
            Duration = 0.7f,
            Colors = [White, PaleSpark, Spark],
            PicksColor = true,
            Size = (0.22f, 0.5f),
            Line = 0.1f,
            Radius = (0.4f, 0.9f),
            Speed = (2.5f, 5f),
            Drag = 3f,
            Spin = (-500f, 500f),
            Life = (0.25f, 0.45f),
            Growth = Popping,
            FadeOut = 0f,
            IsCarried = true,
        },
        new Emitter(Figure.Crescent)
        {
            Count = 3,
            Every = 0.14f,
            Duration = 0.7f,
            Colors = [PaleSpark],
            Size = (2.4f, 3.4f),
            Line = 0.06f,
            Angle = (0f, 360f),
            Spin = 900f,
            Life = 0.2f,
            FadeOut = 0.4f,
            IsCarried = true,
        });

    /// <summary>A thorned ring, then the pull after a second.</summary>
    [Template("effect_hypermagneticshield")]
    private static void BuildHyperShield(GameObject effect)
    {
        // Kept in a variable because the closing ring below is a copy of it. A new ring comes
        // every 0.22 seconds for one second and each lives for 0.55, so two or three overlap at a
        // time and the field seems to tighten without a break. With a Life below Every there would
        // be gaps between them.
        var ring = new Emitter(Figure.Ring)
        {
            Colors = [0x2A8FD0, Spark],
            Size = 7f,
            Line = 0.025f,
            Life = 0.55f,
            Every = 0.22f,
            Duration = 1f,
            IsFlat = true,
            IsLight = true,
            IsCarried = true,
            Growth = Closing,
            FadeIn = 0.25f,
            FadeOut = 0.1f,
        };
        // The times lead up to the pull. The copied ring sets Every to zero so that it comes once,
        // at 0.95 seconds, just as the repeated rings stop, and is gone by about 1.3; it still
        // closes in, since Growth is copied too. The chevrons start 3.2 from the middle and have a
        // negative speed, so they move inwards: 4.5 times 0.45 is about 2 units, which leaves them
        // some 1.2 short of the middle. The drawn sparks begin at 0.85, a little before the ring.
        // Move one of these times and the others have to move with it.
        Show(
            effect,
            Flash(Spark, 3f, 1.4f, 0.6f),
            ring,
            ring with { Every = 0f, Size = 6.4f, Line = 0.06f, Delay = 0.95f, Life = 0.35f, Colors = [Spark, PaleSpark] },
            new Emitter(Figure.Chevron)
            {
                Count = 10,
                Every = 0.4f,
                Duration = 1f,
                Colors = [PaleSpark, Spark],
                Size = 0.5f,
                Edge = EdgeWidth,
                Flight = Flight.Ground,
                Radius = 3.2f,
                Speed = -4.5f,
                Angle = 180f,
                Life = 0.45f,
                FollowsFlight = true,
                IsEven = true,
                IsFlat = true,
                IsCarried = true,
            },
            Drawn(46, [White, PaleSpark, Spark], 3f, 0.35f, 0.5f) with
            {
                Delay = 0.85f,
                Flight = Flight.Ground,
                Offset = new Vector3(0f, 0.4f, 0f),
            },
            Bolts(2, (1f, 1.8f), 0.12f) with { Every = 0.2f, Duration = 1.2f, Offset = new Vector3(0f, 0.6f, 0f), IsCarried = true });
    }

    /// <summary>The ground the shield weakens attackers on; five units wide.</summary>
    [Template("effect_magneticshield")]
    private static void BuildMagneticField(GameObject effect) => Show(
        effect,
        Field(
            5f,
            0x7A8CFF,
            Bolts(1, (0.6f, 1.1f), 0.1f, 0xC8D0FF) with
            {
                Every = 0.35f,
                Radius = (0.8f, 2.2f),
                Flight = Flight.Ground,
                IsCarried = true,
            }));

    /// <summary>The ground on which the shield covers its friends too.</summary>
    [Template("effect_antidamagefield")]
    private static void BuildCoverField(GameObject effect) => Show(
        effect,
        Field(
            5f,
            Spark,
            Rising(Figure.Hexagon, 7f, [PaleSpark, Spark], (0.16f, 0.26f), 0.7f) with
            {
                Radius = (0.4f, 2.2f),
                Line = 0.1f,
                Speed = (0.5f, 0.9f),
            }));

    /// <summary>
    /// The pistol shot puts this on him once per shot, after all its victims have been hit, and not
    /// once for each of them. It runs in two beats: the flash, the glow, the closing halo and the
    /// drawn sparks pull inwards first, and the cells follow 0.2 seconds later. Later and Cells
    /// give several emitters, hence the spread inside a list in place of plain arguments.
    /// </summary>
    [Template("effect_energyreactor_shieldrebound")]
    private static void BuildRebound(GameObject effect) => Show(
        effect,
        [
            Flash(Spark, 1.8f, 0.4f, 0.7f),
            Glow(Spark, 2f, 0.4f, 0.7f),
            Halo(PaleSpark, 2.2f, 0.4f, 0.1f) with { Growth = Closing, IsCarried = true },
            .. Later(0.2f, Cells(1.25f)),
            Drawn(50, [White, Spark], 1.6f, 0.25f, 0.2f),
        ]);

    /// <summary>A shield as large as a gate comes down.</summary>
    [Template("effect_shieldsmash_godofdestroy")]
    private static void BuildSmash(GameObject effect) => Show(
        effect,
        [
            Flash(0xFFD65C, 4f, 0.4f),
            Glow(0xFFC060, 4f, 0.35f, 0.8f),
            .. Cross(White, 6f, 0.2f),
            Wave(0xFFE9A0, 5.6f, 0.45f, 0.1f),
            new Emitter(Figure.Hexagon)
            {
                Colors = [White, 0xFFD65C],
                Size = 2.4f,
                Line = 0.09f,
                Life = 0.35f,
                FadeOut = 0.5f,
                Growth = Stamping,
            },
            new Emitter(Figure.Hexagon)
            {
                Colors = [0xFFD65C],
                Size = 3.4f,
                Line = 0.04f,
                Life = 0.4f,
                FadeOut = 0.6f,
                Growth = Spreading,
            },
            Splinters(16, [0x8E866F, 0x6E7563, 0x4E4E5C], (0.15f, 0.36f), (4f, 8f)),
            Puffs(10, Dust, (0.35f, 0.65f), 0.9f, 0.7f),
        ]);

    /// <summary>One plate of the flying armour; it circles around the one it guards.</summary>
    [Template("effect_flyingexplosivearmor")]
    private static void BuildFlyingArmour(GameObject effect) => Show(
        effect,
        Aura(Figure.Glow, Spark, 0.8f, 0.5f),
        new Emitter(Figure.Hexagon)
        {
            Colors = [Bone],
            Size = 0.42f,
            Line = 0.24f,
            Life = 0.5f,
            Every = 0.4f,
            FadeIn = 0.1f,
            FadeOut = 0.2f,
            IsCarried = true,
        },
        new Emitter(Figure.Disc)
        {
            Colors = [0x3E9CA8],
            Size = 0.24f,
            Life = 0.5f,
            Every = 0.4f,
            FadeIn = 0.1f,
            FadeOut = 0.2f,
            IsCarried = true,
        },
        new Emitter(Figure.Ball)
        {
            Count = 0,
            Rate = 14f,
            Colors = [White, Spark],
            Size = (0.06f, 0.1f),
            Flight = Flight.Up,
            Cone = 20f,
            Offset = new Vector3(0f, -0.2f, 0f),
            Speed = (-1.4f, -0.8f),
            Life = 0.25f,
        });

    /// <summary>
    /// The splinters have the two colours of the plate in BuildFlyingArmour, Bone for its rim and
    /// 0x3E9CA8 for its core, so that the pieces look like what has just burst. Whoever recolours
    /// the plate should change them here as well. Order in the list is steel blast, cells,
    /// splinters, all given to Explode as one sequence.
    /// </summary>
    [Template("effect_explosion_flyingexplosivearmor")]
    private static void BuildArmourBlast(GameObject effect) => Explode(
        effect, 0.75f, [.. SteelBlast(Fire, 0xFF8A2B), .. Cells(0.8f), Splinters(10, [Bone, 0x3E9CA8], (0.14f, 0.28f), (4f, 7f))]);

    /// <summary>The charge draws in for three seconds, then <c>effect_explosion_magneticexplosion</c> lets go.</summary>
    [Template("effect_explosion_magneticexplosion_charge")]
    private static void BuildMagneticCharge(GameObject effect) => Show(
        effect,
        Aura(Figure.Light, Spark, 1.8f, 0.6f) with { Duration = 2.7f },
        Aura(Figure.Glow, Spark, 1.9f, 0.55f) with { Duration = 2.7f },
        Halo(PaleSpark, 3.4f, 0.6f, 0.07f) with
        {
            Growth = Closing,
            Every = 0.5f,
            Duration = 2.9f,
            IsCarried = true,
            FadeIn = 0.3f,
            FadeOut = 0.1f,
        },
        Drawn(34, [White, PaleSpark, Spark], 1.7f, 0.35f, 2.75f),
        Bolts(1, (0.7f, 1.2f), 0.12f) with { Every = 0.22f, Duration = 2.9f, IsCarried = true });

    /// <summary>
    /// Comes after BuildMagneticCharge, whose auras stop at 2.7 seconds and whose halo and bolts
    /// stop starting anew at 2.9, so the charge has thinned out when this begins. A longer charge
    /// needs those durations changed together. The nine bolts are spaced evenly, not at random, and
    /// begin 0.6 to 1.4 away from the middle, which leaves the core to the blast itself; their
    /// offset is set to BlastMiddle so that they share its height.
    /// </summary>
    [Template("effect_explosion_magneticexplosion")]
    private static void BuildMagneticBlast(GameObject effect) => Explode(
        effect,
        [
            .. Blast(Electric, 0x2A7FB8),
            Wave(Spark, 6.4f, 0.45f, 0.05f),
            Bolts(9, (1.6f, 2.6f), 0.22f) with { Offset = BlastMiddle, Radius = (0.6f, 1.4f), IsEven = true },
        ]);

    /// <summary>
    /// Drawn one unit wide, so the scale it is given is its width on the ground; that is why the
    /// figures look so small here. At a scale of 5, pluses of 0.06 to 0.1 become 0.3 to 0.5. The
    /// edge is thinned to 0.7 of the usual width for the same small figures. Each wave lives for
    /// 1.2 seconds and the next one starts after 0.8, so they overlap by 0.4 and the cloud never
    /// stands still.
    /// </summary>
    [Template("effect_area_drugdustingkit")]
    private static void BuildMedicineCloud(GameObject effect) => Show(
        effect,
        Ground(0xD8FFC8, 0.24f),
        Rim(Lime),
        Wave(PaleLime, 1f, 1.2f, 0.04f) with { Every = 0.8f, Opacity = 0.5f, IsCarried = true },
        Within(Figure.Plus, 9f, [White, PaleLime, Lime], (0.06f, 0.1f), 1f) with { Edge = EdgeWidth * 0.7f });

    /// <summary>
    /// One crescent of the thrust. BuildBash calls this three times, and size and speed fall
    /// together: 2.6 at speed 9, 2.1 at 6, 1.6 at 3. They start at the same spot with the same drag
    /// and life, so the largest runs ahead and the smaller ones trail behind it in order. A small
    /// front with a high speed would run through the larger ones and break the wedge.
    /// </summary>
    private static Emitter BashFront(float size, float speed, uint[] colors) => new(Figure.Crescent)
    {
        Colors = colors,
        Size = size,
        Line = 0.1f,
        Flight = Flight.Forward,
        Speed = speed,
        Drag = 6f,
        Life = 0.36f,
        FadeOut = 0.4f,
        IsInFront = true,
    };
}
