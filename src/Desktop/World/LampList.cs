using System.Numerics;
using Quarnel.Engine.World;

namespace Quarnel.Desktop.World;

/// <summary>The short lights of shots and blasts, the strongest few of them.</summary>
internal sealed class LampList
{
    private const int Most = 8;

    private readonly Vector4[] _places = new Vector4[Most];
    private readonly Vector4[] _colors = new Vector4[Most];
    private readonly Vector4[] _nearPlaces = new Vector4[Most];
    private readonly Vector4[] _nearColors = new Vector4[Most];
    private int _count;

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
        shader.Set("lampCount", _count);
        if (_count == 0)
            return;
        shader.Set("lamps", _places.AsSpan(0, _count));
        shader.Set("lampColors", _colors.AsSpan(0, _count));
    }

    /// <summary>Only those that reach a thing of that size at that place: most figures stand in none.</summary>
    public void Show(Shader shader, Vector3 place, float size)
    {
        var near = 0;
        for (var i = 0; i < _count; i++)
        {
            var lamp = _places[i];
            if (Vector3.Distance(new Vector3(lamp.X, lamp.Y, lamp.Z), place) > lamp.W + size)
                continue;
            _nearPlaces[near] = lamp;
            _nearColors[near++] = _colors[i];
        }
        shader.Set("lampCount", near);
        if (near == 0)
            return;
        shader.Set("lamps", _nearPlaces.AsSpan(0, near));
        shader.Set("lampColors", _nearColors.AsSpan(0, near));
    }

    private void Add(Vector3 place, float radius, Engine.Color color)
    {
        var strength = color.A * radius;
        var at = _count;
        if (_count < Most)
            _count++;
        else if ((at = WeakestBelow(strength)) < 0)
            return;
        _places[at] = new Vector4(place, radius);
        _colors[at] = new Vector4(color.R * color.R, color.G * color.G, color.B * color.B, 0f) * color.A * 3f;
        _colors[at].W = strength;
    }

    private int WeakestBelow(float strength)
    {
        var weakest = -1;
        for (var i = 0; i < Most; i++)
        {
            if (_colors[i].W < strength)
                (weakest, strength) = (i, _colors[i].W);
        }
        return weakest;
    }
}
