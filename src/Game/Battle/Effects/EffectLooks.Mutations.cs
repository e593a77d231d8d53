/*
 * Builds the looks of the mutation effects: each method marked with Template receives a GameObject
 * and fills it. Looks made of particles alone hand a list of emitters to Show. BuildAggression and
 * BuildBerserkIdle go through AddStage instead, which puts emitters on named child objects that
 * can be switched one by one. The flying skull and the blood drop also get a TrailView on the
 * root, since the root is what moves. Feast, Claws and Cloud return emitters without touching a
 * GameObject, so a caller can spread them into a longer list or adjust them using "with" before
 * they are shown.
 */
using InGame.Effect;
using Quarnel.Engine.World;

namespace Quarnel;

/// <summary>
/// What the void has left in the troops. Brutality is red, predation dark red with violet, survival violet, revelation
/// white and gold, adaptation lime out of violet.
/// </summary>
internal static partial class EffectLooks
{
    // ---- Brutality

    /// <summary>More of it the more hits have landed: "Stage2" and "Stage3" come on top.</summary>
    [Template("effect_mutation_heightenaggression")]
    private static void BuildAggression(GameObject effect)
    {
        // AddStage puts its emitters on children and gives the root nothing but those children, so
        // the Effect component has to be secured here. GetOrAdd keeps one that is already there
        // instead of adding a second.
        effect.GetOrAdd<Effect>();
        // Stage 1 is visible from the start, so the lowest level needs nobody to switch it on.
        // Angle = 90 stands the needles upright, because the figure lies along x when it is not
        // turned.
        AddStage(effect, 1, isShown: true, Aura(Figure.Glow, Red, 1.5f, 0.55f), Rising(Figure.Needle, 12f, [0xFF9A8A, Red], (0.3f, 0.5f), 0.5f) with { Angle = 90f, Thickness = 0.16f });
        // Repeats the needles of stage 1 at a rate of 10 on top of 12. With both stages active the
        // same stream runs at 22, and the ring marks the step. A change of colour or length
        // belongs in both lines, or the two streams drift apart.
        AddStage(effect, 2, isShown: false, Aura(Figure.Ring, Red, 1.3f, 0.5f) with { Line = 0.12f }, Rising(Figure.Needle, 10f, [0xFF9A8A, Red], (0.3f, 0.5f), 0.5f) with { Angle = 90f, Thickness = 0.16f });
        // The same helper makes the wide fire in BuildBurningSkin with 60 and 2; 14 and 0.26 keep
        // this one narrow enough for a single body.
        AddStage(effect, 3, isShown: false, Flames(14f, 0.26f));
    }

    /// <summary>
    /// Setting Growth replaces the curve that Halo brings along, so this ring runs differently from
    /// the halos that are left as they are. The needles turn with their flight and need no extra
    /// turn, hence Angle = 0; gravity then bends their path downwards.
    /// </summary>
    [Template("effect_mutation_heightenaggression_reset")]
    private static void BuildAggressionLost(GameObject effect) => Show(
        effect,
        Halo(Red, 1.7f, 0.35f, 0.08f) with { Growth = Closing },
        Burst(Figure.Needle, 9, [0xFF9A8A, 0x8E1F2F], (0.2f, 0.35f), (0.8f, 1.6f), 0.4f) with { Gravity = 4f, Thickness = 0.15f, FollowsFlight = true, Angle = 0f },
        Puffs(4, [0x5A2A34, 0x3B2030], (0.18f, 0.32f), 0.25f, 0.5f));

    /// <summary>
    /// Cross gives back several emitters, and a plain argument list can't mix those with single
    /// ones. The collection expression flattens everything into one array with "..", which is why
    /// this builder has brackets where simpler ones have none.
    /// </summary>
    [Template("effect_mutation_aggressionemission")]
    private static void BuildAggressionReleased(GameObject effect) => Show(
        effect,
        [Flash(Red, 2f, 0.25f, 0.8f), Glow(Red, 2.2f, 0.26f, 0.8f), .. Cross(0xFFC8BC, 3f, 0.18f, 20f), Halo(0xFF9A8A, 2.4f, 0.26f, 0.1f), Burst(Figure.Ball, 10, Blood, (0.2f, 0.4f), (1.2f, 2.6f), 0.3f)]);

