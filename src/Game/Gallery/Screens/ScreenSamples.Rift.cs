/*
 * Gives the rift's screens their samples: selections, troop cards, the excavation with its slot
 * machine, and the sum of rewards. Figures come from the first rift row, and troops from Squad or
 * from the game's TroopMaker. The reward popup goes through the real reward system, so its lists
 * are what OnRewardItem returns and not bare table rows.
 */
using UserData;
using View.Lobby;

namespace Quarnel.Gallery;

internal static partial class ScreenSamples
{
    private static Task Show(PopupRiftInfiltration view) => view.Show(1);

    private static Task Show(PopupExpansionSelection view) => view.Show(new PopupExpansionSelection.Arg(
        [new(Expansion.MachineGunTurret, 1), new(Expansion.BarrierRegenerator, 0), new(Expansion.InterferenceField, 0)], static _ => { }));

    private static Task Show(CellExpansion view)
    {
        view.Initialize(Expansion.MachineGunTurret, level: 1);
        return view.Show();
    }

    /// <summary>The jackpot's bonus is as wide as it gets, on the gauge and then on the machine.</summary>
    private static Task Show(InGameRiftInfiltrationView view)
    {
        var excavation = view.ExcavationView;
        // Initialize sets the bonus to 2820, and the next call counts it up to 2870, so the gauge
        // has a rise of 50 to show.
        excavation.Initialize(riftStoneCount: 2, riftStoneMax: 3, jackpotBonus: 2820, view.Transform);
        excavation.SetJackpotBonus(2870, isCountUp: true);
        // Drawn with the same 2870 that the gauge ends on. The prize and the reels come from one
        // call and are handed on together, so they belong to the same result.
        var prize = Table.RiftInfiltration.Items[0].GetRouletteJackpotItemAndResultItem(2870f, out var reels);
        view.OnBottomCanvasGroupFadeIn();
        var shown = view.Show();
        // The machine starts after a delay of 3 while the view's own task goes on, which is why
        // Show isn't awaited. The prize must yield at least one real item for index 0.
        excavation.StartRoutine(GameSystem.Instance.Coroutine.CoDelaySeconds(
            3f, () => excavation.OnSlotMachine(reels, RewardSystem.GetRealRewardItem(prize)[0], static () => { })));
        return shown;
    }

    private static Task Show(RiftTroopInfoView view) => view.Show(new(IsHighlight: false, IsLock: false, Squad()[0]));

    private static Task Show(CandidateCharacterItemView view)
    {
        // Made from a new TroopData for the second of TroopIds, so no stored troop is used.
        var troop = GameSystem.Instance.TroopMaker.MakeCharacterData(ModeType.Rift, new UserData.TroopData(TroopIds[1]));
        return view.Show(new(troop, Index: 0, SelectedIndex: 0, IsFocus: true, static _ => { }));
    }

    /// <summary>
    /// Takes the first three playable actors in table order; with fewer in the table, the list is
    /// shorter.
    /// </summary>
    private static Task Show(PopupTroopDropSelection view) => view.Show(new PopupTroopDropSelection.Argument(
        [.. Table.Actors.Items.Where(static row => row.isPlayable).Take(3)
            .Select(static row => GameSystem.Instance.TroopMaker.MakeCharacterData(ModeType.Rift, new UserData.TroopData(row.Id)))],
        [],
        static () => { }));

    /// <summary>Every kind of thing that one run can bring: the window must have room for them all.</summary>
    private static Task Show(PopupRiftRewardSum view)
    {
        var (rift, reward) = (Table.RiftInfiltration.Items[0], GameSystem.Instance.Reward);
        // Each item id that any drop roll names, plus VoidFactor, once and 24 of each.
        var drops = Table.ActorDropItem.Items.SelectMany(static roll => roll.ArgumentList).Select(static drop => drop.DropItemId)
            .Append(Table.Items.GetItem(Currency.VoidFactor)!.Id).Distinct().Select(static id => new ItemData(id, 24));
        // A gacha prize is replaced by all the items of its group, each with the prize's count: a
        // count of 2 over three rows gives three items of 2. Other prizes pass unchanged.
        var prizes = rift.RewardItemList.SelectMany(static prize => prize.ItemTable.Type == ItemType.Gacha
            ? Table.ItemGacha.ItemMap[prize.Id].GetItemGroup().Select(row => new ItemData(row.Id, prize.Count)) : [prize]);
        // The pay stands before the drops because Grant keeps the first of equal ids: an item
        // found in both shows the amount paid and not 24.
        return view.Show(new PopupRiftRewardSum.Argument(
            Grant([.. RiftPay.For(rift, stage: 20, waves: 250, addRewardRatio: 0f).Items, .. drops]), Grant(prizes)));

        // Drops items that exist only within a run, then duplicates, before granting. Each call
        // filters its own list, so one id may still appear in both lists of the popup.
        List<InventoryItem> Grant(IEnumerable<ItemData> items) => reward.OnRewardItem(
            [.. items.Where(static item => item.ItemTable.Type != ItemType.InGameItem).DistinctBy(static item => item.Id)]);
    }
}
