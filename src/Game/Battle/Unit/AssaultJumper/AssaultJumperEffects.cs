using Quarnel.Engine.World;
using static Quarnel.EffectKit;

namespace Quarnel;

/// <summary>The jumper's flag and grenades.</summary>
internal static class AssaultJumperEffects
{
    /// <summary>Where the jumper comes back to.</summary>
    [Template("effect_assault_flag")]
    private static void BuildAssaultFlag(GameObject effect) => Show(
        effect,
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

    [Template("effect_projectile_grenade_small")]
    private static void BuildSmallGrenade(GameObject effect) => ShowThing(effect, "grenade", 0.9f, 0xE6E04A, 0.1f);

    [Template("effect_projectile_clustergrenade")]
    private static void BuildClusterGrenade(GameObject effect) => ShowThing(effect, "clustergrenade", 1.5f, 0xE6E04A, 0.16f);
}
