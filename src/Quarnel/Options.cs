/*
 * Keeps a list of options, each with its form, its help text and an action. Callers Add them all
 * first; Read then walks the arguments in order and runs the matching action, so an option may be
 * repeated and later ones can build on earlier ones.
 */
namespace Quarnel;

/// <summary>What a program can be told on its command line. Whatever can't be understood is a <see cref="FormatException"/>.</summary>
public sealed class Options
{
    private readonly List<Option> _known = [];
    private readonly List<(string Name, string Text)> _given = [];

    public string Help => string.Join('\n', _known.Select(static it => $"  {it.Form,-20}{it.Meaning}"));

    public static int Number(string text) =>
        int.TryParse(text, out var number) && number >= 0 ? number : throw new FormatException($"'{text}' is no number from 0 on");

    /// <summary>
    /// TryParse also accepts plain numbers, even those without a member; IsDefined turns these
    /// away.
    /// </summary>
    public static T Name<T>(string text) where T : struct, Enum =>
        Enum.TryParse<T>(text, ignoreCase: true, out var value) && Enum.IsDefined(value)
            ? value
            : throw new FormatException($"'{text}' is none of {string.Join(", ", Enum.GetNames<T>())}");

    public static T[] Names<T>(string text) where T : struct, Enum => Array.ConvertAll(text.Split(','), Name<T>);

    /// <param name="form">"--count N"</param>
    public void Add(string form, string meaning, Action<string> take) => _known.Add(new Option(form, meaning, take));

    public void Add(string name, string meaning, Action take) => Add(name, meaning, _ => take());

    public void Read(string[] arguments)
    {
        for (var i = 0; i < arguments.Length; i++)
        {
            var name = arguments[i];
            var option = _known.Find(it => it.Form.Split(' ')[0] == name)
                ?? throw new FormatException($"There is no option {name}; try --help");
            // A blank in the form means that a value follows. The next argument is taken whatever
            // it looks like: "--picture --help" names a file "--help".
            var value = !option.Form.Contains(' ') ? ""
                : arguments.ElementAtOrDefault(++i) ?? throw new FormatException($"{name} lacks its value");
            option.Take(value);
            // Recorded only after the action has accepted the value.
            _given.Add((name, $" {name} {value}".TrimEnd()));
        }
    }

    /// <summary>Those that were given, as they were written, each after a blank.</summary>
    public string GivenBut(params string[] names) =>
        string.Concat(_given.Where(it => !names.Contains(it.Name)).Select(static it => it.Text));

    private sealed record Option(string Form, string Meaning, Action<string> Take);
}