    /// <summary>
    /// Both Claws calls share count, angles and radii and differ in colour and thickness alone. The
    /// pale lines of 0.06 can therefore lie inside the red ones of 0.13 and leave a red edge.
    /// Changing the geometry for one call would pull core and edge apart.
    /// </summary>
    [Template("effect_mutation_huntinginstinct")]
    private static void BuildHunting(GameObject effect) => Show(
        effect,
        Flash(Red, 1.4f, 0.18f, 0.6f),
        Claws(0xF04A3C, 0.13f),
        Claws(0xFFD8D0, 0.06f),
        Burst(Figure.Ball, 9, [0xF04A3C, 0xC02434, 0x8E1F2F], (0.08f, 0.18f), (1.8f, 3.8f), 0.35f) with { Gravity = 8f });

    /// <summary>
    /// Later holds the second halo back by 0.05 s, so a wider, thinner ring of 3.6 chases the first
    /// one of 3. A spike points upwards when it is not turned, so FollowsFlight needs Angle = -90
    /// to put its tip in front.
    /// </summary>
    [Template("effect_mutation_berserker_turnon")]
    private static void BuildBerserk(GameObject effect) => Show(
        effect,
        [Flash(Red, 2.8f, 0.5f), Glow(Red, 2.6f, 0.45f), Halo(0xFF9A8A, 3f, 0.35f, 0.12f), .. Later(0.05f, [Halo(Red, 3.6f, 0.4f, 0.05f)]), Burst(Figure.Spike, 12, [0xF04A3C, 0x8E1F2F], (0.5f, 0.9f), (1.5f, 3f), 0.4f) with { FollowsFlight = true, Angle = -90f }]);

    /// <summary>A stage for each step of injury.</summary>
    [Template("effect_mutation_berserker_idle")]
    private static void BuildBerserkIdle(GameObject effect)
    {
        effect.GetOrAdd<Effect>();
        AddStage(effect, 1, isShown: true, Aura(Figure.Glow, Red, 1.6f, 0.55f), Rising(Figure.Ball, 12f, [0xF04A3C, 0xA01F2F], (0.12f, 0.22f)));
        // Ring and spikes are both lowered by half a unit, towards the feet. Move the two offsets
        // together, or the spikes no longer rise out of the ring. The slower Speed of 0.2 to 0.5
        // keeps them close to it.
        AddStage(effect, 2, isShown: false, Aura(Figure.Ring, Red, 1.5f, 0.45f) with { IsFlat = true, Offset = new Vector3(0f, -0.5f, 0f) }, Rising(Figure.Spike, 9f, [0xF04A3C, 0x8E1F2F], (0.25f, 0.45f)) with { Offset = new Vector3(0f, -0.5f, 0f), Speed = (0.2f, 0.5f) });
        // Every = 0.2 strikes a new bolt five times a second, and IsCarried keeps it on the body
        // while the troop moves.
        AddStage(effect, 3, isShown: false, Aura(Figure.Light, Red, 2f, 0.8f), Bolts(1, (0.6f, 1f), 0.1f, 0xFF9A8A) with { Every = 0.2f, IsCarried = true });
    }

    // ---- Predation

    [Template("effect_corpseeater")]
    private static void BuildCorpseEater(GameObject effect) => Show(effect, [.. Feast(1f), .. Healing(4, 1.2f, [0xF4A0C0, 0xD8486E])]);

