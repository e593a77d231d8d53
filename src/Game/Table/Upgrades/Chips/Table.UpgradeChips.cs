/*
 * Holds the effect of each chip type and its values by grade, and rolls new chips. The constructor
 * reads the raw cells; Initialize then builds the maps by grade and the parser, which are null
 * until it has run. Rolling picks an index in each pool of the type and grade, and only these
 * indexes describe the roll. GetSafeGachaIndexes fits stored indexes to the present pools before
 * they are turned into values.
 */
namespace Quarnel.Generated;

public static partial class Table
{
    /// <summary>What each type of chip does, and what its values can be in each grade.</summary>
    public sealed class UpgradeChips(TableRecord record) : TableClass<UpgradeChips, UpgradeChipType>
    {
        public override UpgradeChipType __key__ => Id;

        /// <summary>
        /// Initializers run from top to bottom and these reads name no column, so the order of the
        /// properties must follow the order of the cells.
        /// </summary>
        public UpgradeChipType Id { get; } = record.Enum<UpgradeChipType>();
        public UpgradeChipFuncType Type { get; } = record.Enum<UpgradeChipFuncType>();
        /// <summary>
        /// The name of a module or of a stat; Type decides which.
        /// </summary>
        public string Value { get; } = record.String();
        public IReadOnlyList<float> SemiCommonEffectValues { get; } = record.Floats();
        /// <summary>
        /// Raw text: "+" separates pools and "|" the values in one. Initialize parses it into
        /// GachaPoolByGrade.
        /// </summary>
        public string SemiCommonGachaValues { get; } = record.String();
        public IReadOnlyList<float> CommonEffectValues { get; } = record.Floats();
        public string CommonGachaValues { get; } = record.String();
        public IReadOnlyList<float> SemiAdvancedEffectValues { get; } = record.Floats();
        public string SemiAdvancedGachaValues { get; } = record.String();
        public IReadOnlyList<float> AdvancedEffectValues { get; } = record.Floats();
        public string AdvancedGachaValues { get; } = record.String();
        public IReadOnlyList<float> SemiSuperiorEffectValues { get; } = record.Floats();
        public string SemiSuperiorGachaValues { get; } = record.String();
        public IReadOnlyList<float> SuperiorEffectValues { get; } = record.Floats();
        public string SuperiorGachaValues { get; } = record.String();

        /// <summary>The values that every chip of the grade has.</summary>
        public IReadOnlyDictionary<UpgradeChipGrade, IReadOnlyList<float>> EffectValuesByGrade { get; private set; } = null!;

        /// <summary>One pool for each value that a new chip rolls.</summary>
        public IReadOnlyDictionary<UpgradeChipGrade, IReadOnlyList<IReadOnlyList<float>>> GachaPoolByGrade { get; private set; } = null!;

        /// <summary>
        /// Its class tells the kinds of chip apart: callers test for AddExternalStatParser and then
        /// read the typed value.
        /// </summary>
        public IParser Parser { get; private set; } = null!;

        /// <summary>
        /// A new function type needs a case and a parser here, or Initialize throws for its rows.
        /// </summary>
        public static IParser CreateParser(UpgradeChipFuncType funcType, string value) => funcType switch
        {
            UpgradeChipFuncType.AddModule => new AddModuleParser(value),
            UpgradeChipFuncType.AddExternalStat => new AddExternalStatParser(value),
            _ => throw new ArgumentOutOfRangeException(nameof(funcType), funcType, null),
        };

        public static ItemUpgradeChips GetItemUpgradeChipData(UpgradeChip id)
        {
            var key = id.ToString();
            // Searches all items at each call. Single throws when no row or more than one has the
            // key, so keys must be unique.
            return ItemUpgradeChips.Items.Single(chip => chip.Key == key);
        }

        public static UpgradeChips GetUpgradeChipData(UpgradeChip id) => GetItemUpgradeChipData(id).UpgradeChipData;

        /// <summary>Rolls a new chip: one place in each pool.</summary>
        public static List<int> PickUpGachaValueIndexes(UpgradeChip id)
        {
            // The item supplies only grade and type; items that share both roll from the same
            // pools.
            var item = GetItemUpgradeChipData(id);
            return PickUpGachaValueIndexes(item.Grade, item.Type);
        }

        /// <inheritdoc cref="PickUpGachaValueIndexes(UpgradeChip)"/>
        public static List<int> PickUpGachaValueIndexes(UpgradeChipGrade grade, UpgradeChipType chipType) =>
            [.. ItemMap[chipType].GachaPoolByGrade[grade].Select(pool => Utility.GetRandomRange(0, pool.Count))];

