/*
 * Draws a row of currency views and redraws it when currency in the inventory changes. Showing the
 * view or enabling it again leads to Follow, which subscribes to the game's events and fills the
 * row from the cached data; OnDisable unsubscribes. Describe combines the item table with the
 * player's inventory for each entry. A click goes through OpenShopFor, which picks a page of the
 * shop or the separate popup for power.
 */
namespace View;

/// <summary>The bar of currencies. It follows the inventory, and a click on one leads to where more of it is to be had.</summary>
[Template]
public class CurrencyMenuView : View<CurrencyMenuView.Data>
{
    private const int PowerItemId = 7;

    /// <summary>What most screens of the lobby show.</summary>
    public static readonly Currency[] Usual = [Currency.Power, Currency.Metal, Currency.Crystal];

    private CurrencyViewContainer _currencyViewContainer = null!;

    /// <param name="CurrenyTypes">From right to left.</param>
    public sealed record Data(IReadOnlyList<Currency> CurrenyTypes);

    /// <summary>
    /// The list runs from right to left but the row is filled from the left, so Power, Metal,
    /// Crystal is turned into Crystal, Metal, Power. The caller's list keeps its order.
    /// </summary>
    public Task UpdateCurrencyViewContainer(IReadOnlyList<Currency> currencies)
        => _currencyViewContainer.Show([.. currencies.Reverse().Select(Describe)]);

    public void OnClickCurrency(Currency currency) => OpenShopFor(currency);

    public static void OpenShopFor(Currency currency)
    {
        // Power leads to the daily page only while an offer for it is still open. Otherwise the
        // value stays null and the second branch below opens the power popup; a currency with no
        // case at all opens nothing.
        ShopType? shop = currency switch
        {
            Currency.Metal or Currency.Crystal => ShopType.Currency,
            Currency.Essence => ShopType.Essence,
            Currency.Power when IsPowerOnSale() => ShopType.Daily,
            _ => null,
        };
        if (shop != null)
            GameSystem.Instance.Popup.SpawnOnce<Lobby.PopupShop>()?.Show(shop.Value).Forget();
        else if (currency == Currency.Power)
            GameSystem.Instance.Popup.SpawnOnce<Lobby.PopupPowerShop>()?.Show().Forget();
    }

    public void OnClickSettings() => GameSystem.Popup.SpawnOnce<Lobby.PopupSettings>()?.Show().Forget();

    public void HandleEvent(GameSystemEventType type, object[] args)
    {
        // The first argument names the kind of item that changed, so updates about other kinds
        // don't redraw the row.
        if (type == GameSystemEventType.InventoryUserDataUpdated && args is [ItemType.Currency, ..])
            UpdateCurrencyViewContainer(CachedData.CurrenyTypes).Forget();
    }

    protected override void Build() => Kit.Row().As(out _currencyViewContainer).AsRoot(Object);

    protected override void OnEnable() => Follow();

    protected override Task OnAfterShow(Data param)
    {
        Follow();
        return base.OnAfterShow(param);
    }

    protected override void OnDisable()
    {
        if (GameSystem.IsCreated)
            GameSystem.GameSystemEvent.RemoveListener(HandleEvent);
        base.OnDisable();
    }

    private void Follow()
    {
        // The view can be enabled before its first Show, when there is no list to read yet;
        // OnAfterShow then comes here again.
        if (!ExistCachedData)
            return;

        GameSystem.GameSystemEvent.AddListener(HandleEvent);
        UpdateCurrencyViewContainer(CachedData.CurrenyTypes).Forget();
    }

    private CurrencyView.Data Describe(Currency currency)
    {
        var row = Table.Items.GetItem(currency)!;
        // A currency without an inventory entry counts as 0 and gets neither maximum nor timer,
        // even if its row has the auto charge tag.
        var item = GameSystem.UserData.InventorySystem.Currency.GetItem(currency);
        var entry = new CurrencyView.Data(currency, row.Icon, item?.Count ?? 0, OnClick: OnClickCurrency);
        return item != null && row.ContainsTag(ItemTag.PowerAutoCharge)
            ? entry with { MaxAmount = GameSystem.CurrencyAutoCharge.GetMaxCount(currency), AutoChargeTimeUntil = item.AutoChargeUntilTime }
            : entry;
    }

    /// <summary>Among the daily offers.</summary>
    public static bool IsPowerOnSale()
        => GameSystem.Instance.UserData.Shop.GetShopDataList(ShopType.Daily)
            .Any(static slot => slot.ItemShopTable.BuyItemId == PowerItemId && !slot.FinishBuyCompleted);
}
