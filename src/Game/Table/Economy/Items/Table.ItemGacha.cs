/*
 * Holds the gachas and draws from them. Initialize turns each row's Key into its GachaType, which
 * decides the group that GetItemGroup builds; until then it is the enum's first value.
 * GetItemTable then picks one of that group, and callers such as RewardDraw and MatForge hand out
 * the result in place of the gacha.
 */
namespace Quarnel.Generated;

public static partial class Table
{
    /// <summary>Items that turn into one thing of a group when they are handed out.</summary>
    public sealed partial class ItemGacha(TableRecord record) : TableClass<ItemGacha, int>
    {
        public override int __key__ => Id;

        public int Id { get; } = record.Int();
        public string Key { get; } = record.String();
        public string Icon { get; } = record.String();
        public int Value { get; } = record.Int();
        public int Grade { get; } = record.Int("0");
        public IReadOnlyList<ItemTag> Tag { get; } = record.Enums<ItemTag>();

        public static IReadOnlyDictionary<Gacha, ItemGacha> ItemMapByType { get; private set; } = new Dictionary<Gacha, ItemGacha>();

        public Gacha GachaType { get; private set; }

        /// <summary>Draws one of the group, each with the same chance.</summary>
        public Items GetItemTable()
        {
            // Can be empty in normal play, for instance when no weapon belongs to a troop that the
            // player has.
            var group = GetItemGroup();
            if (group.Count == 0)
                throw new InvalidOperationException($"ItemGacha {Id}: there is no {Key} to draw now");

            return group[Utility.GetRandomRange(0, group.Count)];
        }

        /// <summary>
        /// Parsing is case-sensitive and throws on a Key that doesn't fit; two rows of one type
        /// make ToDictionary throw.
        /// </summary>
        [TableInitializer]
        private static TableLog Initialize()
        {
            foreach (var gacha in Items)
                gacha.GachaType = Enum.Parse<Gacha>(gacha.Key);
            ItemMapByType = Items.ToDictionary(gacha => gacha.GachaType);
            return new TableLog();
        }
    }
}
