/*
 * Gives the rover's upgrade popups their shared frame: picture, stats, price and level-up button.
 * A derived class calls Build with its own pieces, calls Refresh from its OnBeforeShow, and
 * supplies Current and Celebrate. The button runs LevelUp, which has the user data raise the
 * level, shows the popup again with Current and then celebrates.
 */
using UserData;
using static Quarnel.Kit;

namespace View.Lobby;

/// <summary>Buys the rover's next level. The depot shows it anew after every change, and closes the kind that no longer fits.</summary>
public abstract class PopupRcrMod<TParam> : CommonPopupView<TParam>
{
    private DepotRcrView _depotRcrView = null!;
    private RcrStatsView _statsView = null!;
    private CommonFramePriceView _commonFramePriceView = null!;
    private CustomButton _rcrUpgradeButton = null!;

    protected RcrUserDataController Rover => GameSystem.UserData.Rcr;

    /// <summary>The record as this kind is shown with it.</summary>
    protected abstract TParam Current { get; }

    protected abstract void Celebrate(PopupTroopLevelUpEffect.Data data);

    protected void Build(string titleKey, params ReadOnlySpan<Piece> below) =>
        TroopKit.BuildPopup(Object, Popup(titleKey, 1360f,
            Row(
                DepotRcrView.Make(560f, 440f).As(out _depotRcrView),
                Column(
                [
                    Child<RcrStatsView>().As(out _statsView),
                    .. below,
                    Filler(),
                    Buttons(
                        Child<CommonFramePriceView>().As(out _commonFramePriceView),
                        GreenButton("troop_levelup").Main().As(out _rcrUpgradeButton).AtLeast(260f)),
                ]).Grow()).Gap(32f).Across(LayoutAlign.Stretch)));

    protected async Task Refresh(RcrData data)
    {
        await _depotRcrView.Show(data);
        await _statsView.RefreshRcrInfo();
        // At the last level the cost row is not read, and both prices are 0.
        var (metal, superconductors) = data.IsMaxLevel ? (0, 0) : (data.LevelRcrTable.MetalCost, data.LevelRcrTable.SuperconductorCost);
        _commonFramePriceView.Ask(Quarnel.Currency.Metal, metal, Quarnel.Currency.Superconductor, superconductors);
        _rcrUpgradeButton.Offer(Rover.IsLevelUpReady, LevelUp);
    }

    private void LevelUp()
    {
        // The order matters: Rover.LevelUp changes the record, so it is tried after the other two
        // tests have passed. A false result ends the click with no effect shown.
        if (IsClosing || GameSystem.Popup.Has<PopupTroopLevelUpEffect>() || !Rover.LevelUp())
            return;
        // The level-up can make the depot close this popup, when the new level calls for the other
        // kind, so IsClosing is tested again.
        if (IsShown && !IsClosing)
            Show(Current).Forget();
        // The effect is given the level before the rise: with 5 just reached, before.Level becomes
        // 4.
        var before = Rover.GetRcr();
        before.Level--;
        Celebrate(new PopupTroopLevelUpEffect.Data(before, [ActorStatType.ATKDamage, ActorStatType.RcrMaxHp]));
    }
}
