/*
 * Builds the looks of the dog, its storm and its turret, each under the template name by which
 * other code spawns it. The builders don't call each other: each fills the object it is given with
 * models, trails and emitters from EffectKit. Most are pictures only, but the returning dog also
 * gets the component that moves it. A template name must stay the same as in the code that asks
 * for it, as with the storm area's Look.
 */
using InGame.Effect;
using static Quarnel.EffectKit;

namespace Quarnel;

/// <summary>The dog, its storm and its turret.</summary>
internal static class DogEffects
{
    /// <summary>A dog on its way back through the air.</summary>
    [Template("effect_dogstorm_return")]
    private static void BuildDogReturn(GameObject effect)
    {
        // DogUnit.FlyHome spawns this template as that very type, starts it and waits for its
        // completion, so the picture alone would not do.
        effect.Add<DogStormProjectileEffect>();
        // The model hangs below the root, so it turns with it when FlyHome mirrors the root for a
        // flight to the left.
        ShowModel(new GameObject("Dog", effect), "attackdog", "run");
        Show(
            new GameObject("Whirl", effect),
            Aura(Figure.Glow, 0xE5803A, 1f, 0.5f),
            new Emitter(Figure.Crescent)
            {
                Count = 2,
                Every = 0.08f,
                Colors = [0xFFE0C0, 0xE5803A],
                Size = (0.7f, 0.95f),
                Line = 0.12f,
                Angle = (0f, 360f),
                Spin = 1300f,
                Life = 0.14f,
                FadeOut = 0.3f,
                IsCarried = true,
            });
        // Sits on the root, which is what the flight moves, and so draws the path of the whole
        // effect.
        effect.Add(new TrailView { Colors = [0xFFC090, 0xE5803A], Width = 0.5f, Life = 0.25f, Opacity = 0.7f });
    }

    /// <summary>The turret on the dog's back took strength from a kill.</summary>
    [Template("effect_dugturret_battlerecharger")]
    private static void BuildRecharge(GameObject effect) => Show(
        effect,
        Flash(Amber, 1.4f, 0.4f, 0.5f),
        Drawn(40, [White, 0xFFD65C, Amber], 1.1f, 0.25f, 0.2f),
        Rising(Figure.Chevron, 0f, [0xFFF3B0, Amber], (0.2f, 0.28f)) with { Count = 4, Angle = 90f, IsEven = true },
        Halo(0xFFD65C, 1.3f, 0.35f, 0.1f) with { Delay = 0.15f, IsCarried = true });

    /// <summary>The dog bites back when the pack is behind.</summary>
    [Template("effect_underdogspirit")]
    private static void BuildUnderdog(GameObject effect) => Show(
        effect,
        Flash(0xE5803A, 1.6f, 0.4f, 0.6f),
        Glow(0xFF7A20, 1.5f, 0.35f, 0.6f),
        new Emitter(Figure.Spike)
        {
            Count = 9,
            Colors = [0xFFC090, 0xE5803A],
            PicksColor = true,
            Size = (0.35f, 0.6f),
            Angle = (-22f, 22f),
            Flight = Flight.Ground,
            Radius = (0.25f, 0.5f),
            Offset = new Vector3(0f, -0.35f, 0f),
            Life = (0.3f, 0.45f),
            IsEven = true,
            IsCarried = true,
            Growth = Popping,
            FadeOut = 0f,
        });

    /// <summary>The pack bites from all sides.</summary>
    [Template("effect_area_dogstorm")]
    private static void BuildDogStorm(GameObject effect)
    {
        // A Count of zero leaves the Rate alone to bring new crescents, so the biting goes on as
        // long as the area is shown. It is kept in a variable because it is used twice below.
        var bite = new Emitter(Figure.Crescent)
        {
            Count = 0,
            Rate = 16f,
            Colors = [0xE5803A],
            Size = (0.45f, 0.8f),
            Line = 0.1f,
            Radius = (0f, 0.16f),
            Offset = new Vector3(0f, 0.16f, 0f),
            Angle = (0f, 360f),
            Spin = 900f,
            Life = 0.18f,
            FadeOut = 0.4f,
            IsCarried = true,
        };
        // The last emitter is a copy of the bite with a paler colour, a thinner line and a
        // slightly lower rate. Whatever else is changed in the bite, such as its size or spin,
        // changes in both.
        Show(
            effect,
            Blot(Figure.Scorch, 0x4A3F46, 1f, 0.3f),
            Rim(Bone),
            Within(Figure.Ball, 16f, Dust, (0.08f, 0.16f), 0.5f) with
            {
                Growth = Swelling,
                Opacity = 0.6f,
                FadeOut = 0.6f,
                IsShaded = true,
            },
            bite,
            bite with { Rate = 14f, Colors = [0xFFE0C0], Line = 0.05f });
    }

    [Template("effect_projectile_dog")]
    private static void BuildFlyingDog(GameObject effect)
    {
        // The same model and clip as in AOE_DogStorm, so that the dog doesn't change its pose when
        // it goes over from leap to bite.
        ShowModel(effect, "attackdog", "skill_3");
        effect.Add(new TrailView { Colors = [0xFFC090, 0xE5803A], Width = 0.45f, Life = 0.22f, Opacity = 0.7f });
    }

    [Template("effect_projectile_missile")]
    private static void BuildMissile(GameObject effect) => ShowRocket(effect, "missile", 1.3f, 0xE5803A);
}
