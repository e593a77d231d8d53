/*
 * Holds the mats, which Items takes over as items and MatForge picks by grade and type for its
 * requests.
 */
namespace Quarnel.Generated;

public static partial class Table
{
    /// <summary>Specimens that enemies carry and the forge asks for.</summary>
    public sealed class ItemMat(TableRecord record) : TableClass<ItemMat, int>
    {
        public override int __key__ => Id;

        public int Id { get; } = record.Int();
        public string Key { get; } = record.String();
        public string Icon { get; } = record.String();
        public MatType Type { get; } = record.Enum<MatType>();
        /// <summary>
        /// Also the position in MatGradeMaxLevels, so that list needs an entry for each grade used
        /// here.
        /// </summary>
        public GradeType2 Grade { get; } = record.Enum<GradeType2>();
        public IReadOnlyList<int> SourceMonsterId { get; } = record.Ints();
        /// <summary>
        /// The forge divides by this: a requested value of 10 at 2.5 each asks for 4.
        /// </summary>
        public float Value { get; } = record.Float();

        public string MatTypeNameKey => Type.ToString().ToLowerInvariant();

        /// <summary>Merging ends here.</summary>
        public int MaxLevel => Config.GetIntDataList("MatGradeMaxLevels")[(int)Grade];
    }
}
