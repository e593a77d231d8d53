/*
 * A lobby button that shows the colony's running time and a red dot. Make builds the button and
 * fills the view's fields before attaching it; after that OnUpdate redraws the time and the dot
 * once per second.
 */
using UserData;
using static Quarnel.Kit;

namespace View.Lobby;

/// <summary>Tells in the lobby how long the colony has been working.</summary>
public sealed class ColonyButtonView : CustomButton
{
    private GameObject _redDotGo = null!;
    private Label _txtTime = null!;
    /// <summary>
    /// No real second is -1, so the first update draws.
    /// </summary>
    private long _shownSecond = -1;

    public static Piece Make(out ColonyButtonView view)
    {
        view = new ColonyButtonView();
        var button = SmallFeature(Icon("ui_colony", 44f), "colony", Number(20f).Color(Ink.Second).As(out view._txtTime));
        // Found by name inside the built button, so that child must stay called RedDot.
        view._redDotGo = button.Object.Find("RedDot")!;
        return button.With(view).Named("colonyButtonView").Hidden();
    }

    public void RefreshRedDot() => _redDotGo.SetActive(GameSystem.UserData.RedDot.IsRedDot(RedDotType.Colony));

    protected override Task OnAfterShow()
    {
        RefreshRedDot();
        return base.OnAfterShow();
    }

    protected override void OnUpdate()
    {
        var second = (long)Utility.GetTime();
        if (second == _shownSecond)
            return;

        var colony = GameSystem.UserData.Colony;
        (_shownSecond, _txtTime.Text) = (second, Utility.BeautyTime((int)colony.OriginData.PassedTime));
        // The check comes before the redraw, which reads the flag.
        colony.CheckRedDot();
        RefreshRedDot();
    }
}
