using System.Numerics;
using Quarnel.Engine;
using Quarnel.Engine.World;

namespace Quarnel.Desktop.World;

/// <summary>
/// A figure in every look that a model can have, for one picture that nobody sees. Drivers compile a way of drawing when
/// it is first used: otherwise the first death and the first blast of a battle would stall it.
/// </summary>
internal sealed class Rehearsal : IDisposable
{
    private readonly GameObject _stage = new(nameof(Rehearsal));

    public Rehearsal(LampList lamps)
    {
        foreach (var place in (ReadOnlySpan<Vector3>)[Vector3.Zero, new(-5f, 0f, 0f)]) // in a lamp's light, and out of it
        {
            Add(place, new ModelView());
            Add(place, new ModelView { Dissolve = 0.5f, Outline = Color.White });
            Add(place, new ModelView { Opacity = 0.5f, Outline = Color.White });
            Add(place, new ModelView { Opacity = 0.5f, Greyscale = 1f });
        }
        foreach (var figure in Enum.GetValues<Figure>())
            _stage.Add(new SpriteView(figure));
        _stage.Add(new SpriteView(Figure.Ring) { IsFlat = true });
        lamps.Add(Vector3.Zero, 1f, Color.White);
    }

    public void Dispose() => _stage.DestroyNow();

    private void Add(Vector3 place, ModelView view)
    {
        view.Model = ModelLibrary.StandIn;
        new GameObject("Figure", _stage) { Transform = { Position = place } }.Add(view);
    }
}
