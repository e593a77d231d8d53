using System.Globalization;
using System.Numerics;
using Quarnel.Engine;
using Scene;

namespace Quarnel.Start;

/// <summary>A picture to take: at that second, or just before the program leaves.</summary>
public sealed record PictureOrder(string File, float? Second);

/// <summary>What can be asked for on the command line. All of it works without anybody at the screen.</summary>
public sealed class StartOptions
{
    private static readonly string[] Languages = ["ko", "en", "zh", "th", "es", "ja"];

    private readonly List<Option> _options;

    private StartOptions() => _options =
    [
        new("--scene NAME", "open a scene directly: Lobby, GrownLobby (all unlocked), Defense, Rift, Preview, Test, Intro, Gallery",
            text => Scene = text),
        new("--page NAME", "open the gallery at that page; A,B: with only those", text => Page = text),
        new("--world N", "the battle's world, 1 unless given", text => Setup = Setup with { World = (int)Number(text) }),
        new("--region N", "its region, 2 unless given; 0 is the main one", text => Setup = Setup with { Region = (int)Number(text) }),
        new("--stage N", "the stage to begin with", text => Setup = Setup with { Stage = (int)Number(text) }),
        new("--squad A,B", "its troops (RifleMan,HeavyShielder)", text => Setup = Setup with { Squad = text.Split(',') }),
        new("--level N", "their level and the rover's, from 0", text => Setup = Setup with { Level = (int)Number(text) }),
        new("--modules A,B", "squad modules to begin with", text => Setup = Setup with { Modules = Names<SquadModuleType>(text) }),
        new("--weapons A,B", "further weapons of the troops", text => Setup = Setup with { Weapons = Names<Weapon>(text) }),
        new("--tactical NAME", "the rover's tactical weapon", text => Setup = Setup with { Tactical = Name<RcrTacticalWeapon>(text) }),
        new("--rover N", "the rover has all its weapons, at that level",
            text => Setup = Setup with { RoverWeaponLevel = (int)Number(text) }),
        new("--mutations A,B", "of each troop, with all branches", text => Setup = Setup with { Mutations = Names<MutationType>(text) }),
        new("--expansions A,B", "what the rift's machine begins with", text => Setup = Setup with { Expansions = Names<Expansion>(text) }),
        new("--seconds N", "leave after N seconds", text => Seconds = Number(text)),
        new("--picture FILE", "write the window's picture to a PNG file, just before leaving",
            text => Pictures.Add(new PictureOrder(text, null))),
        new("--at S", "take the last named picture at second S instead; repeat for a series", TakePictureAt),
        new("--click X,Y@S", "click at a point of the 1920 x 1080 canvas, from the lower left, at second S", AddClick),
        new("--drag X,Y:X,Y@S", "press at the first point, let go at the second half a second later", AddDrag),
        new("--key NAME@S", "press a key (Escape, Space, F1 …) at second S", AddKey),
        new("--seed N", "repeat the same chances", text => Seed = (int)Number(text)),
        new("--speed X", "run the game X times as fast, and with it all seconds given here", text => Speed = Number(text)),
        new("--language L", "one of " + string.Join(", ", Languages), SetLanguage),
        new("--profile DIR", "keep the player's data there", text => Profile = Folder(text)),
        new("--size WxH", "size of the window, 1280x720 unless given; on a dense screen as much larger", SetSize),
        new("--figures", "say before leaving what a frame costs", () => HasFigures = true),
        new("--verbose", "show the whole log here too; it lies in the profile's folder Logs", () => IsVerbose = true),
        new("--check", "check the game's content and leave", () => IsCheck = true),
        new("--help", "show this", () => IsHelp = true),
    ];

    public string? Scene { get; private set; }

    public string? Page { get; private set; }

    public TestSetup Setup { get; private set; } = new();

    public float? Seconds { get; private set; }

    public List<PictureOrder> Pictures { get; } = [];

    public List<(double Second, Action Act)> Acts { get; } = [];

    public int? Seed { get; private set; }

    public float Speed { get; private set; } = 1f;

    public string? Language { get; private set; }

    public string? Profile { get; private set; }

    public (int Width, int Height) Size { get; private set; } = (1280, 720);

    public bool HasFigures { get; private set; }

    public bool IsVerbose { get; private set; }

    public bool IsCheck { get; private set; }

    public bool IsHelp { get; private set; }

    public string Help => string.Join('\n', _options.Select(static it => $"  {it.Form,-20}{it.Meaning}"));

