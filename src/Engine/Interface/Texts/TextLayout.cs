/*
 * Breaks a styled text into lines, shrinks it towards a limit while it doesn't fit its box, and
 * turns the lines into positioned pieces. Fit and Place share the scale and the list of lines, so
 * Fit must run first: it leaves both as its last attempt made them. Each attempt breaks the lines
 * anew, because their widths and heights already contain the scale. Place then keeps the lines
 * that the box has room for and cuts the last of them if text is left over.
 */
using System.Numerics;

namespace Quarnel.Engine;

/// <summary>A piece of one line in one style.</summary>
/// <param name="X">From the left edge of the box.</param>
/// <param name="Baseline">Down from the top edge of the box.</param>
/// <param name="Top">Where its line begins: colours that run over a text run over its lines.</param>
public readonly record struct TextPiece(string Text, TextStyle Style, float X, float Baseline, float Width, float Top, float Height);

/// <summary>What a text must fit into.</summary>
public readonly record struct TextBox(float Width, float Height, bool Wraps, float SmallestShare)
{
    public static TextBox Endless(float width, bool wraps) => new(width, float.MaxValue, wraps, 1f);
}

/// <summary>A text in lines. Too long for its box, it shrinks as far as it may and then ends in "…".</summary>
public sealed class TextLayout
{
    /// <summary>
    /// Shrinking stops where the first character's style reaches this size. Parts that a tag makes
    /// smaller than the first character can end up below it.
    /// </summary>
    public const float SmallestSize = 18f;

    private const float LineHeight = 1.35f;
    private const float ThaiLineHeight = 1.55f;

    // Puts capitals and figures into the middle of their line.
    private const float BaselineBelowMiddle = 0.36f;

    // Most are one piece in one line, and counters are laid out anew all the time.
    private readonly List<TextPiece> _pieces = new(1);
    /// <summary>
    /// Refilled by each call of BreakLines, and valid only for the scale at that time.
    /// </summary>
    private readonly List<Line> _lines = new(1);
    private readonly RichText _text;
    private readonly TextLanguage _language;
    private float _scale = 1f;

    private TextLayout(RichText text, TextLanguage language) => (_text, _language) = (text, language);

    /// <summary>
    /// Start and End are indices into the plain text, End exclusive. Width leaves out trailing
    /// spaces if the box wraps, Height and Size already contain the scale, and Size is that of the
    /// largest style in the line.
    /// </summary>
    private readonly record struct Line(int Start, int End, float Width, float Height, float Size);

    public IReadOnlyList<TextPiece> Pieces => _pieces;

    /// <summary>
    /// The widest placed line, with its "…" if it has one, and the height of all placed lines.
    /// Dropped lines don't count.
    /// </summary>
    public Vector2 Size { get; private set; }

    /// <summary>Whether a part is missing, so that a tooltip should show the whole.</summary>
    public bool IsCut { get; private set; }

    internal static TextLayout Of(RichText text, TextLanguage language, TextBox box, TextAlign align)
    {
        var layout = new TextLayout(text, language);
        box = box with { Width = Math.Max(0f, box.Width) }; // margins can leave less than nothing
        layout.Fit(box);
        layout.Place(box, align);
        return layout;
    }

    public static float LineHeightOf(TextLanguage language) => language == TextLanguage.Thai ? ThaiLineHeight : LineHeight;

    private void Fit(TextBox box)
    {
        BreakLines(box);
        if (Fits(box))
            return;
        // The stricter of two limits wins. At size 30 with a share of 0.5 it is 18 / 30 = 0.6; at
        // size 18 or less it is 1, so the text isn't shrunk at all.
        var smallest = Math.Max(box.SmallestShare, SmallestSize / Math.Max(SmallestSize, _text.StyleAt(0).Size));
        while (_scale > smallest + 0.001f)
        {
            // If even the smallest scale doesn't fit, its lines stay in the list and Place cuts
            // them.
            _scale = Math.Max(smallest, _scale - 0.03f);
            BreakLines(box);
            if (Fits(box))
                return;
        }
    }