    /// <summary>A skull on its way into the eater.</summary>
    [Template("effect_corpseeater_skull")]
    private static void BuildFlyingSkull(GameObject effect)
    {
        // Goes first because it secures the Effect component and makes the child that bears the
        // skull. Glow and trail then go on the root, so they travel with the skull but don't take
        // part in its animation.
        ShowModel(effect, "skull", "idle");
        Show(effect, Aura(Figure.Glow, Violet, 0.9f, 0.5f) with { Offset = new Vector3(0f, 0.15f, 0f) });
        effect.Add(new TrailView { Colors = [0xD9A8FF, Violet], Width = 0.3f, Life = 0.3f });
    }

    /// <summary>
    /// The second number is the width of the area: 1.4 covers one body, while BuildCycle passes 3
    /// to reach those standing around.
    /// </summary>
    [Template("effect_mutation_bloodsucker_heal")]
    private static void BuildBloodHeal(GameObject effect) => Show(effect, Healing(6, 1.4f, [0xFF9AAC, 0xD8264A]));

    /// <summary>
    /// The factor widens flash, glow and drops but leaves counts, speeds and lives alone. With 1.1
    /// the flash is 1.98 wide, the glow 2.09, and the drops measure 0.132 to 0.308. The rising
    /// needles keep their size.
    /// </summary>
    [Template("effect_mutation_bloodsucker_kill")]
    private static void BuildBloodKill(GameObject effect) => Show(effect, Feast(1.1f));

    /// <summary>Swallowed whole.</summary>
    [Template("effect_weakpredation")]
    private static void BuildSwallow(GameObject effect)
    {
        // Serves as the pattern for both rows of teeth; "with" copies it, so neither row changes
        // the other. The upper copy is turned by 180 to point down and pulled down, the lower one
        // points up and is pulled up. Starting at rest, a tooth covers 0.5 × 12 × 0.3² = 0.54
        // units in its life, so the rows close from 1.5 units apart to about 0.42. Life, Gravity
        // and the offsets have to be tuned together, or the teeth stop short or pass each other.
        var jaw = new Emitter(Figure.Spike) { Count = 7, Colors = [0xF6E9FF, 0xD9A8FF], PicksColor = true, Size = (0.45f, 0.6f), Radius = (0f, 0.45f), Life = 0.3f, FadeIn = 0.1f, FadeOut = 0.2f };
        // The dark ball lives 0.45 s and the teeth 0.3 s, so it is still there when the jaw has
        // closed. FadeOut = 0 leaves its disappearance to Growth alone.
        Show(
            effect,
            Glow(Violet, 1.9f, 0.45f, 0.7f),
            new Emitter(Figure.Ball) { Colors = [0x1F172B, 0x3B2562], Size = 1.25f, Life = 0.45f, Growth = Closing, FadeOut = 0f },
            jaw with { Offset = new Vector3(0f, 0.75f, 0f), Angle = 180f, Gravity = 12f },
            jaw with { Offset = new Vector3(0f, -0.75f, 0f), Gravity = -12f },
            Drawn(50, [0xF6E9FF, Violet], 1.3f, 0.25f, 0.25f));
    }

    [Template("effect_mutation_weakpredation_done")]
    private static void BuildDigested(GameObject effect) => Show(effect, [Puffs(5, [0x7A3FB0, 0x5F3C72], (0.15f, 0.3f), 0.2f, 0.6f), .. Healing(5, 1.3f, [0xE2B4FF, Violet])]);

    /// <summary>All that was taken in goes out at once; four units wide.</summary>
    [Template("effect_energydevourer")]
    private static void BuildEnergyReleased(GameObject effect) => Show(effect, 0.85f, [.. Blast(Void, Violet), Wave(0xF6E9FF, 4.6f, 0.3f, 0.05f)]);

    // ---- Survival

    [Template("effect_mutation_rageflesh")]
    private static void BuildRageFlesh(GameObject effect) => Show(
        effect,
        Flash(0xC9563F, 1.8f, 0.3f, 0.7f),
        Halo(0xF4A08A, 2f, 0.3f, 0.13f),
        Burst(Figure.Spike, 11, [0xF4A08A, 0xC9563F, 0x8E2F4D], (0.35f, 0.6f), (1f, 2f), 0.4f) with { FollowsFlight = true, Angle = -90f },
        Glow(0xC9563F, 2f, 0.35f, 0.6f));

