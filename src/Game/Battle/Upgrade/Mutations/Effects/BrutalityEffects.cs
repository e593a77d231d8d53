/*
 * Draws the effects of the rage mutations, each under the name in its Template attribute, which
 * must match the string that game code uses. Most are single moments: a list of emitters for Show,
 * often with a sound. Two are worn and have stages instead: AddStage makes a child object for
 * each, and a component, HeightenAggressionIdleEffect or BerserkerIdle, switches the children on
 * and off. The order in which stages are passed to that component is the order in which they
 * appear.
 */
using InGame.Effect;
using static Quarnel.EffectKit;

namespace Quarnel;

/// <summary>Mutations of rage.</summary>
internal static class BrutalityEffects
{
    /// <summary>
    /// Three stages that add up, because a higher one never switches off those below it.
    /// </summary>
    [Template("effect_mutation_heightenaggression")]
    private static void BuildAggression(GameObject effect)
    {
        // A pattern for two stages. The with expressions make copies, so a change for the second
        // stage leaves the first as it was.
        var streaks = Rising(Figure.Needle, 12f, [0xFF9A8A, Red], (0.3f, 0.5f), 0.5f) with { Angle = 90f, Thickness = 0.16f };
        // The chevron points sideways by itself; the quarter turn makes it point up like a mark of
        // rank.
        var rank = Badge(Figure.Chevron, 0xFF8A3C, 0.6f, 0.3f, 0.3f) with { Angle = 90f };
        // Each stage's badge sits 0.2 higher than the one before, so that they read as a column:
        // 0, 0.2 and 0.4 above the first.
        var step = ScreenPlane.Up * 0.2f;
        // The second stage's streaks join the first's, giving 12 + 10 = 22 a second, and the third
        // adds a glow instead of still more streaks.
        effect.Add(new HeightenAggressionIdleEffect(
            AddStage(effect, streaks, rank),
            AddStage(effect, streaks with { Rate = 10f }, rank with { Offset = rank.Offset + step }),
            AddStage(effect, Aura(Figure.Glow, Red, 1.5f, 0.55f), rank with { Offset = rank.Offset + (2f * step) })));
    }

    /// <summary>
    /// The reverse of a build-up: the ring closes instead of spreading, and the needles, slow and
    /// pulled down, drop off the body. Angle is set back to 0 because a needle already lies along
    /// its flight.
    /// </summary>
    [Template("effect_mutation_heightenaggression_reset")]
    private static void BuildAggressionLost(GameObject effect) => Show(
        effect,
        Halo(Red, 1.7f, 0.35f, 0.08f) with { Growth = Closing },
        Burst(Figure.Needle, 9, [0xFF9A8A, 0x8E1F2F], (0.2f, 0.35f), (0.8f, 1.6f), 0.4f) with
        {
            Gravity = 4f,
            Thickness = 0.15f,
            FollowsFlight = true,
            Angle = 0f,
        },
        Puffs(4, [0x5A2A34, 0x3B2030], (0.18f, 0.32f), 0.25f, 0.5f));

    /// <summary>
    /// Cross gives several emitters, hence the spread; the others give one each.
    /// </summary>
    [Template("effect_mutation_aggressionemission")]
    private static void BuildAggressionReleased(GameObject effect) => Show(
        effect,
        [
            Flash(Red, 2f, 0.25f, 0.8f),
            Glow(Red, 2.2f, 0.26f, 0.8f),
            .. Cross(0xFFC8BC, 3f, 0.18f, 20f),
            Halo(0xFF9A8A, 2.4f, 0.26f, 0.1f),
            Burst(Figure.Ball, 10, Blood, (0.2f, 0.4f), (1.2f, 2.6f), 0.3f),
        ])
        .Sounding("mutation_splash");

    /// <summary>
    /// The same three scratches twice, a broad red and a thin pale one. Both come from Claws with
    /// equal, evenly spaced angles, so the pale line runs inside the red; loose random angles would
    /// pull the two apart.
    /// </summary>
    [Template("effect_mutation_huntinginstinct")]
    private static void BuildHunting(GameObject effect) => Show(
        effect,
        Flash(Red, 1.4f, 0.18f, 0.6f),
        Claws(0xF04A3C, 0.13f),
        Claws(0xFFD8D0, 0.06f),
        Burst(Figure.Ball, 9, [0xF04A3C, 0xC02434, 0x8E1F2F], (0.08f, 0.18f), (1.8f, 3.8f), 0.35f) with { Gravity = 8f })
        .Sounding("mutation_claw");

