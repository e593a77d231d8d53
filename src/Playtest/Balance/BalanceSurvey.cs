/*
 * Plays many battles and sums up how often each region is won. Prepare crosses the chosen regions
 * with the chosen modules into _rows and returns the number of battles; Play, Repeat and SeedOf
 * count on those rows, so it has to run before them. Play turns a battle's number into a row and a
 * seed, lets a Bout fight it, and keeps the score as JSON in the verdict. Sum reads that JSON back
 * for the score sheet.
 */
using System.Text.Json;

namespace Quarnel.Playtest;

public sealed class BalanceSurvey : Survey
{
    /// <summary>
    /// A null module stands for a battle in which none is given.
    /// </summary>
    private List<(Due Place, Table.SquadModules? Module)> _rows = [];
    private string[] _regions = [""];
    private string[]? _modules;
    private int _count = 10;
    private int _firstSeed = 1;
    private int _behind;
    private int _giftCount;
    private bool _onlyWatches;
    private bool _isSharp;
    private bool _ownsAll;
    private bool _isRift;
    /// <summary>
    /// The folder below a campaign, such as day-03 for --day 3; while it is null, the due row names
    /// the folder.
    /// </summary>
    private string? _moment;
    private string? _file;
    private string[] _campaigns = [];

    public BalanceSurvey()
    {
        Options.Add("--count N", "battles in each region, 10 unless given", text => _count = Options.Number(text));
        Options.Add("--seed S", "of the first round; each further one has the next", text => _firstSeed = Options.Number(text));
        Options.Add("--regions A,B", "only those whose name holds one of these: world2, main", text => _regions = text.Split(','));
        Options.Add("--watch", "the player neither moves nor aims", () => _onlyWatches = true);
        Options.Add("--sharp", "he sees all at once, as nobody does", () => _isSharp = true);
        Options.Add("--behind N", "with the squad that is due N regions earlier", text => _behind = Options.Number(text));
        Options.Add("--all-troops", "also those that he doesn't own yet", () => _ownsAll = true);
        Options.Add("--modules A,B", "each in turn is held from the start, at its best; or 'all'", text => _modules = text.Split(','));
        Options.Add("--gifts N", "so many modules, drawn by chance, are held from the start, at their best", text => _giftCount = Options.Number(text));
        Options.Add("--rift", "the squads of those regions go into the rift", () => _isRift = true);
        Options.Add("--campaigns A,B", "their players in turn, as they were when it was due (campaign --keep DIR)",
            text => _campaigns = text.Split(','));
        Options.Add("--day N", "those players as they were that morning", text => _moment = $"day-{Options.Number(text):00}");
        Options.Add("--scores FILE", "adds a line of JSON for each battle", text => _file = text);
    }

    public override string Name => "balance";

    protected override string Purpose => "how often each region is won by the squad that is due there (assets/Balance), and with whom.";

    protected override int Prepare()
    {
        var places = Due.All.FindAll(due => _regions.Any(due.Region.WorldDataKey.Contains));
        // Without --modules the list holds a single null, not nothing, or crossing it with the
        // regions would leave no rows.
        List<Table.SquadModules?> modules = _modules == null ? [null] :
        [
            .. Content.GetModules(Content.Troops).Where(row => _modules is ["all"] || _modules.Contains(row.Id.ToString())),
        ];
        _rows = [.. from place in places from module in modules select (place, module)];
        // Two regions with three modules make 6 rows, which is 60 battles at a count of 10.
        return _rows.Count > 0 ? _rows.Count * _count : throw new FormatException("There is no such region or module");
    }

    protected override Verdict Play(int number)
    {
        var ((place, module), faults) = (_rows[number % _rows.Count], new List<string>());
        var at = Due.All.IndexOf(place);
        // The battle stays in its place, only the squad is from an earlier row: with --behind 2,
        // place 5 gets row 3, and place 1 stops at row 0.
        var due = Due.All[Math.Max(at - _behind, 0)];
        // As the place is below the number of due rows, no two pairs of seed and place share a
        // bout's seed: with 40 rows, seed 2 at place 5 gives 85. Rows that differ only in their
        // module do share it. The campaign goes by the seed too, not by the battle's number, so
        // that Repeat meets the same player; the first place has none.
        var bout = new Bout(place, due, (SeedOf(number) * Due.All.Count) + at)
        {
            IsRift = _isRift,
            Manner = new Manner { Fights = !_onlyWatches, Senses = _isSharp ? Senses.Sharp : Senses.Ordinary, SpeedStep = 0 },
            OwnsAll = _ownsAll,
            Module = module,
            GiftCount = _giftCount,
            Kept = _campaigns is [] || at == 0 ? null : FindProfile(_campaigns[SeedOf(number) % _campaigns.Length], _moment ?? due.Moment),
        };
        // The bout adds to the list of faults while it plays, and throws if it ends without a
        // score. It calls a rift just that, so the region is put into the name afterwards to keep
        // the rows apart.
        var score = bout.Play(faults);
        if (_isRift)
            score = score with { Region = $"rift after {place.Region.WorldDataKey}" };
        var outcome = score.IsWon ? "won" : "lost";
        var story = $"seed {SeedOf(number)}, {score.Region}, {string.Join('+', score.Squad.Keys)}: {outcome} in stage {score.Stage}";
        return new Verdict(outcome, story, faults) { Figures = JsonSerializer.Serialize(score) };
    }

    /// <summary>
    /// The seed and region of this one battle replace the given ones. Its place among the rows may
    /// change, but its bout's seed doesn't, as that rests on the place in Due.All.
    /// </summary>
    protected override string Repeat(int number) =>
        $"--count 1 --seed {SeedOf(number)} --regions {_rows[number % _rows.Count].Place.Region.WorldDataKey}"
        + Options.GivenBut("--seed", "--count", "--regions", "--jobs", "--scores");

    protected override string Sum(IReadOnlyList<Verdict> verdicts)
    {
        // Verdicts without figures drop out here, but still count among the battles in the last
        // line.
        var lines = verdicts.Select(static it => it.Figures).OfType<string>().ToList();
        if (_file != null)
            File.AppendAllLines(_file, lines);
        return new ScoreSheet(lines.ConvertAll(static line => JsonSerializer.Deserialize<Score>(line)!))
            + (_campaigns is [] ? "These squads are a likeness: how often players win, and strongholds above all, only --campaigns can tell.\n" : "")
            + $"{verdicts.Count} battles, {verdicts.Sum(static it => it.Faults.Count)} faults";
    }

    private static Profile FindProfile(string campaign, string moment) =>
        Path.Combine(campaign, moment) is var folder && Directory.Exists(folder)
            ? new Profile(folder)
            : throw new DirectoryNotFoundException($"There is no {folder}");

    /// <summary>
    /// Goes up by one after each pass over all rows: with 3 rows and a first seed of 1, battles 0
    /// to 2 have seed 1 and battles 3 to 5 have seed 2.
    /// </summary>
    private int SeedOf(int number) => _firstSeed + (number / _rows.Count);
}
