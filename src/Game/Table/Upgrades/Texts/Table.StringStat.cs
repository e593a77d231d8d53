/*
 * Names the stats and writes their values with sign and unit. Once the rows are loaded, Initialize
 * builds one StringStatMaker for each row and files it in StatStringMakerMap under the row's Id. A
 * maker first runs its CalcFunc on the raw value, then picks the front sign from the result and
 * adds the unit from the row. Names take another way, through the lower-case key and
 * LocalizationManager.
 */
namespace Quarnel.Generated;

public static partial class Table
{
    /// <summary>
    /// Only Level has a calculation of its own in GetCalcFunc; the other members show the value as
    /// it is.
    /// </summary>
    public enum CalcViewStatType
    {
        None = -1,
        Level,
        MaxLevel,
        SkillDamage,
        SkillRangeDamage,
        SkillExtent,
        SkillKnockBackDistance,
        SkillAutoSkillGauge,
        SkillShield,
        SkillStun,
        SkillDogShield,
    }

    /// <summary>Which sign stands before a gain: that of the value, or the other one.</summary>
    public enum Expression { None = -1, Origin, Reverse }

    public enum Sign { None = -1, Plus, Minus, Percent, Meter, Sec, Count }

    /// <summary>What a stat's number is worked out from.</summary>
    public interface IStatCalcParam;

    public sealed record StatCalcParam(float StatValue) : IStatCalcParam;

    /// <summary>The name of every stat, and how its value is written.</summary>
    public sealed class StringStat(TableRecord record) : TableClass<StringStat, string>, ITextRow
    {
        /// <summary>The number that a stat's text shows.</summary>
        public delegate float CalcFunc(StringStatMaker maker, IStatCalcParam param);

        public override string __key__ => Id;

        public string Id { get; } = record.String();
        public CalcViewStatType CalcViewStatType { get; } = record.Enum<CalcViewStatType>();
        public Expression FrontExpression { get; } = record.Enum<Expression>();
        public Sign BackSign { get; } = record.Enum<Sign>();
        public Languages<string> Names { get; } = record.Languages("*");

        /// <summary>
        /// Empty until Initialize replaces it, so a lookup before that finds no stat.
        /// </summary>
        public static IReadOnlyDictionary<string, StringStatMaker> StatStringMakerMap { get; private set; } =
            new Dictionary<string, StringStatMaker>();

        /// <summary>
        /// Lower case here must match GetNameKey, which lowers the same kind of id.
        /// StatStringMakerMap keeps the Id's own case, so GetKey is the form to use with it.
        /// </summary>
        public string StringKey => Id.ToLowerInvariant();

        IEnumerable<LocalizationText> ITextRow.Texts => [new(StringKey, Names)];

        public static string GetKey(ExternalStatType stat) => $"External{stat}";

        public static string GetKey(ActorStatType stat) => $"Actor{stat}";

        public static string GetNameKey(ExternalStatType stat) => GetKey(stat).ToLowerInvariant();

        public static string GetNameKey(ActorStatType stat) => GetKey(stat).ToLowerInvariant();

        public static CalcFunc GetCalcFunc(CalcViewStatType type) => type == CalcViewStatType.Level ? StatLevel : StatNone;

        /// <summary>
        /// The cast sets a rule for callers: param must be a StatCalcParam, and another
        /// IStatCalcParam throws. StatLevel goes through here and has the same rule.
        /// </summary>
        public static float StatNone(StringStatMaker maker, IStatCalcParam param) => ((StatCalcParam)param).StatValue;

        /// <summary>Levels count from 0, players from 1.</summary>
        public static float StatLevel(StringStatMaker maker, IStatCalcParam param) => StatNone(maker, param) + 1f;

        [TableInitializer]
        private static TableLog Initialize()
        {
            // ToDictionary throws when two rows have the same Id, so ids must be unique.
            StatStringMakerMap = Items.ToDictionary(row => row.Id, row => new StringStatMaker(row, GetCalcFunc(row.CalcViewStatType)));
            return new TableLog();
        }
    }

    /// <summary>Writes the values of one stat.</summary>
    public sealed record StringStatMaker(StringStat StringStat, StringStat.CalcFunc CalcFunc)
    {
        /// <summary>
        /// Can be replaced after creation. Makers are shared through StatStringMakerMap, so a new
        /// function applies to everyone who takes this stat from there.
        /// </summary>
        public StringStat.CalcFunc CalcFunc { get; set; } = CalcFunc;

        public Expression FrontExpression => StringStat.FrontExpression;

        public Sign BackSign => StringStat.BackSign;

        public string StrBackSign => SignToString(BackSign);

        public string Id => StringStat.Id;

        public string Name => LocalizationManager.L(StringStat.StringKey);

        public static string SignToString(Sign sign) => sign switch
        {
            Sign.None => "",
            Sign.Plus => "+",
            Sign.Minus => "-",
            Sign.Percent => "%",
            Sign.Meter => "m",
            Sign.Sec => "sec",
            Sign.Count => "count",
            _ => "UNKNOWN_SIGN",
        };

        public string GetStatString(float statValue, bool isShowFrontSign, bool isShowBackSign) =>
            GetStatString(new StatCalcParam(statValue), isShowFrontSign, isShowBackSign);

        public string GetStatString(IStatCalcParam param, bool isShowFrontSign, bool isShowBackSign)
        {
            var value = CalcFunc(this, param);
            // The sign follows the calculated value, not the raw one, and zero counts as a gain.
            // With Reverse and Percent, 5 is written "-5%" and -5 is written "+5%".
            var front = (isShowFrontSign ? FrontExpression : Expression.None) switch
            {
                Expression.Origin => value >= 0f ? Sign.Plus : Sign.Minus,
                Expression.Reverse => value >= 0f ? Sign.Minus : Sign.Plus,
                _ => Sign.None,
            };
            // Abs keeps the number's own minus from standing beside the front sign. Without a
            // front sign only the size is shown.
            return SignToString(front) + Utility.ToStatNum(Math.Abs(value), 1) + SignToString(isShowBackSign ? BackSign : Sign.None);
        }
    }
}
