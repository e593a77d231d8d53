/*
 * Makes the lobby button that leads to PopupSpecialPack and shows the time left for the active
 * pack that ends first. RefreshTimeLeft does the work: it runs after the view is shown and again
 * whenever its countdown ends, so the button moves on to the next pack or switches itself off.
 */
using UserData;
using static Quarnel.Kit;

namespace View.Lobby;

/// <summary>Counts down in the lobby to the end of the pack that goes first. Without a pack it is off.</summary>
public sealed class SpecialPackButtonView : View
{
    private Label _timeLeftText = null!;
    private GameObject _redDotGo = null!;
    private Countdown _countdown = null!;

    public static Piece Make(out SpecialPackButtonView view)
    {
        view = new SpecialPackButtonView();
        var button = SmallFeature(Icon("ui_package", 44f), "specialpack", Note().Color(Ink.Caution).As(out view._timeLeftText));
        view._redDotGo = button.Object.Find("RedDot")!;
        return button.OnClick(view.OnClick).With(view).As(out view._countdown).Named("specialPackButtonView");
    }

    public void RefreshTimeLeft()
    {
        // The cast to a nullable number makes Min return null for an empty list, where a plain
        // double would throw.
        var end = GameSystem.UserData.TriggerPackage.ActiveTriggerPackageDataList.Min(static pack => (double?)pack.TimeUntil);
        Object.SetActive(end != null);
        if (end is not { } timeUntil)
            return;
        _redDotGo.SetActive(GameSystem.UserData.RedDot.IsRedDot(RedDotType.TriggerPackage));
        _timeLeftText.Text = Utility.TimeLeft(timeUntil);
        // When this pack's time is up the whole method runs again and picks the earliest end among
        // the packs then active.
        _countdown.Set(timeUntil - Utility.GetTime(), RefreshTimeLeft);
    }

    protected override Task OnAfterShow()
    {
        RefreshTimeLeft();
        return base.OnAfterShow();
    }

    private void OnClick()
    {
        GameSystem.Popup.GetOrSpawn<PopupSpecialPack>()?.Show().Forget();
        // Hidden here directly, since this view redraws the dot only in RefreshTimeLeft.
        _redDotGo.SetActive(false);
    }
}
