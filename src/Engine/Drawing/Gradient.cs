/*
 * Mixes the first key at or beyond the asked place with the key before it, so keys must come in
 * ascending order.
 */
namespace Quarnel.Engine;

/// <summary>Colours along a way from 0 to 1, mixed between their places.</summary>
public sealed class Gradient(params (float At, Color Color)[] keys)
{
    public Color Evaluate(float at)
    {
        if (keys.Length == 0)
            return Color.White;
        for (var i = 0; i < keys.Length; i++)
        {
            if (at > keys[i].At)
                continue;
            // With keys at 0 and 0.5, 0.2 gives a share of 0.4.
            return i == 0
                ? keys[0].Color
                : Color.Lerp(keys[i - 1].Color, keys[i].Color, (at - keys[i - 1].At) / (keys[i].At - keys[i - 1].At));
        }
        return keys[^1].Color;
    }
}
