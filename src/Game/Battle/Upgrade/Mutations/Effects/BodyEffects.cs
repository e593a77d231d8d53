/*
 * Draws the effects of the body mutations, each method filling the empty object it is handed with
 * emitters. The name in the Template attribute is the key by which game code asks for an effect,
 * so both spellings must agree to the letter. Most methods pass their emitters to Show or Explode
 * and hang a sound on the result; the blood drop also gets a trail and a flight. Cloud works out
 * the pollution from a width and a time: at 2.6 seconds its puddle and rim live 2.6 + 0.4 = 3
 * seconds, while new skulls stop coming at 2 seconds and new rings at 2.6.
 */
using InGame.Effect;
using static Quarnel.EffectKit;

namespace Quarnel;

/// <summary>Mutations of skin and blood.</summary>
internal static class BodyEffects
{
    /// <summary>A cloud that lies on the ground for three seconds; five units wide.</summary>
    [Template("effect_mutation_pollutionrelease")]
    private static void BuildPollution(GameObject effect) => Show(effect, Cloud(5f, 2.6f, Acid, Acid[1]))
        .Sounding("mutation_gas");

    /// <summary>Cleaner than clean, as long as it lasts; five units wide.</summary>
    [Template("effect_mutation_oversteriliztion")]
    private static void BuildSterile(GameObject effect) => Show(
        effect,
        Field(5f, 0xE8FBFF, Rising(Figure.Plus, 9f, [White, 0xC8F4E8], (0.25f, 0.35f), 1.2f).AsSign() with { Radius = (0.4f, 2.2f) }));

    /// <summary>Five units wide when it begins; whoever burns makes it smaller.</summary>
    [Template("effect_mutation_burningskin")]
    private static void BuildBurningSkin(GameObject effect) => Show(
        effect,
        Ground(0x241A1C, 0.2f) with { Size = 5f },
        Rim(Bone, 5f),
        Aura(Figure.Light, 0xFF8A2B, 3f, 0.5f),
        Tongues(34f, 2.35f, (0.4f, 0.8f)) with { Radius = (1.9f, 2.35f) },
        Tongues(8f, 1.7f, (0.3f, 0.5f)),
        Tongues(8f, 0.35f, (0.5f, 0.8f)))
        .Sounding("mutation_blaze");

    /// <summary>
    /// The pale halo is wrapped in Later so that it follows the blast by 0.05 seconds. Halo and
    /// balls both take BlastMiddle as their offset, which makes them leave from the same point;
    /// move one and the blast falls apart.
    /// </summary>
    [Template("effect_periodic_explosion_disorder")]
    private static void BuildDisorder(GameObject effect) => Explode(
        effect,
        [
            .. Blast(Fire, 0xFF5A2A),
            .. Later(0.05f, [Halo(0xF6E9FF, 4.4f, 0.3f, 0.06f) with { Offset = BlastMiddle }]),
            Burst(Figure.Ball, 8, Blood, (0.2f, 0.35f), (3f, 6f), 0.45f) with { Offset = BlastMiddle, Gravity = 6f },
        ])
        .Sounding("mutation_burst");

    /// <summary>Five seconds over the head, one beat a second, each faster than the last.</summary>
    [Template("effect_periodic_explosion_disorder_count")]
    private static void BuildCountdown(GameObject effect)
    {
        // One ring a second for five seconds. Each lives half a second, so it has closed and gone
        // before the next begins. It is kept in a local because it is used twice below, once as it
        // is and once as a quicker copy.
        var beat = new Emitter(Figure.Ring)
        {
            Colors = [0xFFD65C, Red],
            Size = 0.85f,
            Line = 0.08f,
            Edge = EdgeWidth * 0.7f,
            Life = 0.5f,
            Every = 1f,
            Duration = 5f,
            IsCarried = true,
            Growth = Closing,
            FadeOut = 0.2f,
        };
        // Everything ends together at five seconds. The disc lives that long, swelling slowly from
        // 0.6 to 1 times its size over the first 4.5 seconds and jumping to 1.6 in the last half.
        // The second set of rings starts at 3.5 and runs 1.5 seconds at two a second, on top of
        // the steady beat, so the pulse quickens towards the end. Change the length in one place
        // and the delay, both durations and the disc's life must follow.
        Show(
            effect,
            new Emitter(Figure.Disc)
            {
                Colors = [Amber, Red],
                Size = 0.4f,
                Edge = EdgeWidth,
                Life = 5f,
                IsCarried = true,
                FadeOut = 0f,
                Growth = new Curve((0f, 0.6f), (0.9f, 1f), (1f, 1.6f)),
            },
            Aura(Figure.Glow, Red, 1f, 0.5f),
            beat,
            beat with { Delay = 3.5f, Every = 0.5f, Duration = 1.5f, Size = 1.1f });
    }

