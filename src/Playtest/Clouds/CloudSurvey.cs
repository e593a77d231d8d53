/*
 * Runs one Household per case and turns its story and faults into a verdict. A case is fixed by
 * its seed, the first seed plus the case's number, so a single one can be played again through the
 * options that Repeat writes.
 */
namespace Quarnel.Playtest;

public sealed class CloudSurvey : Survey
{
    private int _count = 100;
    private int _firstSeed = 1;

    public CloudSurvey()
    {
        // The help text reads the field while it still holds its default.
        Options.Add("--count N", $"how many cases, {_count} unless given", text => _count = Options.Number(text));
        Options.Add("--seed S", "of the first case; each further one has the next", text => _firstSeed = Options.Number(text));
    }

    public override string Name => "clouds";

    protected override string Purpose =>
        "two machines that share an account through a folder, which is carried badly, while games are killed. Faults: progress that is lost "
        + "or replaced without a question, and half an account.";

    protected override int Prepare() => _count;

    protected override Verdict Play(int number)
    {
        using var household = new Household(_firstSeed + number);
        household.Live();
        return new Verdict("", $"Seed {_firstSeed + number}: {string.Join(", ", household.Story)}", household.Faults);
    }

    /// <summary>
    /// With a first seed of 10, case 3 gives "--seed 13 --count 1", which meets the same seed again
    /// as its case 0.
    /// </summary>
    protected override string Repeat(int number) => $"--seed {_firstSeed + number} --count 1{Options.GivenBut("--seed", "--count", "--jobs")}";

    protected override string Sum(IReadOnlyList<Verdict> verdicts) =>
        $"{verdicts.Count} cases, {verdicts.Sum(static it => it.Faults.Count)} faults";
}
