namespace InGame;

/// <summary>Lifts things out of the dimmed battle, and gives each of them its own layer back.</summary>
internal sealed class Spotlight
{
    private readonly List<(GameObject Thing, string Layer)> _lit = [];

    public bool IsOn => _lit.Count > 0;

    /// <summary>With all below it. What another light holds already stays that one's.</summary>
    public void Add(GameObject thing)
    {
        if (thing.Layer != RenderLayers.BulletTime)
        {
            _lit.Add((thing, thing.Layer));
            thing.Layer = RenderLayers.BulletTime;
        }
        for (var i = 0; i < thing.Children.Count; i++)
            Add(thing.Children[i]);
    }

    public void Clear()
    {
        foreach (var (thing, layer) in _lit)
            thing.Layer = layer;
        _lit.Clear();
    }
}
