/*
 * Builds the signs that a body carries while a state lasts, and a few short bursts for moments
 * such as a heal, a counter or a mutation. Each Template method is reached by its name and hands
 * its emitters to Show or ShowBadge. Lasting signs use Lasting, Badge or emitters with a steady
 * rate; the bursts use Flash, Halo and the like, which end by themselves. Several badges can hang
 * on one body at once, so their places are chosen against each other: look at the neighbours
 * before moving one.
 */
using static Quarnel.EffectKit;

namespace Quarnel;

/// <summary>What a body wears as long as something holds for it. Each must be told apart in a crowd.</summary>
internal static class StateEffects
{
    /// <summary>From the point where a body is hit to the middle of what is seen of it.</summary>
    private static readonly Vector3 Chest = new(0f, 0.25f, 0f);

    /// <summary>
    /// Stands at -0.22, and the debuff's arrow at 0.22 on the same height, so that a body with both
    /// shows them side by side.
    /// </summary>
    [Template("effect_buff_special")]
    private static void BuildBuff(GameObject effect) => ShowBadge(effect, Badge(Figure.Arrow, Lime, -0.22f, 0.36f));

    /// <summary>
    /// The buff's arrow turned by 180 degrees: direction, colour and side all tell the two apart.
    /// </summary>
    [Template("effect_debuff_special")]
    private static void BuildDebuff(GameObject effect) =>
        ShowBadge(effect, Badge(Figure.Arrow, 0xD29BFF, 0.22f, 0.36f) with { Angle = 180f });

    /// <summary>Stays as long as the shield holds; the cells show themselves at once and then now and again.</summary>
    [Template("effect_shield_on")]
    private static void BuildShield(GameObject effect) => Show(
        effect,
        [
            Flash(Spark, 1.5f, 0.2f, 0.5f),
            .. Cells(1f),
            Lasting(Figure.Disc, Spark, 1.7f, 0.1f) with { Offset = Chest },
            Lasting(Figure.Hexagon, PaleSpark, 1.85f).AsSign() with { Line = 0.02f, Edge = EdgeWidth / 2f, Offset = Chest },
            new Emitter(Figure.Hexagon)
            {
                Count = 0,
                Rate = 3.5f,
                Colors = [PaleSpark],
                Size = (0.26f, 0.36f),
                Line = 0.08f,
                Radius = (0.5f, 0.68f),
                Offset = Chest,
                Life = 0.6f,
                FadeIn = 0.3f,
                FadeOut = 0.5f,
                IsCarried = true,
                IsInFront = true,
            },
        ]);

    /// <summary>
    /// With 7 rings a second that live 0.8 s, five or six are seen at a time. The skull sits at
    /// 0.42, across from the drop of bleeding at -0.42 and on the same height, so both states can
    /// be read together.
    /// </summary>
    [Template("effect_debuff_poisoned")]
    private static void BuildPoison(GameObject effect) => ShowBadge(
        effect,
        Rising(Figure.Ring, 7f, [0xE2B4FF, Violet], (0.12f, 0.22f), 0.8f) with { Line = 0.18f, IsInFront = true },
        Badge(Figure.Skull, 0xD29BFF, 0.42f, 0.5f));

    /// <summary>
    /// The flames are the whole sign; there is no badge beside them.
    /// </summary>
    [Template("effect_debuff_burning")]
    private static void BuildBurning(GameObject effect) => ShowBadge(effect, Flames(7f, 0.3f));

    /// <summary>
    /// Rising is turned round here: with a Speed of 0 and a Gravity of 4 the drops start at rest
    /// and fall. Without these two they would climb like the poison's rings.
    /// </summary>
    [Template("effect_debuff_bleeding")]
    private static void BuildBleeding(GameObject effect) => ShowBadge(
        effect,
        Rising(Figure.Drop, 5f, [0xF04A3C, 0xD82A34], (0.16f, 0.22f)).AsSign() with { Radius = (0.05f, 0.3f), Speed = 0f, Gravity = 4f },
        Badge(Figure.Drop, 0xFF5A4C, -0.42f, 0.5f, 0.4f));

    /// <summary>Shots go through its armour.</summary>
    [Template("effect_debuff_internalpenetrate")]
    private static void BuildPenetrable(GameObject effect) => ShowBadge(effect, Badge(Figure.BrokenShield, Amber, 0.45f, 0.02f, 0.38f));

