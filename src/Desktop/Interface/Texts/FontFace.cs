using HarfBuzzSharp;
using SkiaSharp;
using SkiaSharp.HarfBuzz;

namespace Quarnel.Desktop.Interface;

/// <summary>One font file: HarfBuzz places its glyphs, Skia draws them.</summary>
internal sealed class FontFace
{
    private readonly Font _shaper;
    private readonly SKTypeface _typeface;
    private readonly float _unitsPerEm;

    /// <param name="skew">Leans an upright font, for numbers in scripts without italics.</param>
    public FontFace(string path, int id, float skew = 0f)
    {
        (Id, Skew) = (id, skew);
        _typeface = SKTypeface.FromFile(path) ?? throw new FileNotFoundException("This is no font", path);
        using var blob = _typeface.OpenStream().ToHarfBuzzBlob(); // by itself it finds no path on Windows that isn't plain English
        var face = new Face(blob, 0);
        _unitsPerEm = face.UnitsPerEm;
        _shaper = new Font(face);
        _shaper.SetScale(face.UnitsPerEm, face.UnitsPerEm);
        _shaper.SetFunctionsOpenType();
    }

    public int Id { get; }

    public float Skew { get; }

    public bool Has(int letter) => _shaper.TryGetNominalGlyph((uint)letter, out _);

    /// <summary>Adds the glyphs of a text to the list; returns where the pen stands after it. Lengths are shares of the size.</summary>
    public float Shape(ReadOnlySpan<char> text, float pen, List<ShapedGlyph> into)
    {
        using var buffer = new HarfBuzzSharp.Buffer();
        buffer.AddUtf16(text);
        buffer.GuessSegmentProperties();
        _shaper.Shape(buffer);
        var infos = buffer.GetGlyphInfoSpan();
        var places = buffer.GetGlyphPositionSpan();
        for (var i = 0; i < infos.Length; i++)
        {
            into.Add(new ShapedGlyph(this, (ushort)infos[i].Codepoint, pen + (places[i].XOffset / _unitsPerEm),
                places[i].YOffset / _unitsPerEm));
            pen += places[i].XAdvance / _unitsPerEm;
        }
        return pen;
    }

    /// <summary>The glyph's outline in pixels, y down, or null for a blank.</summary>
    public SKPath? Outline(ushort glyph, float pixels)
    {
        using var font = new SKFont(_typeface, pixels, 1f, -Skew)
        {
            Subpixel = true,
            Hinting = SKFontHinting.Slight, // whole pixels in height only: sharp stems would jump as text moves
            ForceAutoHinting = true,
        };
        var path = font.GetGlyphPath(glyph);
        return path is { IsEmpty: false } ? path : null;
    }
}

/// <summary>A glyph with its place in a line, in shares of the font size, y up.</summary>
internal readonly record struct ShapedGlyph(FontFace Font, ushort Glyph, float X, float Y);
