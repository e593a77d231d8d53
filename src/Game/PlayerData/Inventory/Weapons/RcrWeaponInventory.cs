/*
 * Prices a level of the rover's weapons and reports it to the missions; the inherited LevelUp
 * checks the spares first, then calls PayLevel, and reports only once that has paid.
 */
namespace UserData;

/// <summary>Both kinds of the rover's weapons level alike.</summary>
public abstract class RcrWeaponInventory<TData, TWeapon> : LevelledWeaponInventory<TData, TWeapon>
    where TData : InventoryUserData, new()
    where TWeapon : struct, Enum
{
    public int TotalLevel => _data.Items.Sum(stack => stack.Level);

    protected override string LastLevelTextKey => "item_max_level";

    protected override bool PayLevel(int level)
    {
        // The row is that of the level being left: going from 0 to 1 is priced by row 0.
        var step = Table.LevelRcrWeapon.ItemMap[level];
        return UserData.PayItem(Currency.Metal, step.MetalCost, Currency.Superconductor, step.SuperconductorCost);
    }

    protected override void ReportLevelUp(int itemId) => GameSystem.Mission.SetMission(MissionType.TotalRcrGearLevelUp, -1, 1);
}
