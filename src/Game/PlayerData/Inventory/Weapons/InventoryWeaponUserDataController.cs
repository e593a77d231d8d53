/*
 * Keeps the troops' weapons and joins each stack with its row in Table.Weapons. Stacks drops ids
 * that the item table doesn't know, and UsableStacks narrows that to weapons whose owner has
 * reached UnlockLevel; the battle pool and the level total read from the latter. The overrides
 * plug into the base class: CanLevelUp adds a check of its own, while PayLevel, ReportLevelUp and
 * LightRedDot supply the payment, the missions and the red dot.
 */
namespace UserData;

public sealed class InventoryWeaponUserData : InventoryUserData;

/// <summary>The troops' weapons.</summary>
public sealed class InventoryWeaponUserDataController : LevelledWeaponInventory<InventoryWeaponUserData, Weapon>
{
    public override ItemType ItemType => ItemType.Weapon;

    protected override string LastLevelTextKey => "item_max_step";

    /// <summary>Without those that the tables no longer know.</summary>
    private IEnumerable<(InventoryItem Stack, Table.Weapons Weapon)> Stacks => _data.Items
        .Where(stack => Table.Items.ItemMap.ContainsKey(stack.Id))
        .Select(stack => (stack, Table.Weapons.GetWeaponDataByItemId(stack.Id)));

    /// <summary>
    /// A troop that the player doesn't have gives null, and null &gt;= a number is false, so its
    /// weapons are left out.
    /// </summary>
    private IEnumerable<(InventoryItem Stack, Table.Weapons Weapon)> UsableStacks
        => Stacks.Where(held => FindOwnerLevel(held.Weapon) >= held.Weapon.UnlockLevel);

    public override bool CanLevelUp(InventoryItem item)
    {
        var weapon = Table.Weapons.GetWeaponDataByItemId(item.Id);
        // Unlike in UsableStacks, a missing troop doesn't stop this: the unlock level counts only
        // once the troop is there.
        return base.CanLevelUp(item) && (FindOwnerLevel(weapon) is not { } level || level >= weapon.UnlockLevel);
    }

    /// <summary>Of the weapons that can be used, with levels counted from 1.</summary>
    /// <param name="troopId">Below 1: of all troops.</param>
    /// <param name="weaponType">None: of all types.</param>
    public int GetTotalLevel(int troopId, WeaponType weaponType) => UsableStacks
        .Where(held => troopId < 1 || held.Weapon.CanEquipTroop(troopId))
        .Where(held => weaponType == WeaponType.None || held.Weapon.Type == weaponType)
        .Sum(held => held.Stack.Level + 1);

    /// <summary>
    /// Weapons that the troop can't use yet are among them, since this reads Stacks.
    /// </summary>
    public List<InventoryItem> GetInventoryItemByTroopId(int troopId)
        => [.. Stacks.Where(held => held.Weapon.CanEquipTroopId == troopId).Select(held => held.Stack.Copy())];

    /// <summary>The weapons that a battle may use.</summary>
    public List<WeaponInfo> GetInGameWeaponPool()
        => [.. UsableStacks.Select(held => new WeaponInfo { Id = held.Weapon.Id, Level = held.Stack.Level })];

    protected override bool PayLevel(int level)
    {
        // A level without a row throws here, before anything is paid.
        var step = Table.LevelWeapon.ItemMap[level];
        return UserData.PayItem(step.LevelUpCostType, step.LevelUpCost);
    }

    protected override void ReportLevelUp(int itemId)
    {
        GameSystem.Mission.SetMission(MissionType.TotalLevelOfOwnedWeapons, GetTroopId(itemId), 1);
        GameSystem.Mission.SetMission(MissionType.PrimaryWeaponLevel, GetTroopId(itemId), 1);
    }

    protected override void LightRedDot(int itemId)
        => RedDot.AddRedDot(RedDotType.Barracks, RedDatStringKey.Barracks_WeaponLevelUp, $"{GetTroopId(itemId)}");

    private static int GetTroopId(int itemId) => Table.Weapons.GetWeaponDataByItemId(itemId).CanEquipTroopId;

    /// <summary>Null when the player doesn't have the troop.</summary>
    private int? FindOwnerLevel(Table.Weapons weapon)
        => UserData.Troops.TroopDataList.FirstOrDefault(troop => troop.TroopId == weapon.CanEquipTroopId)?.Level;
}
