namespace Quarnel;

/// <summary>Weighted rewards with a count each, as boxes, supply planes and the forge have them.</summary>
public static class RewardDraw
{
    /// <summary>Reads the two columns. They belong together by position, so an entry that can't be read stops the start.</summary>
    public static (IReadOnlyList<(int Id, float Ratio)> Rewards, IReadOnlyList<(int Min, int Max)> Counts) Parse(
        string row, IReadOnlyList<string> idsAndRatios, IReadOnlyList<string> counts)
    {
        var rewards = ItemHelper.GetRewardIdAndRatioList(idsAndRatios);
        if (rewards.Count != idsAndRatios.Count)
            throw new InvalidDataException(
                $"{row}, RewardIdAndRatios: an entry of \"{string.Join('|', idsAndRatios)}\" is no item(weight)");
        if (rewards.Count != counts.Count)
            throw new InvalidDataException($"{row}: {rewards.Count} rewards but {counts.Count} RewardCounts");

        return (rewards, ItemHelper.GetRewardGainCountList(counts));
    }

    /// <summary>Draws rewards by weight, or evenly for a show of what could come.</summary>
    /// <param name="jackpots">Positions of the entries that count as a jackpot.</param>
    public static IEnumerable<ItemData> Draw(IReadOnlyList<(int Id, float Ratio)> rewards, IReadOnlyList<(int Min, int Max)> counts,
        int draws, IReadOnlyList<int>? jackpots = null, bool isEven = false)
    {
        float[] ratios = [.. rewards.Select(reward => reward.Ratio)];
        for (var draw = 0; draw < draws; draw++)
        {
            var index = isEven ? Utility.GetRandomRange(0, rewards.Count) : Utility.GetRandomIndexByRatio(ratios);
            var count = Utility.GetRandomRange(counts[index].Min, counts[index].Max);
            if (count < 1)
                continue;

            foreach (var item in Resolve(rewards[index].Id, count, jackpots?.Contains(index) ?? false))
                yield return item;
        }
    }

    /// <summary>A gacha becomes what it draws. Chips are drawn one by one: no two need be alike.</summary>
    private static IEnumerable<ItemData> Resolve(int id, int count, bool isJackpot)
    {
        if (Table.Items.ItemMap[id].Type != ItemType.Gacha)
        {
            yield return new ItemData(id, count, isJackpot);
            yield break;
        }

        var gacha = Table.ItemGacha.ItemMap[id];
        var drawn = gacha.GetItemTable();
        if (drawn.Type != ItemType.UpgradeChip)
        {
            yield return new ItemData(drawn.Id, count, isJackpot);
            yield break;
        }
        for (var i = 0; i < count; i++)
            yield return new ItemData(gacha.GetItemTable().Id, 1, isJackpot);
    }
}
