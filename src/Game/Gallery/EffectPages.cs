/*
 * Fills the gallery with two sets of pages from the template addresses that begin with one of the
 * known prefixes. The first set shows fifteen templates to a page, each replayed by a Repeated;
 * the second shows four to a page, one row each, frozen at six points in time. AddTo only queues
 * closures, so nothing is made until the gallery turns to a page.
 */
namespace Quarnel.Gallery;

/// <summary>All effects, areas and projectiles: each played again and again, and then in single moments to judge its shape by.</summary>
internal static class EffectPages
{
    private const int Columns = 5;
    private const int Rows = 3;
    private const int MomentRows = 4;

    private static readonly string[] Prefixes = ["effect_", "aoe_", "projectile_", "field_item_"];
    private static readonly float[] Moments = [0.03f, 0.1f, 0.2f, 0.35f, 0.6f, 1.2f];

    public static void AddTo(List<(string Name, Action<GameObject> Build)> pages)
    {
        // Made into an array because it is cut up twice: 32 addresses give three Effects pages
        // (15, 15 and 2) and eight Moments pages.
        var found = Templates.Addresses.Where(
            static address => Prefixes.Any(prefix => address.StartsWith(prefix, StringComparison.OrdinalIgnoreCase))).ToArray();
        var number = 1;
        foreach (var some in found.Chunk(Columns * Rows))
            pages.Add(($"Effects{number++}", page => Build(page, some)));
        number = 1;
        foreach (var some in found.Chunk(MomentRows))
            pages.Add(($"Moments{number++}", page => BuildMoments(page, some)));
    }

    private static void Build(GameObject page, string[] addresses)
    {
        var canvas = Plain.Build(page);
        for (var i = 0; i < addresses.Length; i++)
        {
            // Five columns centred on x = 0, rows four units apart from the top: i = 7 is column 2
            // of row 1, so x = 0 and z = -0.4.
            var place = new Vector3(((i % Columns) - 2f) * 3.3f, 0f, 3.6f - (i / Columns * 4f));
            var stand = new GameObject(addresses[i], page);
            stand.Transform.LocalPosition = place;
            stand.Transform.LocalScale = new Vector3(SizeOf(addresses[i]));
            // The starts are staggered; the fifteenth begins after 1.4 seconds, just before the
            // first comes round again at 1.5.
            stand.Add(new Repeated(addresses[i], seconds: 1.5f) { FirstAfter = 0.1f * i });
            Caption.Add(canvas, addresses[i], place - new Vector3(0f, 0f, 1.2f));
        }
    }

    /// <summary>Half as large as in a battle, so that blasts have room.</summary>
    private static void BuildMoments(GameObject page, string[] addresses)
    {
        var canvas = Plain.Build(page);
        for (var row = 0; row < addresses.Length; row++)
        {
            var height = 4.6f - (row * 3.4f);
            Caption.Add(canvas, addresses[row], new Vector3(-6.4f, 0f, height - 1.2f));
            for (var column = 0; column < Moments.Length; column++)
            {
                var stand = new GameObject(addresses[row], page);
                stand.Transform.LocalPosition = new Vector3((column * 2.9f) - 7.2f, 0f, height);
                stand.Transform.LocalScale = new Vector3(SizeOf(addresses[row]) / 2f);
                // Once held, a Repeated waits for ever, so the one second matters only as long as
                // no effect could be made.
                stand.Add(new Repeated(addresses[row], seconds: 1f) { HeldAt = Moments[column] });
            }
        }
    }

    /// <summary>What lies in an area is drawn one unit wide and grows with it.</summary>
    private static float SizeOf(string address) => address.StartsWith("effect_area_", StringComparison.Ordinal) ? 3f : 1f;
}
