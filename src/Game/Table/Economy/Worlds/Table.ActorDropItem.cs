/*
 * Describes what actors drop when they die. Initialize groups the rows by UnitGroupId and gathers
 * each row's numbered columns into ArgumentList. GetDropItemByGroupId then hands out the rows of
 * one group; the chances and amounts are only stored here, and the roll itself is left to the
 * caller.
 */
namespace Quarnel.Generated;

public static partial class Table
{
    /// <summary>What the dead leave behind. Each row is a roll of its own for one of up to three things.</summary>
    public sealed class ActorDropItem(TableRecord record) : TableClass<ActorDropItem, int>
    {
        /// <summary>
        /// Starts as an empty lookup, so a query before Initialize finds nothing instead of failing
        /// on null.
        /// </summary>
        private static ILookup<int, ActorDropItem> _dataByGroupId = Array.Empty<ActorDropItem>().ToLookup(roll => roll.UnitGroupId);

        public override int __key__ => Id;

        public int Id { get; } = record.Int();
        public int UnitGroupId { get; } = record.Int();
        public float DropRatio { get; } = record.Float();
        public int DropItemId_1 { get; } = record.Int();
        public IReadOnlyList<int> DefaultAmount_1 { get; } = record.Ints();
        public float Ratio_1 { get; } = record.Float("1");
        public int DropItemId_2 { get; } = record.Int();
        public IReadOnlyList<int> DefaultAmount_2 { get; } = record.Ints();
        public float Ratio_2 { get; } = record.Float();
        public int DropItemId_3 { get; } = record.Int();
        public IReadOnlyList<int> DefaultAmount_3 { get; } = record.Ints();
        public float Ratio_3 { get; } = record.Float();

        /// <summary>The things that the roll decides between.</summary>
        public List<Argument> ArgumentList { get; } = [];

        /// <summary>The rolls for an actor; null when it leaves nothing.</summary>
        public static List<ActorDropItem>? GetDropItemByGroupId(int groupId) =>
            _dataByGroupId.Contains(groupId) ? [.. _dataByGroupId[groupId]] : null;

        /// <summary>
        /// Has to run before drops are asked for, as it fills both the lookup and the lists.
        /// </summary>
        [TableInitializer]
        private static TableLog Initialize()
        {
            _dataByGroupId = Items.ToLookup(roll => roll.UnitGroupId);
            foreach (var roll in Items)
            {
                // The list belongs to the row and outlives this call, so without clearing it a
                // second run would enter each thing twice.
                roll.ArgumentList.Clear();
                roll.Add(roll.DropItemId_1, roll.DefaultAmount_1, roll.Ratio_1);
                roll.Add(roll.DropItemId_2, roll.DefaultAmount_2, roll.Ratio_2);
                roll.Add(roll.DropItemId_3, roll.DefaultAmount_3, roll.Ratio_3);
            }
            return new TableLog();
        }

        /// <summary>
        /// An id of 0 or below marks an unused column and is skipped. Ids 5, 0, 7 therefore give
        /// two entries, and the position in ArgumentList needn't match the column's number. The
        /// amounts are copied, so changing the array leaves the row's own list as it was.
        /// </summary>
        private void Add(int itemId, IReadOnlyList<int> amounts, float ratio)
        {
            if (itemId > 0)
                ArgumentList.Add(new Argument(itemId, [.. amounts], ratio));
        }

        /// <param name="Amounts">One of these.</param>
        public readonly record struct Argument(int DropItemId, int[] Amounts, float Ratio);
    }
}
