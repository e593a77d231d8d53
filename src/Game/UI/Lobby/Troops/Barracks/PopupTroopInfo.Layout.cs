/*
 * Lays out the popup of one troop: the stage with the move arrows and the pet button, and a panel
 * with four tabs above their pages. All pages are created at once in the same area, and
 * RefreshTabView in the other half of the class decides which is seen. Build fills the fields
 * first and wires the toggles at the end.
 */
using static Quarnel.Kit;

namespace View.Lobby;

[Template]
public partial class PopupTroopInfo
{
    private CustomToggle _infoToggle = null!;
    private CustomToggle _weaponToggle = null!;
    private CustomToggle _chipToggle = null!;
    private CustomToggle _elevateToggle = null!;
    private BarracksTroopView _troopView = null!;
    private BarracksTroopInfoView _infoView = null!;
    private BarracksTroopWeaponView _weaponView = null!;
    /// <summary>
    /// The row around the chip list and the cyberware view. Those two are shown and hidden as views
    /// of their own, but the row also holds two texts, so it has to be switched as well.
    /// </summary>
    private GameObject _chipPage = null!;
    private BarracksTroopCyberWareView _cyberWareView = null!;
    private LobbyItemInventoryView _chipListView = null!;
    private BarracksTroopElevateView _elevateView = null!;
    private CustomButton _troopChangeButton = null!;
    private Image _troopChangeIcon = null!;
    private Label _troopChangeText = null!;
    private Label _subTroopNameText = null!;
    private CustomButton _leftMoveButton = null!;
    private CustomButton _rightMoveButton = null!;

    /// <summary>
    /// Pairs the tabs with their toggles for the loops that wire, mark and redraw them. It is built
    /// anew on each read and holds nulls until Build has filled the fields. TabType.None has no
    /// toggle, so no toggle is lit for it.
    /// </summary>
    private (TabType Tab, CustomToggle Toggle)[] Toggles =>
        [(TabType.Info, _infoToggle), (TabType.Weapon, _weaponToggle), (TabType.UpgradeChip, _chipToggle),
            (TabType.Elevate, _elevateToggle)];

    protected override void Build()
    {
        // The pet button gets its click here, but the arrows don't: the barracks knows the
        // neighbours and sets them through SetLeftMoveButtonCallback and
        // SetRightMoveButtonCallback.
        TroopKit.BuildRoom(Object, "img_barracks", "barracks", Currencies,
            Child<BarracksTroopView>().As(out _troopView).Cover(),
            PlateButton(Icon("ui_left")).As(out _leftMoveButton).Box(28f, 500f, 66f, 112f),
            PlateButton(Icon("ui_right")).As(out _rightMoveButton).Box(780f, 500f, 66f, 112f),
            SteelButton(
                Icon(32f).As(out _troopChangeIcon),
                Column(Heading().As(out _troopChangeText), Small().As(out _subTroopNameText)).Gap(-6f))
                .As(out _troopChangeButton).OnClick(ChangeTroop).Height(72f).At(Pin.TopLeft, 28f, -112f),
            Column(
                Tabs(
                    Tab("troop_tab_info").As(out _infoToggle).AtLeast(196f),
                    Tab("troop_tab_weapon").As(out _weaponToggle).AtLeast(196f),
                    Tab("troop_tab_chip").As(out _chipToggle).AtLeast(196f),
                    Tab("troop_tab_elevate").As(out _elevateToggle).AtLeast(196f)),
                Page(
                    Child<BarracksTroopInfoView>().As(out _infoView).Grow(),
                    Child<BarracksTroopWeaponView>().As(out _weaponView).Grow(),
                    Row(
                        LobbyItemInventoryView.Make(columns: 4, "inventory_where_chips").As(out _chipListView).Grow(),
                        Column(
                            Child<BarracksTroopCyberWareView>().As(out _cyberWareView),
                            Paragraph("chip_tab_desc"),
                            Paragraph("chip_merge_desc")).Gap(14f).Width(368f))
                        .Gap(28f).Across(LayoutAlign.Stretch).As(out _chipPage).Grow(),
                    Child<BarracksTroopElevateView>().As(out _elevateView).Grow()).Grow())
                .Gap(0f).Box(TroopKit.PanelLeft, 284f, TroopKit.PanelWidth, 754f));
        // Has to come after the layout, because it reads the toggles through Toggles.
        WireToggles();
    }
}
