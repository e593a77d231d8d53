using UserData;
using UserData.Chip;
using UserData.Mat;

namespace InGame.System;

// Chips and mats: the two kinds of item that have several inventories, and that are merged.
public sealed partial class InventorySystem
{
    private static Table.Items AccelCostItem => Table.Items.ItemMap[Table.Config.GetIntData("AccelCostItemId")];

    private static int AccelCostCount => Table.Config.GetIntData("AccelCostCount");

    public IInventoryChipUserData GetInventoryChipController(int itemId)
        => ChipUserDataControllers[Table.ItemUpgradeChips.ItemMap[itemId].Part];

    public IInventoryChipUserData? GetInventoryChipController(string uId)
        => ChipUserDataControllers.Values.FirstOrDefault(chips => chips.HasItem(uId));

    public InventoryItem? GetChipItem(string uId) => GetInventoryChipController(uId)?.GetItem(uId);

    public List<InventoryItem> GetChipItems() => [.. ChipUserDataControllers.Values.SelectMany(chips => chips.InventoryItemList)];

    /// <summary>The unique ids of the chips that merging all at once would use up.</summary>
    public Dictionary<CyberWareType, List<string>> GetMergeChips()
    {
        var chosen = new Dictionary<CyberWareType, List<string>>();
        var room = ItemHelper.ChipMergeMaxCount;
        foreach (var (part, chips) in ChipUserDataControllers)
        {
            List<string> uIds = [.. chips.GetMergeChips().Take(room)];
            if (uIds.Count > 0)
                chosen.Add(part, uIds);
            room -= uIds.Count;
        }
        return chosen;
    }

    /// <summary>Shows what came of it. Chips that were used up leave their lists.</summary>
    public bool MergeChips(Dictionary<CyberWareType, List<string>> materialChips)
    {
        List<InventoryItem> made =
            [.. materialChips.SelectMany(part => ChipUserDataControllers[part.Key].MergeChips(part.Value)).OrderBy(chip => chip.Grade)];
        var isMerged = made.Count > 0;
        GameSystem.Reward.ShowRewardPopup(made).Forget();
        return isMerged;
    }

    public IInventoryMatUserData GetInventoryMatController(int itemId) => MatUserDataControllers[Table.ItemMat.ItemMap[itemId].Type];

    public IInventoryMatUserData? GetInventoryMatController(string uId)
        => MatUserDataControllers.Values.FirstOrDefault(mats => mats.HasItem(uId));

    /// <param name="matType">None: of both types.</param>
    public List<InventoryItem> GetMatItems(MatType matType) =>
    [
        .. MatUserDataControllers.Values
            .Where(mats => matType == MatType.None || mats.MatType == matType)
            .SelectMany(mats => mats.InventoryItemList),
    ];

    public bool MergeMat(string uId, int count) => Expect(GetInventoryMatController(uId), uId)?.Merge(uId, count) ?? false;

    public MatMergeItem? GetMatMergeItem(int itemId, int level) => GetInventoryMatController(itemId).GetMatMergeItem(itemId, level);

    /// <summary>The caller has shown the advertisement.</summary>
    public bool AccelMatAds(int itemId, int level)
        => GetInventoryMatController(itemId).Accel(itemId, level, Table.Config.GetIntData("AccelTimeM_Ads"));

    /// <summary>Finishes as many units of a merge as the player can pay for. If that is none, he is told what he lacks.</summary>
    public bool AccelMat(int itemId, int level)
    {
        if (GetMatMergeItem(itemId, level) is not { } job)
            return false;
        var affordable = AccelCostCount == 0 ? 0 : Math.Max(Currency.GetItemCount(AccelCostItem.Id) / AccelCostCount, 1);
        var units = Math.Min(affordable, job.RemainCount);
        return PayItem(AccelCostItem, units * AccelCostCount)
            && GetInventoryMatController(itemId).Accel(itemId, level, units * job.MatMergeTimeM);
    }
}
