using static Quarnel.Kit;

namespace View;

public partial class InGamePopupView
{
    private const float SlideDistance = 40f;

    /// <summary>At the last kill: when the stage is cleared away, the screen is black.</summary>
    public static Piece MakeStageClear()
        => new InGamePopupView { _sound = "stage_won" }.BuildBanner(
            TagBanner(Title("stage_clear_title"), isGood: true), InGameEventType.BeforeClearStage, InGameEventType.ClearStage);

    /// <param name="below">How far below the screen's upper edge its middle stands.</param>
    protected Piece BuildBanner(Piece banner, InGameEventType opensOn, InGameEventType closesOn, float below = 190f)
    {
        (openInGameEventType, closeInGameEventType) = (opensOn, closesOn);
        var rect = banner.On(Pin.Middle).Object.Rect;
        _animator = OpenAndClose(banner.Object, open => rect.AnchoredPosition = new Vector2((open - 1f) * SlideDistance, 0f));
        return Layers(banner).Size(0f).Untouchable().On(Pin.Top, 0f, -below).With(this);
    }
}