    /// <summary>
    /// Three stars, spread evenly and therefore 120 degrees apart, circle on the ground plane. At
    /// an Orbit of 260 degrees a second, one round takes about 1.4 s. The stagger badge is one such
    /// star at 720, so the number of stars and their pace tell the two apart.
    /// </summary>
    [Template("effect_stun_head")]
    private static void BuildStun(GameObject effect) => ShowBadge(
        effect,
        Lasting(Figure.Spangle, 0xFFE14A, 0.3f).AsSign() with
        {
            Count = 3,
            Flight = Flight.Ground,
            Radius = 0.33f,
            IsEven = true,
            Orbit = 260f,
            Spin = 120f,
        });

    /// <summary>Faster and faster: streaks along the body.</summary>
    [Template("effect_overdrive")]
    private static void BuildOverdrive(GameObject effect) => Show(
        effect,
        Rising(Figure.Needle, 12f, [0xFFF3B0, Amber], (0.4f, 0.6f), 0.35f) with
        {
            Angle = 90f,
            Thickness = 0.1f,
            Radius = (0.35f, 0.55f),
            Speed = (2f, 3f),
            IsInFront = true,
        },
        Badge(Figure.Lightning, 0xFFD23E, -0.55f, 0.05f, 0.44f));

    /// <summary>Who strikes this body hurts himself.</summary>
    [Template("effect_thorns")]
    private static void BuildThorns(GameObject effect) => Show(
        effect,
        Lasting(Figure.Spike, Lime, 0.34f).AsSign() with
        {
            Count = 9,
            Radius = 0.62f,
            Offset = Chest,
            Angle = -90f,
            Edge = EdgeWidth * 0.7f,
            IsEven = true,
            FollowsFlight = true,
        });

    /// <summary>A blow comes back.</summary>
    [Template("effect_counter")]
    private static void BuildCounter(GameObject effect) => Show(
        effect,
        [
            Flash(Lime, 1.6f, 0.2f, 0.6f),
            Halo(PaleLime, 1.9f, 0.22f, 0.1f),
            .. Cross(White, 2.4f, 0.16f, 45f),
            Sparks(9, [White, PaleLime, Lime], (0.25f, 0.45f), (3f, 6f), 0.22f),
        ]);

    /// <summary>A chip has answered: it springs from the troop's shoulder.</summary>
    [Template("effect_chip_acts")]
    private static void BuildChipActs(GameObject effect) => Show(
        effect,
        new Emitter(Figure.Chip)
        {
            Colors = [Lime],
            Size = 0.36f,
            Offset = (ScreenPlane.Right * -0.6f) + (ScreenPlane.Up * 0.5f),
            Flight = Flight.Up,
            Cone = 0f,
            Speed = 1.4f,
            Drag = 3f,
            Life = 0.65f,
            FadeOut = 0.25f,
            Growth = Stamping,
        }.AsSign()).Sounding("chip_acts");

    /// <summary>
    /// Limited by MostHits like the common hits, because many small heals can land at the same
    /// time.
    /// </summary>
    [Template("effect_buff_heal_small")]
    private static void BuildHeal(GameObject effect) =>
        Show(effect, Healing(6, 1.5f, [PaleLime, Lime])).LimitSpawnCount = MostHits;

    /// <summary>
    /// A single burst with a sound, not a lasting sign. The shards are drawn in front, so the body
    /// doesn't hide them.
    /// </summary>
    [Template("effect_mutated")]
    private static void BuildMutated(GameObject effect) => Show(
        effect,
        Flash(Violet, 2.5f, 0.7f, 0.6f),
        Halo(Violet, 2.6f, 0.6f),
        Burst(Figure.Shard, 12, [White, Violet], (0.14f, 0.26f), (1.5f, 3f), 0.7f) with { Edge = EdgeWidth * 0.7f, IsInFront = true }).Sounding("mutation_adapt");

    /// <summary>
    /// The ground and its rim are both 3.2 wide, so they end at 1.6 from the middle; change them
    /// together. The spikes stand inside, between 1 and 1.35. Their Speed of 0 keeps them where
    /// they break out, and Growth raises and sinks them instead. At 11 a second and a life of 1.3
    /// s, about 14 stand at any time.
    /// </summary>
    [Template("effect_boss_aura")]
    private static void BuildBossAura(GameObject effect) => Show(
        effect,
        Ground(0x24080E, 0.25f) with { Size = 3.2f },
        Rim(Danger, 3.2f) with { Line = 0.028f, Opacity = 1f, Edge = EdgeWidth * 1.4f },
        Rising(Figure.Spike, 11f, [Danger, 0xB0303A, 0x571A33], (0.35f, 0.6f), 1.3f) with
        {
            Edge = EdgeWidth,
            Angle = (-16f, 16f),
            Flight = Flight.Ground,
            Radius = (1f, 1.35f),
            Speed = 0f,
            Growth = new Curve((0f, 0f), (0.15f, 1.1f), (0.25f, 1f), (0.75f, 1f), (1f, 0f)),
        });
}
