/*
 * Builds the looks of gunfire and blade strikes: muzzle flashes, shots in flight, the aiming line,
 * bullet hits and sword cuts. Each builder fills the GameObject it is handed and carries its
 * effect name in the Template attribute. Bursts pass Emitters to Show, put together from small
 * factories such as Hit, Through, Slash and Muzzle; the lines skip Show and add an Effect and two
 * sprites themselves. Related effects share a factory, so a change to Hit or Through reaches
 * several of them. Cross and Burst also serve the squad effects, and Spark is declared beside the
 * state effects.
 */
using InGame.Effect;
using Quarnel.Engine.World;

namespace Quarnel;

internal static partial class EffectLooks
{
    [Template("effect_muzzle")]
    private static void BuildMuzzle(GameObject effect) => Show(effect, Muzzle(0xFFB23E, 0xFFF3B0));

    /// <summary>
    /// The red and pink return in the enemy's shot and in its bullet's hit, written out again as
    /// hex values, so the three have to be recoloured together.
    /// </summary>
    [Template("effect_muzzle_enemy")]
    private static void BuildEnemyMuzzle(GameObject effect) => Show(effect, Muzzle(0xFF2A4A, 0xFF8A98));

    /// <summary>An empty magazine leaves the gun.</summary>
    [Template("effect_reload")]
    private static void BuildReload(GameObject effect) => Show(
        effect,
        Puffs(3, [0xB9BCAF, 0x8B958F], (0.12f, 0.2f), 0.08f, 0.4f) with { Opacity = 0.5f },
        Splinters(5, [0xFFD65C, 0xBF9A4A], (0.07f, 0.11f), (1.2f, 2.4f)));

    /// <summary>One unit long at scale 1, centred; a shot in flight.</summary>
    [Template("effect_line_shot")]
    private static void BuildShot(GameObject effect) => ShowLine(effect, White, 0xFFA030, 0.07f, 0.42f);

    [Template("effect_line_shot_enemy")]
    private static void BuildEnemyShot(GameObject effect) => ShowLine(effect, 0xFF8A98, 0xFF2A4A, 0.07f, 0.42f);

    /// <summary>From the barrel to what it points at, before a shot that matters.</summary>
    [Template("effect_line_aim")]
    private static void BuildAim(GameObject effect)
    {
        effect.Add(new Effect());
        // The light is 1.05 long around a bar of 1, so it reaches 0.025 past both ends. At 0.35 it
        // stays much fainter than the 0.9 used for a real shot.
        effect.Add(new SpriteView(Figure.Beam) { Size = new Vector2(1.05f, 0.16f), Color = Color.FromHex(Lime, 0.35f), IsLight = true });
        effect.Add(new SpriteView(Figure.Bar) { Size = new Vector2(1f, 0.025f), Color = Color.FromHex(PaleLime, 0.85f) });
    }

    [Template("effect_hit_1")]
    private static void BuildHit(GameObject effect) => Show(effect, Hit(6));

    /// <summary>An enemy's bullet ends.</summary>
    [Template("effect_hit_enemy")]
    private static void BuildEnemyHit(GameObject effect) => Show(
        effect, Glow(0xFF2A4A, 0.9f, 0.14f), Sparks(5, [White, 0xFF8A98, 0xFF2A4A], (0.18f, 0.34f), (2.5f, 4.5f), 0.18f));

    /// <summary>
    /// Gravity makes the drops fall in an arc, which Burst alone does not do. Because they are
    /// balls, Burst gives them no spin; they live 0.35 × 0.65 = 0.23 to 0.35 seconds.
    /// </summary>
    [Template("effect_hit_spit")]
    private static void BuildSpitHit(GameObject effect) => Show(
        effect, Glow(0xFF7A20, 1f, 0.2f, 0.5f), Burst(Figure.Ball, 8, [0xFF9A3C, 0xC9563F], (0.08f, 0.18f), (1.2f, 2.8f), 0.35f) with { Gravity = 8f });

