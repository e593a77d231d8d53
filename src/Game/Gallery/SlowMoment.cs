using Quarnel.Engine.World;

namespace Quarnel.Gallery;

/// <summary>The staged fight as it looks while the player aims: all dark but who acts and who may be struck.</summary>
internal static class SlowMoment
{
    private const string Layer = "BulletTime";

    private static readonly string[] Lit = ["rifleman", "martyr", "reaper"];

    [Template("Gallery.SlowMoment")]
    private static void Build(GameObject page)
    {
        var fight = Templates.Make("Gallery.Fight", parent: page)!;
        foreach (var actor in fight.Children.Where(static actor => Lit.Contains(actor.Name)))
            actor.Layer = Layer;
        new GameObject("BulletTimeCamera", page)
            .Add(new Camera { Order = 1, Layers = [Layer], Veil = Color.FromHex(0x0A1220, 0.62f) })
            .Place(CameraView.Battle);
    }
}
