namespace Quarnel.Generated;

public static partial class Table
{
    /// <summary>What sets one candidate for the squad apart from another: a stat that is better or worse than usual.</summary>
    public sealed class Ability(TableRecord record) : TableClass<Ability, string>
    {
        /// <summary>How many good and bad abilities a candidate can have, each with the setting that holds its weight.</summary>
        private static readonly (string Weight, int Good, int Bad)[] Offers =
        [
            ("AbilityDoubleGood", 2, 0),
            ("AbilityGood", 1, 0),
            ("AbilityGoodAndBad", 1, 1),
            ("AbilityNothing", 0, 0),
            ("AbilityBad", 0, 1),
            ("AbilityDoubleBad", 0, 2),
        ];

        public static IReadOnlyDictionary<ExternalStatType, List<Ability>> GoodItemMap { get; private set; } =
            new Dictionary<ExternalStatType, List<Ability>>();

        public static IReadOnlyDictionary<ExternalStatType, List<Ability>> BadItemMap { get; private set; } =
            new Dictionary<ExternalStatType, List<Ability>>();

        public override string __key__ => ID;

        public string ID { get; } = record.String();
        public IReadOnlyList<ModeType> UsingModeTypes { get; } = record.Enums<ModeType>();
        public ExternalStatType ExternalStatType { get; } = record.Enum<ExternalStatType>();
        public float StatValue { get; } = record.Float();

        /// <summary>Draws the abilities of a candidate, the good ones first. No two are about the same stat.</summary>
        public static List<Ability> GetPickUp(ModeType modeType)
        {
            var offer = Offers[Utility.GetRandomIndexByRatio(Offers.Select(offer => Config.GetFloatData(offer.Weight)))];
            var allowed = Items.Where(row => row.UsingModeTypes.Contains(modeType)).Select(row => row.ExternalStatType).ToHashSet();

            var good = GoodItemMap.Keys.Where(allowed.Contains).Mix().Take(offer.Good).ToList();
            var bad = BadItemMap.Keys.Where(allowed.Contains).Mix().Except(good).Take(offer.Bad);
            return [.. good.Select(stat => PickOne(GoodItemMap[stat])), .. bad.Select(stat => PickOne(BadItemMap[stat]))];
        }

        private static Ability PickOne(List<Ability> rows) => rows[Utility.GetRandomRange(0, rows.Count)];

        [TableInitializer]
        private static TableLog Initialize()
        {
            GoodItemMap = ByStat(row => row.StatValue >= 0f);
            BadItemMap = ByStat(row => row.StatValue < 0f);
            return new TableLog();
        }

        private static Dictionary<ExternalStatType, List<Ability>> ByStat(Func<Ability, bool> filter) =>
            Items.Where(filter).GroupBy(row => row.ExternalStatType).ToDictionary(rows => rows.Key, rows => rows.ToList());
    }
}
