/*
 * Builds the popup's elements and fills the fields that the Refresh methods write to. The controls
 * for the advertisement and for the price are both created here in one row, and ShowOffer then
 * leaves only one pair active.
 */
using static Quarnel.Kit;

namespace View.Lobby;

[Template]
public partial class PopupAccel
{
    private CommonFramePriceView _framePriceView = null!;
    private Label _nameText = null!;
    private Label _timeLeftText = null!;
    private Label _descText = null!;
    private Label _adsCountText = null!;
    private Gauge _fillImage = null!;
    private CustomButton _accelAdsButton = null!;
    private CustomButton _accelButton = null!;
    private Countdown _coRefreshView = null!;

    protected override void Build()
    {
        Rect.Stretch();
        // Lives on the popup's own object, and ShowTimer stops and restarts this one instance for
        // whatever timer is shown.
        _coRefreshView = Object.Add<Countdown>();
        // Added before the popup, so it lies behind it and catches the clicks beside it.
        Dim().OnClick(OnClickBackGround).AddTo(Object);
        Popup("accel_title", 760f,
            Row(Heading().As(out _nameText).Grow(), Icon("ui_clock", 30f).Color(Ink.Caution),
                Heading().Color(Ink.Caution).As(out _timeLeftText)),
            Gauge("amber").As(out _fillImage),
            Paragraph().As(out _descText),
            Buttons(
                Child<CommonFramePriceView>().As(out _framePriceView),
                Note().As(out _adsCountText),
                Filler(),
                VioletButton(Icon("ui_ad", 32f), "accel_title").As(out _accelAdsButton),
                GreenButton("accel_title").As(out _accelButton)))
            .Closable(OnClickCloseButton, "Cancel").AddTo(Object);
    }
}
