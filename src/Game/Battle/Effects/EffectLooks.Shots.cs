using System.Numerics;
using InGame.Effect;
using Quarnel.Engine;
using Quarnel.Engine.World;

namespace Quarnel;

internal static partial class EffectLooks
{
    [Template("effect_muzzle")]
    private static void BuildMuzzle(GameObject effect) => ShowMuzzle(effect, 0xFFB23E, 0xFFF3B0);

    [Template("effect_muzzle_enemy")]
    private static void BuildEnemyMuzzle(GameObject effect) => ShowMuzzle(effect, 0xFF2A4A, 0xFF8A98);

    [Template("effect_hit_1")]
    private static void BuildHit(GameObject effect) => ShowHit(effect, 1f);

    [Template("effect_hit_2")]
    private static void BuildStrongHit(GameObject effect) => ShowHit(effect, 1.4f);

    [Template("effect_hit_3")]
    private static void BuildHeavyHit(GameObject effect) => ShowHit(effect, 1.9f);

    [Template("effect_explosion_object_1")]
    private static void BuildBlast(GameObject effect) => ShowBlast(effect);

    [Template("effect_sworduser_attack_normal")]
    private static void BuildSlash(GameObject effect) => ShowSlash(effect, 1f, 0.11f);

    [Template("effect_sworduser_attack_heavy")]
    private static void BuildHeavySlash(GameObject effect) => ShowSlash(effect, 1.5f, 0.14f);

    /// <summary>One unit long at scale 1, centred; a shot in flight.</summary>
    [Template("effect_line_shot")]
    private static void BuildShot(GameObject effect) => ShowShot(effect, White, 0xFFA030);

    [Template("effect_line_shot_enemy")]
    private static void BuildEnemyShot(GameObject effect) => ShowShot(effect, 0xFF8A98, 0xFF2A4A);

    [Template("effect_boss_aura")]
    private static void BuildBossAura(GameObject effect) => Show(
        effect,
        new Emitter(Figure.Ring) { Colors = [0xFF2A3A], Size = 3.6f, Line = 0.2f, Life = 1.2f, Every = 0.6f, FadeIn = 0.5f, FadeOut = 0.5f, Opacity = 0.75f, IsFlat = true, IsLight = true, IsCarried = true },
        new Emitter(Figure.Light) { Colors = [0xFF2A3A], Size = 2.2f, Life = 1.2f, Every = 0.6f, FadeIn = 0.5f, FadeOut = 0.5f, Opacity = 0.5f, IsCarried = true },
        new Emitter(Figure.Spike)
        {
            Count = 0,
            Rate = 11f,
            Colors = [0xB0303A, 0x2A1826, 0x571A33],
            PicksColor = true,
            Size = (0.35f, 0.6f),
            Angle = (-16f, 16f),
            Flight = Flight.Ground,
            Radius = (1f, 1.35f),
            Life = (0.8f, 1.3f),
            Growth = new Curve((0f, 0f), (0.15f, 1.1f), (0.25f, 1f), (0.75f, 1f), (1f, 0f)),
            IsCarried = true,
            FadeOut = 0f,
        });

    private static void ShowShot(GameObject effect, uint core, uint color)
    {
        effect.Add(new Effect());
        effect.Add(new SpriteView(Figure.Beam) { Size = new Vector2(1.3f, 0.42f), Color = Color.FromHex(color, 0.9f), IsLight = true });
        effect.Add(new SpriteView(Figure.Needle) { Size = new Vector2(1f, 0.07f), Color = Color.FromHex(core) });
    }

    private static void ShowMuzzle(GameObject effect, uint color, uint core)
    {
        var ray = new Emitter(Figure.Star) { Life = 0.06f, FadeOut = 0f, Growth = Shrinking };
        Show(
            effect,
            Flash(color, 1.8f, 0.08f, 0.5f),
            Glow(color, 1.5f, 0.1f, 0.9f) with { Offset = new Vector3(0.15f, 0f, 0f) },
            ray with { Colors = [color], Size = (0.42f, 0.5f) },
            ray with { Colors = [core], Size = (0.32f, 0.38f) });
    }

    private static void ShowHit(GameObject effect, float size) => Show(
        effect,
        Flash(0xFFA030, 1.2f * size, 0.1f, 0.4f),
        Glow(0xFFB23E, 1.1f * size, 0.14f),
        new Emitter(Figure.Ball) { Colors = [White, 0xFFD65C], Size = 0.26f * size, Life = 0.08f, FadeOut = 0f, Growth = Shrinking },
        Sparks((int)(6 + (3 * size)), [White, 0xFFD65C, 0xFFA030], (0.22f * size, 0.42f * size), (2.5f * size, 5f * size), 0.2f));

