/*
 * Turns the colony reward texts of a world row into typed records with a count per step. A row
 * reads its raw columns on construction, and its validator step later parses them into
 * ColonyRewardDataList, which is empty until then. The records keep just an item id or a group and
 * look up table rows when asked, so those tables must be loaded by that time.
 */
using System.Globalization;

namespace Quarnel.Generated;

public static partial class Table
{
    public enum ColonyRewardType { Fixed, Gacha }

    /// <summary>What a colony yields while the player is away. The key is the world that was won.</summary>
    public sealed class ColonyRewards(TableRecord record) : TableClass<ColonyRewards, int>
    {
        public override int __key__ => Id;

        /// <summary>
        /// The reads name no column, so these properties must stay in column order.
        /// </summary>
        public int Id { get; } = record.Int();
        public IReadOnlyList<string> FixedRewards { get; } = record.Strings();
        public IReadOnlyList<string> GachaRewards { get; } = record.Strings();

        public IReadOnlyList<ColonyRewardData> ColonyRewardDataList { get; private set; } = [];

        [TableValidator]
        private TableLog Validator()
        {
            // Fixed entries come before gacha ones; a malformed entry throws before the list is
            // replaced.
            ColonyRewardDataList = [.. FixedRewards.Select(ParseFixed), .. GachaRewards.Select(ParseGacha)];
            return new TableLog();
        }

        private static ColonyRewardData ParseFixed(string text)
        {
            var parts = text.Split(',');
            return new ColonyRewardDataFixed(int.Parse(parts[0], CultureInfo.InvariantCulture), ParseNumber(parts[1]));
        }

        private static ColonyRewardData ParseGacha(string text)
        {
            var parts = text.Split(',');
            // "Sample,2,70,30" gives the group Sample, 2 per step and the weights 70 and 30; with
            // two parts the weights are empty.
            return new ColonyRewardDataGacha(Enum.Parse<Gacha>(parts[0]), ParseNumber(parts[1]), [.. parts.Skip(2).Select(ParseNumber)]);
        }

        /// <summary>
        /// The invariant culture reads "1.5" alike on devices whose decimal sign is a comma.
        /// </summary>
        private static float ParseNumber(string text) => float.Parse(text, NumberStyles.Float, CultureInfo.InvariantCulture);
    }

    public abstract record ColonyRewardData(ColonyRewardType Type, float CountPerStep)
    {
        /// <summary>The item that the reward shows.</summary>
        public abstract Items? ItemTableData { get; }
    }

    public sealed record ColonyRewardDataFixed(int ItemId, float CountPerStep) : ColonyRewardData(ColonyRewardType.Fixed, CountPerStep)
    {
        public override Items ItemTableData => Items.ItemMap[ItemId];
    }

    /// <param name="ItemWeights">The count is shared out by these among as many kinds of the group.</param>
    public sealed record ColonyRewardDataGacha(Gacha ItemGroupType, float CountPerStep, IReadOnlyList<float> ItemWeights)
        : ColonyRewardData(ColonyRewardType.Gacha, CountPerStep)
    {
        public ItemGacha ItemGachaTableData => ItemGacha.ItemMapByType[ItemGroupType];

        public override Items? ItemTableData => Items.GetItem(ItemGroupType);
    }
}
