namespace View.Lobby;

/// <summary>Lists each item of a box once: its smallest amount is the usual one, its largest the jackpot.</summary>
[Template]
public sealed class PopupSupplyBoxInfo : PopupBoxInfo
{
    /// <summary>For each item, in the order of its first entry, the places of its two entries in the box.</summary>
    public static List<(int General, int? Jackpot)> GroupEntries(Table.ItemBox box)
    {
        var items = Enumerable.Range(0, box.RewardItemIdAndRatioData.Count).GroupBy(entry => box.RewardItemIdAndRatioData[entry].Id);
        return [.. items.Select(entries => entries.Skip(1).Aggregate((entries.First(), (int?)null), Take))];

        (int, int?) Take((int General, int? Jackpot) pair, int entry)
        {
            if (Most(entry) < Most(pair.General))
                return (entry, pair.Jackpot ?? pair.General);
            return pair.Jackpot is not { } jackpot || Most(entry) > Most(jackpot) ? (pair.General, entry) : pair;
        }

        int Most(int entry) => box.RewardGainCountData[entry].Max;
    }

    protected override void Build() => Build(rows: 8, hasJackpot: true);

    protected override void RefreshBoxProducts(Table.ItemBox box)
    {
        foreach (var (i, (row, entries)) in _supplyBoxInfoViewList.Zip(GroupEntries(box)).Index())
        {
            ShowEntry(row, i + 1, box, entries.General);
            if (entries.Jackpot is not { } jackpot)
                continue;
            var (min, max) = box.RewardGainCountData[jackpot];
            row.SetJackpotCount(min, max).SetJackpotPercent(box.RewardItemIdAndRatioData[jackpot].Ratio);
        }
    }
}