    /// <summary>Hottest in the middle: every ring of balls is a shade darker than the one inside it.</summary>
    private static void ShowBlast(GameObject effect)
    {
        var fire = new Emitter(Figure.Ball) { Growth = Popping, FadeOut = 0f, Angle = (0f, 360f), Drag = 5f, IsEven = true };
        var middle = new Vector3(0f, 0.55f, 0f);
        Show(
            effect,
            Flash(0xFF8A2B, 4.2f, 0.35f),
            Glow(0xFF7A20, 5.2f, 0.35f, 0.6f) with { Offset = middle },
            new Emitter(Figure.Ring)
            {
                Colors = [0xFFD9A0, 0xFF9A50],
                Size = 5.4f,
                Line = 0.07f,
                Growth = Spreading,
                Life = 0.4f,
                Opacity = 0.9f,
                IsLight = true,
                IsFlat = true,
                FadeOut = 0.7f,
            },
            new Emitter(Figure.Ball)
            {
                Count = 9,
                Colors = [0xA0826E, 0x7A665F, 0x5E5058],
                Size = (0.55f, 0.95f),
                Offset = new Vector3(0f, 1f, 0.3f),
                Flight = Flight.Up,
                Cone = 55f,
                Radius = (0.1f, 0.75f),
                Speed = (0.5f, 1.3f),
                Drag = 1.5f,
                Life = (0.5f, 0.8f),
                Growth = new Curve((0f, 0.4f), (0.35f, 1f), (1f, 0.8f)),
                Opacity = 0.75f,
                FadeOut = 0.7f,
                IsShaded = true,
            },
            new Emitter(Figure.Needle)
            {
                Count = 17,
                Colors = [0xFFE9A0, 0xFFD36B],
                Size = (0.9f, 1.5f),
                Thickness = 0.055f,
                Radius = (0.7f, 0.9f),
                Speed = (4f, 7f),
                Drag = 7f,
                Life = (0.16f, 0.26f),
                Offset = middle,
                FollowsFlight = true,
                IsEven = true,
                Growth = Popping,
                FadeOut = 0f,
            },
            fire with { Count = 11, Colors = [0xF26A1E, 0xB53A1E], Size = (0.5f, 0.8f), Radius = (0.5f, 0.78f), Speed = (0.6f, 1.2f), Life = (0.24f, 0.36f), Offset = middle },
            fire with { Count = 9, Colors = [0xFFA030, 0xF26A1E, 0xB53A1E], Size = (0.5f, 0.75f), Radius = (0.28f, 0.5f), Speed = (0.4f, 0.9f), Life = (0.24f, 0.34f), Offset = middle },
            fire with { Count = 7, Colors = [0xFFD65C, 0xFFA030, 0xF26A1E], Size = (0.45f, 0.65f), Radius = (0.08f, 0.3f), Speed = (0.2f, 0.5f), Life = (0.22f, 0.32f), Offset = middle },
            fire with { Count = 3, Colors = [0xFFFBE8, 0xFFF6C8, 0xFFD65C], Size = (0.4f, 0.55f), Radius = (0f, 0.12f), Life = (0.2f, 0.26f), Offset = middle },
            new Emitter(Figure.Shard)
            {
                Count = 14,
                Colors = [Ash],
                Size = (0.08f, 0.2f),
                Flight = Flight.Up,
                Cone = 70f,
                Radius = (0.3f, 0.8f),
                Speed = (2.5f, 5f),
                Gravity = 9f,
                Life = (0.5f, 0.8f),
                Spin = (-700f, 700f),
                Offset = new Vector3(0f, 0.3f, 0f),
                FadeOut = 0.2f,
            },
            Glow(0xFFC060, 2f, 0.25f, 0.5f) with { Offset = middle });
    }

    private static void ShowSlash(GameObject effect, float size, float line)
    {
        var blade = new Emitter(Figure.Crescent) { Life = 0.16f, FadeOut = 0.4f, Growth = new Curve((0f, 0.8f), (0.4f, 1f), (1f, 1.05f)) };
        Show(
            effect,
            Flash(Lime, 1.6f * size, 0.14f, 0.35f),
            Glow(Lime, 1.5f * size, 0.16f, 0.45f) with { Offset = new Vector3(0.55f * size, -0.2f, 0f) },
            blade with { Colors = [0x6FD60A], Size = 2f * size, Line = line },
            blade with { Colors = [0xD8FF9E], Size = 1.97f * size, Line = line * 0.55f });
    }
}