    /// <summary>Drawn for a scream five units wide.</summary>
    [Template("effect_mutation_shockwave_scream")]
    private static void BuildScream(GameObject effect) => Show(
        effect,
        Flash(Violet, 3f, 0.4f, 0.8f),
        Halo(0xF6E9FF, 4.6f, 0.35f, 0.06f) with { Every = 0.09f, Duration = 0.32f },
        Halo(Violet, 5f, 0.45f, 0.1f),
        new Emitter(Figure.Crescent) { Count = 8, Colors = [0xD9A8FF], Size = (1.2f, 1.8f), Line = 0.06f, Speed = (4f, 6f), Drag = 3f, FollowsFlight = true, IsEven = true, Life = 0.3f, FadeOut = 0.6f });

    /// <summary>
    /// The disc lasts 1.1 s and outlives everything else here, so it is what remains as the mark.
    /// The bolts have a speed of just 0.01, which moves them 0.0025 units in their 0.25 s: they
    /// practically stand still, yet have a direction for FollowsFlight to turn them outwards. Nine
    /// of them spread evenly stand 40 degrees apart.
    /// </summary>
    [Template("effect_mutation_shockwave_groundmark")]
    private static void BuildScreamMark(GameObject effect) => Show(
        effect,
        new Emitter(Figure.Disc) { Colors = [0x3B2A48], Size = 4.4f, Life = 1.1f, IsFlat = true, Opacity = 0.35f, FadeIn = 0.05f, FadeOut = 0.7f },
        new Emitter(Figure.Bolt) { Count = 9, Colors = [0xD9A8FF, 0x5F3C72], Size = (1.4f, 2f), Thickness = 0.25f, Line = 0.12f, Radius = 1.1f, Flight = Flight.Ground, IsFlat = true, IsEven = true, FollowsFlight = true, Speed = 0.01f, Life = 0.25f, FadeOut = 0.5f },
        Wave(Violet, 5f, 0.5f, 0.07f),
        new Emitter(Figure.Ball) { Count = 14, Colors = Dust, Size = (0.25f, 0.45f), Flight = Flight.Ground, Radius = (0.6f, 1.2f), Speed = (2f, 4f), Drag = 4f, Gravity = -0.5f, Life = (0.4f, 0.7f), IsEven = true, IsShaded = true, Opacity = 0.6f, FadeOut = 0.6f, Growth = Swelling });

    /// <summary>A cloud that lies on the ground for three seconds; five units wide.</summary>
    [Template("effect_mutation_pollutionrelease")]
    private static void BuildPollution(GameObject effect) => Show(effect, Cloud(5f, 2.6f, [0x9A5FD0, 0x7A4FA0, 0x5F3C72], Violet));

    /// <summary>Cleaner than clean, as long as it lasts.</summary>
    [Template("effect_mutation_oversteriliztion")]
    private static void BuildSterile(GameObject effect) => Show(
        effect, Field(1.7f, 0xE8FBFF, Rising(Figure.Plus, 6f, [White, 0xC8F4E8], (0.1f, 0.17f), 0.8f)));

    // ---- Revelation

    /// <summary>Five units wide when it begins; whoever burns makes it smaller.</summary>
    [Template("effect_mutation_burningskin")]
    private static void BuildBurningSkin(GameObject effect) => Show(
        effect,
        [
            .. Flames(60f, 2f),
            Aura(Figure.Ring, 0xFF7A20, 5f, 0.7f) with { IsFlat = true, Line = 0.05f },
            new Emitter(Figure.Disc) { Colors = [0xB53A1E], Size = 4.8f, Life = 0.4f, Every = 0.2f, FadeIn = 0.5f, FadeOut = 0.5f, Opacity = 0.13f, IsFlat = true, IsCarried = true },
        ]);