    /// <summary>
    /// Shares its fire with the disorder blast but has no late halo, and throws nine larger, faster
    /// balls instead of eight. Gravity bends their paths so that they fall like drops.
    /// </summary>
    [Template("effect_explosion_chainexplosion")]
    private static void BuildChainBlast(GameObject effect) => Explode(
        effect, 0.7f, [.. Blast(Fire, 0xFF5A2A), Burst(Figure.Ball, 9, Blood, (0.25f, 0.45f), (4f, 8f), 0.5f) with { Offset = BlastMiddle, Gravity = 6f }])
        .Sounding("mutation_burst");

    /// <summary>Something steps out of the void, or back into it.</summary>
    [Template("effect_mutation_void_gate")]
    private static void BuildVoidGate(GameObject effect) => Show(
        effect,
        Flash(Violet, 2.4f, 0.5f, 0.8f),
        new Emitter(Figure.Ball) { Colors = [0x1F172B, 0x3B2562], Size = 1.7f, Life = 0.5f, Growth = Closing, FadeOut = 0f },
        Halo(0xD9A8FF, 2.2f, 0.4f, 0.1f),
        Burst(Figure.Shard, 10, [0xD9A8FF, Violet], (0.12f, 0.24f), (1.5f, 3f), 0.45f))
        .Sounding("mutation_void");

    /// <summary>It has an enemy's body: the squad's colour under its feet tells whose it is.</summary>
    [Template("effect_mutation_void_bond")]
    private static void BuildVoidBond(GameObject effect) => Show(
        effect,
        Rim(Lime, 1.2f) with { Line = 0.07f },
        Aura(Figure.Glow, Violet, 1.6f, 0.6f) with { Offset = new Vector3(0f, 0.5f, 0f) },
        Rising(Figure.Shard, 8f, [0xD9A8FF, Violet], (0.1f, 0.18f), 0.9f));

    /// <summary>
    /// Rising gets a rate of 0, which stops its steady stream; Count = 5 then sends the chevrons up
    /// as a single evenly spread group. With a rate left in, they would keep coming after the
    /// moment of adapting has passed. The chevron points sideways by itself, hence the quarter
    /// turn.
    /// </summary>
    [Template("effect_ultraadaptation")]
    private static void BuildAdaptation(GameObject effect) => Show(
        effect,
        Flash(Lime, 2f, 0.4f, 0.7f),
        Halo(PaleLime, 2.1f, 0.35f, 0.12f),
        Burst(Figure.Shard, 12, [Violet, 0x7A3FB0, 0x5F3C72], (0.12f, 0.24f), (1.8f, 3.6f), 0.45f),
        Rising(Figure.Chevron, 0f, [PaleLime, Lime], (0.2f, 0.28f)) with { Count = 5, Angle = 90f, IsEven = true })
        .Sounding("mutation_adapt");

