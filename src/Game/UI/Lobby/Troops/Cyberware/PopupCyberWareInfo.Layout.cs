/*
 * Lays out the popup of a part: its slot beside the stat's name and value, the sockets below, then
 * the price and two upgrade buttons. The buttons get their handlers in OnBeforeShow, because level
 * and price decide whether they can be used.
 */
using Quarnel.Engine.Animation;
using static Quarnel.Kit;

namespace View.Lobby;

[Template]
public partial class PopupCyberWareInfo
{
    private Animator _animator = null!;
    private SlotCyberWareView _slotView = null!;
    private CyberWareEquipChips _equipChips = null!;
    private Label _statNameText = null!;
    private Label _statValueText = null!;
    private GameObject _maxLevelGo = null!;
    private CommonFramePriceView _priceView = null!;
    private CustomButton _upgradeButton = null!;
    private CustomButton _upgradeAllButton = null!;

    /// <summary>
    /// The burst around the slot is given LevelUpSeconds, the constant that also delays the new
    /// stat text, so the two end together. Its trigger name must match the one that OnLevelUpAni
    /// sets.
    /// </summary>
    protected override void Build() =>
        TroopKit.BuildPopup(Object, Popup("cyberware", 900f,
            Row(
                Layers(Child<SlotCyberWareView>().As(out _slotView)).Bursting(out _animator, "OnLevelUp", LevelUpSeconds, Ink.Gain, 340f),
                Column(
                    Headline().As(out _statNameText),
                    Row(Number(56f).As(out _statValueText), TroopKit.MaxStamp().As(out _maxLevelGo)).Gap(24f)).Gap(0f).Grow()).Gap(32f),
            Child<CyberWareEquipChips>().As(out _equipChips),
            Buttons(
                Child<CommonFramePriceView>().As(out _priceView),
                SteelButton("cyberware_upgrade_all").As(out _upgradeAllButton),
                GreenButton("gear_upgrade").As(out _upgradeButton).AtLeast(220f))));
}
