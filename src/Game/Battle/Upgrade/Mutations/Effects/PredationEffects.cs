/*
 * Draws the effects of the mutations that feed on others, each found by the name in its Template
 * attribute. Two sets of emitters recur: Feast for what leaves the victim, and Healing for what
 * the eater gains; the corpse eater joins both. The flying skull differs in that it builds a child
 * model and leaves the hiding of it to CorpseEaterSkull.
 */
using InGame.Effect;
using static Quarnel.EffectKit;

namespace Quarnel;

/// <summary>Mutations that feed on others.</summary>
internal static class PredationEffects
{
    [Template("effect_corpseeater")]
    private static void BuildCorpseEater(GameObject effect) => Show(effect, [.. Feast(1f), .. Healing(4, 1.2f, [0xF4A0C0, 0xD8486E])])
        .Sounding("mutation_bite");

    /// <summary>A skull on its way into the eater.</summary>
    [Template("effect_corpseeater_skull")]
    private static void BuildFlyingSkull(GameObject effect)
    {
        // A child of its own, so that it can be switched off on arrival while the trail on the
        // parent runs out.
        var skull = new GameObject("Skull", effect);
        skull.Add(new ModelView("skull"));
        skull.Add(new ParticleView(Aura(Figure.Glow, Violet, 0.9f, 0.5f) with { Offset = new Vector3(0f, 0.15f, 0f) }));
        // Gets the skull alone to hide. The movement hangs on the same effect, and so carries
        // skull and trail together.
        effect.Add(new CorpseEaterSkull(skull)).With(new FollowTarget(0.5f, ProgressMove.Arc(1f)));
        effect.Add(new TrailView { Colors = [0xD9A8FF, Violet], Width = 0.3f, Life = 0.3f });
    }

    [Template("effect_mutation_bloodsucker_heal")]
    private static void BuildBloodHeal(GameObject effect) => Show(effect, Healing(6, 1.4f, [0xFF9AAC, 0xD8264A]))
        .Sounding("mutation_sip");

    /// <summary>
    /// At 1.1 the flash grows from 1.8 to 1.98 and the balls with it, but speeds and times stay the
    /// same.
    /// </summary>
    [Template("effect_mutation_bloodsucker_kill")]
    private static void BuildBloodKill(GameObject effect) => Show(effect, Feast(1.1f))
        .Sounding("mutation_bite");

    /// <summary>
    /// Drops and pluses are at most 0.1 in size, so their outline is narrowed to 0.7 of EdgeWidth,
    /// or it would cover much of the figure.
    /// </summary>
    [Template("effect_area_bloodbath")]
    private static void BuildBloodBath(GameObject effect) => Show(
        effect,
        [
            Ground(Lime, 0.14f),
            Blot(Figure.Puddle, 0xE8A8B0, 0.8f, 0.55f), // pale: a dark red pool is what the enemy leaves
            Rim(Lime),
            Bubbles(8f, [0xFFE0E0]),
            Within(Figure.Drop, 3f, [0xD85A70], (0.05f, 0.07f), 1f) with { Edge = EdgeWidth * 0.7f },
            Within(Figure.Plus, 6f, [PaleLime, Lime], (0.07f, 0.1f), 1f) with { Edge = EdgeWidth * 0.7f },
        ]);

    /// <summary>Swallowed whole.</summary>
    [Template("effect_weakpredation")]
    private static void BuildSwallow(GameObject effect)
    {
        // One row of teeth, used for both jaws. It has no gravity yet, as the two copies need
        // opposite signs.
        var jaw = new Emitter(Figure.Spike)
        {
            Count = 7,
            Colors = [0xF6E9FF, 0xD9A8FF],
            PicksColor = true,
            Size = (0.45f, 0.6f),
            Radius = (0f, 0.45f),
            Life = 0.3f,
            FadeIn = 0.1f,
            FadeOut = 0.2f,
        };
        // The upper row is turned to point down, and gravity 12 pulls it by about 0.54 in its 0.3
        // seconds, from 0.75 to roughly 0.2 above the middle. The lower row mirrors this with -12.
        // Offset, gravity and life together decide whether the jaws meet.
        Show(
            effect,
            Glow(Violet, 1.9f, 0.45f, 0.7f),
            new Emitter(Figure.Ball) { Colors = [0x1F172B, 0x3B2562], Size = 1.25f, Life = 0.45f, Growth = Closing, FadeOut = 0f },
            jaw with { Offset = new Vector3(0f, 0.75f, 0f), Angle = 180f, Gravity = 12f },
            jaw with { Offset = new Vector3(0f, -0.75f, 0f), Gravity = -12f },
            Drawn(50, [0xF6E9FF, Violet], 1.3f, 0.25f, 0.25f))
            .Sounding("mutation_growl", "mutation_bite");
    }

    /// <summary>
    /// Puffs gives a single emitter and Healing several, so just the latter is spread.
    /// </summary>
    [Template("effect_mutation_weakpredation_done")]
    private static void BuildDigested(GameObject effect) => Show(
        effect, [Puffs(5, [0x7A3FB0, 0x5F3C72], (0.15f, 0.3f), 0.2f, 0.6f), .. Healing(5, 1.3f, [0xE2B4FF, Violet])])
        .Sounding("mutation_gulp");

    /// <summary>
    /// Small and without a sound, in contrast to the release that follows.
    /// </summary>
    [Template("effect_energydevourer_store")]
    private static void BuildEnergyStored(GameObject effect) => Show(
        effect, Glow(Violet, 1.2f, 0.4f, 0.5f), Drawn(40, [0xF6E9FF, Violet], 1f, 0.25f, 0.2f));

    /// <summary>All that was taken in goes out at once; four units wide.</summary>
    [Template("effect_energydevourer")]
    private static void BuildEnergyReleased(GameObject effect) => Show(
        effect, 0.85f, [.. Blast(Abyss, Violet), Wave(0xF6E9FF, 4.6f, 0.3f, 0.05f)])
        .Sounding("mutation_burst");

    /// <summary>Blood and life leave a body for another one.</summary>
    private static Emitter[] Feast(float size) =>
    [
        Flash(0xD8264A, 1.8f * size, 0.3f, 0.7f),
        Glow(0x8E1F2F, 1.9f * size, 0.35f, 0.8f),
        Burst(Figure.Ball, 12, [0xF4607C, 0xD8264A, 0x8E1F2F], (0.12f * size, 0.28f * size), (1.5f, 3.5f), 0.4f) with { Gravity = 5f },
        Rising(Figure.Needle, 0f, [0xFF9AAC, 0xD8264A], (0.3f, 0.5f)) with
        {
            Count = 7,
            Angle = 90f,
            Thickness = 0.14f,
            Speed = (1.4f, 2.4f),
            IsEven = true,
        },
    ];
}
