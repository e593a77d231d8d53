/*
 * Keeps up to eight lights for a frame and hands them to shaders. Collect empties the list and
 * fills it from the light particles, so lamps from elsewhere must be added after it. Show then
 * gives a shader the whole list, while Choose and ShowChosen give it the two that matter to one
 * thing. The choice is kept in fields between those two calls, so no other Choose or change to the
 * list may come between them.
 */
using System.Numerics;
using Quarnel.Engine.World;

namespace Quarnel.Desktop.World;

/// <summary>The short lights of shots and blasts, the strongest few of them.</summary>
internal sealed class LampList
{
    private const int Most = 8;

    /// <summary>
    /// The fourth number is the radius here and the strength in the colours. Only the first _count
    /// entries of both arrays belong to this frame.
    /// </summary>
    private readonly Vector4[] _places = new Vector4[Most];
    private readonly Vector4[] _colors = new Vector4[Most];
    private int _count;
    private int _first;
    private int _second;

    public void Collect(VisibleWorld world)
    {
        _count = 0;
        foreach (var view in world.Particles)
        {
            foreach (ref var particle in view.Particles)
            {
                if (particle.Emitter.Figure == Figure.Light)
                    Add(view.PlaceOf(particle), particle.SizeNow, particle.ColorNow);
            }
        }
    }

    public void Show(Shader shader)
    {
        // Set even at zero, since a shader keeps its values and would go on showing the last
        // lamps.
        shader.Set("lampCount", _count);
        if (_count == 0)
            return;
        shader.Set("lamps", _places.AsSpan(0, _count));
        shader.Set("lampColors", _colors.AsSpan(0, _count));
    }

    /// <summary>
    /// Finds the two that reach a thing of that size most; false when it stands in none, as most figures do.
    /// </summary>
    public bool Choose(Vector3 place, float size)
    {
        (_first, _second) = (-1, -1);
        var (most, next) = (0f, 0f);
        for (var i = 0; i < _count; i++)
        {
            var lamp = _places[i];
            // Fades evenly to nothing at both sizes together: strength 2 and radius 4, for a thing
            // of size 2 at distance 3, give 2 * (1 - 3 / 6) = 1. Further than 6 it is negative and
            // never beats the zero that both places start with.
            var light = _colors[i].W * (1f - (Vector3.Distance(new Vector3(lamp.X, lamp.Y, lamp.Z), place) / (lamp.W + size)));
            if (light > most)
                (_second, next, _first, most) = (_first, most, i, light);
            else if (light > next)
                (_second, next) = (i, light);
        }
        return _first >= 0;
    }

    public void ShowChosen(Shader shader)
    {
        shader.Set("lamps", [PlaceOf(_first), PlaceOf(_second)]);
        shader.Set("lampColors", [ColorOf(_first), ColorOf(_second)]);

        // Without a lamp the slot gets black, which adds no light, and a radius of 1 rather than
        // 0.
        Vector4 PlaceOf(int lamp) => lamp < 0 ? Vector4.One : _places[lamp];
        Vector4 ColorOf(int lamp) => lamp < 0 ? Vector4.Zero : _colors[lamp];
    }

    public void Add(Vector3 place, float radius, Engine.Color color)
    {
        var strength = color.A * radius;
        var at = _count;
        // Once the list is full, a new lamp takes the place of the weakest, or is dropped if none
        // is weaker than it.
        if (_count < Most)
            _count++;
        else if ((at = WeakestBelow(strength)) < 0)
            return;
        _places[at] = new Vector4(place, radius);
        // Squared, because lamps are added up as light and not as screen colours. The fourth
        // number is overwritten with the strength, by which Choose and WeakestBelow compare.
        _colors[at] = new Vector4(color.R * color.R, color.G * color.G, color.B * color.B, 0f) * color.A * 3f;
        _colors[at].W = strength;
    }

    private int WeakestBelow(float strength)
    {
        var weakest = -1;
        for (var i = 0; i < Most; i++)
        {
            // The bar sinks with each find: against 4.5, strengths of 5, 3 and 4 leave the second,
            // as 4 is no longer below 3.
            if (_colors[i].W < strength)
                (weakest, strength) = (i, _colors[i].W);
        }
        return weakest;
    }
}
