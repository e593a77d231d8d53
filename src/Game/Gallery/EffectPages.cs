using System.Numerics;
using Quarnel.Engine;

namespace Quarnel.Gallery;

/// <summary>All effects, areas and projectiles, each played again and again.</summary>
internal static class EffectPages
{
    private const int Columns = 5;
    private const int Rows = 3;

    private static readonly string[] Prefixes = ["effect_", "aoe_", "projectile_", "field_item_"];

    public static void AddTo(List<(string Name, Action<GameObject> Build)> pages)
    {
        var found = Templates.Addresses.Where(static address => Prefixes.Any(prefix => address.StartsWith(prefix, StringComparison.OrdinalIgnoreCase)));
        var number = 1;
        foreach (var some in found.Chunk(Columns * Rows))
            pages.Add(($"Effects{number++}", page => Build(page, some)));
    }

    private static void Build(GameObject page, string[] addresses)
    {
        var canvas = Plain.Build(page);
        for (var i = 0; i < addresses.Length; i++)
        {
            var place = new Vector3(((i % Columns) - 2f) * 3.3f, 0f, 3.6f - (i / Columns * 4f));
            var stand = new GameObject(addresses[i], page);
            stand.Transform.LocalPosition = place;
            stand.Add(new Repeated(addresses[i], seconds: 1.5f) { FirstAfter = 0.1f * i });
            Caption.Add(canvas, addresses[i], place - new Vector3(0f, 0f, 1.2f));
        }
    }
}
