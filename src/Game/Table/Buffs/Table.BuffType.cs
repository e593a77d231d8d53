/*
 * Holds the table of buff kinds, one row per kind keyed by its text ID, with the enums that name
 * the classes to run for a kind and for its single buffs. Each row fills itself from a
 * `TableRecord` while it is constructed, and the two effect properties are worked out from the
 * flags read there.
 */
namespace Quarnel.Generated;

public static partial class Table
{
    /// <summary>The class that runs a kind of buff.</summary>
    public enum BuffTypeModuleType
    {
        None = -1,
        ImmunedBuffType,
        UnstoppableBuffType,
        CleanseBuffType,
        StunBuffType,
        StaggerBuffType,
        BleedingBuffType,
        BoundBuffType,
        ShieldBuffType,
        TrackerMarkingBuffType,
        ThornsByMaxHpBuffType,
        BurningBuffType,
        VulnerableBuffType,
        ExposedBuffType,
        InvincibleBuffType,
        HideBuffType,
        OverdriveBuffType,
        FearBuffType,
        MadnessBuffType,
    }

    /// <summary>The class that runs each single buff of a kind.</summary>
    public enum BuffModuleType { None = -1, AddCounterBuff, HealingFactorBuff, PoisoningBuff }

    /// <summary>The kinds of buffs.</summary>
    public sealed class BuffType(TableRecord record) : TableClass<BuffType, string>
    {
        public override string __key__ => ID;

        /// <summary>
        /// Initializers run in the order of declaration and each takes a value from the record
        /// without naming a column, so these properties must stay in the order of the cells.
        /// </summary>
        public string ID { get; } = record.String();
        public bool IsDebuff { get; } = record.Bool();
        public bool IsCC { get; } = record.Bool();
        public bool IsStatusEffect { get; } = record.Bool();
        public BuffTypeModuleType BuffTypeModule { get; } = record.Enum<BuffTypeModuleType>();
        public BuffModuleType BuffModule { get; } = record.Enum<BuffModuleType>();
        public ExternalStatType BuffStatType { get; } = record.Enum<ExternalStatType>();

        /// <summary>Kinds with the same tag drive each other out.</summary>
        public string TagMatchId { get; } = record.String();

        /// <summary>
        /// A debuff that isn't a status effect is neither negative nor positive: both properties
        /// need `IsStatusEffect`.
        /// </summary>
        public bool IsNegativeEffect => IsDebuff && IsStatusEffect;

        public bool IsPositiveEffect => !IsDebuff && IsStatusEffect;
    }
}
