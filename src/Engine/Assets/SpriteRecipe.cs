using System.Globalization;

namespace Quarnel.Engine;

/// <summary>How a sprite is made: a glyph or, with a colon before its name, a material, and what is said about it.</summary>
public sealed class SpriteRecipe(string subject, IReadOnlyDictionary<string, string> options)
{
    public string Subject => subject;

    public bool IsMaterial => subject.StartsWith(':');

    public bool Has(string option) => options.ContainsKey(option);

    public string? Text(string option) => options.GetValueOrDefault(option);

    public float Number(string option, float otherwise)
    {
        if (!options.TryGetValue(option, out var text))
            return otherwise;
        return float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var value)
            ? value
            : throw new FormatException($"Sprite {subject}: '{option}={text}' is no number");
    }
}
