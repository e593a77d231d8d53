/*
 * Holds the texts of the rover's weapons and the keys under which they are looked up. Single texts
 * have one key; lists have one key for each entry, numbered from 0 in the order of the Korean
 * list. Texts pairs these keys with the texts of all languages, and the static getters go from id
 * to row to key to LocalizationManager. GetType reads no text of its own row: it parses the id as
 * an RcrTacticalWeapon, so it works only for ids that name a member with a TacticalWeapons row.
 */
namespace Quarnel.Generated;

public static partial class Table
{
    /// <summary>Names, descriptions and stat lines of the rover's weapons.</summary>
    public sealed partial class StringRcrWeapon(TableRecord record) : TableClass<StringRcrWeapon, string>, ITextRow
    {
        public override string __key__ => Id;

        public string Id { get; } = record.String();
        public Languages<string> Names { get; } = record.Languages("*Name");
        public Languages<IReadOnlyList<string>> Stats { get; } = record.LanguageLists("*Stats");
        public Languages<string> SimpleDescs { get; } = record.Languages("*SimpleDesc");
        public Languages<string> Descs { get; } = record.Languages("*Desc");
        public Languages<IReadOnlyList<string>> LockedInfoNames { get; } = record.LanguageLists("*LockedInfoNames");
        public Languages<IReadOnlyList<string>> LockedInfoDescs { get; } = record.LanguageLists("*LockedInfoDescs");

        public string NameStringKey => "rcr_weapon_name_" + Id;

        public string DescStringKey => "rcr_weapon_desc_" + Id;

        public string SimpleDescStringKey => "rcr_weapon_simple_desc_" + Id;

        /// <summary>The Korean lists decide how many texts there are.</summary>
        public IReadOnlyList<string> StatStringKeys => [.. Stats.Korean.Select((_, i) => $"rcr_weapon_stat_{Id}_{i}")];

        /// <summary>
        /// Names and descriptions of the locked entries are counted separately, each by its own
        /// Korean list, so lists of unequal length give unequal numbers of keys.
        /// </summary>
        public IReadOnlyList<string> LockedInfoNameStringKeys =>
            [.. LockedInfoNames.Korean.Select((_, i) => $"rcr_weapon_locked_name_{Id}_{i}")];

        public IReadOnlyList<string> LockedInfoDescStringKeys =>
            [.. LockedInfoDescs.Korean.Select((_, i) => $"rcr_weapon_locked_desc_{Id}_{i}")];

        /// <summary>
        /// The number at the end of a list key is also the position read from each list: the key
        /// ending in "_1" stands for the second entry.
        /// </summary>
        IEnumerable<LocalizationText> ITextRow.Texts =>
        [
            new(NameStringKey, Names),
            .. StatStringKeys.Select((key, i) => new LocalizationText(key, Stats, i)),
            new(DescStringKey, Descs),
            new(SimpleDescStringKey, SimpleDescs),
            .. LockedInfoNameStringKeys.Select((key, i) => new LocalizationText(key, LockedInfoNames, i)),
            .. LockedInfoDescStringKeys.Select((key, i) => new LocalizationText(key, LockedInfoDescs, i)),
        ];

        /// <summary>
        /// The id must have a row, as the indexer throws for an unknown one; GetDesc and
        /// GetSimpleDesc share this rule.
        /// </summary>
        public static string GetName(string id) => LocalizationManager.L(ItemMap[id].NameStringKey);

        public static string GetDesc(string id) => LocalizationManager.L(ItemMap[id].DescStringKey);

        public static string GetSimpleDesc(string id) => LocalizationManager.L(ItemMap[id].SimpleDescStringKey);

        /// <summary>How a tactical weapon hits.</summary>
        public static string GetType(string id) =>
            LocalizationManager.L(
                TacticalWeapons.ItemMap[Enum.Parse<RcrTacticalWeapon>(id)].TacticalWeaponType.ToString().ToLowerInvariant());
    }
}
