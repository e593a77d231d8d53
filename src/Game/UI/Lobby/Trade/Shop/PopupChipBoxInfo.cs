/*
 * Fills one row per entry, numbered from 1; entries past the sixth are not shown, and spare rows
 * stay blank.
 */
namespace View.Lobby;

/// <summary>Lists a box's entries as they stand.</summary>
[Template]
public sealed class PopupChipBoxInfo : PopupBoxInfo
{
    protected override void Build() => Build(rows: 6, hasJackpot: false);

    protected override void RefreshBoxProducts(Table.ItemBox box)
    {
        foreach (var (i, row) in _supplyBoxInfoViewList.Take(box.RewardItemIdAndRatioData.Count).Index())
            ShowEntry(row, i + 1, box, i);
    }
}
