namespace Quarnel;

/// <summary>A skill that fires by itself when attacks have filled its gauge.</summary>
public class AutoSkillStatus : SkillStatus<AutoSkillData>
{
    private readonly Dictionary<AutoSkillChargeCondition, float> _autoSkillGaugeDic = [];
    private readonly GearGaugeGetter _gearGauge;

    public AutoSkillStatus(string key, IActionActor actor, Table.UnitSkills row, int level)
        : base(key, actor, new AutoSkillData(row), level)
    {
        _autoSkillGaugeDic[Data.AutoSkillChargeCondition] = 0f;
        _gearGauge = new GearGaugeGetter(this);
    }

    /// <summary>Shown in place of the own one, while what the skill has made has a gauge itself.</summary>
    public IGearGauge? OverrideGearGauge { get; set; }

    public IGearGauge GearGauge => OverrideGearGauge ?? _gearGauge;

    public float CurrentGearGauge => GearGauge.GearGauge;

    public float MaxGearGauge => GearGauge.MaxGearGauge;

    public bool IsFullGearGauge => GearGauge.IsFullGearGauge;

    public override bool CanUseSkill() => base.CanUseSkill() && IsFullGearGauge;

    public void ResetGearGauge() => _autoSkillGaugeDic[Data.AutoSkillChargeCondition] = 0f;

    /// <summary>Back to its own gauge, which begins anew.</summary>
    public void EndOverride()
    {
        OverrideGearGauge = null;
        ResetGearGauge();
    }

    public void SetMaxGearGauge() => _autoSkillGaugeDic[Data.AutoSkillChargeCondition] = MaxGearGauge;

    public void AddGearGauge(float amount) => _autoSkillGaugeDic[Data.AutoSkillChargeCondition] += amount;

    /// <summary>By an attack of that kind; with luck twice as much.</summary>
    public void IncreaseGearGauge(AutoSkillChargeCondition conditionType, float amount)
    {
        var isDouble = Utility.IsPassProbability(InGameStatCalculator.GetSPADDChance(Actor));
        _autoSkillGaugeDic[conditionType] = _autoSkillGaugeDic.GetValueOrDefault(conditionType) + (isDouble ? amount * 2f : amount);
    }

    /// <summary>The skill's own gauge.</summary>
    public sealed class GearGaugeGetter(AutoSkillStatus skillStatus) : IGearGauge
    {
        private readonly AutoSkillStatus _skillStatus = skillStatus;

        public float GearGauge => _skillStatus._autoSkillGaugeDic.GetValueOrDefault(_skillStatus.Data.AutoSkillChargeCondition);

        public float MaxGearGauge => InGameStatCalculator.GetGearGauge(_skillStatus.Actor, _skillStatus.Data.Id);

        public bool IsFullGearGauge => GearGauge >= MaxGearGauge;
    }
}
