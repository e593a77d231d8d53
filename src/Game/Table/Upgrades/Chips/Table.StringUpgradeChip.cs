/*
 * Builds the name and description of a chip from its item id and its rolled indexes. GetDesc turns
 * the indexes into values and then takes one of two ways: a stat chip is described by the stat's
 * own text maker, a module chip by a localized text whose tags are filled in. Both ways add the
 * range of the pool, so that a player can compare the roll with what was possible. The validator
 * sends every chip through the same path.
 */
using System.Globalization;

namespace Quarnel.Generated;

public static partial class Table
{
    /// <summary>
    /// Names and descriptions of the chips. "{S0,+,%}" is the first value that all chips of the grade have, "{GS0,+,%}"
    /// the first that this one rolled. A chip that adds to a stat describes itself by the stat.
    /// </summary>
    public sealed class StringUpgradeChip(TableRecord record) : TableClass<StringUpgradeChip, UpgradeChipType>, ITextRow
    {
        private static readonly Color RangeColor = new(0.6f, 0.6f, 0.6f);

        public override UpgradeChipType __key__ => Id;

        public UpgradeChipType Id { get; } = record.Enum<UpgradeChipType>();
        public Languages<string> Names { get; } = record.Languages("*Name");
        public Languages<string> Descs { get; } = record.Languages("*Desc");

        public string NameStringKey => $"upgradechip_name_{Id}".ToLowerInvariant();

        public string DescStringKey => $"upgradechip_desc_{Id}".ToLowerInvariant();

        IEnumerable<LocalizationText> ITextRow.Texts => [new(DescStringKey, Descs), new(NameStringKey, Names)];

        public static string GetName(int itemId) => LocalizationManager.L(ItemMap[ItemUpgradeChips.ItemMap[itemId].Type].NameStringKey);

        public static string GetDesc(int itemId, IReadOnlyList<int> gachaIndexes)
        {
            var item = ItemUpgradeChips.ItemMap[itemId];
            var rolled = item.GetGachaValues(gachaIndexes);
            // A stat chip uses only its first pool, so it must have one in its grade.
            return item.UpgradeChipData.Parser is UpgradeChips.AddExternalStatParser parser
                ? GetStatDesc(parser.Value, rolled[0], item.GachaPools[0])
                : GetModuleDesc(item, rolled);
        }

        private static string GetStatDesc(ExternalStatType stat, float value, IReadOnlyList<float> pool)
        {
            // A stat without a text maker is logged and gives an empty description instead of an
            // exception.
            if (!StringStat.StatStringMakerMap.TryGetValue(StringStat.GetKey(stat), out var maker))
            {
                Log.Error($"StatStringMakerMap does not contain key: {stat}");
                return "";
            }
            var amount = maker.GetStatString(value, isShowFrontSign: true, isShowBackSign: true);
            return $"{maker.Name}: {amount} {GetRange(pool, maker.StrBackSign)}";
        }

        private static string GetModuleDesc(ItemUpgradeChips item, IReadOnlyList<float> rolled)
        {
            var text = LocalizationManager.L(ItemMap[item.Type].DescStringKey);
            var fixedValues = item.UpgradeChipData.EffectValuesByGrade[item.Grade];

            // Both lists are read before anything is replaced, so inserted text is never searched
            // for tags. The search includes the brace, so "S" doesn't find "{GS0,+,%}".
            var fixedTags = GetTags("S", text);
            var rolledTags = GetTags("GS", text);
            // With a first fixed value of 12, "{S0,+,%}" becomes "+12%". Replace changes all
            // places where the same tag stands.
            foreach (var (tag, index, front, back) in fixedTags)
                text = text.Replace(tag, front + fixedValues[index].ToString(CultureInfo.CurrentCulture) + back);
            foreach (var (tag, index, front, back) in rolledTags)
                text = text.Replace(tag, $"{front}{Utility.ToStatNum(rolled[index], 1)}{back} {GetRange(item.GachaPools[index], back)}");
            return text;
        }

        private static List<(string Tag, int Index, string Front, string Back)> GetTags(string key, string text)
        {
            var tags = new List<(string Tag, string Value)>();
            TagParser(key, text, tags);
            // The pattern "is var fields" matches whatever Split returns and only gives it a name,
            // so the default is never used. A tag needs both commas even without signs, as in
            // "{S0,,}"; with fewer fields it throws.
            return [.. tags.Select(
                tag => tag.Value.Split(',') is var fields ? (tag.Tag, int.Parse(fields[0]), fields[1], fields[2]) : default)];
        }

        /// <summary>What the value could have been; nothing where there was no choice.</summary>
        private static string GetRange(IReadOnlyList<float> pool, string backSign)
        {
            // Min and Max throw on an empty pool.
            var (min, max) = (pool.Min(), pool.Max());
            return min == max ? "" : $"[{Utility.ToStatNum(min, 1)}-{Utility.ToStatNum(max, 1)}{backSign}]".WrapHTMLColor(RangeColor);
        }

        /// <summary>Every chip can describe itself.</summary>
        [TableValidator]
        private static TableLog Validate()
        {
            // The texts are thrown away. What counts is that a missing row, a malformed tag or an
            // index out of range throws here.
            foreach (var item in ItemUpgradeChips.Items)
                GetDesc(item.Id, UpgradeChips.PickUpGachaValueIndexes(item.Grade, item.Type));
            return new TableLog();
        }
    }
}
