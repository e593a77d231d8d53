namespace Quarnel;

/// <summary>A skill that fires by itself when attacks have filled its gauge.</summary>
public class AutoSkillStatus : SkillStatus<AutoSkillData>
{
    private readonly Dictionary<AutoSkillChargeCondition, float> _autoSkillGaugeDic = [];
    private readonly GearGaugeGetter _gearGauge;

    /// <summary>Since the last use somebody has filled it at one stroke.</summary>
    private bool _isRefilled;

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

    public void ResetGearGauge() => (_autoSkillGaugeDic[Data.AutoSkillChargeCondition], _isRefilled) = (0f, false);

    /// <summary>Back to its own gauge. What attacks have added meanwhile doesn't count, but a refill does.</summary>
    public void EndOverride()
    {
        if (OverrideGearGauge == null)
            return;
        OverrideGearGauge = null;
        if (!_isRefilled)
            ResetGearGauge();
    }

    public void SetMaxGearGauge() => (_autoSkillGaugeDic[Data.AutoSkillChargeCondition], _isRefilled) = (MaxGearGauge, true);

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
