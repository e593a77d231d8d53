/*
 * Splits the wanted inputs into romps of at most 2500 and has a monkey play each on a profile of
 * its own. The options fill the fields, so they must be read before Prepare counts the romps. Play
 * derives seed, origin, luck and bookkeeping from the romp's number alone, which is why Repeat can
 * name a single romp again. What a romp leaves in its Trail becomes a Verdict with tallies, and
 * Sum merges those over all romps.
 */
namespace Quarnel.Playtest;

public sealed class MonkeySurvey : Survey
{
    /// <summary>Enough for a new player to reach his third region, and soon repeated.</summary>
    private const int InputsPerRomp = 2500;

    /// <summary>
    /// Taken in turn by the romp's number: 0 is New, 1 Grown, 3 Lopsided, and 5 is New again. New
    /// stands twice, so it gets two romps of five.
    /// </summary>
    private static readonly Origin[] Origins = [Origin.New, Origin.Grown, Origin.New, Origin.Lopsided, Origin.Abroad];

    private int _inputs = 4 * InputsPerRomp;
    private int _seed = 1;
    private int _firstRomp;
    private int? _windowSpeed;
    private Profile? _model;

    public MonkeySurvey()
    {
        Options.Add("--inputs N", $"how many, {_inputs} unless given", text => _inputs = Options.Number(text));
        Options.Add("--seed S", "the same seed gives the same inputs", text => _seed = Options.Number(text));
        Options.Add("--from N", $"begin with that romp; each has {InputsPerRomp} inputs and a profile of its own",
            text => _firstRomp = Options.Number(text));
        Options.Add("--profile DIR", "each romp begins with a copy of it",
            text => _model = Directory.Exists(text) ? new Profile(text) : throw new FormatException($"There is no folder '{text}'"));
        Options.Add("--window N", "one romp in the real window at that speed, for faults in drawing",
            text => _windowSpeed = Options.Number(text));
    }

    public override string Name => "monkey";

    protected override string Purpose =>
        "random clicks, drags and keys. Faults: logged errors, dead ends, counts below 0, values that are no numbers.";

    protected override bool NeedsThisProcess => _windowSpeed != null;

    /// <summary>
    /// Rounded up, so that a remainder gets a romp too: 10,000 inputs make 4 romps, 10,001 make 5.
    /// With a window it is one romp, whatever the inputs.
    /// </summary>
    protected override int Prepare() => NeedsThisProcess ? 1 : (_inputs + InputsPerRomp - 1) / InputsPerRomp;

    protected override Verdict Play(int number)
    {
        // The seed, origin and luck hang on this number, which counts on from --from. The bare
        // number only decides the share of inputs.
        var romp = _firstRomp + number;
        var origin = Origins[romp % Origins.Length];
        var isLucky = romp % 3 != 0; // two of three, and every origin in both ways
        using var watched = _windowSpeed is { } speed ? new WatchedWindow(speed) : null;
        // Seed 1 and romp 3 give 1003, so two seeds share no romp while the numbers stay below
        // 1000. A huge seed wraps round instead of throwing.
        var trail = new Romp(unchecked((_seed * 1000) + romp), origin)
        {
            Model = _model,
            IsLucky = isLucky,
            KeepsBooks = romp % 4 == 3,
            Window = watched?.Window,
        }.Play(InputsOf(number));
        var story = $"Romp {romp} ({_model?.Folder ?? $"{origin}"}{(isLucky ? ", lucky" : "")}): {trail.Inputs} inputs, "
            + $"{trail.Starts} starts, {trail.Screens.Count} screens, way {trail.Fingerprint:x8}";
        return new Verdict($"{origin}", story, trail.Faults)
        {
            Tallies = new()
            {
                [nameof(Trail.Inputs)] = new() { [""] = trail.Inputs },
                [nameof(Trail.Screens)] = trail.Screens,
                [nameof(Trail.Warnings)] = trail.Warnings.ToDictionary(static it => it, _ => romp),
            },
        };
    }

    /// <summary>
    /// Of 6000 inputs the third romp had 1000, so it is repeated with --from 2 --inputs 1000. That
    /// is too few for a second romp.
    /// </summary>
    protected override string Repeat(int number) =>
        $"--from {_firstRomp + number} --inputs {InputsOf(number)}{Options.GivenBut("--from", "--inputs", "--jobs")}";

    protected override string Sum(IReadOnlyList<Verdict> verdicts)
    {
        var reached = Gather(verdicts, nameof(Trail.Screens)).OrderByDescending(static screen => screen.Sum()).ToList();
        var missed = SeenScreens.All.Select(static screen => screen.Name).Order().Except(reached.Select(static screen => screen.Key));
        var inputs = Gather(verdicts, nameof(Trail.Inputs)).Sum(static it => it.Sum());
        // A romp keeps each warning once, with its own number as the value. So the count of values
        // is the count of romps, and the least value is the first romp.
        return string.Join('\n',
        [
            .. Gather(verdicts, nameof(Trail.Warnings))
                .Select(static it => $"Warning in {it.Count()} romps, first in {it.Min()}: {it.Key}"),
            $"Inputs by screen: {string.Join(", ", reached.Select(static screen => $"{screen.Key} {screen.Sum()}"))}",
            $"Not reached: {string.Join(", ", missed.DefaultIfEmpty("nothing"))}",
            $"{inputs} inputs, {verdicts.Sum(static it => it.Faults.Count)} faults",
        ]);
    }

    private int InputsOf(int number) => Math.Min(InputsPerRomp, _inputs - (number * InputsPerRomp));
}
