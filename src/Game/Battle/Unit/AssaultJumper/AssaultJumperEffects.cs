/*
 * Builds the looks of the jumper's flag, jets, landings and grenades. Each method is tied by its
 * Template name to one effect, gets an empty GameObject and fills it through Show with emitters,
 * or through ShowThing with a model by name. Other code knows the effects only by those names: the
 * jumper spawns his flag by one, and his projectiles give theirs as Look. The flag builder also
 * adds the AssaultJumperFlag component, which the jumper asks for when he spawns it.
 */
using static Quarnel.EffectKit;

namespace Quarnel;

/// <summary>The jumper's flag, jets and grenades.</summary>
internal static class AssaultJumperEffects
{
    /// <summary>Where the jumper comes back to.</summary>
    [Template("effect_assault_flag")]
    private static void BuildAssaultFlag(GameObject effect) => Show(
        effect.Add(new AssaultJumperFlag()).Object,
        Aura(Figure.Light, 0xE6E04A, 1.2f, 0.5f),
        new Emitter(Figure.Ring)
        {
            Colors = [0xE6E04A],
            Size = 1.2f,
            Line = 0.1f,
            Life = 0.9f,
            Every = 0.7f,
            IsFlat = true,
            IsLight = true,
            Growth = Spreading,
            FadeOut = 0.7f,
            IsCarried = true,
        },
        new Emitter(Figure.Beam)
        {
            Colors = [0xE6E04A],
            Size = 2.2f,
            Thickness = 0.1f,
            Angle = 90f,
            Offset = new Vector3(0f, 1.5f, 0f),
            Life = 0.8f,
            Every = 0.4f,
            FadeIn = 0.5f,
            FadeOut = 0.5f,
            IsLight = true,
            IsCarried = true,
            Opacity = 0.6f,
        },
        new Emitter(Figure.Chevron)
        {
            Colors = [0xFFFBC8],
            Size = 0.4f,
            Angle = -90f,
            Offset = new Vector3(0f, 1.3f, 0f),
            Gravity = 1f,
            Life = 0.8f,
            Every = 0.7f,
            FadeIn = 0.15f,
            FadeOut = 0.25f,
            IsCarried = true,
        });

    /// <summary>At a nozzle of his pack; fire and smoke stay behind and draw the flight.</summary>
    [Template("effect_jetflame")]
    private static void BuildJetFlame(GameObject effect)
    {
        // The pattern for the three streams below. Each "with" makes a changed copy, so a value
        // altered here reaches every stream that doesn't set its own.
        var fire = new Emitter(Figure.Ball)
        {
            Count = 0,
            Rate = 90f,
            Colors = Fire[1..],
            Size = (0.2f, 0.32f),
            Flight = Flight.Up,
            Cone = 10f,
            Speed = (-4f, -2.5f),
            Life = (0.2f, 0.35f),
            Growth = Shrinking,
            FadeOut = 0f,
        };
        // A new glow comes every 0.1 seconds and lives 0.16, so two overlap and the light has no
        // gaps. Only the last stream sets IsCarried and moves along with the nozzle.
        Show(
            effect,
            Aura(Figure.Light, Amber, 1.6f, 0.5f) with { Every = 0.1f, Life = 0.16f },
            fire with { Rate = 30f, Colors = Smoke, Speed = -1f, Life = 0.5f, Growth = Swelling, Opacity = 0.5f, FadeOut = 0.7f },
            fire,
            fire with { Rate = 50f, Size = 0.22f, Life = 0.2f, IsCarried = true });
    }

    /// <summary>
    /// Lighter than the landing below: six puffs instead of ten, with no flash, wave or splinters.
    /// </summary>
    [Template("effect_assault_touchdown")]
    private static void BuildTouchdown(GameObject effect) => Show(effect, Puffs(6, Dust, (0.2f, 0.35f), 0.4f, 0.45f));

    /// <summary>As wide as his landing hits.</summary>
    [Template("effect_assault_landing")]
    private static void BuildLanding(GameObject effect) => Show(
        effect,
        Flash(0xE6E04A, 2.2f, 0.25f, 0.7f),
        Wave(0xFFFBC8, 2.6f, 0.3f, 0.12f),
        Puffs(10, Dust, (0.25f, 0.5f), 0.9f, 0.55f),
        Splinters(10, Dust, (0.08f, 0.16f), (2.5f, 5f)));

    /// <summary>
    /// AssaultJumperGrenadeChild names this as its Look, so both strings must change together.
    /// </summary>
    [Template("effect_projectile_grenade_small")]
    private static void BuildSmallGrenade(GameObject effect) => ShowThing(effect, "grenade", 0.9f, 0xE6E04A, 0.1f);

    /// <summary>
    /// The Look of AssaultJumperGrenade, under the same rule.
    /// </summary>
    [Template("effect_projectile_clustergrenade")]
    private static void BuildClusterGrenade(GameObject effect) => ShowThing(effect, "clustergrenade", 1.5f, 0xE6E04A, 0.16f);
}
