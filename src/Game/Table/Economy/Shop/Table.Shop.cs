/*
 * Describes what the shop sells and works out what each slot offers. ItemShop rows are goods,
 * ShopInfo rows are slots that point to goods by id, and ShopInApp rows are packages found by
 * kind. The initializers group the rows and turn text into ids and item lists; before they have
 * run the groups are empty and a slot can't draw. ShopInfo.GetItemShop joins slots and goods only
 * at the draw, so the goods must be loaded by then, but it doesn't matter which of the two tables
 * is initialized first.
 */
using System.Globalization;

namespace Quarnel.Generated;

public static partial class Table
{
    /// <summary>
    /// TriggerPackage is 5 and stands after End, which is 4, so End is no upper bound for the
    /// kinds.
    /// </summary>
    public enum InAppType { None = -1, SupplyPackage, RookiePackage, Premium, Essence, End, TriggerPackage }

    public enum InAppActiveType { None = -1, InAppBuy, TroopLevel, End }

    /// <summary>Goods of the shop.</summary>
    public sealed class ItemShop(TableRecord record) : TableClass<ItemShop, int>
    {
        public override int __key__ => Id;

        public int Id { get; } = record.Int();
        public string NameKey { get; } = record.String();
        public ShopType ShopType { get; } = record.Enum<ShopType>();
        public string Icon { get; } = record.String();
        public int Grade { get; } = record.Int("0");
        public int BuyItemId { get; } = record.Int();
        public int BuyItemCount { get; } = record.Int("1");
        public Currency CostType { get; } = record.Enum<Currency>();
        public int CostCount { get; } = record.Int();
        /// <summary>
        /// Weight of all goods that give the same item, taken together. GetItemShop reads it from
        /// the first of them in the slot's list and ignores the others'.
        /// </summary>
        public float CategoryRatio { get; } = record.Float("100");
        /// <summary>
        /// Weight among the goods that give the same item, used once that item has been drawn.
        /// </summary>
        public float Ratio { get; } = record.Float("100");
        public IReadOnlyList<ItemTag> Tag { get; } = record.Enums<ItemTag>();

        /// <summary>
        /// Only types with at least one good have an entry, so indexing with another type throws.
        /// Goods keep their table order.
        /// </summary>
        public static IReadOnlyDictionary<ShopType, IReadOnlyList<ItemShop>> ItemShopByShopType { get; private set; } =
            new Dictionary<ShopType, IReadOnlyList<ItemShop>>();

        /// <summary>
        /// Written with the invariant culture, so the text doesn't change with the player's
        /// regional settings.
        /// </summary>
        public string Key => Id.ToString(CultureInfo.InvariantCulture);

        public string IconNameBig => Icon + "_big";

        [TableInitializer]
        private static TableLog Initialize()
        {
            ItemShopByShopType = Items.GroupBy(good => good.ShopType)
                .ToDictionary(page => page.Key, page => (IReadOnlyList<ItemShop>)[.. page]);
            return new TableLog();
        }
    }

    /// <summary>Slots of the shop. Each offers one of its goods at a time.</summary>
    public sealed class ShopInfo(TableRecord record) : TableClass<ShopInfo, int>
    {
        public override int __key__ => Id;

        public int Id { get; } = record.Int();
        public ShopType GroupType { get; } = record.Enum<ShopType>();

        /// <summary>For each world its goods, separated by commas.</summary>
        public IReadOnlyList<string> ShopTableIds { get; } = record.Strings();
        public LimitType LimitType { get; } = record.Enum<LimitType>();

        /// <summary>Purchases until the limit resets; below 1 there is none.</summary>
        public int LimitCount { get; } = record.Int("-1");

        public static IReadOnlyDictionary<ShopType, IReadOnlyList<ShopInfo>> ShopInfoByGroup { get; private set; } =
            new Dictionary<ShopType, IReadOnlyList<ShopInfo>>();

        /// <summary>
        /// ShopTableIds in parsed form: one array of good ids for each world, in the same order.
        /// </summary>
        public int[][] ShopTableIdContainer { get; private set; } = [];

        /// <summary>
        /// Null for EnterInGame as well as for None, so null doesn't mean that purchases are
        /// unlimited.
        /// </summary>
        public string? LimitBuyNameKey => LimitType == LimitType.Day ? "dailysinglebuy" : null;

        /// <summary>Draws what the slot offers. Goods that give the same share one chance.</summary>
        /// <param name="worldIndex">0 for the first world. Worlds that aren't listed have the goods of the last.</param>
        public ItemShop GetItemShop(int worldIndex)
        {
            // An index outside the list, a negative one too, falls back to the last world: with
            // two worlds, 5 and -1 both give entry 1. A slot without worlds has no last entry and
            // throws.
            var ids = worldIndex >= 0 && worldIndex < ShopTableIdContainer.Length ? ShopTableIdContainer[worldIndex] : ShopTableIdContainer[^1];
            // Gathers the goods by the item they give. An id listed twice puts its good in twice,
            // and its Ratio then counts twice.
            var kinds = ids.Select(static id => ItemShop.ItemMap[id]).GroupBy(good => good.BuyItemId).Select(kind => kind.ToList()).ToList();
            // Drawing the item first keeps it from gaining weight through its number of goods. If
            // A and B give item 5 and C gives item 7, all with CategoryRatio 100, the weights are
            // [100, 100] and not [100, 100, 100].
            var goods = kinds[Utility.GetRandomIndexByRatio([.. kinds.Select(kind => kind[0].CategoryRatio)])];
            return goods[Utility.GetRandomIndexByRatio([.. goods.Select(good => good.Ratio)])];
        }

