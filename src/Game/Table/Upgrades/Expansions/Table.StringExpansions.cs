/*
 * Ties each expansion to three localisation keys derived from its id: name, short description and
 * long description. ITextRow.Texts pairs those keys with the texts read from the record, and the
 * static getters find the row in ItemMap and localise the matching key, so both sides have to
 * build the keys the same way.
 */
namespace Quarnel.Generated;

public static partial class Table
{
    /// <summary>Names and descriptions of the rift's expansions.</summary>
    public sealed partial class StringExpansions(TableRecord record) : TableClass<StringExpansions, Expansion>, ITextRow
    {
        public override Expansion __key__ => Id;

        public Expansion Id { get; } = record.Enum<Expansion>();
        public Languages<string> Names { get; } = record.Languages("*Name");
        public Languages<string> ShortDescs { get; } = record.Languages("*ShortDesc");
        public Languages<string> LongDescs { get; } = record.Languages("*Desc");

        public string NameStringKey => $"expansion_name_{Id}";

        public string ShortDescStringKey => $"expansion_short_desc_{Id}";

        public string LongDescStringKey => $"expansion_long_desc_{Id}";

        IEnumerable<LocalizationText> ITextRow.Texts =>
            [new(NameStringKey, Names), new(ShortDescStringKey, ShortDescs), new(LongDescStringKey, LongDescs)];

        /// <summary>
        /// Indexes ItemMap directly, so the id must have a row.
        /// </summary>
        public static string GetName(Expansion id) => LocalizationManager.L(ItemMap[id].NameStringKey);

        public static string GetShortDesc(Expansion id) => LocalizationManager.L(ItemMap[id].ShortDescStringKey);
    }
}
