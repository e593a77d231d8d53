/*
 * Joins each chip item to the data of its type. An item's Type leads to its UpgradeChips row, and
 * its Grade picks the pools there. A roll is stored as indexes, one for each pool, and becomes
 * values only through those pools. The initializers of both tables must have run before pools,
 * EnumKey or the lists by grade are used.
 */
namespace Quarnel.Generated;

public static partial class Table
{
    /// <summary>Every chip that can be owned: a type, a grade and the part that takes it.</summary>
    public sealed class ItemUpgradeChips(TableRecord record) : TableClass<ItemUpgradeChips, int>
    {
        private static Dictionary<UpgradeChipGrade, List<ItemUpgradeChips>> _gradeByDataDic = [];

        public override int __key__ => Id;

        public int Id { get; } = record.Int();
        public string Key { get; } = record.String();
        public UpgradeChipType Type { get; } = record.Enum<UpgradeChipType>();
        public UpgradeChipGrade Grade { get; } = record.Enum<UpgradeChipGrade>();
        public CyberWareType Part { get; } = record.Enum<CyberWareType>();

        public UpgradeChip EnumKey { get; private set; } = UpgradeChip.None;

        /// <summary>
        /// The number comes from the order of the grades: SemiCommon gives 1, Superior gives 6.
        /// </summary>
        public string IconChipName => $"icon_item_chip_{(int)Grade + 1}";

        public string GradeName => LocalizationManager.L(Grade.ToString().ToLowerInvariant());

        public UpgradeChips UpgradeChipData => UpgradeChips.ItemMap[Type];

        /// <summary>The pools from which the chip's values are rolled.</summary>
        public IReadOnlyList<IReadOnlyList<float>> GachaPools => UpgradeChipData.GachaPoolByGrade[Grade];

        /// <summary>
        /// A grade that no row has throws.
        /// </summary>
        public static IReadOnlyList<ItemUpgradeChips> GetGradeList(UpgradeChipGrade grade) => _gradeByDataDic[grade];

        /// <summary>Whether a chip that adds to a stat got the most it could.</summary>
        public static bool IsBestGachaUpgradeChip(int itemId, IReadOnlyList<int> gachaIndexes)
        {
            // Only the first pool counts, and a chip that adds a module gives false.
            var item = ItemMap[itemId];
            return item.UpgradeChipData.Parser is UpgradeChips.AddExternalStatParser
                && Utility.FindMaxIndex(item.GachaPools[0], value => value) == gachaIndexes[0];
        }

        /// <summary>
        /// Needs a valid index for each pool: pools 10|12|14 and 1|2 with indexes 2 and 0 give 14
        /// and 1.
        /// </summary>
        public IReadOnlyList<float> GetGachaValues(IReadOnlyList<int> indexes) => [.. GachaPools.Select((pool, i) => pool[indexes[i]])];

        public string GetTitle() => $"{GradeName} - {StringUpgradeChip.GetName(Id)}";

        public string GetDesc(IReadOnlyList<int> gachaIndexes) => StringUpgradeChip.GetDesc(Id, gachaIndexes);

        [TableInitializer]
        private static TableLog Initialize()
        {
            // Starting from an empty map keeps a repeated run from listing rows twice.
            _gradeByDataDic = [];
            foreach (var row in Items)
            {
                // Throws when Key names no member of UpgradeChip.
                row.EnumKey = Enum.Parse<UpgradeChip>(row.Key);
                if (!_gradeByDataDic.TryGetValue(row.Grade, out var rows))
                    _gradeByDataDic.Add(row.Grade, rows = []);
                rows.Add(row);
            }
            return new TableLog();
        }
    }
}
