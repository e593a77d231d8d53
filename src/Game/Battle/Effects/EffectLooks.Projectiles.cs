/*
 * Builds the looks of projectiles and of magazines lying on the ground. Bullets are two sprites on
 * the root, made by ShowBullet; things with a body go through ShowModel, either directly or by way
 * of ShowThing, ShowRocket and ShowLying. Those two also secure the Effect component, so they run
 * before further emitters or a TrailView are added. Trails and emitters sit on the root and the
 * model on a child, which lets the model be scaled alone. Spit and lightning have neither model
 * nor sprite and are drawn by emitters and a trail.
 */
using InGame.Effect;
using Quarnel.Engine.Animation;
using Quarnel.Engine.World;

namespace Quarnel;

/// <summary>What flies: put it into the projectile's template. It looks along x and draws its own trail.</summary>
internal static partial class EffectLooks
{
    [Template("effect_projectile_grenade")]
    private static void BuildGrenade(GameObject effect) => ShowThing(effect, "grenade", 1.5f, Lime, 0.16f);

    [Template("effect_projectile_grenade_small")]
    private static void BuildSmallGrenade(GameObject effect) => ShowThing(effect, "grenade", 0.9f, 0xE6E04A, 0.1f);

    [Template("effect_projectile_gravitygrenade")]
    private static void BuildGravityGrenade(GameObject effect) => ShowThing(effect, "gravitygrenade", 1.6f, Violet, 0.24f);

    /// <summary>The war machine's and the bombard drone's.</summary>
    [Template("effect_projectile_bomb")]
    private static void BuildBomb(GameObject effect) => ShowThing(effect, "enemymissile", 1.2f, Red, 0.2f);

    [Template("effect_projectile_spit")]
    private static void BuildSpit(GameObject effect)
    {
        // The next ball comes after 0.45 s while the last one lives 0.5 s, so the spit never
        // vanishes between two. FadeOut = 0 keeps it solid to the end, and 540 degrees a second
        // turn it by 270 in one life.
        Show(
            effect,
            Aura(Figure.Glow, 0xFF7A20, 0.7f, 0.5f),
            new Emitter(Figure.Ball) { Colors = [0xFF9A3C], Size = 0.24f, Spin = 540f, Life = 0.5f, Every = 0.45f, IsCarried = true, FadeOut = 0f });
        effect.Add(new TrailView { Colors = [0xFF9A3C, 0xC9563F], Width = 0.2f, Life = 0.25f, IsLight = false });
    }

    [Template("effect_projectile_shot")]
    private static void BuildFlyingShot(GameObject effect) => ShowBullet(effect, 0.9f, White, 0xFFA030);

    [Template("effect_projectile_shot_enemy")]
    private static void BuildFlyingEnemyShot(GameObject effect) => ShowBullet(effect, 0.8f, 0xFF8A98, 0xFF2A4A);

    /// <summary>Finds its way; its ribbon shows the curves.</summary>
    [Template("effect_projectile_smartbullet")]
    private static void BuildSmartBullet(GameObject effect)
    {
        ShowBullet(effect, 0.5f, PaleLime, Lime);
        effect.Add(new TrailView { Colors = [PaleLime, Lime], Width = 0.12f, Life = 0.35f });
    }

    [Template("effect_projectile_ricochet")]
    private static void BuildRicochet(GameObject effect) => ShowBullet(effect, 0.6f, 0xFFF3B0, Amber);

    [Template("effect_projectile_markingshot")]
    private static void BuildMarkingShot(GameObject effect)
    {
        ShowBullet(effect, 1f, 0xFFE0C0, 0xE5803A);
        effect.Add(new TrailView { Colors = [0xFFC090, 0xE5803A], Width = 0.09f, Life = 0.18f });
    }

    /// <summary>Any spark that jumps from body to body.</summary>
    [Template("effect_projectile_lightning")]
    private static void BuildFlyingLightning(GameObject effect)
    {
        // A fresh pair of bolts every 0.07 s makes the spark flicker, and IsCarried keeps the
        // bolts at its head instead of leaving them along the way.
        Show(
            effect,
            Aura(Figure.Glow, Spark, 0.9f, 0.8f),
            Bolts(2, (0.4f, 0.7f), 0.08f) with { Every = 0.07f, IsCarried = true });
        effect.Add(new TrailView { Colors = [White, PaleSpark, Spark], Width = 0.16f, Life = 0.16f });
    }

    [Template("effect_projectile_missile")]
    private static void BuildMissile(GameObject effect) => ShowRocket(effect, "missile", 1.3f, 0xE5803A);

    [Template("effect_projectile_shell")]
    private static void BuildShell(GameObject effect) => ShowRocket(effect, "missile", 1f, 0xFFA030);

    /// <summary>The rover's cannon: slow, heavy, seen by everybody.</summary>
    [Template("effect_projectile_kineticcannon")]
    private static void BuildCannonShell(GameObject effect)
    {
        ShowBullet(effect, 1.3f, White, 0xFFD65C);
        effect.Add(new TrailView { Colors = [0xFFF3B0, 0xFFA030], Width = 0.3f, Life = 0.16f });
        // IsFlat = false stands the wave up, where it would otherwise lie on the ground. A new one
        // starts every 0.06 s and lives 0.2 s, so three or four are seen at once.
        Show(effect, Wave(0xFFE9A0, 0.7f, 0.2f, 0.1f) with { IsFlat = false, Every = 0.06f, Opacity = 0.5f, Thickness = 1f });
    }

