namespace View.Lobby;

/// <summary>How targets and their rewards are named and shown, in the lobby and in their list.</summary>
internal static class TargetTexts
{
    public static string Title(int index) => $"{LocalizationManager.L("strategic_target")} {index + 1}";

    public static string IconOf(Table.Items item, bool isBig)
        => $"icon_item_strategictargets_{item.Key}{(isBig ? "_big" : "")}".ToLowerInvariant();

    public static void SetClearReward(this ItemRewardView slot, ItemData reward, bool isBig = false)
    {
        slot.SetItemData(reward).SetIcon(IconOf(reward.ItemTable, isBig));
        var promise = "unlock_contents_desc_" + reward.ItemTable.NameKey;
        if (LocalizationManager.HasL(promise))
            slot.SetDesc(LocalizationManager.L(promise));
    }
}
