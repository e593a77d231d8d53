namespace Quarnel;

/// <summary>Parts of the game that open on the way. A part is open while the player holds its item.</summary>
public enum Unlock
{
    MainWorld,
    MatForge,
    Lab,
    SupplyShop,
    FastForward,
    WorkShop,
    Colony,
    Depot,
    FastForward_2,
    AdSkip,
    Archive,
    Rift_Infiltration,
}
