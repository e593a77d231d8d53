/*
 * Holds the boxes of the item table and rolls their contents. While tables load, Initialize parses
 * the reward columns of its row into lists that match by position, then marks the jackpots.
 * GetItemDataArray later picks a number of draws and hands it with these lists to RewardDraw, so
 * it gives nothing useful before Initialize has run.
 */
namespace Quarnel.Generated;

public static partial class Table
{
    public enum ItemBoxType { SupplyBox, ChipBox, RegionMatBox, RegionChipBox, RegionBox }

    /// <summary>Items that open into several random rewards.</summary>
    public sealed class ItemBox(TableRecord record) : TableClass<ItemBox, int>
    {
        public override int __key__ => Id;

        public int Id { get; } = record.Int();
        public string Key { get; } = record.String();
        public ItemBoxType ItemBoxType { get; } = record.Enum<ItemBoxType>();
        public string Icon { get; } = record.String();
        public string InfoIcon { get; } = record.String();
        public IReadOnlyList<int> RewardGainCounts { get; } = record.Ints();
        public IReadOnlyList<string> RewardIdAndRatios { get; } = record.Strings();
        public IReadOnlyList<string> RewardCounts { get; } = record.Strings();

        public IReadOnlyList<(int Id, float Ratio)> RewardItemIdAndRatioData { get; private set; } = [];

        public IReadOnlyList<(int Min, int Max)> RewardGainCountData { get; private set; } = [];

        /// <summary>The rarer entries of an item that has several.</summary>
        public IReadOnlyList<int> JackpotIndexList { get; private set; } = [];

        /// <summary>Opens the box once. The same item may come several times.</summary>
        public ItemData[] GetItemDataArray()
        {
            // A random entry of the list is the number of draws, not of items: a draw whose count
            // is below 1 adds nothing, and a chip gacha adds one entry per chip.
            var draws = RewardGainCounts[Utility.GetRandomRange(0, RewardGainCounts.Count)];
            return [.. RewardDraw.Draw(RewardItemIdAndRatioData, RewardGainCountData, draws, JackpotIndexList)];
        }

        [TableInitializer]
        private TableLog Initialize()
        {
            (RewardItemIdAndRatioData, RewardGainCountData) = RewardDraw.Parse($"ItemBox {Id}", RewardIdAndRatios, RewardCounts);
            // Must follow the parsing, because IsJackpot reads the parsed rewards. The positions
            // are the ones that RewardDraw.Draw compares with its drawn index.
            JackpotIndexList = [.. Enumerable.Range(0, RewardItemIdAndRatioData.Count).Where(IsJackpot)];
            return new TableLog();
        }

        private bool IsJackpot(int index)
        {
            // With 101(70), 101(5) and 102(5) only position 1 is a jackpot: 101 also comes at a
            // higher weight, while 102 has no second entry. Equal weights make none.
            var (id, ratio) = RewardItemIdAndRatioData[index];
            return RewardItemIdAndRatioData.Any(other => other.Id == id && other.Ratio > ratio);
        }
    }
}
