/*
 * Holds the level tables: what the steps of the player, the troops, the rover and both kinds of
 * weapon take or give. A row reads its cells from the record while it is constructed, and whatever
 * needs several cells or rows is worked out later by the methods marked TableInitializer. Until
 * those have run, the lists of goals and the groups are empty and LevelTroops.MaxLevelTroop is
 * null. The end of levelling is marked differently from table to table, so a test written for one
 * can't be carried over to another unchanged.
 */
namespace Quarnel.Generated;

public static partial class Table
{
    /// <summary>The player's levels. Reaching one gives its reward.</summary>
    public sealed class LevelUser(TableRecord record) : TableClass<LevelUser, int>
    {
        public override int __key__ => Level;

        /// <summary>
        /// Property initializers run from top to bottom, so the record is read in the order of
        /// these declarations, and moving a property changes the order of the reads.
        /// </summary>
        public int Level { get; } = record.Int();

        /// <summary>Completes the level; negative on the last.</summary>
        public int MaxExp { get; } = record.Int();
        public int MaxPower { get; } = record.Int();
        public int RewardPower { get; } = record.Int();
        public int RewardId { get; } = record.Int();
        public int RewardCount { get; } = record.Int();
    }

    /// <summary>What a troop's step to the next level takes.</summary>
    public sealed class LevelTroops(TableRecord record) : TableClass<LevelTroops, int>
    {
        public override int __key__ => Level;

        public int Level { get; } = record.Int();

        /// <summary>-1 on the last level.</summary>
        public int MaxExp { get; } = record.Int();
        /// <summary>
        /// Names the currency of LevelUpCost only; ShardCost is a separate price without a currency
        /// column.
        /// </summary>
        public Currency LevelUpCostType { get; } = record.Enum<Currency>();
        public int LevelUpCost { get; } = record.Int();
        public int ShardCost { get; } = record.Int();

        /// <summary>The row that ends all levelling.</summary>
        public static LevelTroops MaxLevelTroop { get; private set; } = null!;

        /// <summary>
        /// Takes the first row whose MaxExp is exactly -1; with 100, 200, -1 that is the third. If
        /// no row is marked, the last in table order serves, whatever its Level. An empty table has
        /// no last row and throws.
        /// </summary>
        [TableInitializer]
        private static TableLog Initialize()
        {
            MaxLevelTroop = Items.FirstOrDefault(level => level.MaxExp == -1) ?? Items[^1];
            return new TableLog();
        }
    }

    /// <summary>What a troop has to show before it is promoted from its grade.</summary>
    public sealed class GradeTroops(TableRecord record) : TableClass<GradeTroops, int>
    {
        public override int __key__ => Id;

        public int Id { get; } = record.Int();
        /// <summary>
        /// The troop's id, which GetGradeTroops looks up; the rows that share it are the grades of
        /// one troop.
        /// </summary>
        public int GroupId { get; } = record.Int();
        public GradeType GradeType { get; } = record.Enum<GradeType>();
        /// <summary>
        /// Type, value and count with the same number belong together: Initialize packs them into
        /// one MissionInfo.
        /// </summary>
        public MissionType MissionType_1 { get; } = record.Enum<MissionType>();
        public int MissionValue_1 { get; } = record.Int("-1");
        public int MissionCount_1 { get; } = record.Int();
        public MissionType MissionType_2 { get; } = record.Enum<MissionType>();
        public int MissionValue_2 { get; } = record.Int();
        public int MissionCount_2 { get; } = record.Int();
        public MissionType MissionType_3 { get; } = record.Enum<MissionType>();
        public int MissionValue_3 { get; } = record.Int();
        public int MissionCount_3 { get; } = record.Int();

        /// <summary>The rows of each troop.</summary>
        public static IReadOnlyDictionary<int, IReadOnlyList<GradeTroops>> GroupIdByData { get; private set; } =
            new Dictionary<int, IReadOnlyList<GradeTroops>>();

        /// <summary>
        /// Empty until Initialize has run, then three goals in column order, whatever their types
        /// and counts.
        /// </summary>
        public IReadOnlyList<MissionInfo> MissionInfoList { get; private set; } = [];

        /// <summary>
        /// Null both when the troop has no rows and when none of them is for this grade, so a
        /// caller can't tell the two apart. Should two rows share a grade, the one that comes first
        /// in the table wins.
        /// </summary>
        public static GradeTroops? GetGradeTroops(int troopId, GradeType gradeType) =>
            GroupIdByData.GetValueOrDefault(troopId)?.FirstOrDefault(row => row.GradeType == gradeType);

