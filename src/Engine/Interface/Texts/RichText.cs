using System.Globalization;
using System.Text;

namespace Quarnel.Engine;

/// <summary>How a stretch of a text differs from its label.</summary>
/// <param name="IsHidden">Takes its room, but isn't drawn.</param>
public readonly record struct TextStyle(TextFace Face, float Size, Color? Color, bool IsHidden = false);

/// <summary>
/// A text without its tags, and the style of each of its characters. Known are &lt;color=#RRGGBB&gt;, &lt;b&gt;, &lt;i&gt; and
/// &lt;size=n&gt; with their ends; everything else in angle brackets is text.
/// </summary>
internal sealed class RichText
{
    private readonly List<(int Start, TextStyle Style)> _styles = new(1);
    private readonly int _shownLength;

    /// <param name="shownLength">How much of the source, from its start, is drawn.</param>
    public RichText(string source, TextStyle basic, int shownLength)
    {
        _styles.Add((0, basic));
        _shownLength = shownLength < source.Length ? shownLength : int.MaxValue;
        if (!source.Contains('<'))
        {
            Plain = source;
            return;
        }
        var plain = new StringBuilder(source.Length);
        var shownPlain = 0;
        var open = new Stack<(string Name, TextStyle Before)>();
        for (var i = 0; i < source.Length; i++)
        {
            if (source[i] == '<' && source.IndexOf('>', i) is > 0 and var end
                && TryFollow(source.AsSpan(i + 1, end - i - 1), open, out var next))
            {
                if (_styles[^1].Start == plain.Length)
                    _styles.RemoveAt(_styles.Count - 1);
                _styles.Add((plain.Length, next));
                i = end;
                continue;
            }
            plain.Append(source[i]);
            if (i < shownLength)
                shownPlain = plain.Length;
        }
        Plain = plain.ToString();
        if (_shownLength < int.MaxValue)
            _shownLength = shownPlain;
    }

    public string Plain { get; }

    public TextStyle StyleAt(int index)
    {
        var at = _styles.Count - 1;
        while (at > 0 && _styles[at].Start > index)
            at--;
        return _styles[at].Style with { IsHidden = index >= _shownLength };
    }

    /// <summary>Where the style next changes after an index.</summary>
    public int NextChange(int index)
    {
        var next = index < _shownLength ? Math.Min(_shownLength, Plain.Length) : Plain.Length;
        foreach (var (start, _) in _styles)
        {
            if (start > index)
                return Math.Min(start, next);
        }
        return next;
    }

    /// <returns>false for what only looks like a tag</returns>
    private bool TryFollow(ReadOnlySpan<char> tag, Stack<(string Name, TextStyle Before)> open, out TextStyle next)
    {
        var now = next = _styles[^1].Style;
        if (tag.StartsWith("/"))
        {
            if (open.Count == 0 || !tag[1..].SequenceEqual(open.Peek().Name))
                return false;
            next = open.Pop().Before;
            return true;
        }
        var value = tag.IndexOf('=') is >= 0 and var at ? tag[(at + 1)..].Trim('"') : default;
        if (tag is "b")
            next = now with { Face = TextFace.Bold };
        else if (tag is "i")
            next = now with { Face = TextFace.Number };
        else if (tag.StartsWith("color=#") && value.Length >= 7
            && uint.TryParse(value.Slice(1, 6), NumberStyles.HexNumber, CultureInfo.InvariantCulture, out var rgb))
            next = now with { Color = Color.FromHex(rgb) };
        else if (tag.StartsWith("size=") && float.TryParse(value, CultureInfo.InvariantCulture, out var size) && size > 0f)
            next = now with { Size = size };
        else
            return false;
        open.Push((tag.IndexOf('=') is >= 0 and var cut ? tag[..cut].ToString() : tag.ToString(), now));
        return true;
    }
}
