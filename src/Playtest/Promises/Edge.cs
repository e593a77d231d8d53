namespace Quarnel.Playtest;

/// <summary>Where something stops happening: a circle no longer reaches, a throw of luck is too high.</summary>
/// <param name="Value">up to here it happens</param>
/// <param name="Slack">how far off that may be, since nothing was tried in between</param>
/// <param name="IsSharp">nearly everything on one side happened, and on the other nearly nothing</param>
public readonly record struct Edge(float Value, float Slack, bool IsSharp)
{
    /// <summary>Of what happened, so much may contradict the edge, and of all trials: some have other reasons.</summary>
    private const float MostContradictions = 0.12f;
    private const float StrayTrials = 0.02f;

    /// <param name="trials">at which value, and whether it happened; in the end in order</param>
    public static Edge Find(List<(float At, bool Happened)> trials, float least, float most)
    {
        trials.Sort(static (one, other) => one.At.CompareTo(other.At));
        var happened = trials.Count(static trial => trial.Happened);
        if (happened == 0)
            return new(least, trials[0].At - least, true);

        // Cut the row in two so that the fewest stand on the wrong side.
        var (wrong, fewest, cut) = (happened, happened, 0);
        for (var i = 0; i < trials.Count; i++)
        {
            wrong += trials[i].Happened ? -1 : 1;
            if (wrong < fewest)
                (fewest, cut) = (wrong, i + 1);
        }
        var last = cut > 0 ? trials[cut - 1].At : least;
        var next = cut < trials.Count ? trials[cut].At : most;
        var doubt = (most - least) * fewest / trials.Count;
        var isSharp = fewest <= (MostContradictions * happened) + (StrayTrials * trials.Count);
        return new((last + next) / 2f, ((next - last) / 2f) + doubt, isSharp);
    }
}
