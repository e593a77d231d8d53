namespace Quarnel.Gallery;

/// <summary>The staged fight as it looks while the player aims: all dark but who acts and who may be struck.</summary>
internal static class SlowMoment
{
    private const string Layer = "BulletTime";

    private static readonly string[] Lit = ["rifleman", "martyr", "reaper"];

    /// <summary>Some touch: they are one piece of ground with one shore.</summary>
    private static readonly (WarningShape Shape, float Fill)[] Warnings =
    [
        (new(WarningForm.Circle, new(2.4f, -1.2f), Vector2.UnitX, 1.3f, 0f), 0.9f),
        (new(WarningForm.Circle, new(3.9f, -2.4f), Vector2.UnitX, 1.3f, 0f), 0.4f),
        (new(WarningForm.Lane, new(7.2f, 0.4f), -Vector2.UnitX, 7f, 1.4f), 0.7f),
        (new(WarningForm.Cone, new(-1.2f, -2.6f), -Vector2.UnitX, 2.6f, 80f), 0.5f),
    ];

    [Template("Gallery.SlowMoment")]
    private static void Build(GameObject page)
    {
        var fight = Templates.Make("Gallery.Fight", parent: page)!;
        foreach (var actor in fight.Children.Where(static actor => Lit.Contains(actor.Name)))
            actor.Layer = Layer;
        foreach (var (shape, fill) in Warnings)
        {
            var warning = new GameObject("Warning", page) { Layer = Layer }.Add(DangerZone.MakeView());
            (warning.Shape, warning.Fill, warning.FillOpacity) = (shape, fill, DangerZone.FillOpacity);
        }
        new GameObject("BulletTimeCamera", page)
            .Add(new Camera { Order = 1, Layers = [Layer], Veil = Color.FromHex(0x0A1220, 0.62f) })
            .Place(CameraView.Battle);
    }
}