    /// <summary>
    /// The late halo and the drops are raised by BlastMiddle so that both start from the same
    /// height. The offset is set on the halo inside Later, which then adds nothing but the delay of
    /// 0.05 s.
    /// </summary>
    [Template("effect_periodic_explosion_disorder")]
    private static void BuildDisorder(GameObject effect) => Show(
        effect, [.. Blast(Fire, 0xFF5A2A), .. Later(0.05f, [Halo(0xF6E9FF, 4.4f, 0.3f, 0.06f) with { Offset = BlastMiddle }]), Burst(Figure.Ball, 8, Blood, (0.2f, 0.35f), (3f, 6f), 0.45f) with { Offset = BlastMiddle, Gravity = 6f }]);

    /// <summary>Five seconds over the head, one beat a second, each faster than the last.</summary>
    [Template("effect_periodic_explosion_disorder_count")]
    private static void BuildCountdown(GameObject effect)
    {
        // Gives the steady beat at 0, 1, 2, 3 and 4 seconds. Each ring lives 0.5 s, so there is a
        // pause of half a second before the next one until the second, quicker beat joins in.
        var beat = new Emitter(Figure.Ring) { Colors = [0xFFD65C, Red], Size = 0.85f, Line = 0.2f, Life = 0.5f, Every = 1f, Duration = 5f, IsCarried = true, Growth = Closing, FadeOut = 0.2f };
        // All three timed parts end together at 5 s: the disc by its Life, the first beat by its
        // Duration, the second by 3.5 + 1.5. A longer countdown has to change all of them. The
        // second beat falls at 3.5, 4 and 4.5 s, filling the gaps and doubling the ring at 4 s.
        // The disc grows from 0.18 to 0.3 by 4.5 s and then swells to 0.48 in the last half
        // second.
        Show(
            effect,
            new Emitter(Figure.Disc) { Colors = [Amber, Red], Size = 0.3f, Life = 5f, IsCarried = true, FadeOut = 0f, Growth = new Curve((0f, 0.6f), (0.9f, 1f), (1f, 1.6f)) },
            Aura(Figure.Glow, Red, 1f, 0.5f),
            beat,
            beat with { Delay = 3.5f, Every = 0.5f, Duration = 1.5f, Size = 1.1f });
    }

    // ---- Adaptation

    [Template("effect_ultraadaptation")]
    private static void BuildAdaptation(GameObject effect) => Show(
        effect,
        Flash(Lime, 2f, 0.4f, 0.7f),
        Halo(PaleLime, 2.1f, 0.35f, 0.12f),
        Burst(Figure.Shard, 12, [Violet, 0x7A3FB0, 0x5F3C72], (0.12f, 0.24f), (1.8f, 3.6f), 0.45f),
        Rising(Figure.Chevron, 0f, [PaleLime, Lime], (0.2f, 0.28f)) with { Count = 5, Angle = 90f, IsEven = true });

    /// <summary>Heals all around; three units wide.</summary>
    [Template("effect_mutation_infinitecycle")]
    private static void BuildCycle(GameObject effect) => Show(
        effect,
        [.. Healing(10, 3f, [0xE2FFB8, Lime]), new Emitter(Figure.Crescent) { Count = 2, Colors = [PaleLime], Size = 2.6f, Line = 0.06f, Angle = (0f, 360f), Spin = 500f, IsFlat = true, IsLight = true, Life = 0.6f, FadeOut = 0.5f }]);

    /// <summary>
    /// Glow and halo are over after 0.3 s, while the drops fly for 0.45 s and are bent down by
    /// gravity, so the spray is the last thing seen.
    /// </summary>
    [Template("effect_mutation_symbiosisblood")]
    private static void BuildBloodSpray(GameObject effect) => Show(
        effect,
        Glow(0xD8264A, 1.6f, 0.3f, 0.6f),
        Halo(0xFF9AAC, 1.7f, 0.28f, 0.1f),
        Burst(Figure.Ball, 14, [0xF4607C, 0xD8264A, 0x8E1F2F], (0.12f, 0.26f), (2f, 4.5f), 0.45f) with { Gravity = 7f });

