using Quarnel.Engine.Space;

namespace InGame;

public partial class Map
{
    private const float SoilDepth = 0.2f;
    private const float SoilThickness = 2f;

    private GroundView _view = null!;
    private GameObject? _weather;

    /// <summary>Tells of a map that the battle will change to.</summary>
    public static void Expect(string? name)
    {
        if (!string.IsNullOrEmpty(name))
            GroundView.Expect(name);
    }

    /// <param name="hour">one of <see cref="WorldLight.Hours"/>; none leaves the ground in its own light</param>
    public void SetHour(string? hour)
    {
        var light = WorldLight.Of(_view.Model, hour);
        if (light.Weather != _view.Light.Weather || _weather == null)
        {
            _weather?.DestroyNow();
            _weather = Air.Over(Object, light.Weather);
        }
        _view.Light = light;
    }

    /// <summary>A map is its model and the plan beside it, both named like the template.</summary>
    [Template("Map_Checkpoint")]
    [Template("Map_DryPumps")]
    [Template("Map_Weighbridge")]
    [Template("Map_OldRoad")]
    [Template("Map_Quarry")]
    [Template("Map_PylonField")]
    [Template("Map_TruckGraveyard")]
    [Template("Map_TunnelsEnd")]
    [Template("Map_Tollhouse")]
    [Template("Map_PumpHouse")]
    [Template("Map_GreenSink")]
    [Template("Map_FilterBeds")]
    [Template("Map_ReedYard")]
    [Template("Map_Dock")]
    [Template("Map_SporeSilo")]
    [Template("Map_DrownedBells")]
    [Template("Map_LastSluice")]
    [Template("Map_GreatWeir")]
    [Template("Map_StalledLift")]
    [Template("Map_GlassField")]
    [Template("Map_ListeningPost")]
    [Template("Map_PilgrimsStair")]
    [Template("Map_RiftShelf")]
    [Template("Map_AshKiln")]
    [Template("Map_QuietReactor")]
    [Template("Map_RiftMouth")]
    [Template("Map_RiftPost")]
    private static void BuildMap(GameObject made) => made.Add<Map>().LayOut(made.Name.ToLowerInvariant());

    private void LayOut(string model)
    {
        var plan = MapPlan.Load(model);
        _view = Object.Add(new GroundView(model));
        Object.Add(new WalkableGround(plan.Walkable));
        plan.AddLife(Object);

        SpawnRcrPoint = AddPoint("spawnRcrPoint", plan["spawnRcr"]);
        StartRcrPoint = AddPoint("startRcrPoint", plan["startRcr"]);
        EndRcrPoint = AddPoint("endRcrPoint", plan["endRcr"]);
        StartUnitPoint = AddPoint("startUnitPoint", plan["startUnit"]);
        SpawnSubUnitPoint.AddRange(plan.All("spawnSubUnit").Select(place => AddPoint("spawnSubUnitPoint", place)));

        GroundBoxCollider = AddBox(nameof(Ground), Vector3.Zero, plan.Ground);
        _fightAreaCollider = AddBox(nameof(FightArea), Vector3.Zero, plan.FightArea);
        AddSoil(plan.Ground);

        var range = plan.SpawnMonsterRange;
        SpawnMonsterRange = range.Size is { } size
            ? AddBox(nameof(SpawnMonsterRange), range.At, size)
            : AddPoint(nameof(SpawnMonsterRange), range.At).Object.Add(new CapsuleCollider { Radius = range.Radius, HasContacts = false });
    }

    private Transform AddPoint(string name, Vector3 place)
    {
        var point = new GameObject(name, Object).Transform;
        point.LocalPosition = place;
        return point;
    }

    /// <summary>Flat and only ever measured: everybody would touch it all the time.</summary>
    private BoxCollider AddBox(string name, Vector3 place, Vector2 size) =>
        AddPoint(name, place).Object.Add(new BoxCollider { Size = size.XOY(), HasContacts = false });

    /// <summary>What shots end in. It begins so deep that it is touched only by who flies into it, and not by all who stand on it.</summary>
    private void AddSoil(Vector2 size)
    {
        var soil = AddPoint("Soil", new Vector3(0f, -SoilDepth - (SoilThickness / 2f), 0f)).Object;
        soil.Tag = "Walkable";
        soil.Add(new BoxCollider { Size = size.XOY() with { Y = SoilThickness } });
    }

    /// <summary>Open to walkers as long as its map is shown.</summary>
    private sealed class WalkableGround(Vector2 size) : Component
    {
        private IDisposable? _area;

        protected override void OnEnable() => _area = FrameLoop.Current.Navigation.AddArea(Transform.Position, size.XOY());

        protected override void OnDisable() => _area?.Dispose();
    }
}
