namespace Quarnel.Engine;

/// <summary>
/// The recipes of the sprites, as they stand in the table of recipes: "name subject option=value". A name may hold one
/// '*' for any text, which a '*' in the rest repeats; '@' before a subject means "like that sprite". A line
/// "[start] option=value" begins every name below it and gives them options.
/// </summary>
public sealed class SpriteTable
{
    private const int LongestChain = 8;

    private readonly Dictionary<string, Line> _lines = new(StringComparer.OrdinalIgnoreCase);
    private readonly List<Pattern> _patterns = [];

    private readonly record struct Line(string Subject, string[] Words, string[] SectionWords);

    private readonly record struct Pattern(string Start, string End, Line Line);

    public SpriteTable(IEnumerable<string> lines)
    {
        var start = "";
        string[] sectionWords = [];
        foreach (var line in lines)
        {
            var words = line.Split(' ', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);
            if (words.Length == 0 || words[0].StartsWith('#'))
                continue;

            if (words[0].StartsWith('['))
            {
                start = words[0].Trim('[', ']');
                sectionWords = words[1..];
                continue;
            }

            if (words.Length == 1)
                throw new FormatException($"Sprite {start}{words[0]}: nothing says what it shows");
            Add(start + words[0], new Line(words[1], words[2..], sectionWords));
        }

        // The ending says what is special about a sprite ("…_big"), so it decides before the start.
        _patterns.Sort((a, b) => (b.End.Length, b.Start.Length).CompareTo((a.End.Length, a.Start.Length)));
    }

    /// <summary>The names that stand in the table whole, without those that a pattern allows.</summary>
    public IEnumerable<string> Names => _lines.Keys;

    public SpriteRecipe? Find(string name)
    {
        var options = new Dictionary<string, string>(StringComparer.Ordinal);
        for (var i = 0; i < LongestChain; i++)
        {
            if (FindLine(name) is not { } found)
                return null;

            // What is said first holds: a line about its own sprite before the sprite that it resembles.
            AddOptions(found.Line.Words, found.Any, options);
            AddOptions(found.Line.SectionWords, found.Any, options);
            var subject = found.Line.Subject.Replace("*", found.Any, StringComparison.Ordinal);
            if (!subject.StartsWith('@'))
                return new SpriteRecipe(subject, options);
            name = subject[1..];
        }

        throw new FormatException($"Sprite {name} is like itself");
    }

    private void Add(string name, Line line)
    {
        var star = name.IndexOf('*', StringComparison.Ordinal);
        if (star >= 0)
            _patterns.Add(new Pattern(name[..star], name[(star + 1)..], line));
        else if (!_lines.TryAdd(name, line))
            throw new FormatException($"Sprite {name} stands twice in the table");
    }

    private (Line Line, string Any)? FindLine(string name)
    {
        if (_lines.TryGetValue(name, out var line))
            return (line, "");

        foreach (var pattern in _patterns)
        {
            if (name.Length > pattern.Start.Length + pattern.End.Length
                && name.StartsWith(pattern.Start, StringComparison.OrdinalIgnoreCase)
                && name.EndsWith(pattern.End, StringComparison.OrdinalIgnoreCase))
            {
                return (pattern.Line, name[pattern.Start.Length..^pattern.End.Length].ToLowerInvariant());
            }
        }

        return null;
    }

    private static void AddOptions(string[] words, string any, Dictionary<string, string> options)
    {
        foreach (var word in words)
        {
            var equals = word.IndexOf('=', StringComparison.Ordinal);
            var key = equals < 0 ? word : word[..equals];
            options.TryAdd(key, equals < 0 ? "" : word[(equals + 1)..].Replace("*", any, StringComparison.Ordinal));
        }
    }
}