    [Template("effect_mutation_symbiosisblood_projectile")]
    private static void BuildBloodDrop(GameObject effect)
    {
        // A new ball comes every 0.45 s and lives 0.5 s, so two overlap for 0.05 s and the drop
        // never blinks out. FadeOut = 0.1 is a share of the life, also 0.05 s, so the old ball
        // fades just while the new one is there. Raising Every above Life would leave gaps.
        Show(
            effect,
            Aura(Figure.Glow, 0xD8264A, 0.7f, 0.5f),
            new Emitter(Figure.Ball) { Colors = [0xF4607C], Size = 0.24f, Life = 0.5f, Every = 0.45f, IsCarried = true, FadeOut = 0.1f });
        // IsLight = false sets this trail apart from the skull's, which keeps the default: blood
        // is not meant to shine.
        effect.Add(new TrailView { Colors = [0xF4607C, 0x8E1F2F], Width = 0.2f, Life = 0.22f, IsLight = false });
    }

    /// <summary>Blood and life leave a body for another one.</summary>
    private static Emitter[] Feast(float size) =>
    [
        Flash(0xD8264A, 1.8f * size, 0.3f, 0.7f),
        Glow(0x8E1F2F, 1.9f * size, 0.35f, 0.8f),
        Burst(Figure.Ball, 12, [0xF4607C, 0xD8264A, 0x8E1F2F], (0.12f * size, 0.28f * size), (1.5f, 3.5f), 0.4f) with { Gravity = 5f },
        Rising(Figure.Needle, 0f, [0xFF9AAC, 0xD8264A], (0.3f, 0.5f)) with { Count = 7, Angle = 90f, Thickness = 0.14f, Speed = (1.4f, 2.4f), IsEven = true },
    ];

    /// <summary>Three scratches side by side.</summary>
    private static Emitter Claws(uint color, float thickness) => Cut(color, 1.7f, thickness) with { Count = 3, Angle = (-62f, -46f), Radius = (0.12f, 0.34f), IsEven = true };

    /// <summary>Heavy smoke that creeps over the ground.</summary>
    private static Emitter[] Cloud(float wide, float seconds, uint[] colors, uint light) =>
    [
        Flash(light, wide * 0.5f, 0.5f, 0.6f),
        new Emitter(Figure.Disc) { Colors = [colors[^1]], Size = wide, Life = seconds + 0.4f, IsFlat = true, Opacity = 0.4f, FadeIn = 0.05f, FadeOut = 0.3f, Growth = new Curve((0f, 0.4f), (0.12f, 0.95f), (1f, 1f)) },
        new Emitter(Figure.Ball) { Count = 14, Rate = 9f, Duration = seconds - 0.6f, Colors = colors, PicksColor = true, Size = (0.3f, 0.65f), Flight = Flight.Ground, Radius = (0.2f, wide * 0.4f), Speed = (-0.1f, 0.3f), Gravity = -0.3f, Life = (0.8f, 1.3f), Growth = Swelling, Opacity = 0.55f, FadeIn = 0.2f, FadeOut = 0.5f, IsShaded = true },
        new Emitter(Figure.Ball) { Count = 0, Rate = 10f, Duration = seconds, Colors = [0xE2B4FF, light], Size = (0.07f, 0.14f), Flight = Flight.Up, Radius = (0.2f, wide * 0.42f), Speed = (0.6f, 1.2f), Life = (0.6f, 1f), Growth = Popping, FadeOut = 0f },
    ];

    /// <summary>A part that whoever drives the effect switches on.</summary>
    private static void AddStage(GameObject effect, int number, bool isShown, params Emitter[] emitters)
    {
        // The name is how a stage is found from outside, so "Stage" and the number have to match
        // what the driver of the effect looks for. As a child of the effect it moves and goes with
        // it.
        var stage = new GameObject($"Stage{number}", effect);
        stage.Add(new ParticleView(emitters));
        // A hidden stage is built in full and merely inactive, so showing it later takes one
        // SetActive and no new emitters.
        stage.SetActive(isShown);
    }
}
