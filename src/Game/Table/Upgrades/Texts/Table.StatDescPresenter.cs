namespace Quarnel.Generated;

public static partial class Table
{
    /// <summary>
    /// Puts numbers into descriptions. "{S0,+,%}" is the first value of what is described, with a sign before it and a
    /// unit behind it. "{S1,-,%,cost}" is what the thing takes in return.
    /// </summary>
    public abstract class StatDescPresenter
    {
        protected const string UpgradeColor = "96ff1e";
        protected const string CostColor = "ff5a4c";

        private const string CostMark = "cost";

        public readonly record struct StatTag(string OriginStr, int Index, string FrontSign, string BackSign, bool IsCost = false);

        public string RightArrow => "▶";

        /// <summary>The text in that language; without one in the player's.</summary>
        protected static string GetText(string key, LocalizationType? language) =>
            language is { } known ? LocalizationManager.GetText(known, key) : LocalizationManager.L(key);

        protected static List<StatTag> GetStatTags(string text)
        {
            var tags = new List<StatTag>();
            foreach (var (tag, fields) in GetTagFields(text, 3))
            {
                if (int.TryParse(fields[0], out var index))
                    tags.Add(new StatTag(tag, index, fields[1], fields[2], fields[^1] == CostMark));
                else
                    LogWrongTag(tag, string.Join(',', fields));
            }
            return tags;
        }

        /// <summary>The tags "{S…}" that have so many fields, a cost one more; the others are reported.</summary>
        protected static IEnumerable<(string Tag, string[] Fields)> GetTagFields(string text, int fieldCount)
        {
            var tags = new List<(string Tag, string Value)>();
            TagParser("S", text, tags);
            foreach (var (tag, value) in tags)
            {
                var fields = value.Split(',');
                if (fields.Length == fieldCount + (fields[^1] == CostMark ? 1 : 0))
                    yield return (tag, fields);
                else
                    LogWrongTag(tag, value);
            }
        }

        private static void LogWrongTag(string tag, string value) => Log.Error($"StatTagStr is wrong. {tag} {value}");
    }
}
