using Quarnel.Engine.Animation;
using static Quarnel.EffectKit;

namespace InGame;

/// <summary>The rift in the sky of every battlefield. Its light on the land and its crystals are part of the ground's model.</summary>
public static class Tear
{
    private const string Model = "tear";

    public static void AddTo(GameObject map, MapPlan plan)
    {
        var tear = new GameObject(nameof(Tear), map);
        (tear.Transform.LocalPosition, tear.Transform.LocalScale) = (plan.TearPlace, new Vector3(plan.TearSize));
        tear.Add(new Animator { Clips = ClipSet.Load(Model) }).Play("idle");
        tear.Add(new ModelView(Model) { Light = ModelLight.Neutral, HasShadow = false });
        tear.Add(new ParticleView(
            Drawn(5, Abyss[..3], from: 1.4f, seconds: 1.2f, duration: float.PositiveInfinity) with { Size = (0.12f, 0.28f) },
            Bolts(0, (0.9f, 1.4f), 0.16f, Abyss[1]) with { Rate = 0.5f, Radius = (0.3f, 0.6f) }));
    }
}
