/*
 * Holds the layout and the daily clock shared by the popups that hand out power. A derived class
 * calls Build with its title key and its button, and overrides Refresh to fill the amount and the
 * count, which this class creates but leaves empty. OnBeforeShow calls Refresh, and a countdown
 * repeats it when the day changes.
 */
using static Quarnel.Kit;

namespace View.Lobby;

/// <summary>Hands out power, so many times a day.</summary>
public abstract class PowerPopup : CommonPopupView
{
    protected Label _powerCountText = null!;
    protected Label _endRewardTimeText = null!;

    private Label _nextRewardTimeText = null!;
    private Countdown _countdown = null!;

    /// <summary>
    /// To be called once from the derived Build(), before any Refresh, since it creates the labels
    /// and the countdown. The title key also gives the description: powershop leads to
    /// powershop_desc.
    /// </summary>
    protected void Build(string titleKey, Piece rewardButton)
    {
        Rect.Stretch();
        _countdown = Object.Add<Countdown>();
        Dim().OnClick(OnClickBackGround).AddTo(Object);
        Popup(titleKey, 820f,
            Row(
                Layers(
                    Picture("kit_glow").Color(Ink.Power.WithAlpha(0.4f)).Size(440f).On(Pin.Middle),
                    Picture("img_power_cells")).Size(300f, 240f),
                Column(
                    Row(Icon("item_power", 56f), Number(58f).Color(Ink.Power).As(out _powerCountText)),
                    Paragraph(titleKey + "_desc"),
                    Well(Icon("ui_clock", 26f), Body().As(out _nextRewardTimeText).Grow()).Height(44f)).Grow()).Gap(32f),
            Buttons(
                Heading().Color(Ink.Caution).As(out _endRewardTimeText).Grow(),
                rewardButton.Named("rewardButton")))
            .Closable(OnClickCloseButton).AddTo(Object);
    }

    protected override async Task OnBeforeShow()
    {
        await base.OnBeforeShow();
        // Refresh is virtual, so this fills the derived popup's amounts too.
        Refresh();
    }

    /// <summary>
    /// An override must call this base method, or the clock stays empty and no countdown runs.
    /// </summary>
    protected virtual void Refresh()
    {
        var left = Utility.GetTimeUntilNextDay();
        _nextRewardTimeText.Text = ItemHelper.GetTimeLeftText(left, "reset_timeleft");
        // Calls the derived override again at the day's turn, so new daily counts appear while the
        // popup is open.
        _countdown.Set(left.TotalSeconds, Refresh);
    }
}
