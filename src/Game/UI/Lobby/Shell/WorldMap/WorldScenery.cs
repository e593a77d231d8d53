using Quarnel.Engine.Animation;
using Quarnel.Engine.World;
using static Quarnel.EffectKit;
using AirKind = View.Lobby.WorldMapPlan.AirKind;

namespace View.Lobby;

/// <summary>The land below the world map's buttons, with all that moves on it.</summary>
public sealed class WorldScenery(WorldMapPlan plan) : Component
{
    /// <summary>So that the map doesn't begin with empty air.</summary>
    private const float WarmUpSeconds = 3f;

    private readonly List<RegionSite> _sites = [];

    /// <summary>By region.</summary>
    public IReadOnlyList<RegionSite> Sites => _sites;

    /// <summary>Enemies look to the left, as in battle.</summary>
    public static GameObject AddFigure(GameObject parent, string model, Vector3 at, float size, bool isEnemy)
    {
        var figure = new GameObject(model, parent) { Transform = { LocalPosition = at } };
        figure.Transform.LocalScale = new Vector3(isEnemy ? -size : size, size, size);

        // Each at its own point of the clip, or a crowd would breathe as one.
        figure.Add(new Animator { Clips = ClipSet.Load(model) }).Play("idle", Math.Abs(figure.Transform.Position.X * 7f) % 1f);
        figure.Add(new ModelView(model) { Light = isEnemy ? ModelLight.Enemy : ModelLight.Squad });
        return figure;
    }

    protected override void OnCreate()
    {
        Object.Add(new GroundView(plan.Model));
        foreach (var (region, at) in plan.Regions.Index())
        {
            var keeper = region == Table.DefenseWorlds.MainWorldIndex ? plan.Keeper : null;
            _sites.Add(AddPlace($"Site_{region}", at).Add(new RegionSite(keeper)));
        }
        foreach (var dweller in plan.Dwellers)
        {
            var figure = AddFigure(Object, dweller.Model, new Vector3(dweller.Way[0]), dweller.Size, dweller.IsEnemy);
            if (dweller.Way.Length > 1)
                figure.Add(new Wanderer(dweller));
        }
        foreach (var air in plan.Airs)
            AddPlace(air.Kind, air.At).Add(new ParticleView(GetEmitters(Enum.Parse<AirKind>(air.Kind)))).Simulate(WarmUpSeconds);
    }

    private static Emitter[] GetEmitters(AirKind kind) => kind switch
    {
        AirKind.Scar =>
        [
            Floating(Figure.Glow, 0.9f, [0x8A3DFF], (1.6f, 2.4f), 2.4f) with { Opacity = 0.3f, Radius = 0.3f, Speed = 0f },
            Floating(Figure.Shard, 2.2f, Abyss, (0.05f, 0.11f), 2.4f) with { Radius = (0f, 0.5f), Spin = (-120f, 120f), IsLight = false },
            Bolts(0, (0.5f, 1f), 0.14f, 0xF6E9FF) with { Rate = 0.35f, Radius = (0f, 0.4f) },
        ],
        AirKind.Smoke =>
        [
            Floating(Figure.Ball, 2.2f, [0x8C857E, 0xB5B0A4], (0.16f, 0.26f), 2.6f) with
            {
                Radius = 0.03f, Cone = 14f, Growth = Swelling, IsLight = false, IsShaded = true, Opacity = 0.6f, FadeIn = 0.1f,
            },
        ],
        AirKind.Dust =>
        [
            Floating(Figure.Glow, 0.35f, [0xE8CFA0], (1.8f, 3f), 7f) with { Flight = Flight.Forward, Speed = 0.5f, Opacity = 0.13f },
            Floating(Figure.Glow, 1f, [0xFFF0CC], (0.06f, 0.1f), 3f) with { Flight = Flight.Forward, Speed = (0.9f, 1.5f) },
        ],
        AirKind.Ripples => [Wave(0xBDEBD8, 0.9f, 2.6f, 0.04f) with { Count = 0, Rate = 0.45f, Opacity = 0.35f, Radius = (0f, 0.4f) }],
        AirKind.Fireflies => [Floating(Figure.Glow, 1.6f, [0xF4FFB0], (0.1f, 0.18f), 3f) with { Cone = 80f, Speed = (0.1f, 0.3f) }],
        _ => [Floating(Figure.Glow, 1.4f, [0xC9B4FF, 0x8FD0FF], (0.07f, 0.15f), 4f)],
    };

    private static Emitter Floating(Figure figure, float perSecond, uint[] colors, Spread size, float seconds) => new(figure)
    {
        Count = 0,
        Rate = perSecond,
        Colors = colors,
        Size = size,
        Life = seconds,
        Flight = Flight.Up,
        Cone = 20f,
        Speed = (0.2f, 0.45f),
        Radius = (0f, 1.8f),
        IsLight = true,
        FadeIn = 0.35f,
        FadeOut = 0.5f,
    };

    private GameObject AddPlace(string name, float[] at) => new(name, Object) { Transform = { LocalPosition = new Vector3(at) } };
}
