/*
 * Makes the lobby button for the daily gift of power. Refresh hides it once the event is no longer
 * open, and otherwise shows the gifts left and sets a countdown to the next day, when it runs
 * again. A click opens PopupPowerEvent with Refresh as its callback, so that taking the gift
 * updates the button, or shows a toast with the hour to come back.
 */
using UserData;
using static Quarnel.Kit;
using static Quarnel.LocalizationManager;

namespace View.Lobby;

/// <summary>Stands in the lobby until the last gift of power is taken.</summary>
public sealed class PowerEventButtonView : View
{
    private GameObject _redDotImage = null!;
    private Label _leftText = null!;
    private Countdown _countdown = null!;

    private PowerEventDataController Gifts => GameSystem.UserData.PowerEvent;

    public static Piece Make(out PowerEventButtonView view)
    {
        view = new PowerEventButtonView();
        var button = SmallFeature(Icon("ui_gift", 44f), "powerevent", Note().As(out view._leftText)).OnClick(view.OnClick);
        view._redDotImage = button.Object.Find("RedDot")!;
        return button.With(view).As(out view._countdown).Named("powerEventButtonView");
    }

    protected override Task OnAfterShow()
    {
        Refresh();
        return base.OnAfterShow();
    }

    private void Refresh()
    {
        // Returns before a countdown is set, so a closed event is not looked at again at the day's
        // turn.
        if (!Gifts.OpenEvent)
        {
            Hide().Forget();
            return;
        }
        // HasReward being false is the state in which a click opens the gift, so the dot shows
        // just then.
        _redDotImage.SetActive(!Gifts.HasReward);
        _leftText.Text = L("reselect_count", Gifts.LeftCount);
        _countdown.Set(Utility.GetTimeUntilNextDay().TotalSeconds, Refresh);
    }

    private void OnClick()
    {
        if (Gifts.HasReward)
        {
            GameSystem.Toast.SetToastMessage(L("toast_haseventpower", Utility.GetNextDayDateTime(1).Hour));
        }
        else if (GameSystem.Popup.GetOrSpawn<PopupPowerEvent>() is { } popup)
        {
            // Set before Show, so the popup has its listener by the time the player can collect.
            popup.SetCallback(Refresh);
            popup.Show().Forget();
        }
    }
}
