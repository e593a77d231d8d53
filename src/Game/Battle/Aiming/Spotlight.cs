namespace InGame;

/// <summary>Lifts things out of the dimmed battle, and gives each of them its own layer back.</summary>
internal sealed class Spotlight
{
    private const float OutlineWidth = 0.022f;

    private readonly List<(GameObject Thing, string Layer)> _lit = [];
    private readonly List<(ModelView Model, Color Outline, float Width)> _outlined = [];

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

    /// <summary>With a bright line around him too: enemies are so dark that light alone doesn't point them out.</summary>
    public void AddTarget(IActionActor actor)
    {
        Add(actor.View.ViewRoot.Object);
        if (actor.View.Model is not { } model || model.Outline == AimLook.Lime)
            return;
        _outlined.Add((model, model.Outline, model.OutlineWidth));
        (model.Outline, model.OutlineWidth) = (AimLook.Lime, OutlineWidth);
    }

    public void Clear()
    {
        foreach (var (model, outline, width) in _outlined)
            (model.Outline, model.OutlineWidth) = (outline, width);
        _outlined.Clear();
        foreach (var (thing, layer) in _lit)
            thing.Layer = layer;
        _lit.Clear();
    }
}
