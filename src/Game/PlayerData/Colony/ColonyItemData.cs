namespace UserData;

/// <summary>So much of one of the colony's yields.</summary>
public sealed record ColonyItemData(Table.ColonyRewardData RewardData, int Count)
{
    /// <summary>A yield that names a group is shared out among some of its kinds, other ones each time.</summary>
    public List<ItemData> Draw()
    {
        if (RewardData is not Table.ColonyRewardDataGacha gacha)
            return [new ItemData(((Table.ColonyRewardDataFixed)RewardData).ItemId, Count)];

        var kinds = gacha.ItemGachaTableData.GetItemGroup().Mix().Take(gacha.ItemWeights.Count).ToList();
        var allWeight = gacha.ItemWeights.Sum();
        var items = new List<ItemData>();
        var left = Count;
        for (var i = 0; i < kinds.Count; i++)
        {
            var share = i == kinds.Count - 1 ? left : (int)(gacha.ItemWeights[i] / allWeight * Count);
            left -= share;
            if (share > 0)
                items.Add(new ItemData(kinds[i].Id, share));
        }
        return items;
    }
}
