namespace Quarnel.Generated;

public static partial class Table
{
    /// <summary>What a region costs and pays.</summary>
    public sealed class DefenseWorldsReward(TableRecord record) : TableClass<DefenseWorldsReward, string>
    {
        public override string __key__ => Id;

        public string Id { get; } = record.String();
        public int Exp { get; } = record.Int();
        public IReadOnlyList<string> FirstClearReward { get; } = record.Strings();
        public int CostPower { get; } = record.Int();
        public IReadOnlyList<int> VoidFactorCount { get; } = record.Ints();
        public int ClearMetalCount { get; } = record.Int();
        public IReadOnlyList<int> MetalRangeCount { get; } = record.Ints();
        public int ClearFlareCount { get; } = record.Int();
        public IReadOnlyList<int> FlareRangeCount { get; } = record.Ints();
        public int MatBoxItemId { get; } = record.Int();
        public int MatCount { get; } = record.Int();
        public int ChipBoxItemId { get; } = record.Int();
        public IReadOnlyList<float> ChipCountRate { get; } = record.Floats();

        /// <summary>Nothing fills it.</summary>
        public IReadOnlyList<int> TotalItemIds { get; private set; } = [];

        /// <summary>What every full clear pays at least, with its boxes still closed.</summary>
        public ItemData[] GetSureRewards() =>
        [
            new(Table.Items.GetItem(Currency.Metal)!.Id, ClearMetalCount + MetalRangeCount[0]),
            new(Table.Items.GetItem(Currency.SupplyFlare)!.Id, ClearFlareCount + FlareRangeCount[0]),
            new(MatBoxItemId, MatCount),
            new(ChipBoxItemId),
        ];

        /// <summary>A lost run up to the middle pays 30 to 100 percent of the metal.</summary>
        public static int CalculateMetalAcquisition(float progress, int metalCount) =>
            progress > 50f ? metalCount : (int)(metalCount * ((progress * 1.4f) + 30f) / 100f);

        /// <summary>A lost run up to the middle pays 50 to 100 percent of the flares.</summary>
        public static int CalculateFlareAcquisition(float progress, int flareCount) =>
            progress > 50f ? flareCount : (int)(flareCount * (progress + 50f) / 100f);

        /// <summary>What a run pays.</summary>
        /// <param name="clearRatio">How much of the region was done, in percent.</param>
        /// <param name="addMetalPercent">More metal.</param>
        /// <param name="firstClear">Counts for a full clear only.</param>
        public List<ItemData> GetRandomRewardItem(float clearRatio, float addMetalPercent, bool firstClear)
        {
            var metal = Utility.GetRandomRange(MetalRangeCount[0], MetalRangeCount[1]);
            var flares = Utility.GetRandomRange(FlareRangeCount[0], FlareRangeCount[1]);
            var rewards = new List<ItemData>();

            if (MathF.Round(clearRatio) >= 100f)
            {
                if (firstClear)
                    rewards.AddRange(ItemHelper.GetItemDataList(FirstClearReward));
                rewards.Add(MakeMetal(metal + ClearMetalCount, addMetalPercent));
                rewards.Add(new ItemData(Table.Items.GetItem(Currency.SupplyFlare)!.Id, flares + ClearFlareCount));
                Open(MatBoxItemId, MatCount, rewards);
                Open(ChipBoxItemId, Utility.GetRandomIndexByRatio(ChipCountRate) + 1, rewards);
                return rewards;
            }

            rewards.Add(MakeMetal(CalculateMetalAcquisition(clearRatio, metal), addMetalPercent));
            rewards.Add(new ItemData(Table.Items.GetItem(Currency.SupplyFlare)!.Id, CalculateFlareAcquisition(clearRatio, flares)));
            if (clearRatio >= 30f)
            {
                Open(MatBoxItemId, 1, rewards);
                Open(ChipBoxItemId, 1, rewards);
            }
            return rewards;
        }

        // Multiplied before it is divided: a factor of 0.01 swallows a unit of metal here and there.
        private static ItemData MakeMetal(int count, float addPercent) =>
            new(Table.Items.GetItem(Currency.Metal)!.Id, count + (int)(count * addPercent / 100f));

        private static void Open(int boxId, int count, List<ItemData> rewards)
        {
            for (var i = 0; i < count; i++)
                rewards.AddRange(ItemBox.ItemMap[boxId].GetItemDataArray());
        }

        [TableInitializer]
        private TableLog Initialize()
        {
            TotalItemIds = [];
            return new TableLog();
        }
    }
}