    [Template("effect_hit_electric")]
    private static void BuildElectricHit(GameObject effect) => Show(
        effect, Flash(Spark, 1.3f, 0.14f, 0.5f), Glow(Spark, 1.2f, 0.16f), Bolts(3, (0.5f, 0.9f), 0.14f), Sparks(5, [White, PaleSpark], (0.15f, 0.3f), (2.5f, 5f), 0.2f));

    [Template("effect_hit_1_large")]
    private static void BuildLargeHit(GameObject effect) => Show(
        effect, 1.6f, [.. Hit(13), Halo(0xFFD9A0, 2.2f, 0.2f, 0.07f), Splinters(7, [Ash, 0x66707D], (0.07f, 0.14f), (2.5f, 4.5f))]);

    /// <summary>
    /// The numbered hits rise in steps: six sparks for the first, nine and a factor of 1.4 here,
    /// twelve and 1.8 plus a halo for the third.
    /// </summary>
    [Template("effect_hit_2")]
    private static void BuildStrongHit(GameObject effect) => Show(effect, 1.4f, Hit(9));

    [Template("effect_hit_3")]
    private static void BuildHeavyHit(GameObject effect) => Show(effect, 1.8f, [.. Hit(12), Halo(0xFFD9A0, 1.7f, 0.16f, 0.09f)]);

    [Template("effect_hit_heavybulletspree")]
    private static void BuildHeavyBulletHit(GameObject effect) => Show(
        effect,
        1.3f,
        [.. Hit(8), Halo(White, 1.5f, 0.14f, 0.1f), Splinters(5, [0x66707D, 0x363B45, 0xFFD65C], (0.08f, 0.16f), (2f, 4f))]);

    /// <summary>
    /// Does not build on Hit. Burst leaves PicksColor off for balls, so the four fire colours are
    /// not dealt out one to a ball as they would be for shards.
    /// </summary>
    [Template("effect_hit_overheatbullet")]
    private static void BuildHotHit(GameObject effect) => Show(
        effect,
        Flash(0xFF7A20, 1.6f, 0.25f, 0.5f),
        Glow(0xFF7A20, 1.5f, 0.28f),
        Burst(Figure.Ball, 10, [0xFFD65C, 0xFFA030, 0xF26A1E, 0xB53A1E], (0.14f, 0.3f), (1.2f, 2.6f), 0.32f),
        Sparks(6, [White, 0xFFD65C], (0.2f, 0.35f), (2.5f, 4.5f), 0.25f));

    /// <summary>The aimed bullet strikes: a cross of light, then a shock.</summary>
    [Template("effect_hit_headshot_main")]
    private static void BuildHeadShot(GameObject effect) => Show(
        effect,
        [
            Flash(0xFFD65C, 2.6f, 0.25f),
            Glow(0xFFA030, 2.8f, 0.25f),
            .. Cross(White, 4.4f, 0.18f),
            Halo(0xFFE9A0, 2.8f, 0.28f, 0.09f),
            Sparks(16, [White, 0xFFD65C, 0xFFA030], (0.4f, 0.8f), (4f, 8f), 0.3f),
        ]);

    /// <summary>What leaves the body on its other side.</summary>
    [Template("effect_hit_headshot_main_body")]
    private static void BuildHeadShotBody(GameObject effect) => Show(effect, 1.25f, Through(14));

    [Template("effect_hit_headshot_penetrate")]
    private static void BuildPenetration(GameObject effect) => Show(effect, [.. Hit(8), .. Cross(0xFFF3B0, 2.4f, 0.14f)]);

    /// <summary>
    /// Weaker than the main headshot's exit: 9 splinters and 0.9 against 14 and 1.25. The seven
    /// needles in Through are the same for both.
    /// </summary>
    [Template("effect_hit_headshot_penetrate_body")]
    private static void BuildPenetratedBody(GameObject effect) => Show(effect, 0.9f, Through(9));

