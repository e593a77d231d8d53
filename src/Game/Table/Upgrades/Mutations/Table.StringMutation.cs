/*
 * Supplies the localised texts of mutations, their groups and their branches. A mutation's
 * description is a template with stat tags: GetDesc hands it to MutationDescPresenter, which looks
 * up the value sets in Mutation, calculates each value for the level and puts it in place of its
 * tag. Branch descriptions take a simpler path, as StringMutationSub passes fixed values to
 * string.Format. The keys built from the ids tie the texts exposed through ITextRow to the
 * lookups.
 */
using System.Text;

namespace Quarnel.Generated;

public static partial class Table
{
    /// <summary>Names and descriptions of the mutations.</summary>
    public sealed class StringMutation(TableRecord record) : TableClass<StringMutation, MutationType>, ITextRow
    {
        public static readonly MutationDescPresenter DescPresenter = new();

        public override MutationType __key__ => Id;

        public MutationType Id { get; } = record.Enum<MutationType>();
        public Languages<string> Names { get; } = record.Languages("*Name");
        public Languages<string> Descs { get; } = record.Languages("*Desc");

        public string NameStringKey => $"mutation_name_{Id}";

        public string DescStringKey => $"mutation_desc_{Id}";

        IEnumerable<LocalizationText> ITextRow.Texts => [new(NameStringKey, Names), new(DescStringKey, Descs)];

        public static string GetName(MutationType id, LocalizationType? language = null) => GetText(ItemMap[id].NameStringKey, language);

        /// <summary>
        /// Group names have no row here: the key is just the lower-case enum name, so Survival
        /// looks up "survival".
        /// </summary>
        public static string GetName(MutationGroupType group, LocalizationType? language = null) =>
            GetText(group.ToString().ToLowerInvariant(), language);

        /// <summary>
        /// Uses the player's language and always colours the numbers; call DescPresenter directly
        /// for other choices.
        /// </summary>
        public static string? GetDesc(MutationType id, int level, bool showUpgrade, Color statColor) =>
            DescPresenter.GetDesc(id, level, showUpgrade, useColor: true, statColor);

        /// <summary>
        /// Without a language the text comes from LocalizationManager.L, otherwise from the
        /// language asked for.
        /// </summary>
        private static string GetText(string key, LocalizationType? language) =>
            language is { } known ? LocalizationManager.GetText(known, key) : LocalizationManager.L(key);

        /// <summary>Fills the descriptions of mutations.</summary>
        public sealed class MutationDescPresenter : StatDescPresenter
        {
            /// <param name="id">the mutation</param>
            /// <param name="level">at which its values are shown</param>
            /// <param name="showUpgrade">adds what the next level brings; then the numbers are green</param>
            /// <param name="useColor">whether the numbers are coloured at all</param>
            /// <param name="statColor">their colour without the next level</param>
            /// <param name="language">another than the player's</param>
            /// <returns>null for a mutation without texts</returns>
            public string? GetDesc(
                MutationType id, int level, bool showUpgrade, bool useColor, Color statColor, LocalizationType? language = null)
            {
                if (StringMutation.ItemMap.TryGetValue(id, out var row))
                    return GetMutationText(id, level, StatDescPresenter.GetText(row.DescStringKey, language),
                        showUpgrade, useColor, statColor);

                Log.Error($"{id} is not found in StringSquadInfo");
                return null;
            }

            /// <summary>All names and descriptions, to read them through.</summary>
            public StringBuilder TestGetAllText(int level, bool showUpgrade, LocalizationType language)
            {
                var texts = new StringBuilder();
                // Writes one line per mutation as "name : description", without colour tags.
                foreach (var id in StringMutation.ItemMap.Keys)
                    texts.AppendLine(
                        $"{GetName(id, language)} : {GetDesc(id, level, showUpgrade, useColor: false, Color.White, language)}");
                return texts;
            }

            private static string GetMutationText(MutationType id, int level, string text, bool showUpgrade, bool useColor, Color statColor)
            {
                // Needs a row in Mutation as well as the one with the texts, and its Initialize
                // must have run, or there are no sets to fill in.
                var sets = Mutation.ItemMap[id].UpgradeValueSets;
                // The tags come from the template as it was before the loop; assigning text inside
                // does not change what is searched.
                foreach (var tag in GetStatTags(text))
                {
                    // The tag stays in the text as written and the remaining ones are still
                    // filled.
                    if (tag.Index >= sets.Count)
                    {
                        Log.Error($"StatValues is wrong. {id} {level} {tag.Index}");
                        continue;
                    }

                    var shown = Utility.ToStatNum(UpgradeCalculator.CalcUpgradeValue(sets[tag.Index], level), 2);
                    // This is the growth from the table, not the difference between two calculated
                    // levels. A value of 12 with growth 3 reads "12(+3)"; a growth of 0 adds no
                    // brackets.
                    var step = sets[tag.Index].UpgradeValue;
                    if (showUpgrade && step != 0f)
                        shown += $"({(step > 0f ? "+" : "")}{Utility.ToStatNum(step, 2)})";
                    // The signs enclose the value and its growth together, so with "%" behind it
                    // the example reads "12(+3)%". They are added before the colour, so they share
                    // it.
                    shown = tag.FrontSign + shown + tag.BackSign;
                    // Showing the upgrade overrides statColor with UpgradeColor.
                    if (useColor)
                        shown = shown.WrapHTMLColor(showUpgrade ? UpgradeColor : Utility.ColorToHex(statColor.ToBytes()));
                    // Replaces every occurrence, so a tag that appears twice gets its value in
                    // both places.
                    text = text.Replace(tag.OriginStr, shown);
                }
                return text;
            }
        }
    }

    /// <summary>Names and descriptions of the branches of mutations.</summary>
    public sealed class StringMutationSub(TableRecord record) : TableClass<StringMutationSub, MutationSubType>, ITextRow
    {
        public override MutationSubType __key__ => Id;

        public MutationSubType Id { get; } = record.Enum<MutationSubType>();
        public Languages<string> Names { get; } = record.Languages("*Name");
        public Languages<string> Descs { get; } = record.Languages("*Desc");

        public string NameStringKey => $"mutation_sub_name_{Id}";

        public string DescStringKey => $"mutation_sub_desc_{Id}";

        IEnumerable<LocalizationText> ITextRow.Texts => [new(NameStringKey, Names), new(DescStringKey, Descs)];

        public static string GetName(MutationSubType subType) => LocalizationManager.L(ItemMap[subType].NameStringKey);

        /// <summary>
        /// Value 0 goes to {0}, value 1 to {1} and so on. A text that names more places than there
        /// are values makes string.Format throw.
        /// </summary>
        public static string GetDesc(MutationSubType subType, IReadOnlyList<float> effectValues) =>
            string.Format(LocalizationManager.L(ItemMap[subType].DescStringKey), [.. effectValues]);
    }
}
