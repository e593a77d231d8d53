/*
 * Holds the lab's balance data: squad bonuses by mutation group, the costs of levels and branches,
 * lab steps and the currencies of a group. LabMutationBuffs gathers its nine values into a
 * threshold map once, in Initialize, and the map is null until then. The other tables search their
 * rows on each call. The lookups take the highest threshold reached or cap the input at the
 * largest row, so progress beyond the table keeps the last values.
 */
namespace Quarnel.Generated;

public static partial class Table
{
    /// <summary>What the squad gains from the mutations of a group: the more and the higher, the better.</summary>
    public sealed class LabMutationBuffs(TableRecord record) : TableClass<LabMutationBuffs, MutationGroupType>
    {
        public override MutationGroupType __key__ => Id;

        public MutationGroupType Id { get; } = record.Enum<MutationGroupType>();
        public ExternalStatType StatType { get; } = record.Enum<ExternalStatType>();
        /// <summary>
        /// The number in the name is the threshold that Initialize files the value under; a new
        /// threshold needs both a property and an entry there.
        /// </summary>
        public float StatValueLV0 { get; } = record.Float();
        public float StatValueLV3 { get; } = record.Float();
        public float StatValueLV6 { get; } = record.Float();
        public float StatValueLV9 { get; } = record.Float();
        public float StatValueLV12 { get; } = record.Float();
        public float StatValueLV15 { get; } = record.Float();
        public float StatValueLV18 { get; } = record.Float();
        public float StatValueLV21 { get; } = record.Float();
        public float StatValueLV24 { get; } = record.Float();

        /// <summary>From which sum of count and levels on which value holds, in ascending order.</summary>
        public IReadOnlyDictionary<int, float> CountStatValueMap { get; private set; } = null!;

        /// <param name="count">mutations of the group</param>
        /// <param name="totalLevel">the sum of their levels</param>
        public (ExternalStatType StatType, float Value) GetStatValue(int count, int totalLevel) =>
            (StatType, CountStatValueMap.Last(step => step.Key <= count + totalLevel).Value);

        /// <summary>
        /// Negative input counts as 0, so the sum is at least 0 and the search in GetStatValue
        /// finds the step at 0.
        /// </summary>
        public (string Name, string Value) GetStatString(int count, int totalLevel)
        {
            var (type, value) = GetStatValue(Math.Max(count, 0), Math.Max(totalLevel, 0));
            // Needs a maker under the key of the stat type; the maker supplies the name and
            // formats the value with both signs.
            var maker = StringStat.StatStringMakerMap[StringStat.GetKey(type)];
            return (maker.Name, maker.GetStatString(value, isShowFrontSign: true, isShowBackSign: true));
        }

        [TableInitializer]
        private TableLog Initialize()
        {
            // GetStatValue takes the last step not above count plus levels, so it relies on the
            // sorted order. Two mutations with levels totalling 5 give 7, which selects step 6 and
            // StatValueLV6; a sum of 30 stays at StatValueLV24.
            CountStatValueMap = new SortedDictionary<int, float>
            {
                [0] = StatValueLV0,
                [3] = StatValueLV3,
                [6] = StatValueLV6,
                [9] = StatValueLV9,
                [12] = StatValueLV12,
                [15] = StatValueLV15,
                [18] = StatValueLV18,
                [21] = StatValueLV21,
                [24] = StatValueLV24,
            };
            return new TableLog();
        }
    }

    /// <summary>What it costs to raise a mutation from a level, and to open its next branch.</summary>
    public sealed class LabActiveNode(TableRecord record) : TableClass<LabActiveNode, int>
    {
        public override int __key__ => Level;

        public int Level { get; } = record.Int();
        public int LevelUpVoidFectorCost { get; } = record.Int();
        public int LevelUpSampleCost { get; } = record.Int();
        /// <summary>
        /// GetLabActiveNode_Node matches this against the number of nodes; it is separate from the
        /// key, which is Level.
        /// </summary>
        public int LabCount { get; } = record.Int();
        public int NodeSampleCost { get; } = record.Int();
        public int LabTimeM { get; } = record.Int();

        /// <summary>
        /// Goes through the rows again on each call, like the two maxima below, and throws when the
        /// table is empty.
        /// </summary>
        public static int MaxLevel => Items.Max(row => row.Level);

        public static int LongestTimeM => Items.Max(row => row.LabTimeM);

        public static int MaxNode => Items.Max(row => row.LabCount);

        /// <summary>
        /// A level above the highest row uses that row. A level without a row, such as one below
        /// the lowest, falls back to the first row of the table.
        /// </summary>
        public static LabActiveNode? GetLabActiveNode_Level(int mutationLevel) =>
            ItemMap.GetValueOrDefault(Math.Min(mutationLevel, MaxLevel)) ?? Items.FirstOrDefault();

        /// <summary>
        /// Caps the count at MaxNode, then takes the first row in table order with exactly that
        /// LabCount. With a MaxNode of 10, a count of 12 looks for 10; a gap in the numbers gives
        /// null.
        /// </summary>
        public static LabActiveNode? GetLabActiveNode_Node(int totalNodeCount)
        {
            var count = Math.Min(totalNodeCount, MaxNode);
            return Items.FirstOrDefault(row => row.LabCount == count);
        }

        [TableInitializer]
        private TableLog Initialize() => new();
    }

    /// <summary>How good the lab is, by the sum of all mutation levels.</summary>
    public sealed class LabStepInfo(TableRecord record) : TableClass<LabStepInfo, int>
    {
        public override int __key__ => Step;

        public int Step { get; } = record.Int();
        /// <summary>
        /// The sum of mutation levels from which the step holds. GetNextStepInfo takes the last
        /// matching row in table order, so rows must ascend: with 0, 10 and 20, a sum of 15 gives
        /// the row at 10.
        /// </summary>
        public int MutationLevel { get; } = record.Int();
        public int MutationMax { get; } = record.Int();
        public float MutationAbsorbRate { get; } = record.Float();
        public IReadOnlyList<int> VoidFactorReveal { get; } = record.Ints();
        public float LabEfficiency { get; } = record.Float();

        /// <summary>The step that the lab has reached.</summary>
        public static LabStepInfo? GetNextStepInfo(int level) => Items.LastOrDefault(row => row.MutationLevel <= Math.Max(level, 0));
    }

    /// <summary>Which currencies a group's mutations cost.</summary>
    public sealed class CostLab(TableRecord record) : TableClass<CostLab, MutationGroupType>
    {
        public override MutationGroupType __key__ => Type;

        public MutationGroupType Type { get; } = record.Enum<MutationGroupType>();
        /// <summary>
        /// One row per group, so all mutations of a group share this currency and the one below.
        /// </summary>
        public Currency CostSampleType { get; } = record.Enum<Currency>();
        public Currency CostVoidFactorType { get; } = record.Enum<Currency>();
    }
}