        /// <summary>What a rolled chip is worth, pool by pool.</summary>
        public static IReadOnlyList<float> GetGachaValues(UpgradeChip id, IReadOnlyList<int> indexes) =>
            GetItemUpgradeChipData(id).GetGachaValues(indexes);

        /// <summary>Makes a stored roll fit the pools of today. What doesn't fit gets its pool's last value.</summary>
        public static List<int> GetSafeGachaIndexes(UpgradeChip id, IReadOnlyList<int>? indexes)
        {
            // The result has exactly one index for each pool, and surplus stored ones are dropped.
            // For the pools "10|12|14+1|2", a stored list with only 5 becomes 2 and 1: 5 is beyond
            // the last index 2, and the second index is missing.
            var pools = GetItemUpgradeChipData(id).GachaPools;
            var safe = new List<int>(pools.Count);
            for (var i = 0; i < pools.Count; i++)
            {
                // Never below zero, because ParsePools leaves no pool without an element.
                var last = pools[i].Count - 1;
                // The tests for null and length must come before the list is read at i.
                if (indexes == null || i >= indexes.Count || indexes[i] < 0)
                {
                    Log.Warning("업그레이드 칩 인덱스가 존재하지 않습니다.");
                    safe.Add(last);
                }
                else if (indexes[i] > last)
                {
                    Log.Warning("존재하지 않는 업그레이드 칩 인덱스 입니다");
                    safe.Add(last);
                }
                else
                {
                    // A valid index is kept as it is, even if the value at that place in the pool
                    // has changed since the roll.
                    safe.Add(indexes[i]);
                }
            }
            return safe;
        }

        [TableInitializer]
        private TableLog Initialize()
        {
            // End has no entry here or in the pools, so looking it up throws. A new grade needs
            // its cells and an entry in both maps.
            EffectValuesByGrade = new Dictionary<UpgradeChipGrade, IReadOnlyList<float>>
            {
                [UpgradeChipGrade.SemiCommon] = SemiCommonEffectValues,
                [UpgradeChipGrade.Common] = CommonEffectValues,
                [UpgradeChipGrade.SemiAdvanced] = SemiAdvancedEffectValues,
                [UpgradeChipGrade.Advanced] = AdvancedEffectValues,
                [UpgradeChipGrade.SemiSuperior] = SemiSuperiorEffectValues,
                [UpgradeChipGrade.Superior] = SuperiorEffectValues,
            };
            GachaPoolByGrade = new Dictionary<UpgradeChipGrade, IReadOnlyList<IReadOnlyList<float>>>
            {
                [UpgradeChipGrade.SemiCommon] = ParsePools(SemiCommonGachaValues),
                [UpgradeChipGrade.Common] = ParsePools(CommonGachaValues),
                [UpgradeChipGrade.SemiAdvanced] = ParsePools(SemiAdvancedGachaValues),
                [UpgradeChipGrade.Advanced] = ParsePools(AdvancedGachaValues),
                [UpgradeChipGrade.SemiSuperior] = ParsePools(SemiSuperiorGachaValues),
                [UpgradeChipGrade.Superior] = ParsePools(SuperiorGachaValues),
            };
            // Parsing now makes a wrong Value throw during initialization, not when a chip is
            // first used.
            Parser = CreateParser(Type, Value);
            return new TableLog();
        }

        /// <summary>Reads "10|12|14+1|2": two pools.</summary>
        private static List<IReadOnlyList<float>> ParsePools(string text) =>
            [.. text.Split('+', StringSplitOptions.RemoveEmptyEntries)
                .Select(pool => pool.Split('|').Select(Utility.FloatParse).ToArray())];

        /// <summary>The chip adds a module.</summary>
        public sealed class AddModuleParser(string text) : StringParser<UpgradeChipModuleType>(text)
        {
            /// <summary>
            /// The text must match a member's name, including upper and lower case.
            /// </summary>
            protected override UpgradeChipModuleType Parse(string text) => Enum.Parse<UpgradeChipModuleType>(text);
        }

        /// <summary>The chip adds to a stat.</summary>
        public sealed class AddExternalStatParser(string text) : StringParser<ExternalStatType>(text)
        {
            /// <summary>
            /// The result is also the stat whose text maker StringUpgradeChip looks up.
            /// </summary>
            protected override ExternalStatType Parse(string text) => Enum.Parse<ExternalStatType>(text);
        }
    }
}
