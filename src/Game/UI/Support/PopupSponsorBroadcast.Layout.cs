/*
 * Builds the broadcast's screen: the speaker with his name tag, the ware and two lines of text
 * beside him, and a row with countdown, progress bar and leave button. OnBeforeShow fills the
 * fields for the chosen spot, then ShowProgress moves the bar, the countdown and the punch line as
 * time passes.
 */
using static Quarnel.Kit;

namespace View;

[Template]
public partial class PopupSponsorBroadcast
{
    private readonly Portrait _speaker = new();

    private Label _speakerName = null!;
    private Image _ware = null!;
    private Label _line = null!;
    private Label _punchLine = null!;
    /// <summary>
    /// The punch line has a group of its own, so that ShowProgress can fade it in through Alpha
    /// without touching the opening line.
    /// </summary>
    private ElementGroup _punchLineGroup = null!;
    private Gauge _progress = null!;
    private Label _countdown = null!;

    protected override void Build()
    {
        Rect.Stretch();
        _isPopupClose = false; // a slip must not cost the reward
        Dim(0.82f).AddTo(Object);
        Popup("sponsor_title", 1240f,
            Well(
                Row(
                    Layers(
                        Picture("kit_glow").Color(Ink.Rift with { A = 0.55f }).Size(520f).On(Pin.Middle),
                        Figure(_speaker),
                        Tag(Heading().As(out _speakerName)).Fit().At(Pin.Bottom)).Size(440f, 500f),
                    Column(
                        Row(Icon(148f).As(out _ware)),
                        Title().Wrapped().As(out _line),
                        Column(Headline().Wrapped().Color(Ink.Caution).As(out _punchLine)).As(out _punchLineGroup))
                        .Gap(20f).Grow()).Gap(32f)).Padding(24f, 8f, 40f, 20f),
            Row(
                Icon("ui_ad").Color(Ink.Rift),
                Column(Body().As(out _countdown), Gauge("violet").As(out _progress)).Gap(4f).Grow(),
                SteelButton("sponsor_leave").OnClick(OnClickCloseButton)).Gap(24f).Padding(0f, 8f, 0f, 0f)).Light(Ink.Rift).AddTo(Object);
    }
}
