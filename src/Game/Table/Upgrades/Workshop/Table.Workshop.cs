/*
 * Holds one row per workshop step: what opens it, up to three technologies to choose from, two
 * costs and a reward item. The property initializers read the record from top to bottom and name
 * no column, so the order of the properties has to follow the order of the data. Initialize then
 * gathers the three technology columns into TechList, which is empty until it has run.
 */
namespace Quarnel.Generated;

public static partial class Table
{
    /// <summary>The steps of the workshop with what each offers.</summary>
    public sealed class Workshop(TableRecord record) : TableClass<Workshop, int>
    {
        public override int __key__ => Step;

        public int Step { get; } = record.Int();
        public WorkshopUnlockType UnlockType { get; } = record.Enum<WorkshopUnlockType>();
        public int UnlockCount { get; } = record.Int();
        public Technology Technology_1 { get; } = record.Enum<Technology>();
        public Technology Technology_2 { get; } = record.Enum<Technology>();
        public Technology Technology_3 { get; } = record.Enum<Technology>();
        public Currency CostType { get; } = record.Enum<Currency>();
        public int Cost { get; } = record.Int();
        public Currency CostType_2 { get; } = record.Enum<Currency>();
        public int Cost_2 { get; } = record.Int();
        public int RewardItemId { get; } = record.Int();
        public int RewardItemCount { get; } = record.Int();

        public IReadOnlyList<Technology> TechList { get; private set; } = [];

        [TableInitializer]
        private TableLog Initialize()
        {
            // Empty slots are dropped and the order is kept: HealKitDropUp, None, MetalGainUp
            // becomes a list of two, so an index here need not match the column's number.
            TechList = [.. new[] { Technology_1, Technology_2, Technology_3 }.Where(technology => technology != Technology.None)];
            return new TableLog();
        }

        [TableValidator]
        private static TableLog Validator() => new();
    }
}
