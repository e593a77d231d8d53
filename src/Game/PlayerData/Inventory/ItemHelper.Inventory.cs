using UserData;

namespace Quarnel;

public static partial class ItemHelper
{
    /// <summary>The spare copies that a weapon's next level takes; negative when there is none.</summary>
    public static int GetWeaponMaxCount(InventoryItem item) => item.ItemTable.Type switch
    {
        ItemType.Weapon => Table.LevelWeapon.ItemMap.GetValueOrDefault(item.Level)?.LevelUpCount,
        ItemType.RcrTacticalWeapon or ItemType.RcrBaseWeapon => Table.LevelRcrWeapon.ItemMap.GetValueOrDefault(item.Level)?.LevelUpCount,
        _ => null,
    } ?? -1;

    /// <summary>A new entry with a unique id of its own.</summary>
    public static InventoryItem ToInventoryItem(this ItemData item) => new(item.Id, item.Count, item.Level);
}