    /// <summary>
    /// A rate of 0 with Count = 6 lets the shards rise once, as one group, instead of streaming.
    /// </summary>
    [Template("effect_mutation_coldblood")]
    private static void BuildColdBlood(GameObject effect) => Show(
        effect,
        Halo(PaleSpark, 1.5f, 0.4f, 0.06f) with { Growth = Closing },
        Rising(Figure.Shard, 0f, [White, PaleSpark, Spark], (0.12f, 0.2f)) with { Count = 6, IsEven = true })
        .Sounding("mutation_chill");

    /// <summary>
    /// The larger, thinner ring starts 0.05 seconds behind the first. A spike points up by itself,
    /// so with FollowsFlight it needs the turn of -90 degrees to point outwards along its flight.
    /// </summary>
    [Template("effect_mutation_berserker_turnon")]
    private static void BuildBerserk(GameObject effect) => Show(
        effect,
        [
            Flash(Red, 2.8f, 0.5f),
            Glow(Red, 2.6f, 0.45f),
            Halo(0xFF9A8A, 3f, 0.35f, 0.12f),
            .. Later(0.05f, [Halo(Red, 3.6f, 0.4f, 0.05f)]),
            Burst(Figure.Spike, 12, [0xF04A3C, 0x8E1F2F], (0.5f, 0.9f), (1.5f, 3f), 0.4f) with { FollowsFlight = true, Angle = -90f },
        ])
        .Sounding("mutation_growl");

    /// <summary>A stage for each step of injury.</summary>
    [Template("effect_mutation_berserker_idle")]
    private static void BuildBerserkIdle(GameObject effect)
    {
        // Half a unit below the effect's middle, so that the flames lick up from the ground.
        var feet = new Vector3(0f, -0.5f, 0f);
        // Stage i is lit while the step is at least i: step 0 shows the glow and claws, step 1
        // adds the flames, step 2 the light and the bolts. A new stage must go where its step
        // belongs.
        effect.Add(new BerserkerIdle(
            AddStage(effect, Aura(Figure.Glow, Red, 1.6f, 0.55f), Claw(-0.7f), Claw(-0.56f), Claw(-0.42f)),
            AddStage(
                effect,
                Tongues(12f, 0.5f, (0.4f, 0.7f)) with { Colors = [0xE8362A, 0xA01F2F], Offset = feet, Radius = (0.35f, 0.5f) }),
            AddStage(
                effect,
                Aura(Figure.Light, Red, 1.2f, 0.6f),
                Bolts(1, (0.6f, 1f), 0.1f, 0xFF9A8A) with { Every = 0.2f, IsCarried = true })));

        // Called with -0.7, -0.56 and -0.42, it sets three slanted marks 0.14 apart to one side of
        // the body.
        static Emitter Claw(float right) => Badge(Figure.Needle, 0xFF8A3C, right, 0.6f, 0.5f) with { Angle = 65f, Thickness = 0.2f };
    }

    /// <summary>
    /// The spikes are turned by -90 degrees for the same reason as in the berserker's outburst: to
    /// point the way they fly.
    /// </summary>
    [Template("effect_mutation_rageflesh")]
    private static void BuildRageFlesh(GameObject effect) => Show(
        effect,
        Flash(0xC9563F, 1.8f, 0.3f, 0.7f),
        Halo(0xF4A08A, 2f, 0.3f, 0.13f),
        Burst(Figure.Spike, 11, [0xF4A08A, 0xC9563F, 0x8E2F4D], (0.35f, 0.6f), (1f, 2f), 0.4f) with { FollowsFlight = true, Angle = -90f },
        Glow(0xC9563F, 2f, 0.35f, 0.6f))
        .Sounding("mutation_growl");

