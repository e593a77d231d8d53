/*
 * Lists what the lobby's own buttons give: the power of an event, power from its shop, and special
 * packs. Each way begins with a press in the lobby, and the pack is then found by its place among
 * those shown.
 */
using View.Lobby;

namespace Quarnel.Playtest;

/// <summary>Power and packs, which have their own buttons in the lobby.</summary>
public sealed class GiftsErrand : Errand
{
    private const int LittlePower = 15;

    public override IEnumerable<Wish> ListWishes()
    {
        if (Records.PowerEvent is { OpenEvent: true, HasReward: false })
            yield return new("take the gift of power", TakePower);

        // The pattern holds only for a list of exactly one offer that isn't bought out; with none
        // or several he leaves the power shop alone.
        if (!View.CurrencyMenuView.IsPowerOnSale() && Records.Shop.GetShopDataList(ShopType.Power) is [{ FinishBuyCompleted: false } offer])
        {
            yield return Glance<PopupPowerShop>(OpenPowerShop);
            // The purchase is wished for at 14 power, but no longer at 15. The count in its name
            // tells one purchase from the next.
            if (Standing.Count(Currency.Power) < LittlePower)
                yield return new(
                    $"buy power after {offer.BuyCount} times", BuyPower, (offer.ItemShopTable.CostType, offer.ItemShopTable.CostCount));
        }

        // The index is taken after sorting by time, and BuyPack uses it to pick the pack's view,
        // so this order must be the one on the screen.
        foreach (var (index, pack) in Records.TriggerPackage.ActiveTriggerPackageDataList.OrderBy(static pack => pack.TimeUntil).Index())
        {
            var price = pack.ShopInAppTable.Price;
            yield return Glance<PopupSpecialPack>(OpenPacks);
            yield return new($"buy the pack {pack.Id}", () => BuyPack(index), (price.ItemTable.GetType(Currency.None), price.Count))
            {
                IsGift = true,
            };
        }
    }

    private static async Task TakePower()
    {
        await Press<LobbyView>("powerEventButtonView");
        await Press<PopupPowerEvent>("rewardButton");
    }

    /// <summary>Power stands last in the bar.</summary>
    private static Task OpenPowerShop() =>
        Press<LobbyView>("power", static lobby => FindNth<View.CurrencyView>(lobby, View.CurrencyMenuView.Usual.Length - 1));

    private static async Task BuyPower()
    {
        await OpenPowerShop();
        await Press<PopupPowerShop>("rewardButton");
    }

    private static Task OpenPacks() => Press<LobbyView>("specialPackButtonView");

    private static async Task BuyPack(int index)
    {
        await OpenPacks();
        await Press<PopupSpecialPack>(
            "a pack", packs => FindNth<SpecialPackView>(packs, index) is { } pack ? Find(pack, "buyButton") : null);
    }
}
