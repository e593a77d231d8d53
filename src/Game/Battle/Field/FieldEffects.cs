/*
 * Builds the looks of three battle effects: the mark of a move order, an opening pod and a
 * breaking object. The Template attribute ties each builder to its effect's name, and Show turns
 * the listed emitters into one ParticleView on the given object. The builders share no state, so
 * each can be retuned alone; the named colours and curves come from EffectKit, where a change
 * reaches other effects too.
 */
using static Quarnel.EffectKit;

namespace Quarnel;

/// <summary>What answers the player's hand, and what lies about.</summary>
internal static class FieldEffects
{
    /// <summary>Where a troop was sent.</summary>
    [Template("effect_move_ping")]
    private static void BuildPing(GameObject effect) => Show(
        effect,
        Flash(Lime, 1.2f, 0.35f, 0.5f),
        new Emitter(Figure.Ring)
        {
            Colors = [Lime],
            Size = 1.3f,
            Line = 0.14f,
            Life = 0.4f,
            IsFlat = true,
            IsLight = true,
            Growth = Closing,
            FadeIn = 0.2f,
            FadeOut = 0.2f,
        },
        new Emitter(Figure.Disc) { Colors = [PaleLime], Size = 0.2f, Life = 0.55f, IsFlat = true, FadeOut = 0.4f, Growth = Popping },
        new Emitter(Figure.Chevron)
        {
            Colors = [PaleLime, Lime],
            Size = 0.36f,
            Angle = -90f,
            Offset = new Vector3(0f, 1.5f, 0f),
            Gravity = 9f,
            Life = 0.45f,
            FadeIn = 0.1f,
            FadeOut = 0.2f,
        });

    /// <summary>Steam, and the hull's plates.</summary>
    [Template("effect_droppod_open")]
    private static void BuildPodOpening(GameObject effect) => Show(
        effect,
        Flash(Lime, 2f, 0.4f, 0.6f),
        Wave(Lime, 2.2f, 0.5f),
        Puffs(8, [White, Bone], (0.3f, 0.5f), 0.6f, 0.6f) with { Opacity = 0.55f },
        Splinters(12, [Bone, 0xCDBF9F, 0x93A63F], (0.2f, 0.38f), (2.5f, 4.5f)) with { Offset = new Vector3(0f, 0.9f, 0f) });

    /// <summary>
    /// Sounding comes last because it extends the Effect that Show returns; the sound thus belongs
    /// to the effect, and whoever shows it need not play one.
    /// </summary>
    [Template("effect_die_object")]
    private static void BuildObjectDeath(GameObject effect) => Show(
        effect,
        Flash(0xFFE3B8, 1.6f, 0.15f, 0.4f),
        Puffs(10, Dust, (0.3f, 0.55f), 0.5f, 0.7f),
        Splinters(14, [0x6E7563, 0x8E866F, 0x66707D, 0x4E4E5C], (0.12f, 0.3f), (2.5f, 5f))).Sounding("die_object");
}
