/*
 * Lays out two gallery pages from two tables, one for carried effects and one for state marks.
 * Both templates pass their table to the same Build, which sets an idle body, a repeating effect
 * and a caption for every entry. An entry's index alone decides its column, its row and its side.
 */
using Quarnel.Engine.Animation;

namespace Quarnel.Gallery;

/// <summary>Effects that last, on the bodies that carry them: each must be told apart in a crowd.</summary>
internal static class CarriedEffects
{
    /// <summary>
    /// Also the length of the squad row: entries 0 to 7 stand as squad, later ones as enemies.
    /// </summary>
    private const int Columns = 8;

    /// <summary>
    /// Order matters: the last entry has index 15, so its heavyshielder is mirrored and lit as an
    /// enemy. Height is how far above the body's origin the effect sits.
    /// </summary>
    private static readonly (string Effect, string Model, float Height)[] Carried =
    [
        ("effect_shield_on", "heavyshielder", 0.6f),
        ("effect_buff_special", "rifleman", 1.75f),
        ("effect_overdrive", "assaultjumper", 0.6f),
        ("effect_thorns", "heavyshielder", 0.6f),
        ("effect_mutation_heightenaggression", "sworduser", 0.6f),
        ("effect_mutation_berserker_idle", "sworduser", 0.6f),
        ("effect_mutation_oversteriliztion", "dronepilot", 0f),
        ("effect_periodic_explosion_disorder_count", "rifleman", 1.75f),
        ("effect_debuff_burning", "drifter", 0.6f),
        ("effect_debuff_poisoned", "drifter", 0.6f),
        ("effect_debuff_bleeding", "drifterbrute", 0.6f),
        ("effect_debuff_special", "drifter", 1.6f),
        ("effect_debuff_internalpenetrate", "driftergunner", 0.6f),
        ("effect_stun_head", "drifter", 1.4f),
        ("effect_markingshot_marked", "drifter", 0.6f),
        ("effect_energyreactor_shieldrebound", "heavyshielder", 0.6f),
    ];

    private static readonly (string Effect, string Model, float Height)[] Marks =
    [
        ("effect_state_damage_up", "rifleman", 1.75f),
        ("effect_state_unstoppable", "assaultjumper", 1.75f),
        ("effect_state_immune", "dronepilot", 1.75f),
        ("effect_state_invincible", "sworduser", 1.75f),
        ("effect_state_hidden", "rifleman", 1.75f),
        ("effect_state_slow", "rifleman", 0.6f),
        ("effect_state_bound", "sworduser", 0.6f),
        (ChipSign.EffectName, "heavyshielder", 0.6f),
        ("effect_state_fear", "drifter", 1.6f),
        ("effect_state_madness", "drifter", 1.6f),
        ("effect_state_vulnerable", "drifter", 1.6f),
        ("effect_state_exposed", "drifter", 0.6f),
        ("effect_state_slow", "drifterbrute", 0.6f),
        ("effect_state_bound", "driftergunner", 0.6f),
        ("effect_state_stagger", "drifter", 1.35f),
    ];

    [Template("Gallery.Carried")]
    private static void BuildCarried(GameObject page) => Build(page, Carried);

    [Template("Gallery.Marks")]
    private static void BuildMarks(GameObject page) => Build(page, Marks);

    private static void Build(GameObject page, (string Effect, string Model, float Height)[] shown)
    {
        var canvas = Plain.Build(page);
        for (var i = 0; i < shown.Length; i++)
        {
            var (effect, model, height) = shown[i];
            var isSquad = i < Columns;
            // Columns run from -7.35 to 7.35 in steps of 2.1. There are only two rows, so a table
            // holds 16 entries at most: index 16 would land on index 8.
            var place = new Vector3(((i % Columns) - 3.5f) * 2.1f, 0f, isSquad ? 1.8f : -3f);
            var body = new GameObject(model, page);
            body.Transform.LocalPosition = place;
            body.Transform.LocalScale = new Vector3(isSquad ? 1f : -1f, 1f, 1f);
            body.Add(new Animator { Clips = ClipSet.Load(model) }).Play("idle");
            body.Add(new ModelView(model) { Light = isSquad ? ModelLight.Squad : ModelLight.Enemy });
            // The effect hangs on the page and not on the body, so the mirrored scale of an enemy
            // doesn't flip it.
            var stand = new GameObject(effect, page);
            stand.Transform.LocalPosition = place + new Vector3(0f, height, 0f);
            stand.Add(new Repeated(effect, seconds: 6f));
            // Odd columns get their caption 0.5 further down (1.4 instead of 0.9), which keeps
            // long neighbours apart. The name loses its first seven characters, so it has to start
            // with the prefix.
            Caption.Add(canvas, effect["effect_".Length..], place - new Vector3(0f, 0f, 0.9f + (0.5f * (i % 2))));
        }
    }
}
