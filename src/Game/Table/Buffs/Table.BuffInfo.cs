/*
 * Reads the rows of the buff table and turns them into the ActorSystem.BuffInfo definitions, kept
 * as a list and by id. A row's properties take their values from the record one after another as
 * they are declared, so moving one shifts what the later ones read. Both collections are empty
 * until InitializeStatic has run, which needs the rows in Items.
 */
namespace Quarnel.Generated;

public static partial class Table
{
    /// <summary>The buffs that skills give by name.</summary>
    public sealed class BuffInfo(TableRecord record) : TableClass<BuffInfo, string>
    {
        public static IReadOnlyList<ActorSystem.BuffInfo> BuffInfos { get; private set; } = [];

        public static IReadOnlyDictionary<string, ActorSystem.BuffInfo> BuffInfosMap { get; private set; } =
            new Dictionary<string, ActorSystem.BuffInfo>();

        public override string __key__ => ID;

        public string ID { get; } = record.String();
        public string BuffTypeId { get; } = record.String();
        public BuffEndConditionType EndConditionType { get; } = record.Enum<BuffEndConditionType>();
        public bool Overlap { get; } = record.Bool();
        public float Duration { get; } = record.Float();
        public float StatValue { get; } = record.Float();
        public CalcType StatValueUpgradeType { get; } = record.Enum<CalcType>();
        public float StatValueUpgradeValue { get; } = record.Float();
        public string EffectName { get; } = record.String();
        public ViewLocation EffectLocation { get; } = record.Enum<ViewLocation>();
        /// <summary>
        /// Goes together by index with the two lists below. The definition's constructor makes one
        /// set for each upgrade type, so it throws if either list of values is shorter and ignores
        /// what is left over.
        /// </summary>
        public IReadOnlyList<float> EffectValues { get; } = record.Floats();
        public IReadOnlyList<CalcType> UpgradeTypes { get; } = record.Enums<CalcType>();
        public IReadOnlyList<float> UpgradeValues { get; } = record.Floats();

        [TableInitializer]
        private static TableLog InitializeStatic()
        {
            BuffInfos = [.. Items.Select(row => new ActorSystem.BuffInfo(row))];
            // Makes a second object for each row, so the list and the map share no instances. Two
            // rows with the same id throw here.
            BuffInfosMap = Items.ToDictionary(row => row.ID, row => new ActorSystem.BuffInfo(row));
            return new TableLog();
        }
    }
}