    /// <exception cref="FormatException">Says what can't be understood.</exception>
    public static StartOptions Read(string[] arguments)
    {
        var read = new StartOptions();
        for (var i = 0; i < arguments.Length; i++)
        {
            var name = arguments[i];
            var option = read._options.Find(it => it.Name == name) ?? throw new FormatException($"There is no option {name}; try --help");
            if (!option.HasValue)
                option.Take("");
            else if (++i < arguments.Length)
                option.Take(arguments[i]);
            else
                throw new FormatException($"{name} lacks its value; try --help");
        }
        return read;
    }

    private static float Number(string text)
        => float.TryParse(text, CultureInfo.InvariantCulture, out var number)
            ? number : throw new FormatException($"'{text}' is no number");

    private static string Folder(string text) =>
        text.Length > 0 ? Path.GetFullPath(text) : throw new FormatException("A folder needs a name");

    private static T Name<T>(string text) where T : struct, Enum =>
        Enum.TryParse<T>(text, ignoreCase: true, out var value) && Enum.IsDefined(value)
            ? value
            : throw new FormatException($"'{text}' is none of {string.Join(", ", Enum.GetNames<T>())}");

    private static T[] Names<T>(string text) where T : struct, Enum => [.. text.Split(',').Select(Name<T>)];

    private static Vector2 Point(string text)
    {
        var parts = text.Split(',');
        return parts.Length == 2 ? new Vector2(Number(parts[0]), Number(parts[1])) : throw new FormatException($"'{text}' is no point X,Y");
    }

    private static (string What, float Second) SplitAt(string text)
    {
        var at = text.LastIndexOf('@');
        return at < 0 ? (text, 0f) : (text[..at], Number(text[(at + 1)..]));
    }

    private void TakePictureAt(string text)
    {
        if (Pictures.Count == 0)
            throw new FormatException("--at needs a --picture before it");
        var (last, second) = (Pictures[^1], Number(text));
        if (last.Second == null)
        {
            Pictures[^1] = last with { Second = second };
            return;
        }
        // a series: shot.png, shot-2.png, shot-3.png
        var first = Pictures.FindLastIndex(it => it.Second == null) + 1;
        var file = Path.ChangeExtension(Pictures[first].File, null) + $"-{Pictures.Count - first + 1}.png";
        Pictures.Add(new PictureOrder(file, second));
    }

    private void AddClick(string text)
    {
        var (what, second) = SplitAt(text);
        var point = Point(what);
        Acts.Add((second, () => Input.Click(point)));
    }

    private void AddDrag(string text)
    {
        const float Seconds = 0.5f;
        const int Steps = 15;
        var (what, second) = SplitAt(text);
        var ends = what.Split(':');
        if (ends.Length != 2)
            throw new FormatException($"--drag wants X,Y:X,Y@S, not '{text}'");
        var (from, to) = (Point(ends[0]), Point(ends[1]));
        Acts.Add((second, () => Input.Post(InputEvent.Move(from))));
        Acts.Add((second, () => Input.Post(InputEvent.Press(Key.MouseLeft))));
        for (var step = 1; step <= Steps; step++)
        {
            var point = Vector2.Lerp(from, to, step / (float)Steps);
            Acts.Add((second + (Seconds * step / Steps), () => Input.Post(InputEvent.Move(point))));
        }
        Acts.Add((second + Seconds, () => Input.Post(InputEvent.Release(Key.MouseLeft))));
    }

    private void AddKey(string text)
    {
        var (what, second) = SplitAt(text);
        if (!Enum.TryParse<Key>(what, ignoreCase: true, out var key) || !Enum.IsDefined(key))
            throw new FormatException($"There is no key '{what}'");
        Acts.Add((second, () => Input.Tap(key)));
    }

    private void SetLanguage(string text)
        => Language = Languages.Contains(text)
            ? text : throw new FormatException($"--language wants one of {string.Join(", ", Languages)}");

    private void SetSize(string text)
    {
        var parts = text.Split('x');
        if (parts.Length != 2)
            throw new FormatException($"--size wants WxH, not '{text}'");
        Size = ((int)Number(parts[0]), (int)Number(parts[1]));
        if (Size is not ( >= 160 and <= 16384, >= 90 and <= 16384))
            throw new FormatException($"No window is {text} large");
    }

    private sealed record Option(string Form, string Meaning, Action<string> Take)
    {
        public Option(string form, string meaning, Action take) : this(form, meaning, _ => take()) { }

        public string Name => Form.Split(' ')[0];

        public bool HasValue => Form.Contains(' ');
    }
}
