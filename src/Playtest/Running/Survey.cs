namespace Quarnel.Playtest;

/// <summary>What became of one case of a survey.</summary>
/// <param name="Outcome">in a word or two; equal ones are counted together</param>
/// <param name="Story">in a line</param>
public sealed record Verdict(string Outcome, string Story, IReadOnlyList<string> Faults)
{
    /// <summary>Whatever else a survey counts for its sum: by topic, then by name.</summary>
    public Dictionary<string, Dictionary<string, int>> Tallies { get; init; } = [];

    /// <summary>For the survey's own sum, as JSON.</summary>
    public string? Figures { get; init; }
}

/// <summary>A row of cases that don't depend on each other, so that any process can play any of them.</summary>
public abstract class Survey : Command
{
    private int _jobs = Environment.ProcessorCount;
    private bool _isTelling;
    private bool _isWorker;

    protected Survey()
    {
        Options.Add("--jobs N", "processes; one for each core unless given, 0 plays in this one", text => _jobs = Options.Number(text));
        Options.Add("--each", "a line for each case, not only for faults", () => _isTelling = true);
        Options.Add(Workers.Option, "(for its own processes)", () => _isWorker = true);
    }

    protected virtual bool NeedsThisProcess => false;

    public override int Run(string[] arguments)
    {
        Options.Read(arguments);
        Session.LoadContent();
        var count = Prepare();
        if (_isWorker)
        {
            Workers.Serve(PlayGuarded);
            return 0;
        }

        var played = _jobs == 0 || NeedsThisProcess
            ? Enumerable.Range(0, count).Select(number => (number, PlayGuarded(number)))
            : Workers.Play([Name, .. arguments], count, _jobs);
        var verdicts = new List<Verdict>();
        foreach (var (number, verdict) in played)
        {
            verdicts.Add(verdict);
            Tell(number, verdict);
        }
        Console.WriteLine(Sum(verdicts));
        return verdicts.TrueForAll(static verdict => verdict.Faults.Count == 0) ? 0 : 1;
    }

    /// <summary>The options are read and the tables loaded.</summary>
    /// <returns>how many cases there are</returns>
    protected abstract int Prepare();

    protected abstract Verdict Play(int number);

    /// <summary>The options that play only this case.</summary>
    protected abstract string Repeat(int number);

    protected abstract string Sum(IReadOnlyList<Verdict> verdicts);

    /// <summary>What each case has counted of a topic, by name.</summary>
    protected static ILookup<string, int> Gather(IEnumerable<Verdict> verdicts, string topic) =>
        verdicts.SelectMany(it => it.Tallies.GetValueOrDefault(topic) ?? []).ToLookup(static it => it.Key, static it => it.Value);

    private Verdict PlayGuarded(int number)
    {
        try
        {
            return Play(number);
        }
        catch (Exception failure)
        {
            return new Verdict("broken off", "broken off", [failure.ToString()]);
        }
    }

    private void Tell(int number, Verdict verdict)
    {
        if (_isTelling || verdict.Faults.Count > 0)
            Console.WriteLine(verdict.Story);
        foreach (var fault in verdict.Faults)
            TellFault(fault);
        if (verdict.Faults.Count > 0)
            Console.WriteLine($"  again: ./playtest {Name} {Repeat(number)}");
    }
}
