/*
 * Compares the characters used in the String tables with the glyphs of the regular fonts; one font
 * that has a character is enough.
 */
using System.Text;
using Quarnel.Engine;
using SkiaSharp;

namespace Quarnel.Desktop.Tests;

public class FontTests
{
    /// <summary>What no font has is left out without a word. Then run <c>python3 art/fonts/subset.py</c>.</summary>
    [Fact]
    public void TheFontsHaveEveryLetterOfTheTexts()
    {
        var fonts = Directory.GetFiles(Path.Combine(Assets.Root, "fonts"), "*regular*").Select(static file => SKTypeface.FromFile(file)).ToList();
        // Runes and not chars, so a character made of two UTF-16 units is looked up as one.
        var letters = Assets.FilesIn("DataTable", ".csv")
            .Where(static table => Path.GetFileName(table).StartsWith("String", StringComparison.Ordinal))
            .SelectMany(static table => File.ReadAllText(table).EnumerateRunes())
            .Where(static letter => !Rune.IsControl(letter)).Distinct();

        // Comparing text makes a failure print the missing characters themselves.
        Assert.Equal("", string.Concat(letters.Where(letter => !fonts.Exists(font => font.ContainsGlyph(letter.Value)))));
    }
}
