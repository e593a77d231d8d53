/*
 * Lists what can be done in the rover's depot: look in, raise the rover, improve its weapons and
 * mount a better tactical one. The wishes are worked out from the records and tables as the list
 * is read, and the clicks run later, when a wish is fulfilled. Each path starts with Open, so it
 * doesn't matter which screen the wish before has left.
 */
using UserData;
using View.Lobby;

namespace Quarnel.Playtest;

public sealed class DepotErrand : Errand
{
    private const string BaseTab = "baseWeaponToggle";
    private const string TacticalTab = "tacticalWeaponToggle";

    public override bool IsOpen => Standing.Has(Unlock.Depot);

    public override IEnumerable<Wish> ListWishes()
    {
        yield return new("look into the depot", Open) { IsOnceAVisit = true };

        var (rover, step) = (Records.Rcr, Records.Rcr.RcrData.LevelRcrTable);
        if (rover.CanLevelUp && rover.Data.IsMissionClear)
            yield return new($"raise the rover from {rover.Level}", Raise, Price(step.MetalCost, step.SuperconductorCost));

        // The rover's level decides which base weapons count, and OfType drops the null of a row
        // that has no item in the inventory.
        var built = Table.RcrBaseWeapons.Items.Where(row => row.IsUnlockBaseWeapon(rover.Level))
            .Select(static row => Inventory.RcrBaseWeapon.GetItem(row.Id)).OfType<InventoryItem>();
        foreach (var weapon in built.Where(Inventory.RcrBaseWeapon.CanLevelUp))
            yield return Improve(weapon, BaseTab);

        var callable = Inventory.RcrTacticalWeapon.InventoryItemList
            .Where(static it => !it.ItemTable.ContainsTag(ItemTag.UpdatePending)).ToList();
        foreach (var weapon in callable.Where(Inventory.RcrTacticalWeapon.CanLevelUp))
            yield return Improve(weapon, TacticalTab);
        var mounted = callable.Find(it => it.Id == rover.RcrData.EquipTacticalWeaponId);
        // With nothing mounted the level to beat is -1, so even a weapon of level 0 gets mounted.
        // An equal level isn't enough, or two equal weapons could take each other's place.
        if (callable.MaxBy(static it => it.Level) is { } best && best.Level > (mounted?.Level ?? -1))
            yield return new($"mount {best.ItemTable.Key}", () => Use(best, TacticalTab, "equipButton"));
    }

    private static (Currency, int)[] Price(int metal, int superconductors) =>
        [(Currency.Metal, metal), (Currency.Superconductor, superconductors)];

    private static Wish Improve(InventoryItem weapon, string tab)
    {
        // The row of the weapon's present level holds the price of the next step, for base and
        // tactical weapons alike.
        var step = Table.LevelRcrWeapon.ItemMap[weapon.Level];
        return new(
            $"improve {weapon.ItemTable.Key} from {weapon.Level}", () =>
                Use(weapon, tab, "upgradeButton"), Price(step.MetalCost, step.SuperconductorCost));
    }

    private static Task Open() => Enter<PopupRcrDepot>("depotRcrButton");

    private static async Task Raise()
    {
        await Open();
        // The depot's button and the popup behind it both depend on whether there are missions, so
        // one reading made before the first press decides both.
        var hasMissions = Records.Rcr.Data.MissionDataList.Count > 0;
        await Press<PopupRcrDepot>(hasMissions ? "rcrUpgradeButton2" : "rcrUpgradeButton");
        await (hasMissions ? Press<PopupRcrCustomMod>("rcrUpgradeButton") : Press<PopupRcrRoverMod>("rcrUpgradeButton"));
    }

    private static async Task Use(InventoryItem weapon, string tab, string button)
    {
        await Open();
        await TurnTo<PopupRcrDepot>(tab);
        await Press<PopupRcrDepot>(weapon.ItemTable.Key);
        await Press<PopupRcrWeaponInfo>(button);
    }
}
