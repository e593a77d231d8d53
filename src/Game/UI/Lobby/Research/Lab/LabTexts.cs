using UserData;

namespace View.Lobby;

/// <summary>What the tank and the tree both tell of a group.</summary>
internal static class LabTexts
{
    /// <summary>What the group gives the whole squad, and at which level it will give more: only every third one does.</summary>
    public static void ShowBuff(this LabData group, Label name, Label value, Label next)
    {
        var buff = Table.LabMutationBuffs.ItemMap[group.MutationGroupType];
        var level = group.TotalLevel + 1;
        (name.Text, value.Text) = buff.GetStatString(level, 0);
        name.Text += $" lv.{level}";
        value.Color = buff.GetStatValue(level, 0).Value > 0f ? Ink.Gain : Ink.Disabled;

        var step = buff.CountStatValueMap.Keys.FirstOrDefault(step => step > level);
        next.Text = step == 0 ? "" : $"lv.{step}: {buff.GetStatString(step, 0).Value}";
        next.Object.SetActive(step > 0);
    }

    public static void ShowSamples(this LabData group, Image icon, Label count)
    {
        var sample = Table.Items.GetItem(group.CostSampleType)!;
        icon.SetSprite(sample.Icon);
        icon.Explain(sample.GetName());
        count.Text = Utility.ToMoneyNum(GameSystem.Instance.UserData.InventorySystem.GetItemCount(sample.Id));
    }
}
