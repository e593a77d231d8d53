namespace Quarnel;

/// <summary>Events of the lobby bus. The comments name their arguments; the others have none.</summary>
public enum LobbyEventType
{
    None = 0,

    /// <summary>The popup that is about to cover the lobby.</summary>
    HideMainUi = 1,

    /// <summary>The popup that closed.</summary>
    ShowMainUi = 2,
    ProfileUpdated = 3,

    /// <summary>The id of the item whose unlocking was shown.</summary>
    EndOfUnlockItemReveal = 4,
    ShowHintBoxStrategicTarget = 5,
    HideHintBoxStrategicTarget = 6,
    LabUpdated = 7,

    /// <summary>The technology that was learned; nothing after a workshop reward.</summary>
    ShopWorkshopDataUpdated = 8,

    /// <summary>The place on the map that was raided, not the number of the region that stood there.</summary>
    RaidUse = 9,

    /// <summary>The merged item.</summary>
    MatMerged = 10,
    MatForgeDataUpdated = 11,
    EndOfRewardPopup = 12,
    TriggerPackageDataUpdated = 13,
}
