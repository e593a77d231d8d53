/*
 * Makes the forge's requests from patterns. GetMatForgeRequestData picks a pattern by its weight
 * in the given world, then MakeRequest fills up to three slots with mats and draws the reward.
 * Mats and reward are settled at that moment and stored in the request. The reward lists are
 * parsed by Initialize, which must have run before anything is drawn.
 */
using UserData;

namespace Quarnel.Generated;

public static partial class Table
{
    /// <summary>Patterns of what the forge asks for and pays.</summary>
    public sealed class MatForge(TableRecord record) : TableClass<MatForge, int>
    {
        /// <summary>
        /// Matches _rewardCounts by position: one drawn index is used for both.
        /// </summary>
        private IReadOnlyList<(int Id, float Ratio)> _rewardItemIdAndRatioList = [];
        private IReadOnlyList<(int Min, int Max)> _rewardCounts = [];

        public override int __key__ => Id;

        public int Id { get; } = record.Int();
        public GradeType2 GradeType { get; } = record.Enum<GradeType2>();
        public IReadOnlyList<int> DefenseWorlds { get; } = record.Ints();
        /// <summary>
        /// One weight for each entry of DefenseWorlds, at the same position.
        /// </summary>
        public IReadOnlyList<float> Ratio { get; } = record.Floats();
        /// <summary>
        /// A slot whose grade is None asks for nothing; its level and value are then ignored.
        /// </summary>
        public GradeType2 RequestGrade_1 { get; } = record.Enum<GradeType2>();
        public int RequestLevel_1 { get; } = record.Int();
        public int RequestValue_1 { get; } = record.Int();
        public GradeType2 RequestGrade_2 { get; } = record.Enum<GradeType2>();
        public int RequestLevel_2 { get; } = record.Int();
        public int RequestValue_2 { get; } = record.Int();
        public GradeType2 RequestGrade_3 { get; } = record.Enum<GradeType2>();
        public int RequestLevel_3 { get; } = record.Int();
        public int RequestValue_3 { get; } = record.Int();
        public IReadOnlyList<string> RewardIdAndRatios { get; } = record.Strings();
        public IReadOnlyList<string> RewardCounts { get; } = record.Strings();

        /// <summary>A new request for the world; null when nothing is asked for there.</summary>
        public static MatForgeRequestData? GetMatForgeRequestData(DefenseWorlds world)
        {
            // Both lists grow together, so an index drawn from the weights also fits the patterns.
            var patterns = new List<MatForge>();
            var ratios = new List<float>();
            foreach (var pattern in Items)
            {
                // With worlds 3 and 7 and weights 10 and 40, world 7 is at position 1 and gets 40.
                // A pattern that doesn't list the world is left out.
                var position = pattern.DefenseWorlds.ToList().IndexOf(world.Id);
                if (position < 0)
                    continue;
                patterns.Add(pattern);
                ratios.Add(pattern.Ratio[position]);
            }
            return patterns.Count == 0 ? null : patterns[Utility.GetRandomIndexByRatio(ratios)].MakeRequest(world);
        }

        /// <summary>A mat that isn't asked for yet at this level, as many as are worth the value; null when all are.</summary>
        public static MatRequestData? GetRandomItemMatTable(IEnumerable<MatType> matTypes, GradeType2 gradeType, int level, int value,
            IReadOnlyList<MatRequestData> matRequestDataList)
        {
            // Only the pair of mat and level is barred, so a mat may be asked for again at another
            // level.
            var pool = ItemMat.Items
                .Where(mat => mat.Grade == gradeType && matTypes.Contains(mat.Type))
                .Where(mat => !matRequestDataList.Any(request => request.Id == mat.Id && request.Level == level))
                .ToList();
            if (pool.Count == 0)
                return null;

            // The upper end is exclusive, so the index stays within the pool. The count below
            // drops its fraction: a value of 10 at 4 each asks for 2.
            var mat = pool[Utility.GetRandomRange(0, pool.Count)];
            // A mat that is worth more than all that is asked for is still asked for once: nothing comes for free.
            return new MatRequestData(mat.Id, level, Math.Max((int)(value / mat.Value), 1));
        }

        /// <summary>
        /// Draws a single reward. A gacha is resolved here once, so the whole count is of one item,
        /// whereas RewardDraw draws chips one by one.
        /// </summary>
        public ItemData GetRewardItemData()
        {
            var index = Utility.GetRandomIndexByRatio([.. _rewardItemIdAndRatioList.Select(reward => reward.Ratio)]);
            // The maximum is never reached: "1-3" gives 1 or 2.
            var count = Utility.GetRandomRange(_rewardCounts[index].Min, _rewardCounts[index].Max);
            var item = Table.Items.ItemMap[_rewardItemIdAndRatioList[index].Id];
            return new ItemData(item.Type == ItemType.Gacha ? ItemGacha.ItemMap[item.Id].GetItemTable().Id : item.Id, count);
        }

        private MatForgeRequestData MakeRequest(DefenseWorlds world)
        {
            // Passed to each search as it grows, which keeps a later slot from repeating an
            // earlier mat at the same level.
            var mats = new List<MatRequestData>();
            foreach (var (grade, level, value) in new[]
            {
                (RequestGrade_1, RequestLevel_1, RequestValue_1),
                (RequestGrade_2, RequestLevel_2, RequestValue_2),
                (RequestGrade_3, RequestLevel_3, RequestValue_3),
            })
            {
                if (grade == GradeType2.None)
                    continue;
                // When no mat is left the slot is dropped with a warning, so a request can have
                // fewer mats than the pattern has slots, even none.
                if (GetRandomItemMatTable(world.MatTypes, grade, level, value, mats) is { } mat)
                    mats.Add(mat);
                else
                    Log.Warning($"MatForge {Id}: world {world.Id} has no further mat of grade {grade} to ask for");
            }

            var reward = GetRewardItemData();
            return new MatForgeRequestData(Id, mats, reward.Id, reward.Count);
        }

        /// <summary>
        /// Works on its own row. Parse throws when a reward can't be read or the two columns differ
        /// in length, so a loaded pattern has a count for each reward.
        /// </summary>
        [TableInitializer]
        private TableLog Initialize()
        {
            (_rewardItemIdAndRatioList, _rewardCounts) = RewardDraw.Parse($"MatForge {Id}", RewardIdAndRatios, RewardCounts);
            return new TableLog();
        }
    }
}
