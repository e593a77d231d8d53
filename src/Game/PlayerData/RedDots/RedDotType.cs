namespace UserData;

/// <summary>The places of the lobby where news can wait.</summary>
public enum RedDotType
{
    Barracks,
    MatForge,
    Lab,
    Depot,
    Archive,
    Inventory,
    SupplyRequest,
    RiftInfiltration,
    TriggerPackage,
    Colony,
}
