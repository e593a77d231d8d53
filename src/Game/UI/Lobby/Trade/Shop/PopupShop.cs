/*
 * Runs the shop while it is open. OnBeforeShow fills the panels, starts the clock and slides the
 * strip to the panel asked for. The strip's position links scrolling and tabs: ScrollTo moves it,
 * and TabUpdate reads it to light the nearest tab. A change of currency only refreshes prices,
 * while a new day fills the panels again.
 */
namespace View.Lobby;

/// <summary>The smuggler's stall: three panels on one strip, and tabs that follow it.</summary>
public partial class PopupShop : LobbyMainPopupView<ShopType>
{
    private const float ScrollSeconds = 0.3f;

    /// <summary>
    /// When the panels were last filled, so that SetReRollTime can tell whether their goods are a
    /// day old.
    /// </summary>
    private double _builtAt;

    public override bool OnGameSystemEvent => true;

    private ElementRect Strip => _scrollRect.Content;

    public void SetTab(ShopType shopType)
    {
        foreach (var (i, panel) in _panelShops.Index())
            _selectTabImages[i].SetActive(panel.ShopType == shopType);
    }

    /// <summary>
    /// The panels' resting places are 0, -1488 and -2976. A strip at -800 is 800, 688 and 2176 away
    /// from them, so the second tab lights.
    /// </summary>
    public void TabUpdate()
        => SetTab(_panelShops.MinBy(panel => Math.Abs(GetScrollPosX(panel.ShopType) - Strip.AnchoredPosition.X))!.ShopType);

    /// <summary>
    /// The type must belong to one of the panels, as the result of the search is used without a
    /// null check.
    /// </summary>
    public float GetScrollPosX(ShopType shopType) => (ViewportWidth / 2f) - FindPanel(shopType)!.Rect.AnchoredPosition.X;

    /// <summary>
    /// Sets itself as the action of its own countdown, so the clock starts over each time the day
    /// runs out.
    /// </summary>
    public void SetReRollTime()
    {
        if (Utility.HasDayPassed(_builtAt, 1))
            BuildPanels();
        var left = Utility.GetTimeUntilNextDay().TotalSeconds;
        _reRollText.Text = ItemHelper.GetTimeLeftText(left, "timeleft");
        _coTimeLeft.Set(left, SetReRollTime);
    }

    public override void HandleGameSystemEvent(GameSystemEventType type, object[] args)
    {
        if (type != GameSystemEventType.InventoryUserDataUpdated || args is not [ItemType.Currency, ..])
            return;
        foreach (var panel in _panelShops)
            panel.RefreshPrices();
    }

    public override Task Close()
    {
        // Stops the countdowns, so that none of them refills a shop that is closed.
        foreach (var panel in _panelShops)
            panel.Release();
        _coTimeLeft.Stop();
        return base.Close();
    }

    protected override async Task OnBeforeShow(ShopType arg)
    {
        await base.OnBeforeShow(arg);
        BuildPanels();
        SetReRollTime();
        // Each opening slides from the first panel, wherever the strip was left.
        Strip.AnchoredPosition = Strip.AnchoredPosition with { X = 0f };
        ScrollTo((FindPanel(arg) ?? _panelShops[0]).ShopType);
    }

    private BasePanelShop? FindPanel(ShopType shopType) => Array.Find(_panelShops, panel => panel.ShopType == shopType);

    private void BuildPanels()
    {
        _builtAt = Utility.GetTime();
        foreach (var panel in _panelShops)
            panel.Initialize();
    }

    /// <summary>What today's goods cost; some are bartered for shards or samples.</summary>
    private void ShowPurse()
    {
        // Free goods name no currency here. Metal and crystal come first whatever is on sale, then
        // the other currencies in enum order, each once.
        var prices = GameSystem.UserData.Shop.GetShopDataList(ShopType.Daily).Select(static slot => slot.ItemShopTable)
            .Where(static goods => goods.CostCount > 0).Select(static goods => goods.CostType).Order();
        _topMenuView.ShowCurrencies([.. prices.Prepend(Currency.Crystal).Prepend(Currency.Metal).Distinct()]);
    }

    private void ScrollTo(ShopType shopType)
    {
        SetTab(shopType);
        // The scroll's own motion and any earlier slide must end first, or they would pull the
        // strip against the new one.
        _scrollRect.Stop();
        Tween.KillAll(Strip);
        Tween.MoveAnchored(Strip, Strip.AnchoredPosition with { X = GetScrollPosX(shopType) }, ScrollSeconds);
    }
}