    private bool Fits(TextBox box)
    {
        var height = 0f;
        foreach (var line in _lines)
        {
            // The tolerances here, 0.5 in width and 1 in height, are used again in EndOfLine and
            // Place. They must agree, or a text accepted here would still be cut.
            height += line.Height;
            if (line.Width > box.Width + 0.5f)
                return false;
        }
        // The first line may be higher than its box: nothing would be gained by a smaller one.
        return _lines.Count <= 1 || height <= box.Height + 1f;
    }

    private void BreakLines(TextBox box)
    {
        _lines.Clear();
        var text = _text.Plain;
        var start = 0;
        // Runs at least once, so an empty text still has one line and thus a height.
        do
        {
            var end = EndOfLine(start, box, out var width);
            AddLine(start, end, width);
            start = end;
            if (start < text.Length && text[start] == '\n')
            {
                start++;
                if (start == text.Length)
                    AddLine(start, start, 0f);
            }
        }
        while (start < text.Length);
        JoinLastLetter(box);
    }

    /// <summary>One letter alone in the last line looks lost: the end of the line before keeps it company.</summary>
    private void JoinLastLetter(TextBox box)
    {
        if (!box.Wraps || _lines.Count < 2)
            return;
        var (before, last, text) = (_lines[^2], _lines[^1], _text.Plain);
        // A gap between the two lines means that a '\n' was skipped there, and a break that the
        // text asks for is kept.
        if (before.End != last.Start || !IsOneLetter(text.AsSpan(last.Start, last.End - last.Start)))
            return;
        // Walks through the line's parts to find where its last one starts. That part moves down,
        // unless it is the whole line, the joined line gets too wide, or a single letter would be
        // left above.
        var split = before.Start;
        for (var next = LineBreaks.NextEnd(text, split); next < before.End; next = LineBreaks.NextEnd(text, next))
            split = next;
        var width = Measure(split, last.End);
        if (split == before.Start || width > box.Width || IsOneLetter(text.AsSpan(before.Start, split - before.Start)))
            return;
        var solid = split;
        while (solid > before.Start && text[solid - 1] is ' ' or Letters.WordMark)
            solid--;
        _lines.RemoveRange(_lines.Count - 2, 2);
        AddLine(before.Start, split, Measure(before.Start, solid));
        AddLine(split, last.End, width);
    }

    private static bool IsOneLetter(ReadOnlySpan<char> line)
    {
        var count = 0;
        // Signs and spaces don't count, so "a." is one letter too.
        foreach (var letter in line)
            count += char.IsLetterOrDigit(letter) ? 1 : 0;
        return count == 1;
    }

    private int EndOfLine(int start, TextBox box, out float width)
    {
        var text = _text.Plain;
        width = 0f;
        if (!box.Wraps)
        {
            var newLine = text.IndexOf('\n', start);
            var end = newLine < 0 ? text.Length : newLine;
            width = Measure(start, end);
            return end;
        }
        var at = start;
        var pen = 0f;
        while (at < text.Length && text[at] != '\n')
        {
            var next = LineBreaks.NextEnd(text, at);
            // Trailing spaces may hang over the edge: they count for the next part's position, but
            // not for whether this one fits.
            var solid = next;
            while (solid > at && text[solid - 1] is ' ' or Letters.WordMark)
                solid--;
            var wanted = pen + Measure(at, solid);
            if (wanted > box.Width + 0.5f && at > start)
                return at;
            // Reached only by the first part of a line, as a later one moves to the next line
            // instead.
            if (wanted > box.Width + 0.5f)
                return BreakWord(start, solid, box.Width, out width);
            width = wanted;
            pen += Measure(at, next);
            at = next;
        }
        return at;
    }

    /// <summary>A single word too long for any line breaks where it must.</summary>
    private int BreakWord(int start, int end, float room, out float width)
    {
        width = Measure(start, end);
        // The word stays whole and too wide, so Fits fails and the next smaller scale is tried. In
        // steps of 0.03, words are first broken at 0.85.
        if (_scale > 0.86f && !Letters.IsThai(_text.Plain[start]))
            return end; // shrinking may still save it
        // At least one character stays, otherwise BreakLines would never advance.
        while (end > start + 1 && width > room)
        {
            end--;
            // The next line must not begin with a mark that belongs to the letter before it.
            while (end > start + 1 && Letters.IsThaiMark(_text.Plain[end]))
                end--;
            width = Measure(start, end);
        }
        return end;
    }

