/*
 * Builds one squad card and the row that holds all of them. A card stacks the portrait, the gauge
 * group, the highlight and the lock, and the other half of the class switches these groups on and
 * off. The portrait exists twice: one copy can be lifted away, and a faint one stays behind.
 */
using static Quarnel.Kit;

namespace View;

[Template]
public partial class RiftTroopInfoView
{
    /// <summary>One for each troop that a squad in the rift can have.</summary>
    public const int Places = 5;

    /// <summary>Of the picture that stays behind while the portrait is lifted.</summary>
    private const float GhostAlpha = 0.25f;
    private const float PortraitSize = 104f;

    /// <summary>
    /// Carries the same sprite as _portraitImage2 and sits on _troopRootGo, so it is the copy that
    /// leaves the card in a drag.
    /// </summary>
    private Image _portraitImage1 = null!;
    private Image _portraitImage2 = null!;
    private ClassIconView _classIconView = null!;
    private Label _levelText = null!;
    /// <summary>
    /// The portrait's home: ResetTroopRootGo hangs the lifted copy back under it.
    /// </summary>
    private GameObject _buttonRootGo = null!;
    private GameObject _troopRootGo = null!;
    private GameObject _gaugeRootGo = null!;
    private GameObject _dieGo = null!;
    private GameObject _highlightGo = null!;
    private GameObject _lockRootGo = null!;
    private GameObject _speacialWeaponRoot = null!;
    private GameObject _speacialWeaponPreparedGo = null!;
    private GameObject _speacialWeaponCountingGo = null!;
    private Label _speacialWeaponCoolTimeText = null!;
    private Image _speacialWeaponCoolTimeSlider = null!;

    /// <summary>All places, side by side.</summary>
    /// <param name="isShowGauge">Outside a fight every special weapon counts as ready.</param>
    public static Piece MakeRow(bool isShowGauge, out RiftTroopInfoView[] cards)
    {
        // Five cards of 124 with four gaps of 10 make the row 660 wide.
        var row = Row().Gap(10f);
        cards = new RiftTroopInfoView[Places];
        for (var i = 0; i < Places; i++)
        {
            Child<RiftTroopInfoView>().As(out cards[i]).Named($"Troop_{i + 1}").AddTo(row.Object);
            // Overrides the field's default of true, so it must be set before a card is first
            // shown.
            cards[i]._isShowGauge = isShowGauge;
        }

        return row;
    }

    protected override void Build()
    {
        // The order is the stacking: the faint copy lies under the liftable one and is seen fully
        // only when that is gone, and the death sign covers both. The margins leave 110 by 107 of
        // the card, enough for a portrait of 104.
        var picture = Layers(
            Picture("kit_backing"),
            Icon(PortraitSize).As(out _portraitImage2).At(Pin.Bottom),
            Layers(Icon(PortraitSize).As(out _portraitImage1).As(out _troopRootGo).On(Pin.Middle)).As(out _buttonRootGo)
                .Size(PortraitSize).At(Pin.Bottom),
            Layers(Picture("kit_backing_dead").Color(Color.White.WithAlpha(0.7f)), Icon("ui_skull", 56f).On(Pin.Middle, 0f, 6f))
                .As(out _dieGo).Hidden())
            .Cover(7f, 7f, 7f, 36f);
        // Two faces of one bar, ready and counting; ShowSpecialWeapon shows one and hides the
        // other.
        var weapon = Layers(
            Layers(Picture("kit_gauge_green"), Icon("ui_target", 18f).Color(Ink.Dark).On(Pin.Middle)).As(out _speacialWeaponPreparedGo),
            Layers(
                Picture("kit_gauge"),
                Picture("kit_gauge_amber").Filling().As(out _speacialWeaponCoolTimeSlider).Cover(2f),
                Number(18f).Outlined(3f).Centred().As(out _speacialWeaponCoolTimeText).Cover(0f, -4f, 0f, -4f))
                    .As(out _speacialWeaponCountingGo));

        // Class icon, level and weapon share _gaugeRootGo, so an empty place hides them with one
        // switch. Highlight and lock come last, to lie over the rest. The weapon's margins leave a
        // bar 150 - 93 - 37 = 20 high.
        Layers(
            Picture("kit_plate_20"),
            picture,
            Layers(
                ClassIconView.Make(22f).As(out _classIconView).At(Pin.BottomLeft, 12f, 8f),
                Number(19f).ToTheRight().As(out _levelText).At(Pin.BottomRight, -12f, 9f),
                weapon.As(out _speacialWeaponRoot).Cover(9f, 93f, 9f, 37f)).As(out _gaugeRootGo),
            Layers(Picture("kit_ready_20").With(new Breathing()), Icon("ui_plus", 44f).Color(Ink.Gain).On(Pin.Middle, 0f, 14f))
                .As(out _highlightGo),
            Layers(Picture("kit_cover_20"), LockSign().On(Pin.Middle, 0f, 14f)).As(out _lockRootGo)).Size(124f, 150f).AsRoot(Object);
    }
}