    /// <summary>Struck down at once, whatever life was left.</summary>
    [Template("effect_instantkill")]
    private static void BuildInstantKill(GameObject effect) => Show(
        effect,
        [
            Flash(Red, 1.8f, 0.2f, 0.7f),
            Glow(Red, 2.6f, 0.35f, 0.7f),
            .. Cross(Red, 3.4f, 0.32f, 45f),
            .. Cross(White, 3.8f, 0.2f, 45f),
            Burst(Figure.Shard, 14, [0x1F172B, 0x32264A, 0x8E1F2F], (0.15f, 0.32f), (3f, 6f), 0.4f),
        ]);

    [Template("effect_sworduser_attack_normal")]
    private static void BuildSlash(GameObject effect) => Show(effect, Slash(1f, 0.11f));

    /// <summary>
    /// Slash scales with its size, but the added sparks do not: their offset of 1.2 must be moved
    /// by hand when the 1.5 changes.
    /// </summary>
    [Template("effect_sworduser_attack_heavy")]
    private static void BuildHeavySlash(GameObject effect) => Show(
        effect, [.. Slash(1.5f, 0.14f), Sparks(8, [White, PaleLime, Lime], (0.25f, 0.5f), (3f, 6f), 0.22f) with { Offset = new Vector3(1.2f, -0.2f, 0f) }]);

    /// <summary>One of the many cuts along the sword user's road.</summary>
    [Template("effect_slashroad_slash")]
    private static void BuildRoadSlash(GameObject effect) => Show(
        effect,
        Flash(Lime, 1.8f, 0.16f, 0.5f),
        Glow(Lime, 1.8f, 0.18f, 0.5f),
        Cut(0x6FD60A, 2.6f, 0.22f) with { Angle = 35f },
        Cut(0xF2FFDC, 2.3f, 0.1f) with { Angle = 35f },
        Cut(0x6FD60A, 2f, 0.18f) with { Angle = -50f, Delay = 0.06f },
        Cut(0xF2FFDC, 1.8f, 0.08f) with { Angle = -50f, Delay = 0.06f },
        Sparks(8, [White, PaleLime, Lime], (0.2f, 0.4f), (3f, 6f), 0.22f));

    /// <summary>
    /// The gun points along x, so the glow sits 0.15 ahead. Two stars lie on one another as rim and
    /// core: the core's largest size, 0.38, is below the rim's smallest, 0.42, so the rim shows
    /// whatever sizes are drawn.
    /// </summary>
    private static Emitter[] Muzzle(uint color, uint core)
    {
        // Common to both stars; "with" copies it and leaves it unchanged. Shrinking makes the star
        // vanish, so it needs no fade.
        var ray = new Emitter(Figure.Star) { Life = 0.06f, FadeOut = 0f, Growth = Shrinking };
        return
        [
            Flash(color, 1.5f, 0.08f, 0.4f),
            Glow(color, 1.25f, 0.1f, 0.8f) with { Offset = new Vector3(0.15f, 0f, 0f) },
            ray with { Colors = [color], Size = (0.42f, 0.5f) },
            ray with { Colors = [core], Size = (0.32f, 0.38f) },
        ];
    }

    /// <summary>
    /// The count changes nothing but the number of sparks. The parts go out in turn: ball after
    /// 0.08 seconds, flash after 0.1, glow after 0.14, and the sparks last.
    /// </summary>
    private static Emitter[] Hit(int sparks) =>
    [
        Flash(0xFFA030, 1.2f, 0.1f, 0.4f),
        Glow(Amber, 1.1f, 0.14f),
        new Emitter(Figure.Ball) { Colors = [White, 0xFFD65C], Size = 0.26f, Life = 0.08f, FadeOut = 0f, Growth = Shrinking },
        Sparks(sparks, [White, 0xFFD65C, 0xFFA030], (0.22f, 0.42f), (2.5f, 5f), 0.2f),
    ];

