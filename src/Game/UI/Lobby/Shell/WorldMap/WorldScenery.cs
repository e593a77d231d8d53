using Quarnel.Engine.Animation;

namespace View.Lobby;

/// <summary>The land below the world map's buttons, with all that moves on it.</summary>
public sealed class WorldScenery(WorldMapPlan plan) : Component
{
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
            air.AddTo(Object);
    }

    private GameObject AddPlace(string name, float[] at) => new(name, Object) { Transform = { LocalPosition = new Vector3(at) } };
}
