/*
 * Merges the rows of the item file with chips, mats, gachas, boxes and shop goods into one set of
 * items. Initialize builds three lookups from the merged list: by id, by key with type, and by
 * type. All other lookups here read these, so they find nothing before it has run. An item made
 * from another table keeps that row's id, which is how callers get from an item back to its
 * details, such as the contents of a box.
 */
namespace Quarnel.Generated;

public static partial class Table
{
    /// <summary>
    /// Everything that can be owned, received or paid. The file holds the plain items; chips, mats, gachas, boxes and
    /// shop goods join it from tables of their own: <see cref="ItemMap"/> knows them all.
    /// </summary>
    public sealed partial class Items(TableRecord record) : TableClass<Items, int>
    {
        /// <summary>
        /// These three hold the same item objects and are replaced together in Initialize; an item
        /// put into one alone would be missing from the others.
        /// </summary>
        private static Dictionary<int, Items> _itemMap = [];
        private static Dictionary<string, Items> _itemKeyMap = [];
        private static Dictionary<ItemType, List<Items>> _itemTypeMap = [];

        public override int __key__ => Id;

        public int Id { get; private init; } = record.Int();
        public string Key { get; private init; } = record.String();
        public int Oder { get; private init; } = record.Int("0");
        public ItemType Type { get; private init; } = record.Enum<ItemType>();
        public string Icon { get; private init; } = record.String();
        public int Grade { get; private init; } = record.Int("0");
        public int MaxCount { get; private init; } = record.Int("99999999");
        public IReadOnlyList<ItemTag> Tag { get; private init; } = record.Enums<ItemTag>();

        /// <summary>
        /// Hides the inherited map so that callers get the merged items. The inherited Items list
        /// still has the file's own rows only.
        /// </summary>
        public static new IReadOnlyDictionary<int, Items> ItemMap => _itemMap;

        public string NameKey => Key.ToLowerInvariant();

        /// <summary>What lies on the battlefield in its place.</summary>
        public string Prefab => "field_item_" + NameKey;

        public string IconNameBig => Icon + "_big";

        /// <summary>
        /// The second argument comes first in the result. Initialize passes type, then key, so the
        /// gacha Shard is stored as "Shard_Gacha", just what GetItem builds from Gacha.Shard.
        /// Changing the order in one place breaks the lookup.
        /// </summary>
        public static string GetKeyMap(string key, string itemType) => itemType + "_" + key;

        /// <summary>All items of a kind, in the order of the tables.</summary>
        public static IReadOnlyList<Items> GetItemTypeToItemList(ItemType type) => _itemTypeMap.GetValueOrDefault(type) ?? [];

        /// <summary>The item that stands for a currency, a weapon or the like; null when none does.</summary>
        public static Items? GetItem<T>(T value) where T : notnull => _itemKeyMap.GetValueOrDefault($"{value}_{typeof(T).Name}");

        /// <summary>What the item stands for, or the default.</summary>
        public T GetType<T>(T defaultValue) where T : struct, Enum => Enum.TryParse<T>(Key, out var value) ? value : defaultValue;

        /// <summary>
        /// Goes by Key alone and doesn't check Type; null when the key can't be read as a Currency.
        /// </summary>
        public Currency? GetCurrency() => Enum.TryParse<Currency>(Key, out var currency) ? currency : null;

        public bool ContainsTag(ItemTag tag) => Tag.Contains(tag);

        /// <summary>
        /// For tags that come as text; unlike the parsing of keys, it ignores case.
        /// </summary>
        public bool ContainsTag(string tag) => Tag.Any(own => own.ToString().Equals(tag, StringComparison.OrdinalIgnoreCase));

        /// <summary>
        /// Chips are named by id from a table of their own, all others by their lower-case key.
        /// </summary>
        public string GetName() => Type == ItemType.UpgradeChip ? StringUpgradeChip.GetName(Id) : LocalizationManager.L(NameKey);

        [TableInitializer]
        private static TableLog Initialize()
        {
            // Reads the rows of five other tables, so those must be loaded by now.
            var items = Items.Concat(GetItemsOfOtherTables()).ToList();
            // Throws on a repeated id, so ids must be unique across all six tables.
            _itemMap = items.ToDictionary(item => item.Id);
            // The same Key may occur under different types, but not twice under one.
            _itemKeyMap = items.ToDictionary(item => GetKeyMap(item.Type.ToString(), item.Key));
            // Grouping keeps the order: the file's rows first, then chips, mats, gachas, boxes and
            // goods.
            _itemTypeMap = items.GroupBy(item => item.Type).ToDictionary(type => type.Key, type => type.ToList());
            return new TableLog();
        }

        /// <summary>
        /// Troop-specific items find their actor through a tag named like its NameKey. A playable
        /// actor without one is only logged, and loading goes on.
        /// </summary>
        [TableValidator]
        private static TableLog Validator()
        {
            foreach (var actor in Actors.Items.Where(actor => actor.isPlayable && ItemHelper.GetActorIdToItemTag(actor) == ItemTag.None))
                Log.Error($"Actor {actor.Name} is not have item tag.");
            return new TableLog();
        }

        /// <summary>
        /// The property initialisers run on the empty record first, then the values listed here
        /// replace theirs. A property that isn't listed keeps what the empty record gives, so a new
        /// column must be added to each block that needs it.
        /// </summary>
        private static IEnumerable<Items> GetItemsOfOtherTables()
        {
            foreach (var chip in ItemUpgradeChips.Items)
            {
                // The part's name must also be an ItemTag, or Enum.Parse throws and the items
                // aren't built.
                yield return new Items(TableRecord.Empty)
                {
                    Id = chip.Id,
                    Key = chip.Key,
                    Type = ItemType.UpgradeChip,
                    Icon = chip.IconChipName,
                    Grade = (int)chip.Grade,
                    Oder = chip.Id,
                    MaxCount = 1,
                    Tag = [Enum.Parse<ItemTag>(chip.Part.ToString())],
                };
            }

            foreach (var mat in ItemMat.Items)
                yield return new Items(TableRecord.Empty)
                {
                    Id = mat.Id,
                    Key = mat.Key,
                    Type = ItemType.Mat,
                    Icon = mat.Icon,
                    Grade = (int)mat.Grade,
                    Oder = mat.Id,
                };

            // Only what an item shows is copied. Whoever meets the type Gacha looks up ItemGacha
            // by the same id to draw.
            foreach (var gacha in ItemGacha.Items)
                yield return new Items(TableRecord.Empty)
                {
                    Id = gacha.Id,
                    Key = gacha.Key,
                    Type = ItemType.Gacha,
                    Icon = gacha.Icon,
                    Grade = gacha.Grade,
                };

            foreach (var box in ItemBox.Items)
                yield return new Items(TableRecord.Empty) { Id = box.Id, Key = box.Key, Type = ItemType.Box, Icon = box.Icon };

            foreach (var good in ItemShop.Items)
                yield return new Items(TableRecord.Empty)
                {
                    Id = good.Id,
                    Key = good.Key,
                    Type = ItemType.Shop,
                    Icon = good.Icon,
                    Grade = good.Grade,
                    Tag = good.Tag,
                };
        }
    }
}
