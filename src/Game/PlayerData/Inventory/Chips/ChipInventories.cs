/*
 * Splits the chips into four inventories by the part of the body that they fit. Each has a data
 * type of its own and a controller that adds nothing but its part; the shared base class does the
 * work and moves chips whose table row names another part. InventorySystem keys the controllers by
 * part, so no two may name the same.
 */
namespace UserData.Chip;

public sealed class InventoryChipBrainUserData : InventoryUserData;

public sealed class InventoryChipBrainUserDataController : InventoryChipUserDataController<InventoryChipBrainUserData>
{
    public override CyberWareType CyberWareType => CyberWareType.Brain;
}

public sealed class InventoryChipOrganUserData : InventoryUserData;

public sealed class InventoryChipOrganUserDataController : InventoryChipUserDataController<InventoryChipOrganUserData>
{
    public override CyberWareType CyberWareType => CyberWareType.Organ;
}

public sealed class InventoryChipNeuroUserData : InventoryUserData;

public sealed class InventoryChipNeuroUserDataController : InventoryChipUserDataController<InventoryChipNeuroUserData>
{
    public override CyberWareType CyberWareType => CyberWareType.Neuro;
}

public sealed class InventoryChipBodyUserData : InventoryUserData;

public sealed class InventoryChipBodyUserDataController : InventoryChipUserDataController<InventoryChipBodyUserData>
{
    public override CyberWareType CyberWareType => CyberWareType.Body;
}
