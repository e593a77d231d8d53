/*
 * Reads skills from their table and prepares the values that are derived from the cells. Building
 * a row only fills the properties named like columns; those with a private setter stay empty or
 * default. Initialize fills them in the merge pass, which finds it by its attribute and calls it
 * on each row. Another table's initialiser may run earlier, so it can meet a skill whose derived
 * values are still missing, whereas validators run after all initialisers.
 */
using System.Globalization;

using TableHelper;

namespace Quarnel.Generated;

public static partial class Table
{
    /// <summary>When a skill's cool time begins.</summary>
    public enum SkillCoolTimeResetCondition { RunSkill, EndSkill }

    /// <summary>
    /// With None at -1, the default of this enum is HalfDmgObj and not None.
    /// </summary>
    public enum SkillTag { None = -1, HalfDmgObj, CanNotHitObj, IgnoreBlock }

    /// <summary>The numbers of a skill that efficiency can raise.</summary>
    public enum SkillMainStatType { None = -1, PercentDamage, AttackRange, Extent, EffectValues }

    public record SkillMainStatInfo(SkillMainStatType MainStat);

    /// <param name="IndexList">the positions that efficiency raises</param>
    public sealed record SkillMainStatEffectValuesInfo(IReadOnlyList<int> IndexList) : SkillMainStatInfo(SkillMainStatType.EffectValues);

    /// <summary>Every skill: how it is set off, whom it reaches and what it does in numbers.</summary>
    public sealed class UnitSkills(TableRecord record) : TableClass<UnitSkills, string>
    {
        public override string __key__ => Id;

        /// <summary>
        /// The property's name is the column's name, so renaming one without the other ends in a
        /// KeyNotFoundException while the row is built.
        /// </summary>
        public string Id { get; } = record.String();
        /// <summary>
        /// An empty cell fails in the single enum columns, because Enum.Parse refuses an empty
        /// text; None has to be written out. The number columns read an empty cell as 0.
        /// </summary>
        public SkillType SkillType { get; } = record.Enum<SkillType>();
        public SkillCondition SkillCondition { get; } = record.Enum<SkillCondition>();
        public SkillCoolTimeResetCondition SkillCoolTimeResetCondition { get; } = record.Enum<SkillCoolTimeResetCondition>();
        public AutoSkillChargeCondition AutoSkillChargeCondition { get; } = record.Enum<AutoSkillChargeCondition>();
        public float AutoSkillGauge { get; } = record.Float();
        public bool CanMoveInSearchRange { get; } = record.Bool();
        public IReadOnlyList<Layer> TargetLayer { get; } = record.Enums<Layer>();
        public float PercentDamage { get; } = record.Float();
        public float PercentDamageUpgradeValue { get; } = record.Float();
        public float AttackRange { get; } = record.Float();
        public IReadOnlyList<float> Extent { get; } = record.Floats();
        public float CoolTime { get; } = record.Float();
        public float StartCoolTime { get; } = record.Float();
        public float ActionLength { get; } = record.Float();
        public float WaitTime { get; } = record.Float();
        public IReadOnlyList<float> EffectValues { get; } = record.Floats();
        public IReadOnlyList<float> UpgradeValues { get; } = record.Floats();
        public string BTAssetName { get; } = record.String();
        public IReadOnlyList<string> SearchConditionFunctions { get; } = record.Strings();
        public string SearchFunction { get; } = record.String();
        public IReadOnlyList<string> SearchFilters { get; } = record.Strings();
        /// <summary>
        /// Bars part the entries and commas part the positions within one:
        /// "PercentDamage|EffectValues,0,2" gives two entries, which ParseMainStatInfo takes apart
        /// later.
        /// </summary>
        public IReadOnlyList<string> MainStats { get; } = record.Strings();
        public IReadOnlyList<SkillTag> SkillTags { get; } = record.Enums<SkillTag>();

        public UpgradeValueSet PercentDamageUpgradeValueSet { get; private set; }

        public IReadOnlyList<UpgradeValueSet> EffectValueUpgradeValueSetList { get; private set; } = [];

        public IReadOnlyDictionary<SkillMainStatType, SkillMainStatInfo> MainStatInfos { get; private set; } =
            new Dictionary<SkillMainStatType, SkillMainStatInfo>();

        /// <summary>All target layers in one value.</summary>
        public Layer TargetLayers { get; private set; }

        public IReadOnlyList<string> SearchFilterMethodNames { get; private set; } = [];

        /// <summary>The arguments of each filter; null for one without brackets.</summary>
        public IReadOnlyDictionary<string, List<TableMethodParam>?> SearchFilterParams { get; private set; } =
            new Dictionary<string, List<TableMethodParam>?>();

        [TableInitializer]
        private TableLog Initialize()
        {
            PercentDamageUpgradeValueSet = new UpgradeValueSet(PercentDamage, PercentDamageUpgradeValue);
            EffectValueUpgradeValueSetList = UpgradeValueSet.Pair(EffectValues, UpgradeValues);
            // ToDictionary refuses a key that it already has, so a skill that names the same main
            // stat twice stops the merge pass.
            MainStatInfos = MainStats.Select(ParseMainStatInfo).ToDictionary(info => info.MainStat);
            // The layers are joined bit by bit; a skill without any keeps the value 0.
            foreach (var layer in TargetLayer)
                TargetLayers |= layer;

            var names = new List<string>();
            var parameters = new Dictionary<string, List<TableMethodParam>?>();
            foreach (var filter in SearchFilters)
            {
                // A filter that the parser can't split counts as a bare method name.
                if (!MethodParser.TryGetParamsFromMethodName(filter, out var name, out var arguments))
                    name = filter;
                names.Add(name);
                // Keyed by name alone: the same filter twice in one skill fails here, even with
                // other arguments.
                parameters.Add(name, arguments);
            }
            SearchFilterMethodNames = names;
            SearchFilterParams = parameters;
            // An empty log means success. Null would not do, as CheckTableLog throws on it.
            return new TableLog();
        }

        /// <summary>Reads "PercentDamage" or "EffectValues,0,2".</summary>
        private static SkillMainStatInfo ParseMainStatInfo(string mainStatStr)
        {
            var pieces = mainStatStr.Split(',');
            var mainStat = Enum.Parse<SkillMainStatType>(pieces[0]);
            // "EffectValues,0,2" gives the positions 0 and 2, and "EffectValues" alone an empty
            // list. A piece that is no whole number throws, unlike in CellParser.ParseInt, which
            // would make it 0.
            return mainStat == SkillMainStatType.EffectValues
                ? new SkillMainStatEffectValuesInfo([.. pieces.Skip(1).Select(piece => int.Parse(piece, CultureInfo.InvariantCulture))])
                : new SkillMainStatInfo(mainStat);
        }
    }
}
