/*
 * Prepares a troop or a rover in the player's records and opens the barracks and depot views on
 * it. GrowTroop and GrowRover do the preparing; each Show calls one of them before it reads
 * troops, chips, weapons or rover data, as the indexed and null-forgiving reads rely on what they
 * add. The records are shared, so what one sample changes is still there for the next call on the
 * same profile. The barracks list is the exception: it adds its own troops and some experience.
 */
using UserData;
using View.Lobby;

namespace Quarnel.Gallery;

// Barracks and depot work on the real records: their pages grow the passing profile first.
internal static partial class ScreenSamples
{
    private const int SampleTroopId = ActorDataId.Rifleman;

    private static UserDataSystem Records => GameSystem.Instance.UserData;

    private static Task Show(PopupTroopsBarracks view)
    {
        Array.ForEach([4002, 4003, 4005], Records.Troops.AddTroop);
        Records.Troops.AddExp(400, SampleTroopId);
        return view.Show();
    }

    private static async Task Show(PopupTroopInfo view)
    {
        var troop = GrowTroop(level: 6);
        var barracks = GameSystem.Instance.Popup.Spawn<PopupTroopsBarracks>()!;
        // The barracks goes first among its siblings, so that the info popup comes after it.
        barracks.Object.SiblingIndex = 0;
        await barracks.Show();
        // Gives the barracks a moment before the popup opens over it. The token ends the wait if
        // the view is destroyed meanwhile.
        await Wait.RealSeconds(0.3f, view.Object.DestroyToken);
        await view.Show(CellBarrackTroop.Argument.Of(troop));
        barracks.ShowPopupTroopInfo(troop.TroopId, showSubTroop: false);
    }

    private static Task Show(PopupTroopDetail view) => view.Show(new PopupTroopDetail.Argument(GrowTroop(level: 6)));

    private static async Task Show(PopupTroopTraining view)
    {
        await view.Show(new PopupTroopDetail.Argument(GrowTroop(level: 3)));
        // Moves on to the next level only once Show has finished with the current one.
        view.SetNextLevel();
    }

    private static Task Show(PopupTroopLevelUpEffect view) =>
        view.Show(new PopupTroopLevelUpEffect.Data(GrowTroop(level: 6), [ActorStatType.ATKDamage, ActorStatType.MaxHp], 1));

    private static Task Show(BarracksTroopElevateView view) => view.Show(CellBarrackTroop.Argument.Of(GrowTroop(level: 9)));

    private static Task Show(PopupTroopGradeUp view) => view.Show(GrowTroop(level: 9));

    private static Task Show(PopupTroopPromotionEffect view) => view.Show(TroopStatsView.Argument.OfPromotion(GrowTroop(level: 9)));

    private static Task Show(PopupCyberWareInfo view) =>
        view.Show(BarracksTroopCyberWareView.GetSlotCyberWareViewArg(SampleTroopId, GrowTroop(level: 6).CyberWareUnlockOrder[0]));

    /// <summary>
    /// Index 0 needs a chip already equipped, which GrowTroop sees to when it raises the troop.
    /// </summary>
    private static Task Show(PopupUnEquipChip view) =>
        view.Show(new PopupUnEquipChip.Argument(new(960f, 700f), default, SampleTroopId, GrowTroop(level: 6)
            .TotalEquipInventoryUidList[0]));

    private static Task Show(PopupChipInfo view)
    {
        // Last finds a free chip because GrowTroop leaves the last two of this part unequipped; on
        // an empty list it would throw.
        var chip = FreeChips(GrowTroop(level: 6).CyberWareUnlockOrder[0]).Last();
        return view.Show(new PopupChipInfo.Argument(SampleTroopId, chip, Table.CyberWare.GetCyberWareTable(chip.Id)!));
    }

    private static Task Show(PopupChipSmallInfo view)
    {
        var chip = FreeChips(GrowTroop(level: 6).CyberWareUnlockOrder[0]).Last();
        return view.Show(new PopupChipSmallInfo.Argument(SampleTip(view.Object).TargetRect, chip));
    }

    private static Task Show(PopupChipMerge view)
    {
        // Called only for its effect: it stocks the inventory from which the merge chips are read.
        GrowTroop(level: 6);
        return view.Show(Records.InventorySystem.GetMergeChips());
    }