    /// <summary>
    /// A funnel made of flat pieces: a turning spiral on the ground, four rings above it and debris
    /// whirling among them.
    /// </summary>
    [Template("effect_area_tornadoofrageness")]
    private static void BuildRageTornado(GameObject effect)
    {
        // The pattern for all four rings, without a size, which each copy sets together with its
        // height. At 9 a second and 0.35 seconds of life about three crescents are alive at once
        // in each ring, and their fast spin makes them look closed.
        var ring = new Emitter(Figure.Crescent)
        {
            Count = 0,
            Rate = 9f,
            Colors = [0xE5803A, Bone],
            Line = 0.09f,
            Thickness = 0.45f,
            Angle = (0f, 360f),
            Spin = 1000f,
            Life = 0.35f,
            FadeIn = 0.2f,
            FadeOut = 0.4f,
            IsCarried = true,
        };
        // Size grows with height, from 0.3 to 0.4 near the ground up to 0.9 to 1.1 at a height of
        // 0.9. Keep both rising together or the funnel loses its shape.
        Show(
            effect,
            Lasting(Figure.Spiral, 0x4A3F46, 1f, 0.5f) with { IsFlat = true, Spin = 400f },
            Rim(Bone),
            ring with { Size = (0.3f, 0.4f), Offset = new Vector3(0f, 0.06f, 0f) },
            ring with { Size = (0.5f, 0.6f), Offset = new Vector3(0f, 0.3f, 0f) },
            ring with { Size = (0.7f, 0.85f), Offset = new Vector3(0f, 0.58f, 0f) },
            ring with { Size = (0.9f, 1.1f), Offset = new Vector3(0f, 0.9f, 0f) },
            Within(Figure.Shard, 26f, [0x8E2F4D, 0xC9563F, 0x6E7563], (0.04f, 0.09f), 0.7f) with
            {
                Speed = (0.9f, 1.6f),
                Spin = (-800f, 800f),
            });
    }

    /// <summary>Drawn for a scream five units wide.</summary>
    [Template("effect_mutation_shockwave_scream")]
    private static void BuildScream(GameObject effect) => Show(
        effect,
        Flash(Violet, 3f, 0.4f, 0.8f),
        Halo(0xF6E9FF, 4.6f, 0.35f, 0.06f) with { Every = 0.09f, Duration = 0.32f },
        Halo(Violet, 5f, 0.45f, 0.1f),
        new Emitter(Figure.Crescent)
        {
            Count = 8,
            Colors = [0xD9A8FF],
            Size = (1.2f, 1.8f),
            Line = 0.06f,
            Speed = (4f, 6f),
            Drag = 3f,
            FollowsFlight = true,
            IsEven = true,
            Life = 0.3f,
            FadeOut = 0.6f,
        })
        .Sounding("mutation_scream");

    /// <summary>
    /// The cracks flash for 0.25 seconds and the dark stain stays for 1.1, beginning to fade after
    /// about 0.33. The cracks' speed of 0.01 moves them next to nothing, but gives them a direction
    /// to lie along, so they point outwards.
    /// </summary>
    [Template("effect_mutation_shockwave_groundmark")]
    private static void BuildScreamMark(GameObject effect) => Show(
        effect,
        new Emitter(Figure.Scorch)
        {
            Colors = [0x3B2A48],
            Size = 4.4f,
            Life = 1.1f,
            IsFlat = true,
            Opacity = 0.35f,
            FadeIn = 0.05f,
            FadeOut = 0.7f,
        },
        new Emitter(Figure.Bolt)
        {
            Count = 9,
            Colors = [0xD9A8FF, 0x5F3C72],
            Size = (1.4f, 2f),
            Thickness = 0.25f,
            Line = 0.12f,
            Radius = 1.1f,
            Flight = Flight.Ground,
            IsFlat = true,
            IsEven = true,
            FollowsFlight = true,
            Speed = 0.01f,
            Life = 0.25f,
            FadeOut = 0.5f,
        },
        Wave(Violet, 5f, 0.5f, 0.07f),
        BlownDust(14, (0.25f, 0.45f), (2f, 4f)));

    /// <summary>Three scratches side by side.</summary>
    private static Emitter Claws(uint color, float thickness) => Cut(color, 1.7f, thickness) with
    {
        Count = 3,
        Angle = (-62f, -46f),
        Radius = (0.12f, 0.34f),
        IsEven = true,
    };

    /// <summary>A part that whoever drives the effect switches on.</summary>
    private static GameObject AddStage(GameObject effect, params Emitter[] emitters) =>
        new GameObject("Stage", effect).Add(new ParticleView(emitters)).Object;
}
