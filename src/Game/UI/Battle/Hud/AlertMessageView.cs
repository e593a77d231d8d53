using static Quarnel.Kit;

namespace View;

/// <summary>Warns of an enemy, or of the rover's state, that needs the player's whole attention.</summary>
public sealed class AlertMessageView : InGamePopupView
{
    private Label _titleText = null!;
    private string _titleString = "";

    /// <summary>It stands below the banner of the wave that brings the enemy.</summary>
    /// <param name="titleString">Its text may name what the event carries.</param>
    /// <param name="sound">None where the event comes with its own.</param>
    public static Piece Make(InGameEventType opensOn, string titleString = "monster_alert_title", float seconds = 3f, string? sound = null)
    {
        var view = new AlertMessageView { _titleString = titleString, _closeDelay = seconds, _sound = sound };
        var banner = DangerBanner(Title().As(out view._titleText)).AtLeast(460f);
        return view.BuildBanner(banner, opensOn, InGameEventType.BeforeClearStage, 296f);
    }

    protected override void OnOpen(object[] args)
    {
        _titleText.Text = LocalizationManager.L(_titleString, args);
        base.OnOpen(args);
    }

    protected override void HandleEvent(InGameEventType type, object[] args)
    {
        // All warnings have one place: the newer takes it.
        if (IsWarning(type) && type != openInGameEventType)
            OnClose();
        else
            base.HandleEvent(type, args);
    }

    private static bool IsWarning(InGameEventType type) => type
        is InGameEventType.HighDangerSpawned or InGameEventType.DisasterSpawned or InGameEventType.RCRLowHp
        or InGameEventType.EnemiesEnraged;
}
