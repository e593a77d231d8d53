/*
 * Lists the forge's work: boxes to take, and for each request the one step that brings it on,
 * which is to open, deliver, merge for it or discard it. A request is discarded when its mats
 * can't be had even by merging all that lies below them. The counting and the merging both walk
 * down the levels of a mat, and must agree on what is under way.
 */
using UserData;
using View.Lobby;

namespace Quarnel.Playtest;

public sealed class ForgeErrand : Errand
{
    public override bool IsOpen => Standing.Has(Unlock.MatForge);

    private static MatForgeDataController Forge => Records.MatForge;

    public override IEnumerable<Wish> ListWishes()
    {
        yield return new("look into the forge", Open) { IsOnceAVisit = true };
        foreach (var wish in Enumerable.Range(0, Forge.RequestCount).SelectMany(ListWishes))
            yield return wish;
        foreach (var grade in Enum.GetValues<GradeType>().Where(HasBox))
            yield return new($"take the forge's {grade} box", () => Use($"Gauge_{(int)grade}", "rewardButton"));
        // The same button would take the box if it were ready, so he looks at the tooltip only
        // while it isn't.
        if (!HasBox(GradeType.Common))
            yield return Glance<View.PopupToolTipView>(static () => Use("Gauge_0", "rewardButton"));
    }

    private static bool HasBox(GradeType grade) => Forge.GetMatForgeGradeRewardData((int)grade) is { CanReward: true };

    private static IEnumerable<Wish> ListWishes(int index)
    {
        var (request, place) = (Forge.GetMatForgeRequestData(index), $"Request_{index}");
        if (!request.IsOpen)
            return request.CanOpen ? [new($"open request {index}", () => Use(place, "openButton"))] : [];
        if (Forge.CanDeliver(index))
            return [new($"deliver request {index}", () => Use(place, "receiveButton")) { IsGift = true }];
        if (request.MatRequestDataList.TrueForAll(static mat => CountWhenMerged(mat.Id, mat.Level) >= mat.Count))
            return request.MatRequestDataList.SelectMany(static mat => ListMerges(mat.Id, mat.Level, mat.Count));
        return [new($"discard request {index}", () => Use(place, "resetButton")) { IsOnceAVisit = true }];
    }

    /// <summary>
    /// What lower levels yield is added from the bottom up, and each division drops the rest. If
    /// three made one, 7 of level 0 and 1 of level 1 would count as 1 + 7 / 3 = 3 of level 1.
    /// </summary>
    private static int CountWhenMerged(int id, int level) => level < 0 ? 0
        : Inventory.GetItemCount(id, level) + CountUnderWay(id, level) + (CountWhenMerged(id, level - 1) / ItemHelper.MatMergeCount);

    /// <summary>
    /// A merge is filed under the level that goes in, hence the level below.
    /// </summary>
    private static int CountUnderWay(int id, int level) => Inventory.GetMatMergeItem(id, level - 1)?.RemainCount ?? 0;

    private static IEnumerable<Wish> ListMerges(int id, int level, int needed)
    {
        var missing = needed - Inventory.GetItemCount(id, level);
        // While a merge into this level runs, he waits for it rather than begin another.
        if (missing <= 0 || level == 0 || CountUnderWay(id, level) > 0)
            return [];
        // If three made one, 2 missing of level 2 would take 6 of level 1. With only 4 of those,
        // the search goes on for 6 of level 1, finds 2 missing, and asks for 6 of level 0.
        return Inventory.GetItemCount(id, level - 1) >= missing * ItemHelper.MatMergeCount
            ? [new($"merge {missing} of mat {id} into level {level}", () => Merge(id, level - 1, missing))]
            : ListMerges(id, level - 1, missing * ItemHelper.MatMergeCount);
    }

    private static Task Open() => Enter<PopupMatForge>("matForgeButton");

    private static async Task Use(string place, string button)
    {
        await Open();
        await Press<PopupMatForge>(place, button);
    }

    /// <summary>
    /// The level is that of the mats which go in, one below what comes out.
    /// </summary>
    private static async Task Merge(int id, int level, int count)
    {
        await Open();
        await PressItem<PopupMatForge>(mat => (mat.Id, mat.Level) == (id, level));
        for (var i = 0; i < count; i++)
            await Press<PopupMatInfo>("pulsButton");
        await Press<PopupMatInfo>("mergeButton");
    }
}
