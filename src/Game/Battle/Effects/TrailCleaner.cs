namespace InGame.Effect;

/// <summary>For what leaps to another place while it is seen: its trails forget the way that it has come.</summary>
public sealed class TrailCleaner : Component
{
    private readonly List<TrailView> _trailRenderers = [];

    public void Clear()
    {
        foreach (var trail in _trailRenderers)
            trail.Clear();
    }

    protected override void OnCreate() => Object.CollectInChildren(_trailRenderers, includeInactive: true);

    protected override void OnDisable() => Clear();
}