    /// <summary>Goes through steel; leaves a straight line in the air.</summary>
    [Template("effect_projectile_antimaterialround")]
    private static void BuildAntiMaterialRound(GameObject effect)
    {
        ShowBullet(effect, 1.6f, White, Spark);
        effect.Add(new TrailView { Colors = [White, PaleSpark, Spark], Width = 0.14f, Life = 0.3f });
    }

    [Template("effect_projectile_suicidedrone")]
    private static void BuildFlyingDrone(GameObject effect)
    {
        ShowModel(effect, "drone", "run", 0.55f);
        Show(effect, Aura(Figure.Glow, Red, 0.9f, 0.5f));
        effect.Add(new TrailView { Colors = [0xFFD65C, 0xFF7A20], Width = 0.12f, Life = 0.25f });
    }

    [Template("effect_projectile_dog")]
    private static void BuildFlyingDog(GameObject effect)
    {
        ShowModel(effect, "attackdog", "skill_1");
        effect.Add(new TrailView { Colors = [0xFFC090, 0xE5803A], Width = 0.45f, Life = 0.22f, Opacity = 0.7f });
    }

    /// <summary>An empty magazine on the ground, with a ring so that it is found.</summary>
    [Template("effect_item_magazine")]
    private static void BuildMagazine(GameObject effect) => ShowLying(effect, "magazine");

    [Template("effect_item_magazinefirework")]
    private static void BuildFireworkMagazine(GameObject effect)
    {
        ShowLying(effect, "magazine");
        // Count = 0 with a Rate gives a steady stream instead of one burst: 45 sparks a second
        // living 0.25 s make about eleven at a time. The offset lifts them off the ground, to the
        // magazine's upper end.
        Show(effect, new Emitter(Figure.Needle) { Count = 0, Rate = 45f, Colors = [White, 0xFFD65C, Amber], PicksColor = true, Size = (0.22f, 0.42f), Thickness = 0.16f, Offset = new Vector3(0.05f, 0.4f, 0f), Speed = (1.2f, 2.6f), Life = 0.25f, FollowsFlight = true, Growth = Shrinking, FadeOut = 0f });
    }

    /// <summary>
    /// Draws a wide shine with a thin core, both lying along x, so the root has to be turned into
    /// the flight. The shine is 1.3 times as long as the core: a length of 0.9 gives 1.17. Callers
    /// add their own trail, if they want one.
    /// </summary>
    private static void ShowBullet(GameObject effect, float length, uint core, uint color)
    {
        effect.GetOrAdd<Effect>();
        effect.Add(new SpriteView(Figure.Beam) { Size = new Vector2(length * 1.3f, 0.4f), Color = Color.FromHex(color, 0.9f), IsLight = true });
        effect.Add(new SpriteView(Figure.Needle) { Size = new Vector2(length, 0.08f), Color = Color.FromHex(core) });
    }

    /// <summary>
    /// The factor applies to the model, the lamp's glow and its height: 1.5 gives a glow of 0.6
    /// raised by 0.15. The trail's width is not derived from it and has to be chosen to fit.
    /// </summary>
    private static void ShowThing(GameObject effect, string model, float size, uint lamp, float trail)
    {
        ShowModel(effect, model, "idle", size);
        Show(effect, Aura(Figure.Glow, lamp, 0.4f * size, 0.4f) with { Offset = new Vector3(0f, 0.1f * size, 0f) });
        effect.Add(new TrailView { Colors = [lamp], Width = trail, Life = 0.25f, Opacity = 0.6f });
    }

    private static void ShowRocket(GameObject effect, string model, float size, uint fire)
    {
        // The tail lies behind the middle, at negative x. The emitters hang on the root and don't
        // inherit the model's scale, so the offset is multiplied by hand: 1.3 gives -0.325 and
        // 0.13.
        var end = new Vector3(-0.25f * size, 0.1f * size, 0f);
        ShowModel(effect, model, "idle", size);
        // The fire is carried along and stays at the tail, while the smoke is left where it came
        // out and so draws the path.
        Show(
            effect,
            new Emitter(Figure.Glow) { Count = 0, Rate = 30f, Colors = [fire], Size = 0.7f, Life = 0.1f, Offset = end, IsLight = true, IsCarried = true, Opacity = 0.6f },
            new Emitter(Figure.Ball) { Count = 0, Rate = 36f, Colors = [0xFFD65C, fire, 0x9A8F84, 0x7A716C], Size = (0.1f, 0.2f), Offset = end, Speed = (0f, 0.3f), Life = (0.25f, 0.5f), Growth = Swelling, Opacity = 0.8f, FadeOut = 0.6f });
    }

    /// <summary>
    /// Scaling is done on a child of its own, so emitters and trail on the root keep their
    /// measures. Clips and mesh are loaded by the same name, and the clip has to be one of that
    /// model's.
    /// </summary>
    private static void ShowModel(GameObject effect, string model, string clip, float size = 1f)
    {
        effect.GetOrAdd<Effect>();
        var body = new GameObject("Model", effect);
        body.Transform.LocalScale = new Vector3(size);
        var animator = body.Add(new Animator { Clips = ClipSet.Load(model) });
        body.Add(new ModelView(model));
        // Comes last, when the animator has its clips and the body its view.
        animator.Play(clip);
    }

    /// <summary>
    /// The ring keeps its 0.75 units whatever the model, since no size is passed on.
    /// </summary>
    private static void ShowLying(GameObject effect, string model)
    {
        ShowModel(effect, model, "idle");
        Show(effect, Aura(Figure.Ring, Lime, 0.75f, 0.6f) with { Line = 0.12f, IsFlat = true });
    }
}
