using InGame.Effect;
using Quarnel.Engine.Animation;

namespace Quarnel;

/// <summary>
/// What the battle's effects are made of: a solid, faceted core, one round glow, sometimes a light on the ground, and gone
/// quickly. Each effect is a template beside its owner; its object's x axis points where it goes. "effect_area_…" is drawn
/// one unit wide and grows with its area; "effect_projectile_…" is carried by a projectile and draws its own trail.
/// </summary>
internal static partial class EffectKit
{
    /// <summary>More sparks of one kind at a time only hide the fight.</summary>
    public const int MostHits = 24;

    public static Effect Show(GameObject effect, params Emitter[] emitters)
    {
        effect.Add(new ParticleView(emitters));
        return effect.GetOrAdd<Effect>();
    }

    /// <summary>The same, larger or smaller than it was drawn.</summary>
    public static Effect Show(GameObject effect, float size, params Emitter[] emitters)
    {
        var body = new GameObject("Body", effect);
        body.Transform.LocalScale = new Vector3(size);
        body.Add(new ParticleView(emitters));
        return effect.GetOrAdd<Effect>();
    }

    /// <summary>The battle hears of it: some mutants feed on explosions.</summary>
    public static Effect Explode(GameObject effect, params Emitter[] emitters) => Show(effect, emitters).With(new DispatchExplosion());

    /// <inheritdoc cref="Explode(GameObject, Emitter[])"/>
    public static Effect Explode(GameObject effect, float size, params Emitter[] emitters) =>
        Show(effect, size, emitters).With(new DispatchExplosion());

    /// <summary>It is heard whenever it is seen.</summary>
    public static Effect Sounding(this Effect effect, params string[] sounds) => effect.With(new InGame.Effect.PlayOneShotSFX(sounds));

    public static void ShowBullet(GameObject effect, float length, uint core, uint color)
    {
        effect.GetOrAdd<Effect>();
        effect.Add(
            new SpriteView(Figure.Beam) { Size = new Vector2(length * 1.3f, 0.34f), Color = Color.FromHex(color, 0.6f), IsLight = true });
        effect.Add(new SpriteView(Figure.Needle) { Size = new Vector2(length, 0.08f), Color = Color.FromHex(core) });
    }

    public static void ShowThing(GameObject effect, string model, float size, uint lamp, float trail)
    {
        ShowModel(effect, model, "idle", size);
        Show(effect, Aura(Figure.Glow, lamp, 0.4f * size, 0.4f) with { Offset = new Vector3(0f, 0.1f * size, 0f) });
        effect.Add(new TrailView { Colors = [lamp], Width = trail, Life = 0.25f, Opacity = 0.6f });
    }

    public static void ShowRocket(GameObject effect, string model, float size, uint fire)
    {
        var end = new Vector3(-0.25f * size, 0.1f * size, 0f);
        ShowModel(effect, model, "idle", size);
        Show(
            effect,
            new Emitter(Figure.Glow)
            {
                Count = 0,
                Rate = 30f,
                Colors = [fire],
                Size = 0.7f,
                Life = 0.1f,
                Offset = end,
                IsLight = true,
                IsCarried = true,
                Opacity = 0.6f,
            },
            new Emitter(Figure.Ball)
            {
                Count = 0,
                Rate = 36f,
                Colors = [0xFFD65C, fire, 0x9A8F84, 0x7A716C],
                Size = (0.1f, 0.2f),
                Offset = end,
                Speed = (0f, 0.3f),
                Life = (0.25f, 0.5f),
                Growth = Swelling,
                Opacity = 0.8f,
                FadeOut = 0.6f,
            });
    }

    public static void ShowModel(GameObject effect, string model, string clip, float size = 1f)
    {
        effect.GetOrAdd<Effect>();
        var body = new GameObject("Model", effect);
        body.Transform.LocalScale = new Vector3(size);
        var animator = body.Add(new Animator { Clips = ClipSet.Load(model) });
        body.Add(new ModelView(model));
        animator.Play(clip);
    }

    public static void ShowLine(GameObject effect, uint core, uint color, float thickness, float glow)
    {
        effect.Add(new Effect());
        effect.Add(new SpriteView(Figure.Beam) { Size = new Vector2(1.3f, glow), Color = Color.FromHex(color, 0.6f), IsLight = true });
        effect.Add(new SpriteView(Figure.Needle) { Size = new Vector2(1f, thickness), Color = Color.FromHex(core) });
    }
}
