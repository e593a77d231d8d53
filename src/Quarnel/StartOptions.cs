/*
 * Turns the command line into the settings of one run. The private constructor registers an action
 * for each option, and Read lets Options run them in the order of the arguments, so the properties
 * hold their defaults until then. Clicks, drags and keys become timed acts, and pictures a list of
 * orders, which GameRun hands to its script. Values are parsed while reading, so a bad one stops
 * the program before a window opens.
 */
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
    /// <summary>
    /// Serves both the check and the help text. The match is exact, so "EN" is refused.
    /// </summary>
    private static readonly string[] Languages = ["ko", "en", "zh", "th", "es", "ja"];

    private readonly Options _options = new();

    /// <summary>
    /// Index in Pictures of the last --picture; the file names of a series are derived from it.
    /// </summary>
    private int _lastNamedPicture;

    private StartOptions()
    {
        _options.Add("--scene NAME",
            "open a scene directly: Lobby, GrownLobby (all unlocked), Defense, Rift, Preview, Test, Intro, Gallery", text => Scene = text);
        _options.Add("--page NAME", "open the gallery at that page; A,B: with only those", text => Page = text);
        _options.Add("--world N", "the battle's world, 1 unless given", text => Setup = Setup with { World = Options.Number(text) });
        _options.Add("--region N", "its region, 2 unless given; 0 is the main one",
            text => Setup = Setup with { Region = Options.Number(text) });
        _options.Add("--stage N", "the stage to begin with", text => Setup = Setup with { Stage = Options.Number(text) });
        // The names are only split here, not checked, unlike the modules and weapons below, which
        // must be members of their enums.
        _options.Add("--squad A,B", "its troops (RifleMan,HeavyShielder)", text => Setup = Setup with { Squad = text.Split(',') });
        _options.Add("--level N", "their level and the rover's, from 0", text => Setup = Setup with { Level = Options.Number(text) });
        _options.Add("--modules A,B", "squad modules to begin with",
            text => Setup = Setup with { Modules = Options.Names<SquadModuleType>(text) });
        _options.Add("--weapons A,B", "further weapons of the troops",
            text => Setup = Setup with { Weapons = Options.Names<Weapon>(text) });
        _options.Add("--tactical NAME", "the rover's tactical weapon",
            text => Setup = Setup with { Tactical = Options.Name<RcrTacticalWeapon>(text) });
        _options.Add("--rover N", "the rover has all its weapons, at that level",
            text => Setup = Setup with { RoverWeaponLevel = Options.Number(text) });
        _options.Add("--mutations A,B", "of each troop, with all branches",
            text => Setup = Setup with { Mutations = Options.Names<MutationType>(text) });
        _options.Add("--expansions A,B", "what the rift's machine begins with",
            text => Setup = Setup with { Expansions = Options.Names<Expansion>(text) });
        _options.Add("--seconds N", "leave after N seconds", text => Seconds = Number(text));
        _options.Add("--picture FILE", "write the window's picture to a PNG file, just before leaving",
            text =>
            {
                // The count before adding is the index of the new order. Its second stays null,
                // which means just before leaving, until an --at sets it.
                _lastNamedPicture = Pictures.Count;
                Pictures.Add(new PictureOrder(text, null));
            });
        _options.Add("--at S", "take the last named picture at second S instead; repeat for a series", TakePictureAt);
        _options.Add("--click X,Y@S", "click at a point of the 1920 x 1080 canvas, from the lower left, at second S", AddClick);
        _options.Add("--drag X,Y:X,Y@S", "press at the first point, let go at the second half a second later", AddDrag);
        _options.Add("--key NAME@S", "press a key (Escape, Space, F1 …) at second S", AddKey);
        _options.Add("--seed N", "repeat the same chances", text => Seed = Options.Number(text));
        _options.Add("--speed X", "run the game X times as fast, and with it all seconds given here", text => Speed = Number(text));
        _options.Add("--language L", "one of " + string.Join(", ", Languages), SetLanguage);
        _options.Add("--profile DIR", "keep the player's data there", text => Profile = Folder(text));
        _options.Add("--size WxH", "size of the window, 1280x720 unless given; larger on a dense screen, smaller where it doesn't fit", SetSize);
        _options.Add("--figures", "say before leaving what a frame costs", () => HasFigures = true);
        _options.Add("--verbose", "show the whole log here too; it lies in the profile's folder Logs", () => IsVerbose = true);
        _options.Add("--check", "check the game's content and leave", () => IsCheck = true);
        _options.Add("--help", "show this", () => IsHelp = true);
    }

    public string? Scene { get; private set; }

    public string? Page { get; private set; }

    /// <summary>
    /// Each option replaces this with a changed copy, so they can come in any order and keep what
    /// the others set.
    /// </summary>
    public TestSetup Setup { get; private set; } = new();

    /// <summary>
    /// Null plans no end: the run lasts until something else quits it.
    /// </summary>
    public float? Seconds { get; private set; }

    public List<PictureOrder> Pictures { get; } = [];

    /// <summary>
    /// In the order of adding, which matters for acts of the same second: a drag moves to its start
    /// before it presses.
    /// </summary>
    public List<(double Second, Action Act)> Acts { get; } = [];

    /// <summary>
    /// Null leaves the dice unseeded.
    /// </summary>
    public int? Seed { get; private set; }

    public float Speed { get; private set; } = 1f;

    public string? Language { get; private set; }

    /// <summary>
    /// Null together with a named scene makes RunProfile use a temporary folder, which it deletes
    /// afterwards.
    /// </summary>
    public string? Profile { get; private set; }

    /// <summary>
    /// The help text of --size names the same default.
    /// </summary>
    public (int Width, int Height) Size { get; private set; } = (1280, 720);

    public bool HasFigures { get; private set; }

    public bool IsVerbose { get; private set; }

    public bool IsCheck { get; private set; }

    public bool IsHelp { get; private set; }

    public string Help => _options.Help;

    /// <exception cref="FormatException">Says what can't be understood.</exception>
    public static StartOptions Read(string[] arguments)
    {
        // If an action throws, the half-filled object never reaches a caller.
        var read = new StartOptions();
        read._options.Read(arguments);
        return read;
    }

    /// <summary>
    /// Takes fractions and a minus sign, unlike Options.Number.
    /// </summary>
    private static float Number(string text)
        => float.TryParse(text, CultureInfo.InvariantCulture, out var number)
            ? number : throw new FormatException($"'{text}' is no number");

    /// <summary>
    /// Made absolute at once, so a later change of the working directory can't move it.
    /// </summary>
    private static string Folder(string text) =>
        text.Length > 0 ? Path.GetFullPath(text) : throw new FormatException("A folder needs a name");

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
        // Only an order that no --at has touched has no second. The first --at fills it in, and
        // each further one adds a picture.
        if (last.Second == null)
        {
            Pictures[^1] = last with { Second = second };
            return;
        }
        // a series: shot.png, shot-2.png, shot-3.png
        var file = Path.ChangeExtension(Pictures[_lastNamedPicture].File, null) + $"-{Pictures.Count - _lastNamedPicture + 1}.png";
        // The number counts from the last named picture. If that has index 3 and is the last of
        // four orders, 4 - 3 + 1 makes the next one "-2", so each series starts afresh.
        Pictures.Add(new PictureOrder(file, second));
    }

    private void AddClick(string text)
    {
        var (what, second) = SplitAt(text);
        // Parsed here and not within the act, so a wrong point is reported at the start and not in
        // the middle of the game.
        var point = Point(what);
        Acts.Add((second, () => Input.Click(point)));
    }

    private void AddDrag(string text)
    {
        // Hides the property of the same name: here it is how long the drag lasts.
        const float Seconds = 0.5f;
        const int Steps = 15;
        var (what, second) = SplitAt(text);
        var ends = what.Split(':');
        if (ends.Length != 2)
            throw new FormatException($"--drag wants X,Y:X,Y@S, not '{text}'");
        var (from, to) = (Point(ends[0]), Point(ends[1]));
        // The pointer has to be at the start before the button goes down, or the press would land
        // wherever it was.
        Acts.Add((second, () => Input.Post(InputEvent.Move(from))));
        Acts.Add((second, () => Input.Post(InputEvent.Press(Key.MouseLeft))));
        // Fifteen moves lie a thirtieth of a second apart. From X 100 to 400, step 3 is a fifth of
        // the way: X 160, a tenth of a second after the press.
        for (var step = 1; step <= Steps; step++)
        {
            var point = Vector2.Lerp(from, to, step / (float)Steps);
            Acts.Add((second + (Seconds * step / Steps), () => Input.Post(InputEvent.Move(point))));
        }
        // Falls on the same second as the last move, which reaches the end point, and is added
        // after it.
        Acts.Add((second + Seconds, () => Input.Post(InputEvent.Release(Key.MouseLeft))));
    }

    private void AddKey(string text)
    {
        var (what, second) = SplitAt(text);
        // TryParse would also take a number that belongs to no key; IsDefined refuses it.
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
        // Fractions are cut off: 1280.9 becomes 1280. The range is checked afterwards, both bounds
        // included.
        Size = ((int)Number(parts[0]), (int)Number(parts[1]));
        if (Size is not ( >= 160 and <= 16384, >= 90 and <= 16384))
            throw new FormatException($"No window is {text} large");
    }
}
