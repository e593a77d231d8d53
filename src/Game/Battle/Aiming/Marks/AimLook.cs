namespace InGame;

/// <summary>How an area is marked on the ground: a crisp edge around a faint filling.</summary>
/// <param name="Fill">opacity of the filling</param>
/// <param name="EdgeWidth">in world units, however large the area is</param>
public readonly record struct AimLook(Color Color, float Fill, float EdgeWidth)
{
    public static readonly Color Lime = Color.FromHex(0x96FF1E);

    /// <summary>Where a skill or weapon will strike.</summary>
    public static readonly AimLook Strike = new(Lime, 0.16f, 0.06f);

    /// <summary>What a troop would reach: large, and so paler.</summary>
    public static readonly AimLook Reach = new(Color.FromHex(0xD8FF9E, 0.8f), 0.06f, 0.04f);

    public SpriteView AddFilling(GameObject to, Figure figure) =>
        to.Add(new SpriteView(figure) { Color = Color.WithAlpha(Fill), IsFlat = true });

    public SpriteView AddEdge(GameObject to, Figure figure) =>
        to.Add(new SpriteView(figure) { Color = Color, IsFlat = true, Order = 1 });
}