    /// <summary>A bullet's way out: dark splinters and a pale cone, along x.</summary>
    private static Emitter[] Through(int splinters) =>
    [
        Glow(0xC9563F, 1.4f, 0.2f, 0.5f) with { Offset = new Vector3(0.4f, 0f, 0f) },
        new Emitter(Figure.Needle) { Count = 7, Colors = [White, 0xFFD65C], Size = (0.7f, 1.3f), Thickness = 0.06f, Flight = Flight.Forward, Cone = 14f, Speed = (6f, 10f), Drag = 6f, Life = (0.12f, 0.2f), FollowsFlight = true, FadeOut = 0.3f },
        new Emitter(Figure.Shard) { Count = splinters, Colors = [0x8E2F4D, 0x32264A, 0x4F3A6B], PicksColor = true, Size = (0.1f, 0.24f), Flight = Flight.Forward, Cone = 32f, Speed = (3f, 7f), Drag = 3f, Gravity = 7f, Spin = (-700f, 700f), Life = (0.3f, 0.55f) },
    ];

    /// <summary>
    /// Size scales the widths and the glow's x offset, while the times and the glow's y of -0.2
    /// stay fixed, so a larger slash is not a slower one.
    /// </summary>
    private static Emitter[] Slash(float size, float line)
    {
        var blade = new Emitter(Figure.Crescent) { Life = 0.16f, FadeOut = 0.4f, Growth = new Curve((0f, 0.8f), (0.4f, 1f), (1f, 1.05f)) };
        return
        [
            Flash(Lime, 1.6f * size, 0.14f, 0.35f),
            Glow(Lime, 1.5f * size, 0.16f, 0.45f) with { Offset = new Vector3(0.55f * size, -0.2f, 0f) },
            blade with { Colors = [0x6FD60A], Size = 2f * size, Line = line },
            blade with { Colors = [PaleLime], Size = 1.97f * size, Line = line * 0.55f },
        ];
    }

    /// <summary>A straight cut: thin, long and gone.</summary>
    private static Emitter Cut(uint color, float length, float thickness) => new(Figure.Needle)
    {
        Colors = [color],
        Size = length,
        Thickness = thickness / length,
        Life = 0.16f,
        FadeOut = 0.3f,
        Growth = new Curve((0f, 0.2f), (0.25f, 1f), (1f, 1.1f)),
    };

    /// <summary>Four rays of light.</summary>
    private static Emitter[] Cross(uint color, float size, float seconds, float angle = 0f)
    {
        // Thickness is a share of Size, as the division in Cut shows: a ray 4.4 long is about 0.4
        // thick.
        var ray = new Emitter(Figure.Beam) { Colors = [color], Size = size, Thickness = 0.09f, IsLight = true, Life = seconds, FadeOut = 0.6f, Growth = Shrinking };
        // A centred beam reaches out both ways, so two at right angles give four rays. The second
        // is 0.7 as long and, its thickness being relative, thinner too. An angle of 45 puts them
        // at 45 and 135 degrees.
        return [ray with { Angle = angle }, ray with { Angle = angle + 90f, Size = size * 0.7f }];
    }

    /// <summary>Anything that flies off on all sides and shrinks.</summary>
    private static Emitter Burst(Figure figure, int count, uint[] colors, Spread size, Spread speed, float seconds) => new(figure)
    {
        Count = count,
        Colors = colors,
        PicksColor = figure != Figure.Ball,
        Size = size,
        Speed = speed,
        Radius = (0.02f, 0.15f),
        Drag = 4f,
        Life = (seconds * 0.65f, seconds),
        Angle = (0f, 360f),
        Spin = figure == Figure.Shard ? (-700f, 700f) : 0f,
        IsEven = true,
        Growth = Popping,
        FadeOut = 0f,
    };

    /// <summary>
    /// Thickness and glow are heights across the line; the length is fixed here at one unit, so the
    /// object's scale decides how long the shot looks. It adds the Effect itself because it does
    /// not go through Show.
    /// </summary>
    private static void ShowLine(GameObject effect, uint core, uint color, float thickness, float glow)
    {
        effect.Add(new Effect());
        // At 1.3 long around a needle of 1, the light spills 0.15 past each end.
        effect.Add(new SpriteView(Figure.Beam) { Size = new Vector2(1.3f, glow), Color = Color.FromHex(color, 0.9f), IsLight = true });
        effect.Add(new SpriteView(Figure.Needle) { Size = new Vector2(1f, thickness), Color = Color.FromHex(core) });
    }
}
