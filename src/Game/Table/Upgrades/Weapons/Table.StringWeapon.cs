/*
 * Holds the texts of the troops' weapons and words what each weapon level opens. Rows build keys
 * from the weapon id and offer the texts under them; the getters look the same keys up again.
 * GetLockedInfoDesc joins this table to Weapons: the kind of parser in a LockInfo decides whether
 * the text comes from a squad module's name or from this weapon's own descriptions.
 */
namespace Quarnel.Generated;

public static partial class Table
{
    /// <summary>Names, descriptions and stat lines of the troops' weapons.</summary>
    public sealed partial class StringWeapon(TableRecord record) : TableClass<StringWeapon, Weapon>, ITextRow
    {
        public override Weapon __key__ => Id;

        public Weapon Id { get; } = record.Enum<Weapon>();
        public Languages<string> Names { get; } = record.Languages("*Name");
        public Languages<IReadOnlyList<string>> Stats { get; } = record.LanguageLists("*Stats");
        public Languages<string> Descs { get; } = record.Languages("*Desc");

        /// <summary>What the weapon learns, by the index of the lock entry.</summary>
        public IReadOnlyDictionary<int, Languages<string>> LockedInfoDescs { get; } = new Dictionary<int, Languages<string>>
        {
            [0] = record.Languages("*LockedInfoDesc2"),
            [2] = record.Languages("*LockedInfoDesc4"),
            [4] = record.Languages("*LockedInfoDesc6"),
        };

        public string NameStringKey => $"weapon_name_{Id}";

        public string DescStringKey => $"weapon_desc_{Id}";

        /// <summary>The Korean list decides how many lines there are.</summary>
        public IReadOnlyList<string> StatStringKeys => [.. Stats.Korean.Select((_, i) => $"weapon_stat_{Id}_{i}")];

        /// <summary>
        /// The key ends in the column's number, not the index: index 0 gives "_2" and index 4 gives
        /// "_6".
        /// </summary>
        public IReadOnlyDictionary<int, string> LockedInfoDescStringKeys =>
            LockedInfoDescs.Keys.ToDictionary(index => index, index => $"weapon_locked_desc_{Id}_{index + 2}");

        IEnumerable<LocalizationText> ITextRow.Texts =>
        [
            new(NameStringKey, Names),
            .. StatStringKeys.Select((key, i) => new LocalizationText(key, Stats, i)),
            new(DescStringKey, Descs),
            .. LockedInfoDescStringKeys.Select(entry => new LocalizationText(entry.Value, LockedInfoDescs[entry.Key])),
        ];

        public static string GetName(Weapon id) => LocalizationManager.L(ItemMap[id].NameStringKey);

        public static string GetDesc(Weapon id) => LocalizationManager.L(ItemMap[id].DescStringKey);

        /// <summary>What a level of the weapon opens.</summary>
        public static string GetLockedInfoDesc(Weapons.LockInfo info)
        {
            switch (info.Parser)
            {
                // One shared sentence serves all squad modules, with the module's name filled in.
                case Weapons.SquadModuleParser module:
                    return LocalizationManager.L("squadmodule_unlock", SquadModules.ItemMap[module.Value].Name);
                // The guard needs a description at this index, which only 0, 2 and 4 have; an
                // ability at index 1 falls through to the empty text. The parsed values fill the
                // placeholders in the order of the column, so "GrenadeBurning,30,4" passes 30 and
                // then 4.
                case Weapons.AddModuleParser module when ItemMap[info.Id].LockedInfoDescStringKeys.TryGetValue(info.Index, out var key):
                    return LocalizationManager.L(key, [.. module.Value.Values]);
                default:
                    return "";
            }
        }

        /// <summary>
        /// Line keys are counted by the Korean list alone, so a longer list in English or Japanese
        /// would hold lines that no key reaches.
        /// </summary>
        [TableValidator]
        private TableLog Validate() =>
            Stats.Korean.Count == Stats.English.Count && Stats.Korean.Count == Stats.Japanese.Count
                ? new TableLog()
                : new TableLog(TableLog.LogType.Error, "KoreanStats, EnglishStats, JapaneseStats의 개수가 일치하지 않습니다.");
    }
}
