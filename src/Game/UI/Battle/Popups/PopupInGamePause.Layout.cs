/*
 * Lays out the pause popup in two columns, with stage name, upgrades and volumes at the left and
 * the gained icons at the right, above a row with the buttons to give up and to resume. The logic
 * fills the fields set here on each show.
 */
using View.Lobby;
using static Quarnel.Kit;

namespace View;

[Template]
public partial class PopupInGamePause
{
    private InGameUpgradeInfoView _upgradeInfoView = null!;
    private VolumeView _bgmVolumeView = null!;
    private VolumeView _sfxVolumeView = null!;
    private GameObject _trObtainedItems = null!;
    private GameObject _goNothingYet = null!;
    private Label _txtStageName = null!;
    private CustomButton _btnGiveUp = null!;

    protected override void Build()
    {
        Rect.Stretch();
        Backdrop().OnClick(OnClickBackGround).AddTo(Object);
        var left = Column(
            Headline().Wrapped().As(out _txtStageName),
            Child<InGameUpgradeInfoView>().As(out _upgradeInfoView),
            Filler(),
            Child<VolumeView>().As(out _bgmVolumeView),
            Child<VolumeView>().As(out _sfxVolumeView)).Gap(16f).Width(380f);
        // The grid is the parent under which Add spawns icons, so it starts empty. The paragraph
        // shares the well with it, and ShowObtained shows it when no icon was added.
        var right = Well(
            Scroll(Grid(300f, 100f).Gap(14f).Padding(4f, 12f).As(out _trObtainedItems)).Grow(),
            Paragraph("pause_nothing_yet").Centred().As(out _goNothingYet).Width(640f).On(Pin.Middle))
            .Across(LayoutAlign.Stretch).Padding(18f, 8f, 14f, 8f).Grow();
        Popup("pause_title", 1480f,
            Row(left, right).Gap(32f).Across(LayoutAlign.Stretch).Height(490f),
            Buttons(
                RedButton(Icon("ui_quit", 30f), "give_up").As(out _btnGiveUp).OnClick(OnClickGiveUp),
                Filler(),
                GreenButton(Icon("ui_play", 28f).Color(Ink.Dark), "resume").Main().AtLeast(300f).Named("Resume")
                    .OnClick(OnClickCloseButton)))
            .With(new PlainButton()).AddTo(Object);
        // The base class raises and lowers this animator's open flag.
        _animator = OpenAndClose(Object);
    }
}
