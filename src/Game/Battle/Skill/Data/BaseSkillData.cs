using TableHelper;

namespace Quarnel;

/// <summary>What the tables say of a skill.</summary>
public record BaseSkillData(Table.UnitSkills TableData)
{
    public string Id => TableData.Id;

    /// <summary>In seconds, at normal speed.</summary>
    public float ActionLength => TableData.ActionLength;

    public float CoolTime => TableData.CoolTime;

    public SkillType SkillType => TableData.SkillType;

    public SkillCondition SkillCondition => TableData.SkillCondition;

    public float PercentDamage => TableData.PercentDamage;

    /// <summary>Where those stand whom it can reach.</summary>
    public Layer TargetLayers => TableData.TargetLayers;

    public IReadOnlyList<string> SearchConditionMethodNames => TableData.SearchConditionFunctions;

    public IReadOnlyDictionary<string, List<TableMethodParam>?> SearchFilterParams => TableData.SearchFilterParams;

    public IReadOnlyList<string> SearchFilterMethodNames => TableData.SearchFilterMethodNames;

    public string SearchMethodName => TableData.SearchFunction;

    public string BTAssetName => TableData.BTAssetName;

    public float WaitTime => TableData.WaitTime;

    /// <summary>As the table has it; a skill's status knows the present one.</summary>
    public float ATKRange => TableData.AttackRange;

    public float StartCoolTime => TableData.StartCoolTime;

    public bool CanMoveInSearchRange => TableData.CanMoveInSearchRange;

    public Table.SkillCoolTimeResetCondition CoolTimeResetCondition => TableData.SkillCoolTimeResetCondition;

    public IReadOnlyDictionary<Table.SkillMainStatType, Table.SkillMainStatInfo> MainStatInfo => TableData.MainStatInfos;
}
