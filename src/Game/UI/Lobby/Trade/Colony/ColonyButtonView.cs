using UserData;
using static Quarnel.Kit;

namespace View.Lobby;

/// <summary>Tells in the lobby how long the colony has been working.</summary>
public sealed class ColonyButtonView : CustomButton
{
    private GameObject _redDotGo = null!;
    private Label _txtTime = null!;
    private int _shownSeconds = -1;

    public static Piece Make(out ColonyButtonView view)
    {
        view = new ColonyButtonView();
        var button = SmallFeature(Icon("ui_colony", 44f), "colony", Number(20f).Color(Ink.Second).As(out view._txtTime));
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
        var colony = GameSystem.UserData.Colony;
        var seconds = (int)colony.OriginData.PassedTime;
        if (seconds == _shownSeconds)
            return;
        (_shownSeconds, _txtTime.Text) = (seconds, Utility.BeautyTime(seconds));
        colony.CheckRedDot();
        RefreshRedDot();
    }
}
