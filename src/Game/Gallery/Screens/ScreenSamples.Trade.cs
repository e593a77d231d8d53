/*
 * Shows reward, shop, forge and colony views with made-up goods. ScreenStage finds each Show by
 * reflection, from the exact type of its single parameter, so a new view needs only an overload
 * and no registration. Several of these views read the player's shared records, so their overloads
 * call GrownPlayer first and then adjust what it left.
 */
using UserData;
using View.Lobby;

namespace Quarnel.Gallery;

internal static partial class ScreenSamples
{
    private static UserDataSystem GrownPlayer(int world = 1)
    {
        TestGrownLobbySceneLoader.Grow(GameSystem.Instance.UserData, new TestSetup { World = world });
        return GameSystem.Instance.UserData;
    }

    private static List<InventoryItem> SampleCrates(int count)
        => GameSystem.Instance.Reward.OnRewardItem(Table.SupplyRequest.ItemMap[1].GetItemDataArray(count));

    /// <summary>
    /// The offset grows with the row: 40 for row 0, 100 for row 1, 280 for row 4. Packs shown
    /// together thus run out at different times.
    /// </summary>
    private static TriggerPackageData SamplePack(int row) => new()
    {
        Id = Table.ShopInApp.Items[row].Id,
        TimeUntil = Utility.AddTimeM(Utility.GetTime(), 40 + (row * 60)),
    };

    /// <summary>
    /// Index pairs each count with its position: key 0 gets 5 crates, key 1 gets 3.
    /// </summary>
    private static Task Show(PopupSupplyRequestSky view)
        => view.Show(new PopupSupplyRequestSky.Argument(1,
            new[] { 5, 3 }.Index().ToDictionary(it => it.Index, it => SampleCrates(it.Item))));

    private static Task Show(PopupRewardSupplyRequest view) => view.Show(new PopupReward.Argument(SampleCrates(5), Title: null));

    private static Task Show(OccupiedTerritoryView view) => view.Show(new(OccupiedTerritoryView.State.Occupied, 1));

    private static Task Show(PopupColony view)
    {
        // A start time in the past lets the popup open on a colony that has already been running,
        // so it is set before Show.
        GrownPlayer(world: 3).Colony.OriginData.StartTime = Utility.AddTimeM(Utility.GetTime(), -460);
        return view.Show();
    }

    private static Task Show(PopupShop view)
    {
        GrownPlayer();
        return view.Show(ShopType.SupplyBox);
    }

    private static Task Show(PopupSupplyBoxInfo view) => view.Show(GrownPlayer().Shop.GetShopDataList(ShopType.SupplyBox)[2]);

    private static Task Show(PopupChipBoxInfo view) => view.Show(GrownPlayer().Shop.GetShopDataList(ShopType.SupplyBox)[4]);

    /// <summary>Its slots in all their states.</summary>
    private static Task Show(PopupMatForge view)
    {
        var forge = GrownPlayer().MatForge;
        forge.Refresh();
        foreach (var slot in new[] { 0, 1, 3 })
            forge.OpenMatForgeRequest(slot);
        // Slot 3 is opened and reset at once, while slot 2 is left unopened. Slots 0 and 1 must be
        // open by now, because their reward data is changed next.
        forge.ResetRequestData(3);
        (forge.GetMatForgeGradeRewardData(0)!.Count, forge.GetMatForgeGradeRewardData(1)!.Count) = (4, 2);
        return view.Show();
    }

    private static Task Show(PopupMatInfo view)
    {
        // The material with the most source monsters gives the popup its longest source list.
        var mat = Table.ItemMat.Items.MaxBy(static mat => mat.SourceMonsterId.Count)!.Id;
        return view.Show(GameSystem.Instance.UserData.InventorySystem.AddItem(mat, 23)!);
    }

    private static void Show(SpecialPackView view) => view.Show(SamplePack(0), isRedDot: true);

    private static Task Show(PopupSpecialPackAvailable view) => view.Show(SamplePack(1));

    private static Task Show(PopupSpecialPack view)
    {
        foreach (var row in new[] { 0, 3, 4 })
            GrownPlayer().TriggerPackage.AddTriggerPackage(SamplePack(row)).Forget();
        // Clears the popups after the packs are added and before this view is shown.
        GameSystem.Instance.Popup.AllClear();
        return view.Show();
    }
}
