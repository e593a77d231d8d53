/*
 * Builds one gallery page per map, each with the same areas, warnings and projectiles on that
 * map's ground. AddTo only registers the builders; a page is built when its action is run. Build
 * walks a running number through the places of a grid, so the order of its calls decides where
 * each sign stands.
 */
namespace Quarnel.Gallery;

/// <summary>Our areas and theirs side by side on every ground: which of them hurts must be seen at once, also in grey.</summary>
internal static class SignPages
{
    private const int Columns = 5;
    private const float Wide = 2.6f;

    private static readonly string[] Ours =
    [
        "areashield", "drugdustingkit", "bloodbath", "burningsea", "toxicadditives",
        "gravitygrenade", "highvoltagenet", "nanodronehive", "areshelling", "tornadoofrageness",
    ];

    private static readonly string[] Shots = ["shot", "shot_enemy", "spit"];

    public static void AddTo(List<(string Name, Action<GameObject> Build)> pages)
    {
        // The name drops the "map_" prefix, so each entry of Maps must be at least that long. Each
        // action keeps its own map.
        foreach (var map in MapPages.Maps)
            pages.Add(($"Signs_{map["map_".Length..]}", page => Build(page, map)));
    }

    /// <summary>
    /// Fills rows of five from the left, centred on x = 0. Number 7 is column 2 of row 1, at (0, 0,
    /// -0.1); the row comes from integer division.
    /// </summary>
    private static Vector3 PlaceOf(int number) => new(((number % Columns) - 2f) * 3.1f, 0f, 2.7f - (number / Columns * 2.8f));

    private static void Build(GameObject page, string map)
    {
        new GameObject("Camera", page).Add<Camera>().Place(CameraView.Battle);
        new GameObject("Ground", page).Add(new GroundView(map));
        var number = 0;
        foreach (var area in Ours)
            Show(page, $"effect_area_{area}", PlaceOf(number++), Wide);
        Show(page, "effect_area_martyr_remnantofsacrifice", PlaceOf(number), Wide);
        // Uses the same place as the effect above, so the warning lies over it; only now does the
        // number move on.
        Warn(page, PlaceOf(number++), 1f, 0.14f);
        Warn(page, PlaceOf(number++), 0.6f, 0.36f);
        Show(page, "effect_boss_aura", PlaceOf(number++), 0.8f);
        // The shots share place 13, at depth offsets of 0.6, -0.2 and -1.
        for (var i = 0; i < Shots.Length; i++)
            Show(page, $"effect_projectile_{Shots[i]}", PlaceOf(number) + new Vector3(0f, 0.4f, 0.6f - (0.8f * i)), 1f);
        // Raised first, as the shots left the number at 13; the mine takes 14, the last place of
        // the third row.
        Show(page, "effect_area_mine", PlaceOf(++number), 0.55f);
    }

    private static void Show(GameObject page, string effect, Vector3 place, float size) =>
        Templates.Make(effect, place, Quaternion.Identity, page)!.Transform.LocalScale = new Vector3(size);

    private static void Warn(GameObject page, Vector3 place, float fill, float opacity)
    {
        var view = new GameObject("Warning", page).Add(DangerZone.MakeView());
        view.Shape = new WarningShape(WarningForm.Circle, place.XZO(), Vector2.UnitX, Wide / 2f, 0f);
        (view.Fill, view.FillOpacity) = (fill, opacity);
    }
}
