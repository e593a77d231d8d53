/*
 * Lays out the depot: the rover on the left, and on the right three tabs over a page that holds
 * both weapon views and the upgrade buttons. Build fills the fields that the refresh methods rely
 * on, then wires the toggles.
 */
using static Quarnel.Kit;

namespace View.Lobby;

[Template]
public partial class PopupRcrDepot
{
    private CustomToggle _baseWeaponToggle = null!;
    private CustomToggle _tacticalWeaponToggle = null!;
    private CustomToggle _additionalModToggle = null!;
    private DepotRcrView _depotRcrView = null!;
    /// <summary>
    /// Both views are built into the same page; RefreshTabView shows the one that fits the tab and
    /// hides the other.
    /// </summary>
    private DepotRcrInfoView _depotRcrInfoView = null!;
    private DepotTacticalWeaponView _depotTacticalWeaponView = null!;
    /// <summary>
    /// RefreshUpgradeButton keeps one of the two buttons visible: the second while there are
    /// missions, the first otherwise.
    /// </summary>
    private CustomButton _rcrUpgradeButton = null!;
    private CustomButton _rcrUpgradeButton2 = null!;
    /// <summary>
    /// Both dots follow the same flag, so whichever button is visible carries it.
    /// </summary>
    private GameObject _rcrUpgradeRedDot = null!;
    private GameObject _rcrUpgradeRedDot2 = null!;

    protected override void Build()
    {
        TroopKit.BuildRoom(Object, "img_depot", "depot", Currencies,
            DepotRcrView.Make(824f, 770f).As(out _depotRcrView).Box(28f, 112f, 824f, 926f),
            Column(
                Tabs(
                    Tab("depot_tab_base").As(out _baseWeaponToggle).AtLeast(250f),
                    Tab("depot_tab_tactical").As(out _tacticalWeaponToggle).AtLeast(250f),
                    Tab("depot_tab_additional").As(out _additionalModToggle).AtLeast(250f).Hint("update_pending")),
                Page(
                    Child<DepotRcrInfoView>().As(out _depotRcrInfoView),
                    Child<DepotTacticalWeaponView>().As(out _depotTacticalWeaponView),
                    Filler(),
                    Row(
                        Filler(),
                        Upgrade("depot_rover_mod", OnRcrUpgrade, out _rcrUpgradeRedDot).As(out _rcrUpgradeButton),
                        Upgrade("depot_custom_mod", OnRcrUpgrade2, out _rcrUpgradeRedDot2).As(out _rcrUpgradeButton2))).Grow())
                .Gap(0f).Box(TroopKit.PanelLeft, 120f, TroopKit.PanelWidth, 918f));
        // Has to come last, since the toggles are assigned while the tree above is built.
        WireToggles();
    }

    /// <summary>
    /// The dot comes back through redDot so that it can be switched later; the button itself is
    /// caught by the caller's As.
    /// </summary>
    private static Piece Upgrade(string key, Action open, out GameObject redDot) =>
        GreenButton(key).Main().AtLeast(400f).OnClick(open).Pinned(RedDot().As(out redDot).Size(24f).On(Pin.TopRight, -6f, -6f));
}
