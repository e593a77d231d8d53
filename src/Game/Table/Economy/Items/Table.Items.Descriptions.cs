/*
 * Finds the description of an item, going from the most special text to the plainest. GetDesc
 * tries the pending notice, then the shared text of TryGetTypeDesc, then a chip's title, then the
 * item's own text, and ends with its name. The private finders go the other way round from a
 * currency to the row that costs it, and give null when there is none, which lets GetDesc go on to
 * the next step.
 */
namespace Quarnel.Generated;

public static partial class Table
{
    public sealed partial class Items
    {
        /// <summary>An item without a description of its own shows its name.</summary>
        public string GetDesc()
        {
            if (ContainsTag(ItemTag.UpdatePending))
                return LocalizationManager.L("update_pending"); // it can be won all the same
            if (TryGetTypeDesc(out var desc))
                return desc;
            if (Type == ItemType.UpgradeChip)
                return ItemUpgradeChips.ItemMap[Id].GetTitle(); // its values are rolled when it is given

            // HasL is asked first so that a missing text leads to the name.
            var key = NameKey + "_desc";
            return LocalizationManager.HasL(key) ? LocalizationManager.L(key) : GetName();
        }

        /// <summary>Items that are for something else share a text which names it: "Shards of {0}".</summary>
        public bool TryGetTypeDesc(out string desc)
        {
            // The first fitting arm wins, so a currency with several of these tags is described by
            // the topmost. A missing row only leaves the name null, but Enum.Parse throws when Key
            // is no member of the enum.
            var (textKey, name) = Type switch
            {
                ItemType.RcrBaseWeapon or ItemType.RcrTacticalWeapon =>
                    ("item_sep_rcrweapon_desc", RcrWeapons.ItemMap.GetValueOrDefault(Key)?.Name),
                ItemType.Weapon => ("item_sep_weaponplan_desc", Weapons.ItemMap.GetValueOrDefault(Enum.Parse<Weapon>(Key))?.Name),
                ItemType.Currency when ContainsTag(ItemTag.Sample) =>
                    ("item_sep_sample_desc", FindMutationGroup(Enum.Parse<Currency>(Key))),
                ItemType.Currency when ContainsTag(ItemTag.TroopShard) => ("item_sep_shard_desc", FindTroop(Enum.Parse<Currency>(Key))),
                ItemType.Currency when ContainsTag(ItemTag.BodyData) => ("item_sep_bodydata_desc", FindPart(Enum.Parse<Currency>(Key))),
                _ => ("", null),
            };
            // Without a name there is no text with a gap in it: desc stays empty and the result is
            // false.
            desc = string.IsNullOrEmpty(name) ? "" : LocalizationManager.L(textKey, name);
            return desc.Length > 0;
        }

        private static string? FindMutationGroup(Currency sample) =>
            CostLab.Items.FirstOrDefault(group => group.CostSampleType == sample) is { } group
                ? LocalizationManager.L(group.Type.ToString().ToLowerInvariant())
                : null;

        /// <summary>
        /// Several troops with the same cost would give the first in table order.
        /// </summary>
        private static string? FindTroop(Currency shard) =>
            Troops.Items.FirstOrDefault(troop => troop.UpgradeCostType == shard) is { } troop
                ? LocalizationManager.L(troop.NameKey.ToLowerInvariant())
                : null;

        private static string? FindPart(Currency bodyData) =>
            CyberWare.Items.FirstOrDefault(part => part.CostType == bodyData) is { } part ? LocalizationManager.L(part.NameKey) : null;
    }
}
