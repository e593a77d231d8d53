/*
 * Makes a page for every map file and one for every region of the defence worlds. Both end in
 * Build, which sets up camera, light, ground, weather and the map's own life, then puts the squad
 * on the plan's spawn points and five enemies to the right. They differ only in the hour: map
 * pages pass none, region pages pass that of their world data.
 */
using Quarnel.Engine.Animation;

namespace Quarnel.Gallery;

/// <summary>
/// Every battlefield with the squad where a stage begins, and somebody to tell it from: each map in its own light, then each
/// region in that of its hour.
/// </summary>
internal static class MapPages
{
    private static readonly string[] Squad = ["rifleman", "heavyshielder", "sworduser", "fangtracker", "dronepilot", "assaultjumper"];

    private static readonly string[] Enemies = ["drifter", "driftergunner", "drifterspitter", "drifterbrute", "drifterstalker"];

    /// <summary>
    /// A query, not a stored list: the files are looked up afresh each time it is run through.
    /// </summary>
    public static IEnumerable<string> Maps => Assets.FilesIn("models", ".json")
        .Select(static file => Path.GetFileNameWithoutExtension(file))
        .Where(static name => name.StartsWith("map_", StringComparison.Ordinal));

    public static void AddTo(List<(string Name, Action<GameObject> Build)> pages)
    {
        foreach (var map in Maps)
            pages.Add((map, page => Build(page, map)));
        foreach (var region in Table.DefenseWorlds.Items.SelectMany(static world => world.InGameInfo))
            pages.Add(($"Region{region.TableDataId}_{region.RegionIndex}", page => BuildRegion(page, region.WorldDataKey)));
    }

    private static void BuildRegion(GameObject page, string key)
    {
        // Looked up when the page is shown, not when it is listed. The world must name a default
        // map; its name is lowered for the lookups by map name that follow.
        var world = ModeDataHelper.GetDefenseWorldData(key);
        Build(page, world.DefaultMapName!.ToLowerInvariant(), world.DefaultHour);
    }

    private static void Build(GameObject page, string map, string? hour = null)
    {
        new GameObject("Camera", page).Add<Camera>().Place(CameraView.Battle);
        // Worked out once, because the ground and the weather both take it.
        var light = WorldLight.Of(map, hour);
        new GameObject("Ground", page).Add(new GroundView(map) { Light = light });
        Air.Over(page, light.Weather);
        var plan = MapPlan.Load(map);
        plan.AddLife(page);
        Place(page, "rcr", plan["spawnRcr"]);
        var places = plan.All("spawnSubUnit");
        // The plan decides how many stand here. With more places than names the squad starts over:
        // the seventh is a rifleman again.
        for (var i = 0; i < places.Count; i++)
            Place(page, Squad[i % Squad.Length], places[i]);
        // Two staggered columns at x = 5.2 and 7.1, from z = -3 up to 2.2 in steps of 1.3.
        for (var i = 0; i < Enemies.Length; i++)
            Place(page, Enemies[i], new Vector3(5.2f + (i % 2 * 1.9f), 0f, (i * 1.3f) - 3f), isEnemy: true);
    }

    private static void Place(GameObject page, string model, Vector3 at, bool isEnemy = false)
    {
        var unit = new GameObject(model, page);
        unit.Transform.LocalPosition = at;
        unit.Transform.LocalScale = new Vector3(isEnemy ? -1f : 1f, 1f, 1f);
        unit.Add(new Animator { Clips = ClipSet.Load(model) }).Play("idle");
        unit.Add(new ModelView(model) { Light = isEnemy ? ModelLight.Enemy : ModelLight.Squad });
    }
}
