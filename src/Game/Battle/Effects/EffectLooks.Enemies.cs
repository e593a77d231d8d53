/*
 * Builds the looks of the boss aura and of the machines that fight as enemies. Most are emitters
 * given to Show, some as a single burst and some as a stream that runs on while its owner does.
 * The sentry's aim and ray are made by hand instead, from an Effect and sprites one unit long that
 * can be stretched to the distance. In the missile launch, flash, glow and needle share Delay,
 * Every and Duration; keep these equal, or missiles will leave without their fire.
 */
using InGame.Effect;
using Quarnel.Engine.World;

namespace Quarnel;

internal static partial class EffectLooks
{
    /// <summary>
    /// Ring and light live 1.2 seconds and are renewed every 0.6, so two overlap: one fades in over
    /// its first half while the other fades out, and the red stays steady. Speed = 0 takes the rise
    /// out of Rising, so the spikes stand still, shoot up in the first 15 percent of their life and
    /// sink in the last quarter. They stand 1 to 1.35 out, inside the ring's radius of 1.8.
    /// </summary>
    [Template("effect_boss_aura")]
    private static void BuildBossAura(GameObject effect) => Show(
        effect,
        new Emitter(Figure.Ring) { Colors = [0xFF2A3A], Size = 3.6f, Line = 0.2f, Life = 1.2f, Every = 0.6f, FadeIn = 0.5f, FadeOut = 0.5f, Opacity = 0.75f, IsFlat = true, IsLight = true, IsCarried = true },
        new Emitter(Figure.Light) { Colors = [0xFF2A3A], Size = 2.2f, Life = 1.2f, Every = 0.6f, FadeIn = 0.5f, FadeOut = 0.5f, Opacity = 0.5f, IsCarried = true },
        Rising(Figure.Spike, 11f, [0xB0303A, 0x2A1826, 0x571A33], (0.35f, 0.6f), 1.3f) with
        {
            Angle = (-16f, 16f),
            Flight = Flight.Ground,
            Radius = (1f, 1.35f),
            Speed = 0f,
            Growth = new Curve((0f, 0f), (0.15f, 1.1f), (0.25f, 1f), (0.75f, 1f), (1f, 0f)),
        });

    // ---- Working machine

    /// <summary>The saw reached its full speed.</summary>
    [Template("effect_maxspeed")]
    private static void BuildFullSpeed(GameObject effect) => Show(
        effect,
        Flash(Red, 2.2f, 0.35f, 0.7f),
        Halo(0xFF9A8A, 2.4f, 0.3f, 0.1f),
        Sparks(18, [White, 0xFFD65C, 0xFF7A20], (0.3f, 0.6f), (4f, 8f), 0.3f),
        new Emitter(Figure.Crescent) { Count = 3, Colors = [0xFF9A8A, Red], Size = (1.6f, 2.2f), Line = 0.09f, Angle = (0f, 360f), Spin = 1200f, Life = 0.3f, FadeOut = 0.4f });

    /// <summary>
    /// A single burst, over in about a third of a second. Half a turn is enough for the angles of
    /// the cuts, since a straight cut looks the same when turned by 180 degrees. Gravity pulls the
    /// red drops down, while the sparks fly on.
    /// </summary>
    [Template("effect_perfectshredder_poping")]
    private static void BuildShredder(GameObject effect) => Show(
        effect,
        Flash(Red, 1.6f, 0.2f, 0.6f),
        Glow(0xC02434, 1.8f, 0.25f, 0.7f),
        Cut(0xFF9A8A, 2f, 0.14f) with { Count = 4, Angle = (0f, 180f) },
        Burst(Figure.Ball, 14, [0xF04A3C, 0xC02434, 0x8E1F2F], (0.1f, 0.24f), (2f, 5f), 0.35f) with { Gravity = 8f },
        Sparks(8, [White, 0xFFD65C], (0.2f, 0.4f), (4f, 7f), 0.2f));

    /// <summary>The machine runs on its tracks: smoke from the body, stones from below.</summary>
    [Template("effect_chainsawcaterpillar_mid")]
    private static void BuildCaterpillarBody(GameObject effect) => Show(
        effect,
        Aura(Figure.Glow, Red, 1.8f, 0.35f),
        Rising(Figure.Ball, 12f, [0x5E5058, 0x4A3F46], (0.2f, 0.4f), 0.7f) with { Offset = new Vector3(-0.4f, 0.3f, 0f), IsCarried = false, IsShaded = true, Opacity = 0.6f, FadeOut = 0.6f, Growth = Swelling },
        Rising(Figure.Needle, 16f, [0xFFD65C, 0xFF7A20], (0.2f, 0.4f), 0.3f) with { Thickness = 0.13f, Angle = 90f, Speed = (2f, 4f) });

