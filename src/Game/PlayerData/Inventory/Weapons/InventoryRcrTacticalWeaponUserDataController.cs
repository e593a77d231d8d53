/*
 * Ties the shared rover weapon inventory to items of type RcrTacticalWeapon. Its level-up red dot
 * is one key for the whole inventory, so LightRedDot ignores the item id.
 */
namespace UserData;

public sealed class InventoryRcrTacticalWeaponUserData : InventoryUserData;

/// <summary>What the rover can call.</summary>
public sealed class InventoryRcrTacticalWeaponUserDataController : RcrWeaponInventory<InventoryRcrTacticalWeaponUserData, RcrTacticalWeapon>
{
    public override ItemType ItemType => ItemType.RcrTacticalWeapon;

    protected override void LightRedDot(int itemId) => RedDot.AddRedDot(RedDotType.Depot, RedDatStringKey.Depot_LevelUpRcrTacticalWeapon);
}
