namespace Quarnel.Generated;

public static partial class Table
{
    /// <summary>A rift to hold out in, with the slot machine that spends the stones found there.</summary>
    public sealed class RiftInfiltration(TableRecord record) : TableClass<RiftInfiltration, int>
    {
        private const int Reels = 3;

        private IReadOnlyList<ItemData> _rewardItemList = [];

        public override int __key__ => Id;

        public int Id { get; } = record.Int();
        public string NameKey { get; } = record.String();
        public string RiftInfiltrationId { get; } = record.String();
        public int MaxSquadModuleCount { get; } = record.Int();
        public IReadOnlyList<int> VoidFactorCount { get; } = record.Ints();
        public int AddStageLevel { get; } = record.Int();
        public int ReferenceStage { get; } = record.Int();
        public IReadOnlyList<int> BaseMetal_1 { get; } = record.Ints();
        public IReadOnlyList<int> BaseCrystal_1 { get; } = record.Ints();
        public IReadOnlyList<int> BaseExp_1 { get; } = record.Ints();
        public IReadOnlyList<int> BaseMetal_2 { get; } = record.Ints();
        public IReadOnlyList<int> BaseCrystal_2 { get; } = record.Ints();
        public IReadOnlyList<int> BaseExp_2 { get; } = record.Ints();
        public float JackpotPer { get; } = record.Float();
        public float JackpotIncreasePer { get; } = record.Float();
        public int RiftStoneMax { get; } = record.Int();
        public int RiftMetal { get; } = record.Int();
        public int RiftCrystal { get; } = record.Int();
        public int RiftVoidFactor { get; } = record.Int();
        public int RiftSample { get; } = record.Int();
        public int RiftSuperconductor { get; } = record.Int();
        public int RiftResourcesCollectingRover { get; } = record.Int();
        public int RiftRcrBaseWeapon { get; } = record.Int();
        public int RiftRcrTacticalWeapon { get; } = record.Int();
        public IReadOnlyList<int> RiftSquadModule { get; } = record.Ints();

        /// <summary>What the reels show, the same for every rift.</summary>
        public static IReadOnlyList<Items> RiftItemList { get; private set; } = [];

        public int MaxTroopCount => 5;

        /// <summary>What a pair pays, in the order of <see cref="RiftItemList"/>.</summary>
        public IReadOnlyList<ItemData> RewardItemList => _rewardItemList;

        /// <summary>Spins once: a pair pays, three of a kind pay more.</summary>
        /// <param name="jackpotBonusPer">Percent of the prize that three of a kind pay.</param>
        /// <param name="resultItemIdArray">What the reels show.</param>
        public ItemData? GetRouletteItemAndResultItem(float jackpotBonusPer, out int[] resultItemIdArray)
        {
            var reels = Spin();
            resultItemIdArray = [.. reels.Select(prize => prize.Id)];
            if (!reels.All(prize => prize == reels[0]))
                return FindPair(reels);

            return IsSquadModule(reels[0])
                ? new ItemData(reels[0].Id, RiftSquadModule[1], isJackpot: true)
                : MakeJackpot(reels[0], jackpotBonusPer);
        }

        /// <summary>Three of a kind for sure, but never squad modules.</summary>
        public ItemData GetRouletteJackpotItemAndResultItem(float jackpotBonusPer, out int[] resultItemIdArray)
        {
            var prizes = _rewardItemList.Where(prize => !IsSquadModule(prize)).ToList();
            var prize = prizes[Utility.GetRandomRange(0, prizes.Count)];
            resultItemIdArray = [prize.Id, prize.Id, prize.Id];
            return MakeJackpot(prize, jackpotBonusPer);
        }

        /// <summary>The spin for stones that are left when a run ends: three of a kind pay like a pair.</summary>
        public ItemData? GetRouletteFinishItemAndResultItem() => FindPair(Spin());

        private static bool IsSquadModule(ItemData prize) => prize.Id == Table.Items.GetItem(InGameItem.SquadMod)!.Id;

        private static ItemData? FindPair(ItemData[] reels) =>
            reels.GroupBy(prize => prize.Id).FirstOrDefault(group => group.Count() >= 2)?.First();

        // Multiplied before it is divided: a factor of 0.01 swallows a unit here and there.
        private static ItemData MakeJackpot(ItemData prize, float bonusPer) =>
            new(prize.Id, (int)(bonusPer * prize.Count / 100f), isJackpot: true);

        private ItemData[] Spin()
        {
            var reels = new ItemData[Reels];
            for (var i = 0; i < Reels; i++)
                reels[i] = _rewardItemList[Utility.GetRandomRange(0, _rewardItemList.Count)];
            return reels;
        }

        [TableInitializer]
        private static TableLog Initialize()
        {
            RiftItemList =
            [
                Find(Currency.Metal), Find(Currency.Crystal), Find(Currency.VoidFactor), Find(Gacha.Sample), Find(Currency.Superconductor),
                Find(Currency.ResourcesCollectingRover), Find(Gacha.RcrBaseWeapon), Find(Gacha.RcrTacticalWeapon),
                Find(InGameItem.SquadMod),
            ];
            foreach (var rift in Items)
                rift._rewardItemList = [.. RiftItemList.Zip(rift.GetCounts(), (item, count) => new ItemData(item.Id, count))];
            return new TableLog();

            static Items Find<T>(T prize) where T : notnull =>
                Table.Items.GetItem(prize) ?? throw new InvalidDataException($"RiftInfiltration: {prize} has no row in Items");
        }

        private int[] GetCounts() =>
        [
            RiftMetal, RiftCrystal, RiftVoidFactor, RiftSample, RiftSuperconductor,
            RiftResourcesCollectingRover, RiftRcrBaseWeapon, RiftRcrTacticalWeapon, RiftSquadModule[0],
        ];
    }
}
