/*
 * Kills the real program again and again on one profile and gathers what goes wrong into a verdict
 * for each profile. Play raises a profile from its seed, then lets a Victim live on it with one
 * Itinerary after another until there are enough kills or a first fault. The kills build on each
 * other: the list so far decides which goals come next and where the last life must go. Sum then
 * adds up the tallies of the verdicts.
 */
namespace Quarnel.Playtest;

public sealed class KillSurvey : Survey
{
    private const int KillsPerProfile = 5;
    private const string KilledAt = "Killed at";
    private const string LivedThrough = "Lived through";

    private static readonly Moment[] GoalsOfABeginner = [Moment.Start, Moment.Entering, Moment.Fight, Moment.NextStage, Moment.Result];

    private int _count = KillsPerProfile;
    private int _firstSeed = 1;
    private Moment[]? _goals;

    public KillSurvey()
    {
        Options.Add("--count N", $"how many, {_count} unless given", text => _count = Options.Number(text));
        Options.Add("--seed S", $"of the first profile, which is killed {KillsPerProfile} times; each further one has the next",
            text => _firstSeed = Options.Number(text));
        Options.Add("--at A,B", $"only at these moments: {string.Join(", ", Enum.GetNames<Moment>())}",
            text => _goals = Options.Names<Moment>(text));
    }

    public override string Name => "kills";

    protected override string Purpose =>
        "the real program, killed while it is played. Faults: it doesn't start again, or its records are others or don't balance.";

    /// <summary>
    /// Rounded up, so that a remainder gets a profile too: 12 kills need (12 + 4) / 5 = 3.
    /// </summary>
    protected override int Prepare() => (_count + KillsPerProfile - 1) / KillsPerProfile;

    protected override Verdict Play(int number)
    {
        // Every draw below comes from the one Chance of this seed, so a draw put in between
        // changes all later ones.
        var seed = _firstSeed + number;
        var (chance, faults, kills) = (new Chance(seed), new List<string>(), new List<string>());
        var origin = seed % 7 == 0 && _goals == null ? Origin.New : Origin.Grown;
        using var profile = new Profile();
        using var screen = new InvisibleScreen();
        Upbringing.Give(profile, origin, chance, faults);
        var victim = new Victim(profile, screen, faults);
        // Whole hours from now to the usual start, below zero once that has passed. Each life adds
        // to them, so that the clock never goes back for the records.
        var hours = (int)(Session.UsualStartTime - DateTime.UtcNow).TotalHours;
        // Settled once for the profile. With --at only a wish for Spin leads to the rift; chance
        // decides only without it.
        var isRift = origin != Origin.New && (_goals?.Contains(Moment.Spin) ?? chance.OneIn(3));

        // A life that returns no moment counts as no kill, and another goal is drawn.
        while (kills.Count < KillsOf(number) && faults.Count == 0)
        {
            var goal = chance.Of(_goals ?? GetGoals(origin, isRift, kills));
            var itinerary = new Itinerary(chance.Between(0, 99_999), goal, isRift, hours += chance.Between(1, 30));
            if (victim.Live(itinerary, ChooseTimes(goal, chance), ChooseDelay(goal, chance)) is { } moment)
                kills.Add(moment);
        }

        // Only a start shows what the last kill has left.
        var last = origin == Origin.New || IsInBattle(kills) ? Moment.Fight : Moment.Lobby;
        // Its moment is dropped, so it isn't counted as a kill, but its faults still reach the
        // verdict through the shared list.
        victim.Live(new Itinerary(seed, last, isRift, hours + 1), times: 1, TimeSpan.Zero);
        return new Verdict($"{origin}", $"Seed {seed} ({origin}): killed at {string.Join(", ", kills)}", faults)
        {
            Tallies = new() { [KilledAt] = kills.CountBy(static it => it).ToDictionary(), [LivedThrough] = victim.Seen },
        };
    }

    /// <summary>
    /// At most five kills make one profile, so the third of 12 kills from seed 1 is repeated alone
    /// with --seed 3 --count 2.
    /// </summary>
    protected override string Repeat(int number) =>
        $"--seed {_firstSeed + number} --count {KillsOf(number)}{Options.GivenBut("--seed", "--count", "--jobs")}";

    protected override string Sum(IReadOnlyList<Verdict> verdicts)
    {
        var lines = new[] { KilledAt, LivedThrough }.Select(topic => $"{topic}: "
            + string.Join(", ", Gather(verdicts, topic).OrderBy(static it => it.Key).Select(static it => $"{it.Key} {it.Sum()}")));
        var kills = Gather(verdicts, KilledAt).Sum(static it => it.Sum());
        return string.Join('\n', [.. lines, $"{kills} kills, {verdicts.Sum(static it => it.Faults.Count)} faults"]);
    }

    /// <summary>
    /// A kill's text begins with its moment, up to the first blank. Defeat and Result are missing,
    /// for by then the run is no longer open.
    /// </summary>
    private static bool IsInBattle(List<string> kills) =>
        kills.Count > 0 && Enum.Parse<Moment>(kills[^1].Split(' ')[0])
            is Moment.Entering or Moment.Fight or Moment.NextStage or Moment.Spin or Moment.Revival;

    /// <summary>
    /// Asked anew before each life, because Resuming needs a last kill within a battle, and a
    /// beginner gets Entering only before his first kill.
    /// </summary>
    private static Moment[] GetGoals(Origin origin, bool isRift, List<string> kills) => origin == Origin.New
        ? [.. GoalsOfABeginner.Where(goal => goal != Moment.Entering || kills.Count == 0)]
        : [.. Enum.GetValues<Moment>().Where(goal => goal switch
        {
            Moment.Defeat or Moment.Revival => !isRift,
            Moment.Spin => isRift,
            Moment.Resuming => IsInBattle(kills),
            _ => true,
        })];

    private static int ChooseTimes(Moment goal, Chance chance) => goal switch
    {
        Moment.Start => 0,
        Moment.Fight => chance.Between(1, 200),
        Moment.Lobby => chance.Between(1, 40),
        Moment.Purchase => chance.Between(1, 4),
        Moment.NextStage or Moment.Spin or Moment.Collecting or Moment.Exchange => chance.Between(1, 2),
        _ => 1,
    };

    /// <summary>Mostly into the frame's own write, or the next few frames.</summary>
    private static TimeSpan ChooseDelay(Moment goal, Chance chance) =>
        TimeSpan.FromMilliseconds(chance.Between(0, goal == Moment.Start ? 5000 : chance.Of([0, 5, 100, 1000])));

    /// <summary>
    /// With 12 kills the profiles get 5, 5 and 2.
    /// </summary>
    private int KillsOf(int number) => Math.Min(KillsPerProfile, _count - (number * KillsPerProfile));
}
