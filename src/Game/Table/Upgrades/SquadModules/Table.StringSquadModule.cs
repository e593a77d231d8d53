/*
 * Supplies the names and descriptions of squad modules and puts level values into the
 * descriptions. Each StringSquadModule row builds two string keys from its id and hands its texts
 * over under them; lookups go from id to row to key to LocalizationManager. GetDesc passes to the
 * one DescPresenter, which fetches the text, lets its base class find the stat tags and replaces
 * them with values that UpgradeCalculator works out from the SquadModules row of the same id. A
 * description therefore needs a row in both tables.
 */
using System.Text;

namespace Quarnel.Generated;

public static partial class Table
{
    /// <summary>Names and descriptions of the squad modules.</summary>
    public sealed class StringSquadModule(TableRecord record) : TableClass<StringSquadModule, SquadModuleType>, ITextRow
    {
        /// <summary>
        /// One instance serves all calls, because neither the presenter nor its base class keeps
        /// any state.
        /// </summary>
        public static readonly SquadModuleDescPresenter DescPresenter = new();

        public override SquadModuleType __key__ => Id;

        public SquadModuleType Id { get; } = record.Enum<SquadModuleType>();
        public Languages<string> Names { get; } = record.Languages("*Name");
        public Languages<string> Descs { get; } = record.Languages("*Desc");

        public string NameStringKey => $"squadmodule_name_{Id}";

        public string DescStringKey => $"squadmodule_desc_{Id}";

        /// <summary>
        /// Texts go out under the very keys that GetName and the presenter look up, so a key's form
        /// has to change in its property and nowhere else.
        /// </summary>
        IEnumerable<LocalizationText> ITextRow.Texts => [new(NameStringKey, Names), new(DescStringKey, Descs)];

        public static string GetName(SquadModuleType id)
        {
            // An id without a row gives a warning and a visible marker, the id behind "!", so the
            // caller gets a string and no exception.
            if (ItemMap.TryGetValue(id, out var row))
                return LocalizationManager.L(row.NameStringKey);

            Log.Warning($"{id} is not found in StringSquadModule");
            return $"!{id}";
        }

        /// <summary>The description at a level, with what the level before gave.</summary>
        public static string? GetDesc(SquadModuleType id, int level) =>
            DescPresenter.GetDesc(id, level, useColor: true, showAllStats: false);

        /// <summary>The description with the values of all levels, or of the first.</summary>
        public static string? GetDesc(SquadModuleType id, bool showAllStats) => DescPresenter.GetDesc(id, 0, useColor: true, showAllStats);

        [TableValidator]
        private TableLog Validator()
        {
            // The presenter reads SquadModules by this same id through the indexer, which would
            // throw there, so the gap is reported here.
            if (!SquadModules.ItemMap.ContainsKey(Id))
                Log.Error($"SquadModule ID is wrong. {Id}");
            return new TableLog();
        }
    }

    /// <summary>Fills the descriptions of squad modules.</summary>
    public sealed class SquadModuleDescPresenter : StatDescPresenter
    {
        /// <summary>For a module on offer: what it does at that level, beside what the squad has of it now.</summary>
        /// <returns>null for a module without texts</returns>
        public string? GetDesc(SquadModuleType id, int level, bool useColor, bool showAllStats, LocalizationType? language = null)
        {
            // The level before is held at 0 or above: level 3 compares 2 with 3, while level 0
            // compares 0 with 0 and so shows one number and no arrow.
            if (StringSquadModule.ItemMap.TryGetValue(id, out var row))
                return GetSquadModuleText(id, Math.Max(0, level - 1), level, GetText(row.DescStringKey, language), useColor, showAllStats);

            Log.Error($"{id} is not found in StringSquadInfo");
            return null;
        }

        /// <summary>For a module that the squad has at that level: only what it does.</summary>
        public string GetHeldDesc(SquadModuleType id, int level) => GetSquadModuleText(id, level, level,
            GetText(StringSquadModule.ItemMap[id].DescStringKey, null), useColor: false, showAllStats: false);

        /// <summary>All descriptions, to read them through.</summary>
        public StringBuilder TestGetAllText(int level, LocalizationType language)
        {
            var texts = new StringBuilder();
            foreach (var id in StringSquadModule.ItemMap.Keys)
                texts.AppendLine(GetDesc(id, level, useColor: false, showAllStats: false, language));
            return texts;
        }

        private string GetSquadModuleText(SquadModuleType id, int level, int nextLevel, string text, bool useColor, bool showAllStats)
        {
            var row = SquadModules.ItemMap[id];
            // The tags are collected once, from the text as it was before any replacement, so
            // changing text inside the loop doesn't disturb the walk. A tag that occurs twice is
            // replaced in both places on its first turn.
            foreach (var tag in GetStatTags(text))
            {
                // A tag that points past the module's value sets is logged and stays in the text
                // as written; the other tags are still filled.
                if (tag.Index >= row.UpgradeValueSets.Count)
                {
                    Log.Error($"StatValues is wrong. {id} {level} {tag.Index}");
                    continue;
                }
                if (showAllStats)
                {
                    // GetAllStats puts the sign before each number, but the unit follows only
                    // once: "{S0,+,%}" with 10, 15 and 20 becomes "+10/+15/+20%".
                    text = text.Replace(tag.OriginStr, InColor(tag, GetAllStats(row, tag) + tag.BackSign));
                    continue;
                }

                var now = UpgradeCalculator.CalcUpgradeValue(row.UpgradeValueSets[tag.Index], level);
                var next = UpgradeCalculator.CalcUpgradeValue(row.UpgradeValueSets[tag.Index], nextLevel);
                var shown = ToText(tag, now);
                // The arrow appears only when the value changes, as in "+10% ▶ +15%". GetHeldDesc
                // passes the same level twice and so gets a single number.
                if (next != now)
                    shown = $"{shown} {RightArrow} {ToText(tag, next)}";
                text = text.Replace(tag.OriginStr, shown);
            }
            return text;

            string ToText(StatTag tag, float value) => InColor(tag, tag.FrontSign + Utility.ToStatNum(value, 1) + tag.BackSign);

            string InColor(StatTag tag, string number) => useColor ? number.WrapHTMLColor(tag.IsCost ? CostColor : UpgradeColor) : number;
        }

        /// <summary>"+10/+15/+20"</summary>
        private static string GetAllStats(SquadModules row, StatTag tag)
        {
            // Levels run from 0 to LevelMax inclusive, hence the + 1. Distinct drops repeated
            // values, so 10, 10, 15 gives two numbers and a number's place need not be its level.
            var values = Enumerable.Range(0, row.LevelMax + 1)
                .Select(level => UpgradeCalculator.CalcUpgradeValue(row.UpgradeValueSets[tag.Index], level))
                .Distinct();
            return string.Join('/', values.Select(value => tag.FrontSign + Utility.ToStatNum(value, 1)));
        }
    }
}