        /// <summary>
        /// Ids are parsed once here and not at each draw, so malformed text fails during
        /// initialization. Whether an id has a good isn't checked until GetItemShop looks it up,
        /// which throws if there is none.
        /// </summary>
        [TableInitializer]
        private static TableLog Initialize()
        {
            foreach (var slot in Items)
                slot.ShopTableIdContainer = [.. slot.ShopTableIds.Select(ParseIds)];
            ShopInfoByGroup = Items.GroupBy(slot => slot.GroupType)
                .ToDictionary(page => page.Key, page => (IReadOnlyList<ShopInfo>)[.. page]);
            return new TableLog();
        }

        /// <summary>
        /// "3, 4" gives [3, 4], since int.Parse accepts blanks around a number. An empty text or a
        /// trailing comma leaves an empty part, which throws a FormatException.
        /// </summary>
        private static int[] ParseIds(string text) => [.. text.Split(',').Select(id => int.Parse(id, CultureInfo.InvariantCulture))];
    }

    /// <summary>Packages that open when a troop reaches a level, and the like.</summary>
    public sealed class ShopInApp(TableRecord record) : TableClass<ShopInApp, string>
    {
        /// <summary>
        /// A lookup yields an empty sequence for a kind without packages, where a dictionary would
        /// throw, so GetInAppList can return an empty list without a check.
        /// </summary>
        private static ILookup<InAppType, ShopInApp> _inAppTypeMap = Array.Empty<ShopInApp>().ToLookup(package => package.InAppType);

        public override string __key__ => Id;

        public string Id { get; } = record.String();
        public string NameKey { get; } = record.String();
        public IReadOnlyList<string> ProductTextKey_1 { get; } = record.Strings();
        public IReadOnlyList<string> ProductTextKey_2 { get; } = record.Strings();
        public IReadOnlyList<string> ProductTextkey_3 { get; } = record.Strings();
        public string PrefabName { get; } = record.String();
        public float ValueRation { get; } = record.Float();
        public int LimitCount { get; } = record.Int("-1");
        public IReadOnlyList<string> ProductItemList { get; } = record.Strings();
        public ShopType ShopType { get; } = record.Enum<ShopType>();
        public InAppType InAppType { get; } = record.Enum<InAppType>();
        public InAppActiveType ActiveType { get; } = record.Enum<InAppActiveType>();
        /// <summary>
        /// The meaning depends on ActiveType: for TroopLevel the first entry is a troop's id, which
        /// Troop parses. For other types Troop doesn't touch the list, so it may be empty.
        /// </summary>
        public IReadOnlyList<string> ActiveValue { get; } = record.Strings();
        public int ActiveTimeM { get; } = record.Int();
        public string Product { get; } = record.String();

        /// <summary>
        /// ProductItemList turned into items by Initialize; empty before that.
        /// </summary>
        public IReadOnlyList<ItemData> ItemDataList { get; private set; } = [];

        /// <summary>Nothing here is sold for money: the product is what a package costs in the game's own currency.</summary>
        public ItemData Price => ItemHelper.GetItemDataList([Product])[0];

        /// <summary>Whose level opens it.</summary>
        public Actors? Troop =>
            ActiveType == InAppActiveType.TroopLevel ? Actors.ItemMap[int.Parse(ActiveValue[0], CultureInfo.InvariantCulture)] : null;

        public static IReadOnlyList<ShopInApp> GetInAppList(InAppType type) => [.. _inAppTypeMap[type]];

        [TableInitializer]
        private static TableLog Initialize()
        {
            _inAppTypeMap = Items.ToLookup(package => package.InAppType);
            foreach (var package in Items)
                package.ItemDataList = ItemHelper.GetItemDataList(package.ProductItemList);
            return new TableLog();
        }
    }

    /// <summary>Rewards of coupons that come with the game. The cloud keeps its own.</summary>
    public sealed class ItemCoupon(TableRecord record) : TableClass<ItemCoupon, int>
    {
        public override int __key__ => Id;

        public int Id { get; } = record.Int();
        public string Key { get; } = record.String();
        /// <summary>
        /// Ids and counts stay text in the row, so code that hands out the reward has to parse
        /// them.
        /// </summary>
        public IReadOnlyList<string> RewardId { get; } = record.Strings();
        public IReadOnlyList<string> RewardCounts { get; } = record.Strings();
    }
}