        /// <summary>
        /// Static, because the groups need all the rows at once. The goals are set on the rows
        /// themselves and the groups hold those same rows, so a row found through either way has
        /// its goals.
        /// </summary>
        [TableInitializer]
        private static TableLog Initialize()
        {
            foreach (var row in Items)
            {
                row.MissionInfoList =
                [
                    new MissionInfo(row.MissionType_1, row.MissionValue_1, row.MissionCount_1),
                    new MissionInfo(row.MissionType_2, row.MissionValue_2, row.MissionCount_2),
                    new MissionInfo(row.MissionType_3, row.MissionValue_3, row.MissionCount_3),
                ];
            }
            // GroupBy keeps the table order within a troop: rows with GroupId 7, 8, 7 become two
            // entries, with two rows under 7. The result replaces the former dictionary, so
            // running this again doesn't pile up rows.
            GroupIdByData = Items.GroupBy(row => row.GroupId)
                .ToDictionary(troop => troop.Key, troop => (IReadOnlyList<GradeTroops>)[.. troop]);
            return new TableLog();
        }
    }

    /// <summary>What the rover's step to the next level takes.</summary>
    public sealed class LevelRcr(TableRecord record) : TableClass<LevelRcr, int>
    {
        public override int __key__ => Level;

        public int Level { get; } = record.Int();

        /// <summary>Negative on the last level.</summary>
        public int ResourcesCollectingRoverCost { get; } = record.Int();
        /// <summary>
        /// The column fixes the currency here, unlike in LevelTroops, where each row names its own.
        /// </summary>
        public int MetalCost { get; } = record.Int();
        public int SuperconductorCost { get; } = record.Int("0");

        /// <summary>None: the level asks for no deeds.</summary>
        public MissionType MissionType_1 { get; } = record.Enum<MissionType>();
        public int MissionValue_1 { get; } = record.Int("-1");
        public int MissionCount_1 { get; } = record.Int("0");
        public MissionType MissionType_2 { get; } = record.Enum<MissionType>();
        public int MissionValue_2 { get; } = record.Int("-1");
        public int MissionCount_2 { get; } = record.Int("0");
        public MissionType MissionType_3 { get; } = record.Enum<MissionType>();
        public int MissionValue_3 { get; } = record.Int("-1");
        public int MissionCount_3 { get; } = record.Int();

        /// <summary>
        /// Has three entries even when the level asks for no deeds, so look at the type of an entry
        /// and not at the length of the list.
        /// </summary>
        public IReadOnlyList<MissionInfo> MissionInfoList { get; private set; } = [];

        /// <summary>
        /// Works on a single row, unlike the static initializers of the other tables: it reads only
        /// this row's cells and doesn't depend on the rest being loaded.
        /// </summary>
        [TableInitializer]
        private TableLog Initialize()
        {
            MissionInfoList =
            [
                new MissionInfo(MissionType_1, MissionValue_1, MissionCount_1),
                new MissionInfo(MissionType_2, MissionValue_2, MissionCount_2),
                new MissionInfo(MissionType_3, MissionValue_3, MissionCount_3),
            ];
            return new TableLog();
        }
    }

    /// <summary>What the step of a rover's weapon takes. A level without a row is the last.</summary>
    public sealed class LevelRcrWeapon(TableRecord record) : TableClass<LevelRcrWeapon, int>
    {
        public override int __key__ => Level;

        public int Level { get; } = record.Int();

        /// <summary>Further copies; negative on the last level.</summary>
        public int LevelUpCount { get; } = record.Int();
        public int MetalCost { get; } = record.Int();
        public int SuperconductorCost { get; } = record.Int("0");
    }

    /// <summary>What the step of a troop's weapon takes. A level without a row is the last.</summary>
    public sealed class LevelWeapon(TableRecord record) : TableClass<LevelWeapon, int>
    {
        public override int __key__ => Level;

        public int Level { get; } = record.Int();

        /// <summary>Further copies; negative on the last level.</summary>
        public int LevelUpCount { get; } = record.Int();
        /// <summary>
        /// LevelUpCost can't be read without this, since the currency may differ from row to row.
        /// LevelRcrWeapon has two fixed currencies instead.
        /// </summary>
        public Currency LevelUpCostType { get; } = record.Enum<Currency>();
        public int LevelUpCost { get; } = record.Int();
    }
}
