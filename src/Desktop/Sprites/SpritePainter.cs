using System.Globalization;
using Quarnel.Desktop.Sprites.Materials;
using Quarnel.Engine;
using SkiaSharp;

namespace Quarnel.Desktop.Sprites;

/// <summary>Paints every sprite by its name, sharp at any size. Lengths are canvas units; scale the canvas for large windows.</summary>
public sealed class SpritePainter
{
    private readonly Dictionary<string, string> _glyphLines = new(StringComparer.Ordinal);
    private readonly Dictionary<string, SKPath> _glyphs = new(StringComparer.Ordinal);
    private readonly Dictionary<string, Sprite> _sprites = new(StringComparer.OrdinalIgnoreCase);

    private sealed record Sprite(Material Material, SKSize Size);

    public SpritePainter()
    {
        // Paths are read when they are first painted: a game shows a tenth of them.
        foreach (var line in SpriteNames.GlyphLines())
            _glyphLines[SpriteNames.GlyphName(line)] = line;
    }

    public bool Exists(string name) => SpriteNames.Exists(name);

    /// <summary>The size at which the sprite is meant to be shown.</summary>
    public SKSize Size(string name) => Get(name).Size;

    /// <summary>How far its shadow or glow reaches beyond the box.</summary>
    public Insets Bleed(string name) => Get(name).Material.Bleed;

    /// <summary>The edges that keep their size when a painting of this height is stretched; see <see cref="Material.Border"/>.</summary>
    public Insets Border(string name, float height) => Get(name).Material.Border(height);

    /// <summary>Paints the sprite into the box from (0, 0); shadow and glow lie outside.</summary>
    public void Paint(SKCanvas canvas, string name, float width, float height) =>
        Get(name).Material.Paint(canvas, SKRect.Create(width, height));

    private Sprite Get(string name)
    {
        if (!_sprites.TryGetValue(name, out var sprite))
            _sprites[name] = sprite = Make(name);
        return sprite;
    }

    private Sprite Make(string name)
    {
        if (SpriteNames.FindPicture(name) is { } file)
        {
            var picture = new Picture(SKImage.FromEncodedData(file));
            return new Sprite(picture, picture.Size);
        }

        var recipe = SpriteNames.FindRecipe(name) ?? throw new KeyNotFoundException($"There is no sprite '{name}'");
        return new Sprite(recipe.IsMaterial ? MaterialRecipes.Make(recipe) : MakeGlyph(recipe), SizeOf(recipe));
    }

    private Glyph MakeGlyph(SpriteRecipe recipe) => new(GetGlyph(recipe.Subject))
    {
        Tint = MaterialRecipes.FindColor(recipe, "tint"),
        IsPale = recipe.Has("pale"),
        Fill = recipe.Number("fill", 1f),
        Turn = recipe.Number("turn", 0f),
        Badge = recipe.Text("badge") is { } badge ? GetGlyph(badge) : null,
    };

    private SKPath GetGlyph(string name)
    {
        if (_glyphs.TryGetValue(name, out var path))
            return path;
        if (!_glyphLines.TryGetValue(name, out var line))
            throw new KeyNotFoundException($"There is no glyph '{name}'");
        return _glyphs[name] = SKPath.ParseSvgPathData(line[(name.Length + 1)..])
            ?? throw new FormatException($"Glyph {name} is no path");
    }

    private static SKSize SizeOf(SpriteRecipe recipe)
    {
        var sides = (recipe.Text("size") ?? "64").Split('x');
        var width = float.Parse(sides[0], CultureInfo.InvariantCulture);
        return new SKSize(width, sides.Length > 1 ? float.Parse(sides[1], CultureInfo.InvariantCulture) : width);
    }
}
