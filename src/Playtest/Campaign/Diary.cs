/*
 * Samples currencies and progress while sessions run, and turns them into one line for each day.
 * Follow runs during a session: it first compares the game with what the last Close wrote down,
 * then keeps counting currencies. Note adds the outcome of each outing, and Close takes the final
 * snapshot of a session. TurnPage comes after the day's last Close, since it prints that snapshot,
 * and then clears the day's counts. What was held and the known feats carry over to the next day.
 */
namespace Quarnel.Playtest;

/// <summary>Keeps the books of a day. It also finds debts, and what was there at closing and isn't at the next start.</summary>
public sealed class Diary
{
    private const float SecondsPerLook = 0.2f;

    /// <summary>
    /// The last count of each currency. It serves both as the base for earnings and as what must
    /// still be there at the next start.
    /// </summary>
    private readonly SortedDictionary<Currency, int> _held = [];
    private readonly Dictionary<Currency, int> _earned = [];
    private readonly List<int> _riftStages = [];
    /// <summary>
    /// Null until the first session is followed, which has nothing earlier to be compared with.
    /// Later it holds the feats up to the last turned page, so that the day's new ones can be told.
    /// </summary>
    private List<string>? _knownFeats;
    private List<string> _feats = [];
    private string _growth = "";
    private string _goals = "";
    private int _battles;
    private int _victories;

    public int RegionCount { get; private set; }

    /// <summary>As long as the session lasts.</summary>
    public async Task Follow()
    {
        // Must come before the first count in the loop, which overwrites _held and with it the
        // evidence of a loss.
        if (_knownFeats != null)
            CheckNothingIsLost();
        _knownFeats ??= Standing.ListFeats();
        for (; ; await Wait.RealSeconds(SecondsPerLook))
        {
            // Also true when there is no mode at all, so only a battle in play suspends the
            // counting.
            if (GameSystem.Instance.InGameModeBase is not { IsPlay: true })
                CountCurrencies();
        }
    }

    public void Note(Outing outing, Chronicle chronicle)
    {
        // An outing without a region is a rift: it has no victory to count, only the stage that
        // was reached.
        if (outing.Region == null)
            _riftStages.Add(chronicle.Stage);
        else
            (_battles, _victories) = (_battles + 1, _victories + (chronicle.IsWon ? 1 : 0));
    }

    /// <summary>While the records can still be read.</summary>
    public void Close()
    {
        // The snapshot of the session before then stays as it is.
        if (!GameSystem.Instance.IsInitialized)
            return;
        CountCurrencies();
        (_feats, _growth, _goals) = (Standing.ListFeats(), Standing.DescribeGrowth(), Standing.DescribeGoals());
        RegionCount = Standing.Regions.Count(Standing.IsWon);
    }

    /// <returns>the day that has ended</returns>
    public string TurnPage()
    {
        // A currency that was earned and spent to the last piece is still shown, with 0 held.
        var purse = _held.Where(it => it.Value > 0 || _earned.ContainsKey(it.Key))
            .Select(it => $"{it.Key} +{_earned.GetValueOrDefault(it.Key)}={it.Value}");
        var line = $"{RegionCount} regions, {_victories}/{_battles} battles won"
            + string.Concat(_riftStages.Select(static stage => $", rift {stage}"))
            + $"; {_growth}; {_goals}; new: {string.Join(", ", _feats.Except(_knownFeats ?? []).DefaultIfEmpty("nothing"))}"
            + $"; {string.Join(' ', purse)}";
        (_knownFeats, _battles, _victories) = (_feats, 0, 0);
        _earned.Clear();
        _riftStages.Clear();
        return line;
    }

    private void CheckNothingIsLost()
    {
        // Feats and currencies may grow unnoticed here; only what is missing or less counts as
        // lost. The description of growth, however, must be exactly the same.
        var lost = _feats.Except(Standing.ListFeats())
            .Concat(_held.Where(static it => Standing.Count(it.Key) < it.Value).Select(static it => $"some {it.Key}")).ToList();
        if (_growth != Standing.DescribeGrowth())
            lost.Add($"'{_growth}' for '{Standing.DescribeGrowth()}'");
        if (lost.Count > 0)
            Log.Error($"Lost by closing the game: {string.Join(", ", lost)}");
    }

    private void CountCurrencies()
    {
        foreach (var currency in Enum.GetValues<Currency>().Where(static it => Table.Items.GetItem(it) != null))
        {
            var count = Standing.Count(currency);
            if (count < 0)
                Log.Error($"Less than no {currency}");
            // Sums up the rises and ignores the falls, so spending doesn't lessen what was earned:
            // counts of 100, 150, 120 and 130 give 60 earned and 130 held. The first count of a
            // currency is only a base and earns nothing. A gain and an expense between two looks
            // show up as their difference.
            if (_held.TryGetValue(currency, out var before) && count > before)
                _earned[currency] = _earned.GetValueOrDefault(currency) + count - before;
            _held[currency] = count;
        }
    }
}
