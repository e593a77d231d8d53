using UserData;

namespace View.Lobby;

/// <summary>What the tank and the tree both tell of a group.</summary>
internal static class LabTexts
{
    /// <summary>What the group gives the whole squad.</summary>
    public static (string Name, string Value) DescribeBuff(this LabData group)
    {
        var buff = Table.LabMutationBuffs.ItemMap[group.MutationGroupType];
        var (name, value) = buff.GetStatString(group.MutationDataList.Count, group.MutationDataList.Sum(static mutation => mutation.Level));
        return ($"{name} {Utility.ToLevel(group.TotalLevel + 1)}", value);
    }

    public static void ShowSamples(this LabData group, Image icon, Label count)
    {
        var sample = Table.Items.GetItem(group.CostSampleType)!;
        icon.SetSprite(sample.Icon);
        icon.Explain(sample.GetName());
        count.Text = Utility.ToMoneyNum(GameSystem.Instance.UserData.InventorySystem.GetItemCount(sample.Id));
    }
}
