using static Quarnel.Kit;

namespace View;

/// <summary>Warns of an enemy, or of the rover's state, that needs the player's whole attention.</summary>
public sealed class AlertMessageView : InGamePopupView
{
    /// <summary>It stands below the banner of the wave that brings the enemy.</summary>
    public static Piece Make(InGameEventType opensOn, string titleString = "monster_alert_title")
        => new AlertMessageView()
            .BuildBanner(DangerBanner(Title(titleString)).AtLeast(460f), opensOn, InGameEventType.BeforeClearStage, 296f);

    protected override void HandleEvent(InGameEventType type, object[] args)
    {
        // All warnings have one place: the newer takes it.
        if (type is InGameEventType.HighDangerSpawned or InGameEventType.DisasterSpawned or InGameEventType.RCRLowHp
            && type != openInGameEventType)
            OnClose();
        else
            base.HandleEvent(type, args);
    }
}
