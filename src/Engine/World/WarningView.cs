namespace Quarnel.Engine.World;

/// <summary>A hatched piece of the ground with a solid rim, drawn over all else that lies there.</summary>
public sealed class WarningView : Component
{
    public WarningShape Shape { get; set; }

    public required Color Color { get; init; }

    /// <summary>Around the rim, so that it shows on any ground.</summary>
    public required Color Edge { get; init; }

    /// <summary>From 0 to 1.</summary>
    public float Fill { get; set; }

    /// <summary>How much of the ground the filled part hides.</summary>
    public float FillOpacity { get; set; }

    protected override void OnEnable() => VisibleWorld.Current.Warnings.Add(this);

    protected override void OnDisable() => VisibleWorld.Current.Warnings.RemoveSame(this);
}
