/*
 * Holds two text tables: prefixes and suffixes that are joined into names, and one description for
 * each action skill. Rows derive string keys from their ids and offer their texts under them
 * through ITextRow.Texts; GetName later looks up two such keys and joins the results.
 */
namespace Quarnel.Generated;

public static partial class Table
{
    /// <summary>Halves from which troops get their names.</summary>
    public sealed class StringName(TableRecord record) : TableClass<StringName, int>, ITextRow
    {
        public override int __key__ => Id;

        public int Id { get; } = record.Int();
        public Languages<string> Prefixes { get; } = record.Languages("Prefix*");
        public Languages<string> Suffixes { get; } = record.Languages("Suffix*");

        public string PrefixKey => $"prefix_{Id}";

        public string SuffixKey => $"suffix_{Id}";

        IEnumerable<LocalizationText> ITextRow.Texts => [new(PrefixKey, Prefixes), new(SuffixKey, Suffixes)];

        /// <summary>
        /// Takes keys and not a row, so halves of different rows can be combined, such as
        /// "prefix_3" with "suffix_7".
        /// </summary>
        public static string GetName(string prefixKey, string suffixKey, string separator) =>
            LocalizationManager.L(prefixKey) + separator + LocalizationManager.L(suffixKey);
    }

    /// <summary>What each action skill does, in a sentence.</summary>
    public sealed partial class StringSkillTip(TableRecord record) : TableClass<StringSkillTip, string>, ITextRow
    {
        public override string __key__ => Id;

        public string Id { get; } = record.String();
        public Languages<string> Descs { get; } = record.Languages("*Desc");

        /// <summary>
        /// The bare id is the key, without a table prefix as in StringName, so it must not equal a
        /// key of another table.
        /// </summary>
        public string DescStringKey => Id;

        IEnumerable<LocalizationText> ITextRow.Texts => [new(DescStringKey, Descs)];
    }
}
