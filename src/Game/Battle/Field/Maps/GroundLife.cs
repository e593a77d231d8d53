using Quarnel.Engine.Animation;

namespace InGame;

/// <summary>What rises, falls, drifts or flickers in a place while nobody fights. Points are x, height and z.</summary>
/// <param name="Kind">an <see cref="AirKind"/></param>
public sealed record Air(string Kind, float[] At, float Size = 1f)
{
    /// <summary>So that nothing begins with empty air: fog rolls in slowly.</summary>
    private const float WarmUpSeconds = 8f;

    /// <summary>What an hour of the day brings with it.</summary>
    public static GameObject Over(GameObject ground, string weather) => new Air(weather, [0f, 0f, 0f]).AddTo(ground);

    public GameObject AddTo(GameObject ground)
    {
        var place = new GameObject(Kind, ground) { Transform = { LocalPosition = new Vector3(At), LocalScale = new Vector3(Size) } };
        place.Add(new ParticleView(EffectKit.Air(Enum.Parse<AirKind>(Kind)))).Simulate(WarmUpSeconds);
        return place;
    }
}

/// <summary>A part of the scenery that turns, sways or floats.</summary>
/// <param name="Turn">degrees about the upright axis</param>
public sealed record Mover(string Model, float[] At, float Size = 1f, float Turn = 0f)
{
    public void AddTo(GameObject ground)
    {
        var thing = new GameObject(Model, ground) { Transform = { LocalPosition = new Vector3(At), LocalScale = new Vector3(Size) } };

        // Each at its own point of the clip, or all would swing as one.
        var animator = thing.Add(new Animator { Clips = ClipSet.Load(Model) });
        animator.Play("idle", Math.Abs(At[0] * 0.37f) % 1f);
        thing.Add(new ModelView(Model) { Light = ModelLight.Neutral, Yaw = Turn, HasShadow = false });
    }
}
