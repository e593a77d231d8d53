namespace Quarnel;

/// <summary>Events of the game-system bus. The comments name their arguments; the others have none.</summary>
public enum GameSystemEventType
{
    None = 0,

    /// <summary>The item type and the item's table id.</summary>
    InventoryUserDataUpdated = 1,
    RcrUserDataUpdated = 2,
    DefenseWorldDataUpdated = 3,
    MainWorldChanged = 4,
    RedDotUpdated = 5,
    StrategicTargetUpdated = 6,
    TroopsUserDataUpdated = 7,

    /// <summary>The type of the cyberware that got the chip.</summary>
    TroopEquipChip = 8,

    /// <summary>The object on whose behalf the screen shows.</summary>
    ShowWaitingScreen = 9,

    /// <summary>The object that showed it.</summary>
    HideWaitingScreen = 10,
    LocalDataChanged = 11,
    NetDataUpdated = 12,

    /// <summary>The table id of an actor that is met for the first time.</summary>
    ObservedActor = 13,

    /// <summary>True when a popup was open, whether or not it agreed to close.</summary>
    BackButtonClicked = 14,

    /// <summary>Hides the waiting screen, whoever holds it.</summary>
    ClearWaitingScreen = 16,
}
