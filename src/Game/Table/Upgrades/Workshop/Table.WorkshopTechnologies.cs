namespace Quarnel.Generated;

public static partial class Table
{
    /// <summary>What the workshop can learn, and what each of them does.</summary>
    public sealed class WorkshopTechnologies(TableRecord record) : TableClass<WorkshopTechnologies, Technology>
    {
        public override Technology __key__ => Id;

        public Technology Id { get; } = record.Enum<Technology>();
        public GradeType Grade { get; } = record.Enum<GradeType>();
        public TechnologyType TechnologyType { get; } = record.Enum<TechnologyType>();
        public string Value { get; } = record.String();

        /// <summary>Tells what the technology is worth when it was learned so many times.</summary>
        public IParser Parser { get; private set; } = null!;

        public string NameKey => Id.ToString().ToLowerInvariant();

        public string DescKey => NameKey + "_desc";

        public static IParser CreateParser(TechnologyType type, string value) => type switch
        {
            TechnologyType.None => new NoneParser(value),
            TechnologyType.EffectValue => new EffectValueParser(value),
            TechnologyType.TroopStatUp => new TroopStatUpParser(value),
            TechnologyType.SquadModuleUnlock => new SquadModuleUnlockParser(value),
            TechnologyType.SquadModuleChanceUp => new SquadModuleChanceUpParser(value),
            _ => throw new ArgumentOutOfRangeException(nameof(type), type, null),
        };

        /// <summary>The line that says what the technology gives, for so many times learned.</summary>
        public string GetStat(int count)
        {
            var values = ((ITechnologyViewValues)Parser).GetFloatValues(count);
            return LocalizationManager.L(NameKey + "_stat", [.. values?.Select(value => Utility.ToStatNum(value, 1)) ?? []]);
        }

        [TableInitializer]
        private TableLog Initialize()
        {
            Parser = CreateParser(TechnologyType, Value);
            return new TableLog();
        }
    }
}
