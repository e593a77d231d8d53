/*
 * Registers the looks of the sentry's aiming line, its burning ray and the spot where that ray
 * lands. The aiming line is a single bar under a plain Effect, while the ray stacks three sprites
 * under a SnipingLaser, which pales them together on a soft stop. The hit has no opening burst:
 * its emitters run at a steady rate, so it lasts until it is stopped.
 */
using InGame.Effect;
using static Quarnel.EffectKit;

namespace Quarnel;

/// <summary>The sentry's rays: lines one unit long along x.</summary>
internal static class SentryMachineEffects
{
    [Template("effect_sentrymachine_aim")]
    private static void BuildSentryAim(GameObject effect)
    {
        effect.Add(new Effect());
        effect.Add(new SpriteView(Figure.Bar) { Size = new Vector2(1f, 0.05f), Color = Color.FromHex(Danger), Edge = EdgeWidth * 0.7f });
    }

    /// <summary>
    /// The sprites are added to the object first and then handed to the laser, which fades only
    /// those it was given; another layer must be passed too or it would stay bright. The laser
    /// overwrites alpha with 1 when it leaves the pool, so an alpha set in Color here wouldn't
    /// last.
    /// </summary>
    [Template("effect_sentrymachine_sniping")]
    private static void BuildSentryRay(GameObject effect) => effect.Add(new SnipingLaser(
        effect.Add(new SpriteView(Figure.Beam) { Size = new Vector2(1.02f, 0.9f), Color = Color.FromHex(0xFF2A4A), IsLight = true }),
        effect.Add(new SpriteView(Figure.Bar) { Size = new Vector2(1f, 0.22f), Color = Color.FromHex(Danger), Edge = EdgeWidth }),
        effect.Add(new SpriteView(Figure.Bar) { Size = new Vector2(1f, 0.07f), Color = Color.White, Order = 1 })));

    /// <summary>Where the ray burns, as long as it does.</summary>
    [Template("effect_sentrymachine_sniping_hit")]
    private static void BuildSentryHit(GameObject effect) => Show(
        effect,
        Aura(Figure.Light, 0xFF2A4A, 1.8f, 0.8f) with { Every = 0.15f, Life = 0.3f },
        Aura(Figure.Glow, 0xFF2A4A, 1.6f, 0.7f) with { Every = 0.15f, Life = 0.3f },
        new Emitter(Figure.Needle)
        {
            Count = 0,
            Rate = 46f,
            Colors = [White, 0xFF8A98, 0xFF2A4A],
            PicksColor = true,
            Size = (0.25f, 0.5f),
            Thickness = 0.12f,
            Speed = (3f, 6f),
            Drag = 4f,
            Life = (0.14f, 0.24f),
            FollowsFlight = true,
            Growth = Shrinking,
            FadeOut = 0f,
        },
        new Emitter(Figure.Ball)
        {
            Count = 0,
            Rate = 12f,
            Colors = [0xFFD65C, 0x7A665F, 0x5E5058],
            Size = (0.15f, 0.32f),
            Flight = Flight.Up,
            Speed = (0.8f, 1.4f),
            Life = (0.4f, 0.7f),
            Growth = Swelling,
            Opacity = 0.6f,
            FadeOut = 0.6f,
            IsShaded = true,
        });
}