    private void AddLine(int start, int end, float width)
    {
        var size = 0f;
        var at = start;
        // Looks at the style at the start even if the line is empty, which gives blank lines their
        // height.
        do
        {
            size = Math.Max(size, _text.StyleAt(at).Size * _scale);
            at = _text.NextChange(at);
        }
        while (at < end);
        _lines.Add(new Line(start, end, width, size * LineHeightOf(_language), size));
    }

    private float Measure(int start, int end)
    {
        var width = 0f;
        for (var i = start; i < end;)
        {
            var next = Math.Min(end, _text.NextChange(i));
            var style = _text.StyleAt(i);
            // Widths come at size 1, so each stretch of one style is multiplied by its own size.
            // Hidden characters count as well.
            width += TextMeasure.Current.Width(_text.Plain[i..next], style.Face, _language) * style.Size * _scale;
            i = next;
        }
        return width;
    }

    private void Place(TextBox box, TextAlign align)
    {
        var y = 0f;
        var widest = 0f;
        for (var i = 0; i < _lines.Count; i++)
        {
            var line = _lines[i];
            var isLast = i == _lines.Count - 1 || y + line.Height + _lines[i + 1].Height > box.Height + 1f;
            var isCut = (isLast && i < _lines.Count - 1) || line.Width > box.Width + 0.5f;
            var width = isCut ? PlaceCut(line, box, align, y) : PlaceLine(line.Start, line.End, line.Width, line, box, align, y, "");
            widest = Math.Max(widest, width);
            y += line.Height;
            if (isLast)
                break;
        }
        Size = new Vector2(widest, y);
    }

    private float PlaceCut(in Line line, TextBox box, TextAlign align, float top)
    {
        IsCut = true;
        var style = _text.StyleAt(Math.Max(line.Start, line.End - 1));
        var dots = TextMeasure.Current.Width("…", style.Face, _language) * style.Size * _scale;
        var end = line.End;
        var width = Measure(line.Start, end);
        // In a box narrower than the dots this takes away all characters, and the dots stand
        // alone.
        while (end > line.Start && width + dots > box.Width)
        {
            end--;
            while (end > line.Start && (Letters.IsThaiMark(_text.Plain[end]) || _text.Plain[end - 1] == ' '))
                end--;
            width = Measure(line.Start, end);
        }
        return PlaceLine(line.Start, end, width + dots, line, box, align, top, "…");
    }

    private float PlaceLine(int start, int end, float width, in Line line, TextBox box, TextAlign align, float top, string ending)
    {
        // In a box without a real width the line is its own room, so that centring doesn't push it
        // far away.
        var room = box.Width >= 1e6f ? width : box.Width;
        var x = align switch
        {
            TextAlign.Middle => (room - width) / 2f,
            TextAlign.Right => room - width,
            _ => 0f,
        };
        // The line's largest size sets one baseline for all its pieces. At size 20 and height 27
        // it lies 13.5 + 7.2 = 20.7 below the top.
        var baseline = top + (line.Height / 2f) + (line.Size * BaselineBelowMiddle);
        // The second condition lets a line without any characters left still show its ending.
        for (var i = start; i < end || (i == start && ending.Length > 0);)
        {
            var next = Math.Min(end, _text.NextChange(i));
            var style = _text.StyleAt(i);
            var text = _text.Plain[i..next].Replace("\u200b", "", StringComparison.Ordinal);
            if (next == end)
                text += ending;
            style = style with { Size = style.Size * _scale };
            var length = TextMeasure.Current.Width(text, style.Face, _language) * style.Size;
            _pieces.Add(new TextPiece(text, style, x, baseline, length, top, line.Height));
            x += length;
            // Only the ending was placed, and i can't advance any further.
            if (next == i)
                break;
            i = next;
        }
        return width;
    }
}
