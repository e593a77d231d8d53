/*
 * Holds four tables of translated texts with the same shape: an id and its text in each language.
 * Each row offers its text through ITextRow.Texts as a pair of key and translations, so code that
 * gathers texts can treat the tables alike. Three tables use the bare id as that key;
 * StringAbility puts a prefix before it, which its initializer has to build before Texts or
 * GetName is used.
 */
namespace Quarnel.Generated;

public static partial class Table
{
    /// <summary>Texts of the interface, and names of things without a text table of their own.</summary>
    public sealed class String(TableRecord record) : TableClass<String, string>, ITextRow
    {
        public override string __key__ => Id;

        public string Id { get; } = record.String();
        public Languages<string> Text { get; } = record.Languages("*");

        public IEnumerable<LocalizationText> Texts => [new(Id, Text)];
    }

    /// <summary>What people on the field say, and the answers.</summary>
    public sealed class StringDialog(TableRecord record) : TableClass<StringDialog, string>, ITextRow
    {
        public override string __key__ => Id;

        public string Id { get; } = record.String();
        public Languages<string> Text { get; } = record.Languages("*");

        public IEnumerable<LocalizationText> Texts => [new(Id, Text)];
    }

    /// <summary>Names of abilities.</summary>
    public sealed class StringAbility(TableRecord record) : TableClass<StringAbility, string>, ITextRow
    {
        public override string __key__ => Id;

        public string Id { get; } = record.String();
        public Languages<string> Text { get; } = record.Languages("*");

        /// <summary>
        /// Empty until Initialize has run; Texts read earlier would carry an empty key.
        /// </summary>
        public string NameStringKey { get; private set; } = "";

        public IEnumerable<LocalizationText> Texts => [new(NameStringKey, Text)];

        /// <summary>
        /// Expects the id without the prefix and throws if no row has it.
        /// </summary>
        public static string GetName(string id) => LocalizationManager.L(ItemMap[id].NameStringKey);

        /// <summary>
        /// Runs for each row: the id "dash" becomes "ability_name_dash", the key under which Texts
        /// offers the text and GetName asks for it.
        /// </summary>
        [TableInitializer]
        private TableLog Initialize()
        {
            NameStringKey = "ability_name_" + Id;
            return new TableLog();
        }
    }

    /// <summary>What tutorials say.</summary>
    public sealed class StringTutorial(TableRecord record) : TableClass<StringTutorial, string>, ITextRow
    {
        public override string __key__ => Id;

        public string Id { get; } = record.String();
        public Languages<string> Text { get; } = record.Languages("*");

        public IEnumerable<LocalizationText> Texts => [new(Id, Text)];
    }
}