    /// <summary>
    /// Forward flight with a negative speed throws the dust backwards, from a point behind the
    /// middle. Its negative gravity lets it float up, while the stones, with 10, fall again: one
    /// thrown up at 2 is back after 0.4 seconds, just before its life of 0.45 ends.
    /// </summary>
    [Template("effect_chainsawcaterpillar_bottom")]
    private static void BuildCaterpillarTracks(GameObject effect) => Show(
        effect,
        new Emitter(Figure.Ball) { Count = 0, Rate = 22f, Colors = Dust, Size = (0.18f, 0.4f), Flight = Flight.Forward, Cone = 30f, Offset = new Vector3(-0.5f, 0.1f, 0f), Speed = (-2.5f, -1f), Drag = 3f, Gravity = -0.8f, Life = (0.3f, 0.6f), Growth = Swelling, Opacity = 0.7f, FadeOut = 0.6f, IsShaded = true },
        new Emitter(Figure.Shard) { Count = 0, Rate = 14f, Colors = [0x6E7563, 0x4E4E5C], PicksColor = true, Size = (0.07f, 0.15f), Flight = Flight.Up, Cone = 50f, Offset = new Vector3(-0.4f, 0f, 0f), Speed = (2f, 3.5f), Gravity = 10f, Spin = (-700f, 700f), Life = 0.45f });

    // ---- War machine

    /// <summary>The missiles leave their tubes, upwards.</summary>
    [Template("effect_shootingfire_luanching")]
    private static void BuildMissileLaunch(GameObject effect) => Show(
        effect,
        Flash(0xFF7A20, 2.2f, 0.3f, 0.7f) with { Every = 0.15f, Duration = 1.3f, Delay = 0.5f },
        new Emitter(Figure.Glow) { Colors = [0xFF7A20], Size = 1.8f, Life = 0.2f, Every = 0.15f, Duration = 1.3f, Delay = 0.5f, IsLight = true, Opacity = 0.8f },
        new Emitter(Figure.Needle) { Colors = [White, 0xFF8A98], Size = 1.1f, Thickness = 0.12f, Flight = Flight.Up, Cone = 9f, Speed = (13f, 16f), Life = 0.7f, Every = 0.15f, Duration = 1.3f, Delay = 0.5f, FollowsFlight = true, FadeOut = 0.1f },
        new Emitter(Figure.Ball) { Count = 0, Rate = 30f, Colors = [0xFFD65C, 0xA0826E, 0x7A665F, 0x5E5058], Size = (0.2f, 0.5f), Radius = (0f, 0.3f), Speed = (0.4f, 1.2f), Gravity = -1f, Life = (0.5f, 0.9f), Duration = 1.4f, Delay = 0.5f, Growth = Swelling, Opacity = 0.75f, FadeOut = 0.6f, IsShaded = true });

    // ---- Sentry machine: lines one unit long along x

    [Template("effect_sentrymachine_aim")]
    private static void BuildSentryAim(GameObject effect)
    {
        // Added by hand because no emitter goes with it. Without particles Effect.Init leaves
        // IsOneShot false and adds no DestroyAuto, so the line stays until its owner ends it.
        effect.Add(new Effect());
        // The glow is 0.02 longer than the bar, so that it reaches past both ends; stretched to 6
        // units that is 0.06 on each side.
        effect.Add(new SpriteView(Figure.Beam) { Size = new Vector2(1.02f, 0.2f), Color = Color.FromHex(Red, 0.4f), IsLight = true });
        effect.Add(new SpriteView(Figure.Bar) { Size = new Vector2(1f, 0.03f), Color = Color.FromHex(0xFF5A4C, 0.9f) });
    }

    /// <summary>
    /// Built like the aim, but much thicker: a glow of 0.9 against 0.2 and a bar of 0.16 against
    /// 0.03, so that the shot stands out from the warning.
    /// </summary>
    [Template("effect_sentrymachine_sniping")]
    private static void BuildSentryRay(GameObject effect)
    {
        effect.Add(new Effect());
        effect.Add(new SpriteView(Figure.Beam) { Size = new Vector2(1.02f, 0.9f), Color = Color.FromHex(0xFF2A4A, 0.9f), IsLight = true });
        effect.Add(new SpriteView(Figure.Bar) { Size = new Vector2(1f, 0.16f), Color = Color.FromHex(0xFF8A98) });
        // The white core lies within the wider bar at the same place, and Order = 1 puts it on
        // top. Without that the bar could cover it.
        effect.Add(new SpriteView(Figure.Bar) { Size = new Vector2(1f, 0.07f), Color = Color.White, Order = 1 });
    }

    /// <summary>Where the ray burns, as long as it does.</summary>
    [Template("effect_sentrymachine_sniping_hit")]
    private static void BuildSentryHit(GameObject effect) => Show(
        effect,
        Aura(Figure.Light, 0xFF2A4A, 1.8f, 0.8f) with { Every = 0.15f, Life = 0.3f },
        Aura(Figure.Glow, 0xFF2A4A, 1.6f, 0.7f) with { Every = 0.15f, Life = 0.3f },
        new Emitter(Figure.Needle) { Count = 0, Rate = 46f, Colors = [White, 0xFF8A98, 0xFF2A4A], PicksColor = true, Size = (0.25f, 0.5f), Thickness = 0.12f, Speed = (3f, 6f), Drag = 4f, Life = (0.14f, 0.24f), FollowsFlight = true, Growth = Shrinking, FadeOut = 0f },
        new Emitter(Figure.Ball) { Count = 0, Rate = 12f, Colors = [0xFFD65C, 0x7A665F, 0x5E5058], Size = (0.15f, 0.32f), Flight = Flight.Up, Speed = (0.8f, 1.4f), Life = (0.4f, 0.7f), Growth = Swelling, Opacity = 0.6f, FadeOut = 0.6f, IsShaded = true });
}
