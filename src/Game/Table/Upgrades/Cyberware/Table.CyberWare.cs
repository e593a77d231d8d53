namespace Quarnel.Generated;

public static partial class Table
{
    /// <summary>The four parts of a troop that can be replaced by better ones.</summary>
    public sealed class CyberWare(TableRecord record) : TableClass<CyberWare, CyberWareType>
    {
        public override CyberWareType __key__ => Type;

        public CyberWareType Type { get; } = record.Enum<CyberWareType>();
        public IReadOnlyList<int> UnlcokSlotCounts { get; } = record.Ints();
        public IReadOnlyList<int> GradeLevels { get; } = record.Ints();
        public ExternalStatType StatType { get; } = record.Enum<ExternalStatType>();
        public float BaseStatValue { get; } = record.Float();
        public float UpgradeValue { get; } = record.Float();
        public Currency CostType { get; } = record.Enum<Currency>();

        public UpgradeValueSet ExternalStatValueSet { get; private set; }

        /// <summary>The troop levels at which the parts open, one after the other.</summary>
        public static IReadOnlyList<int> UnlockLevels => Config.GetIntDataList("CyberWareUnlockLevels");

        public int TotalSlotCount => UnlcokSlotCounts[^1];

        public int MaxLevel => GradeLevels.Max();

        public string NameKey => "parts_" + Type.ToString().ToLowerInvariant();

        public string IconName => "icon_info_cyberware_" + Type.ToString().ToLowerInvariant();

        public string IconNameLarge => IconName + "_big";

        /// <summary>The part that takes the chip; null when the item is no chip.</summary>
        public static CyberWare? GetCyberWareTable(int itemId) =>
            Table.Items.ItemMap[itemId].Type == ItemType.UpgradeChip ? ItemMap[ItemUpgradeChips.ItemMap[itemId].Part] : null;

        /// <summary>The step that the level has reached.</summary>
        public GradeType2 GetGradeType(int level)
        {
            for (var i = GradeLevels.Count - 1; i >= 0; i--)
            {
                if (level >= GradeLevels[i])
                    return (GradeType2)Math.Min(i, (int)GradeType2.Superior);
            }
            return GradeType2.None;
        }

        public int GetUnlockSlotCount(int level) =>
            GetGradeType(level) is var grade && grade == GradeType2.None ? 0 : UnlcokSlotCounts[(int)grade];

        /// <summary>From which level on so many chips fit in.</summary>
        public int GetUnlockSlotLevel(int slotCount) => GradeLevels[UnlcokSlotCounts.TakeWhile(count => count < slotCount).Count()];

        [TableInitializer]
        private TableLog Initialize()
        {
            ExternalStatValueSet = new UpgradeValueSet(BaseStatValue, UpgradeValue);
            return new TableLog();
        }
    }

    /// <summary>What it costs to raise a part from one level to the next.</summary>
    public sealed class CostCyberWare(TableRecord record) : TableClass<CostCyberWare, int>
    {
        public override int __key__ => Id;

        public int Id { get; } = record.Int();
        public int CostCount { get; } = record.Int();
    }
}