    /// <summary>Heals all around; three units wide.</summary>
    [Template("effect_mutation_infinitecycle")]
    private static void BuildCycle(GameObject effect) => Show(
        effect,
        [
            .. Healing(10, 3f, [0xE2FFB8, Lime]),
            new Emitter(Figure.Crescent)
            {
                Count = 2,
                Colors = [PaleLime],
                Size = 2.6f,
                Line = 0.06f,
                Angle = (0f, 360f),
                Spin = 500f,
                IsFlat = true,
                IsLight = true,
                Life = 0.6f,
                FadeOut = 0.5f,
            },
        ])
        .Sounding("mutation_sip");

    /// <summary>
    /// Gravity pulls the drops down by about 0.7 units within their 0.45 seconds (half of 7 times
    /// 0.45 squared), enough to turn a round burst into a splash.
    /// </summary>
    [Template("effect_mutation_symbiosisblood")]
    private static void BuildBloodSpray(GameObject effect) => Show(
        effect,
        Glow(0xD8264A, 1.6f, 0.3f, 0.6f),
        Halo(0xFF9AAC, 1.7f, 0.28f, 0.1f),
        Burst(Figure.Ball, 14, [0xF4607C, 0xD8264A, 0x8E1F2F], (0.12f, 0.26f), (2f, 4.5f), 0.45f) with { Gravity = 7f })
        .Sounding("mutation_splash");

    /// <summary>
    /// A drop in flight is made of three things: the emitters for its body, a trail behind it, and
    /// the movement that carries it to its target.
    /// </summary>
    [Template("effect_mutation_symbiosisblood_projectile")]
    private static void BuildBloodDrop(GameObject effect)
    {
        // The ball is renewed every 0.45 seconds but lives 0.5, so each new one is there while the
        // old one fades over its last tenth, 0.05 seconds. With Every at or above Life the drop
        // would flicker on its way.
        Show(
            effect,
            Aura(Figure.Glow, 0xD8264A, 0.7f, 0.5f),
            new Emitter(Figure.Ball) { Colors = [0xF4607C], Size = 0.24f, Life = 0.5f, Every = 0.45f, IsCarried = true, FadeOut = 0.1f });
        // Runs from the ball's own light red into a dark one, and with IsLight off it is painted
        // as blood and not as a glow.
        effect.Add(new TrailView { Colors = [0xF4607C, 0x8E1F2F], Width = 0.2f, Life = 0.22f, IsLight = false });
        // Needs an Effect component on the object by now, and would fail on null without one; keep
        // it after Show.
        effect.Get<Effect>()!.With(new FollowTarget(0.4f, ProgressMove.Arc(0.8f)));
    }

    /// <summary>Poison that runs out over the ground and dries up.</summary>
    private static Emitter[] Cloud(float wide, float seconds, uint[] colors, uint light) =>
    [
        Flash(light, wide * 0.5f, 0.5f, 0.6f),
        Rim(Bone, wide) with { Lasts = false, Life = seconds + 0.4f, FadeIn = 0.05f, FadeOut = 0.3f },
        new Emitter(Figure.Puddle)
        {
            Colors = [colors[^1]],
            Size = wide,
            Life = seconds + 0.4f,
            IsFlat = true,
            Opacity = 0.7f,
            FadeIn = 0.05f,
            FadeOut = 0.3f,
            Growth = new Curve((0f, 0.4f), (0.12f, 0.95f), (1f, 1f)),
        },
        Rising(Figure.Skull, 2.5f, colors[..2], (0.32f, 0.42f), 1.3f) with
        {
            Count = 2,
            Duration = seconds - 0.6f,
            Radius = (0.3f, wide * 0.36f),
            Speed = (0.4f, 0.7f),
            Edge = EdgeWidth,
            IsCarried = false,
        },
        new Emitter(Figure.Ring)
        {
            Count = 0,
            Rate = 10f,
            Duration = seconds,
            Colors = [colors[0], light],
            Size = (0.14f, 0.26f),
            Line = 0.16f,
            Flight = Flight.Up,
            Radius = (0.2f, wide * 0.42f),
            Speed = (0.6f, 1.2f),
            Life = (0.6f, 1f),
            Growth = Popping,
            FadeOut = 0f,
        },
    ];
}
