namespace Quarnel.Generated;

public static partial class Table
{
    public enum AutoChargeType { NextDay, Minute }

    /// <summary>How often an advertisement can be watched for something.</summary>
    public sealed class AdsLimit(TableRecord record) : TableClass<AdsLimit, AdsLimitType>
    {
        public override AdsLimitType __key__ => Type;

        public AdsLimitType Type { get; } = record.Enum<AdsLimitType>();
        public LimitType ResetLimitType { get; } = record.Enum<LimitType>();
        public int LimitCount { get; } = record.Int();
    }

    /// <summary>Currencies that refill by themselves.</summary>
    public sealed class CurrencyAutoCharge(TableRecord record) : TableClass<CurrencyAutoCharge, Currency>
    {
        public override Currency __key__ => Type;

        public Currency Type { get; } = record.Enum<Currency>();
        public AutoChargeType AutoChargeType { get; } = record.Enum<AutoChargeType>();

        /// <summary>Minutes for one unit, or how many days ahead the next refill falls.</summary>
        public int AutoChargeValue { get; } = record.Int();

        /// <summary>Units for each day.</summary>
        public int AddCount { get; } = record.Int();
    }
}
