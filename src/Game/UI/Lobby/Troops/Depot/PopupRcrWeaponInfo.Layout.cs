/*
 * Lays out the weapon popup: a cell of each kind, the abilities and a row of buttons. The variants
 * are built together, and RefreshView picks among them by switching objects on and off: one of the
 * two cells, equip or unequip for a tactical weapon, and the upgrade button or the max stamp.
 */
using static Quarnel.Kit;

namespace View.Lobby;

[Template]
public partial class PopupRcrWeaponInfo
{
    /// <summary>
    /// The length sets how many abilities can be shown; Build makes one view for each slot.
    /// </summary>
    private readonly RcrWeaponAbilityView[] _abilityViews = new RcrWeaponAbilityView[3];
    private ItemRcrBaseWeaponView _itemRcrBaseWeaponView = null!;
    private ItemRcrTacticalWeaponView _itemRcrTacticalWeaponView = null!;
    private ItemAbilityInfoView _abilityInfoView = null!;
    private CommonFramePriceView _framePriceView = null!;
    /// <summary>
    /// Gets no click action in Build, unlike the equip buttons: the action depends on the kind of
    /// weapon, so RefreshView sets it.
    /// </summary>
    private CustomButton _upgradeButton = null!;
    private CustomButton _equipButton = null!;
    private CustomButton _unequipButton = null!;
    private GameObject _maxLevelGo = null!;

    /// <summary>
    /// The Select over _abilityViews uses the index alone, because the slots are still null; As
    /// fills them as the column is made.
    /// </summary>
    protected override void Build() =>
        TroopKit.BuildPopup(Object, Popup("grade_weapon", 1320f,
            Child<ItemRcrBaseWeaponView>().As(out _itemRcrBaseWeaponView),
            Child<ItemRcrTacticalWeaponView>().As(out _itemRcrTacticalWeaponView),
            Row(
                Child<ItemAbilityInfoView>().As(out _abilityInfoView).Width(520f),
                Column([.. _abilityViews.Select((_, i) => Child<RcrWeaponAbilityView>().As(out _abilityViews[i], $"abilityView_{i + 1}"))])
                    .Width(704f)).Gap(32f).Across(LayoutAlign.Start).Padding(0f, 8f, 0f, 0f),
            Buttons(
                SteelButton(Icon("ui_equip", 30f), "gear_equip").As(out _equipButton).OnClick(Equip),
                SteelButton(Icon("ui_unequip", 30f), "gear_unequip").As(out _unequipButton).OnClick(UnEquip),
                Filler(),
                TroopKit.MaxStamp().As(out _maxLevelGo),
                Child<CommonFramePriceView>().As(out _framePriceView),
                GreenButton("gear_upgrade").As(out _upgradeButton).AtLeast(240f)).Height(66f)));
}
