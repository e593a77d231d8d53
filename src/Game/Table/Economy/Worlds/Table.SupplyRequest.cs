namespace Quarnel.Generated;

public static partial class Table
{
    /// <summary>What the supply planes drop. The key is the player's world.</summary>
    public sealed class SupplyRequest(TableRecord record) : TableClass<SupplyRequest, int>
    {
        public override int __key__ => WorldTableId;

        public int WorldTableId { get; } = record.Int();
        public IReadOnlyList<string> RewardIdAndRatios { get; } = record.Strings();
        public IReadOnlyList<string> RewardCounts { get; } = record.Strings();

        public IReadOnlyList<(int Id, float Ratio)> RewardItemIdAndRatioData { get; private set; } = [];

        public IReadOnlyList<(int Min, int Max)> RewardGainCountData { get; private set; } = [];

        /// <summary>One plane with so many crates.</summary>
        public ItemData[] GetItemDataArray(int rewardGainCounts) =>
            [.. RewardDraw.Draw(RewardItemIdAndRatioData, RewardGainCountData, rewardGainCounts)];

        /// <summary>Crates for show: everything comes equally often.</summary>
        public ItemData[] GetItemDataArrayView(int rewardGainCounts) =>
            [.. RewardDraw.Draw(RewardItemIdAndRatioData, RewardGainCountData, rewardGainCounts, isEven: true)];

        [TableInitializer]
        private TableLog Initialize()
        {
            (RewardItemIdAndRatioData, RewardGainCountData) = RewardDraw.Parse($"SupplyRequest {WorldTableId}",
                RewardIdAndRatios, RewardCounts);
            return new TableLog();
        }
    }

    /// <summary>How many crates a plane drops. The key is 1 for the first plane.</summary>
    public sealed class SupplyRequestCount(TableRecord record) : TableClass<SupplyRequestCount, int>
    {
        public override int __key__ => Id;

        public int Id { get; } = record.Int();

        /// <summary>Weights of 1, 2, 3 … crates.</summary>
        public IReadOnlyList<float> RewardCountRatios { get; } = record.Floats();

        /// <summary>This many crates call the next plane; negative: never.</summary>
        public int OneMoreCount { get; } = record.Int();

        public int GetSupplyRequestCount() => Utility.GetRandomIndexByRatio(RewardCountRatios) + 1;
    }

    /// <summary>What a squad is given in the middle of a battle.</summary>
    public sealed class SupplyRewards(TableRecord record) : TableClass<SupplyRewards, int>
    {
        private IReadOnlyList<(int Id, float Ratio)> _randomIds = [];

        public override int __key__ => Id;

        public int Id { get; } = record.Int();
        public string Name { get; } = record.String();
        public string Desc { get; } = record.String();
        public EventRewardType RewardType { get; } = record.Enum<EventRewardType>();
        public IReadOnlyList<string> RandomIds { get; } = record.Strings();
        public int Value { get; } = record.Int();
        public int Count { get; } = record.Int();

        /// <summary>The row, or what a random reward turns into; null without such a row.</summary>
        public static SupplyRewards? GetData(int id) =>
            ItemMap.TryGetValue(id, out var reward) ? ItemMap[reward.GetDataId()] : null;

        public int GetDataId() => RewardType == EventRewardType.RandomReward ? Draw(_randomIds) : Id;

        public int GetDataId_ExcludingRevive() =>
            Draw([.. _randomIds.Where(entry => ItemMap[entry.Id].RewardType is not (EventRewardType.Revive or EventRewardType.ReviveAll))]);

        private int Draw(IReadOnlyList<(int Id, float Ratio)> entries)
        {
            if (entries.Count == 0)
                throw new InvalidOperationException($"SupplyRewards {Id}: RandomIds leaves nothing to draw");

            return entries[Utility.GetRandomIndexByRatio([.. entries.Select(entry => entry.Ratio)])].Id;
        }

        [TableInitializer]
        private TableLog Initialize()
        {
            _randomIds = ItemHelper.GetRewardIdAndRatioList(RandomIds);
            return new TableLog();
        }
    }
}
