using Quarnel.Desktop.Sprites.Materials;
using Quarnel.Engine;
using SkiaSharp;

namespace Quarnel.Desktop.Sprites;

/// <summary>Paints every sprite by its name, sharp at any size. Lengths are canvas units; scale the canvas for large windows.</summary>
public sealed class SpritePainter
{
    private readonly Dictionary<string, string> _glyphLines = new(StringComparer.Ordinal);
    private readonly Dictionary<string, SKPath> _glyphs = new(StringComparer.Ordinal);
    private readonly Dictionary<string, Material> _sprites = new(StringComparer.OrdinalIgnoreCase);

    public SpritePainter()
    {
        // Paths are read when they are first painted: a game shows a tenth of them.
        foreach (var line in SpriteNames.GlyphLines())
            _glyphLines[SpriteNames.GlyphName(line)] = line;
    }

    /// <summary>How far its shadow or glow reaches beyond the box.</summary>
    public Insets Bleed(string name) => Get(name).Bleed;

    /// <summary>The edges that keep their size when a painting of this height is stretched; see <see cref="Material.Border"/>.</summary>
    public Insets Border(string name, float height) => Get(name).Border(height);

    /// <summary>Paints the sprite into the box from (0, 0); shadow and glow lie outside.</summary>
    public void Paint(SKCanvas canvas, string name, float width, float height) =>
        Get(name).Paint(canvas, SKRect.Create(width, height));

    private Material Get(string name)
    {
        if (!_sprites.TryGetValue(name, out var sprite))
            _sprites[name] = sprite = Make(name);
        return sprite;
    }

    private Material Make(string name)
    {
        if (SpriteNames.FindPicture(name) is { } file)
            return new Picture(SKImage.FromEncodedData(file) ?? throw new FormatException($"{Path.GetFileName(file)} is no picture"));

        var recipe = SpriteNames.FindRecipe(name) ?? throw new KeyNotFoundException($"There is no sprite '{name}'");
        return recipe.IsMaterial ? MaterialRecipes.Make(recipe) : MakeGlyph(recipe);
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
}