    private static Task Show(PopupWeaponInfo view)
    {
        GrowTroop(level: 6);
        var weapons = Records.InventorySystem.Weapon;
        // Raised one level first; the item is then looked up again for the popup.
        weapons.LevelUp(weapons.GetItem(Weapon.GrenadeGenerator)!.UId);
        return view.Show(weapons.GetItem(Weapon.GrenadeGenerator)!);
    }

    private static Task Show(PopupRcrDepot view)
    {
        GrowRover(level: 7);
        return view.Show();
    }

    private static Task Show(PopupRcrWeaponInfo view)
    {
        GrowRover(level: 7);
        return view.Show(Records.InventorySystem.RcrTacticalWeapon.GetItem(RcrTacticalWeapon.AreaShelling)!);
    }

    private static Task Show(PopupRcrRoverMod view) => view.Show(GrowRover(level: 7).RcrData);

    private static Task Show(PopupRcrCustomMod view)
    {
        var rover = GrowRover(level: 9);
        // Sets the first mission's count to its goal, so that the popup has a finished mission to
        // show.
        rover.MissionDataList[0].CurrentCount = rover.MissionDataList[0].MissionInfo.Count;
        return view.Show(rover.Data);
    }

    private static Task Show(PopupCustomModEffect view)
    {
        var before = GrowRover(level: 10).GetRcr();
        // The effect gets the rover one level below the 10 it was grown to, as the state before
        // the upgrade.
        before.Level--;
        view.SetNewWeapon(LocalizationManager.L("unlock_baseweapon"), Table.StringRcrWeapon.GetName(nameof(RcrBaseWeapon.ShieldingField)));
        return view.Show(new PopupTroopLevelUpEffect.Data(before, [ActorStatType.ATKDamage, ActorStatType.RcrMaxHp]));
    }

    /// <summary>
    /// The query is lazy: IsEquip is tested when the result is walked, not when this is called.
    /// </summary>
    private static IEnumerable<InventoryItem> FreeChips(CyberWareType part) =>
        Records.InventorySystem.ChipUserDataControllers[part].InventoryItemList.Where(chip => !chip.IsEquip);

    /// <summary>With the experience for one level more, and two chips in its first part.</summary>
    private static TroopData GrowTroop(int level)
    {
        TestGrownLobbySceneLoader.Grow(Records, new TestSetup());
        var (troops, troop) = (Records.Troops, Records.Troops.GetTroopData(SampleTroopId)!);
        // A troop that already has a level is returned as it is, so the requested level counts
        // only the first time: asking for 9 after 6 still gives the troop of level 6.
        if (troop.Level > 0)
            return troop;
        // One chip of every row, added only to an inventory without chips, so repeated calls don't
        // pile them up.
        if (Records.InventorySystem.GetChipItems().Count == 0)
            Records.InventorySystem.AddItem([.. Table.ItemUpgradeChips.Items.Select(static row => new ItemData(row.Id))]);
        var part = troop.CyberWareUnlockOrder[0];
        // For level 6 this adds the experience of 7 levels and the next line uses 6 of them. It
        // must come first, as the level is paid from it.
        troops.AddExp(troop.GetExpForLevels(level + 1), SampleTroopId);
        troops.LevelUp(SampleTroopId, level);
        troops.LevelUpCyberWare(SampleTroopId, part, 4);
        // Skipping two from the end keeps the last two chips free for the chip popups. Of free
        // chips a to e, with b and c of one type, c and a are equipped. Reverse buffers the list,
        // so equipping inside the loop doesn't disturb it.
        foreach (var chip in FreeChips(part).Reverse().Skip(2).DistinctBy(chip => Table.ItemUpgradeChips.ItemMap[chip.Id].Type).Take(2))
            troops.EquipChipItem(SampleTroopId, chip.UId);
        return troops.GetTroopData(SampleTroopId)!;
    }

    private static RcrUserDataController GrowRover(int level)
    {
        TestGrownLobbySceneLoader.Grow(Records, new TestSetup());
        // Set on each call, unlike a troop's level, so the rover takes the level last asked for.
        Records.Rcr.TestSetLevel(level);
        Records.Rcr.EquipTacticalWeapon(Table.Items.GetItem(RcrTacticalWeapon.AreaShelling)!.Id);
        return Records.Rcr;
    }
}
