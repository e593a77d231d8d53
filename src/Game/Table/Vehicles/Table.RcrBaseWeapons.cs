/*
 * Ties each of the rover's own weapons to the level that unlocks it, and finds a row by item or by
 * level.
 */
namespace Quarnel.Generated;

public static partial class Table
{
    /// <summary>The rover levels at which its own weapons are unlocked.</summary>
    public sealed class RcrBaseWeapons(TableRecord record) : TableClass<RcrBaseWeapons, RcrBaseWeapon>
    {
        public override RcrBaseWeapon __key__ => Id;

        public RcrBaseWeapon Id { get; } = record.Enum<RcrBaseWeapon>();
        public int UnlockLevel { get; } = record.Int();

        /// <summary>
        /// The item's Key must spell a RcrBaseWeapon name, otherwise Enum.Parse throws. A valid
        /// weapon without a row here gives null.
        /// </summary>
        public static RcrBaseWeapons? GetWeaponDataByItemId(int itemId) =>
            ItemMap.GetValueOrDefault(Enum.Parse<RcrBaseWeapon>(Table.Items.ItemMap[itemId].Key));

        /// <summary>The weapon that this level unlocks.</summary>
        public static RcrBaseWeapons? GetUnlockBaseWeaponData(int level) => Items.FirstOrDefault(row => row.UnlockLevel == level);

        /// <summary>
        /// The unlock level itself counts: with UnlockLevel 5, level 4 is false and level 5 is
        /// true.
        /// </summary>
        public bool IsUnlockBaseWeapon(int level) => level >= UnlockLevel;
    }
}
