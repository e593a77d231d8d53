namespace View;

/// <summary>One gauge of a head bar. It looks at its actor in every frame.</summary>
public abstract class HeadBarGaugeBase : View
{
    protected IActionActor Actor { get; private set; } = null!;

    public static void ShowAll(List<HeadBarGaugeBase> gauges, IActionActor actor)
    {
        foreach (var gauge in gauges)
        {
            gauge.Show().Forget();
            gauge.Initialize(actor);
        }
    }

    public virtual void Initialize(IActionActor actor) => Actor = actor;

    /// <summary>A colour of the kit's gauges that fills its gauge from the left.</summary>
    internal static Piece Fill(string color) => Kit.Picture("kit_gauge_" + color).Filling().Cover();

    internal static float ShareOf(float value, float max) => max > 0f ? Math.Clamp(value / max, 0f, 1f) : 0f;

    /// <summary>A thin dark line across a gauge, at that share of its length.</summary>
    protected static Piece Divider(float share)
    {
        var line = Kit.Block(Color.FromHex(0x060908, 0.7f));
        (line.Object.Rect.AnchorMin, line.Object.Rect.AnchorMax) = (new Vector2(share, 0f), new Vector2(share, 1f));
        line.Object.Rect.SizeDelta = new Vector2(2f, 0f);
        return line;
    }
}
