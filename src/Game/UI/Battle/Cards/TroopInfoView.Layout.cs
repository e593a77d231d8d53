/*
 * Builds the troop card's elements and its rise when the skill becomes ready. A plain card goes
 * through the instance Build alone; a skill's template calls the static Build, which adds the view
 * and its controller first. The fields filled here are what the other half of the class writes to
 * on every update, so Build must have run before the card is shown.
 */
using Quarnel.Engine.Animation;
using static Quarnel.Kit;

namespace View;

[Template]
public partial class TroopInfoView
{
    private const string SkillActive = "SkillActive";
    private const float PortraitSize = 140f;
    /// <summary>
    /// How far a ready card stands above its resting place.
    /// </summary>
    private const float ReadyRise = 14f;

    private Animator _animator = null!;
    private ElementRect _rtViewRoot = null!;
    private Image _imgActionSkill = null!;
    private GameObject _staminaGuagePanel = null!;
    private GameObject _deadPanel = null!;
    private ClassIconView _classIconView = null!;
    private Label _txtCoolTime = null!;
    private Label _txtStaminaPecent = null!;
    private Gauge _sliderStaminaGuage = null!;
    private Image _imgCoolTimeProgress = null!;
    private Image _imgPortrait = null!;
    private ElementRect _coolLine = null!;
    private GameObject _goCanSkillFrame = null!;
    private GameObject _goReadyGround = null!;
    private GameObject _goDanger = null!;
    /// <summary>
    /// Stays null on a card built without a skill template, so callers must allow for that.
    /// </summary>
    private BaseActionSkillController? _actionSkillController;

    /// <summary>For the template of an action skill's card: the controller decides how the skill is aimed.</summary>
    public static void Build(GameObject card, BaseActionSkillController controller, BulletTimeUsageGuideType guide)
    {
        // The guide type is set with the view itself, the controller right after, and only then
        // are the elements built.
        var view = card.Add(new TroopInfoView { _usageGuideType = guide });
        view._actionSkillController = card.Add(controller);
        view.Build();
    }

    protected override void Build()
    {
        // The portrait lies here twice, at the same size and place: a grey one below and a
        // coloured one above, which is filled by the share of the cool time that has passed. The
        // line between them is moved to match in ShowCoolTime.
        var picture = Layers(
            Picture("kit_backing"),
            Picture("kit_backing_ready").As(out _goReadyGround),
            Block(Color.FromHex(0x5A5F5C)).As(out _imgPortrait).Size(PortraitSize).At(Pin.Bottom),
            Block(Color.White).Filling(FillMode.Vertical).As(out _imgCoolTimeProgress).Size(PortraitSize).At(Pin.Bottom),
            Picture("kit_dusk").Cover(0f, 84f, 0f, 0f),
            Block(Ink.Bone).As(out _coolLine).Size(152f, 2f).On(Pin.Bottom),
            Layers(
                Picture("kit_backing_dead").Color(Color.White.WithAlpha(0.82f)),
                Icon("ui_skull", 76f).On(Pin.Middle, 0f, 8f),
                Plain("", 20f, TextFace.Bold).With(new Localization { LocalKey = "troop_down" }).Color(Ink.Loss).Centred()
                    .Cover(0f, 146f, 0f, -36f))
                .As(out _deadPanel).Hidden(),
            Child<ClassIconView>().As(out _classIconView).At(Pin.BottomLeft, 5f, 2f),
            Icon(38f).As(out _imgActionSkill).At(Pin.BottomRight, -4f, 3f),
            Number(54f).Outlined().Centred().As(out _txtCoolTime).Cover()).Cover(8f, 8f, 8f, 42f);
        // This copy stays grey even for a living troop; SetPortrait greys only the coloured one.
        _imgPortrait.IsGrey = true;

        var body = Layers(
            Picture("kit_plate_20"),
            picture,
            Row(
                Icon("stat_permovespeedandstamina", 24f), // or it would pass for the HP
                Gauge("bone").Height(18f).As(out _sliderStaminaGuage).Grow(),
                Number(19f).ToTheRight().Width(48f).As(out _txtStaminaPecent)).Gap(2f).As(out _staminaGuagePanel).Cover(11f, 154f, 11f, 8f),
            Layers(Picture("kit_ready_20").With(new Breathing()), Picture("kit_light_20").Color(Ink.Gain).At(Pin.TopRight))
                .As(out _goCanSkillFrame).Cover(),
            Layers(Picture("kit_alarm").With(new Breathing()), Diamond("red", "!", 40f).On(Pin.TopLeft, 12f, -12f)).As(out _goDanger)
                .Cover(5f).Hidden(),
            CancelMark()).As(out _rtViewRoot).Cover();
        new Piece(Object).With(new Image { Color = Color.Clear }).Size(168f, 190f).Pinned(body);
        body.Object.Add(new Image { Color = Color.Clear }); // raised, it reaches beyond its place

        // SkillActive picks the clip: true plays Ready, false plays Wait. OutBack runs past 1
        // before it settles, so the card overshoots its full rise a little. Wait counts down from
        // 1, from the raised place to the resting one.
        _animator = Object.Add(new Animator { IsRealTime = true })
            .Add("Ready", 0.25f, share => Raise(Ease.OutBack.Apply(share)))
            .Add("Wait", 0.12f, share => Raise(1f - share))
            .On(SkillActive, true, "Ready")
            .On(SkillActive, false, "Wait");
    }

    /// <summary>
    /// Moves the body and not the card's own object, whose place belongs to the layout group of the
    /// row.
    /// </summary>
    private void Raise(float share) => _rtViewRoot.AnchoredPosition = new Vector2(0f, share * ReadyRise);
}
