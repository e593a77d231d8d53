/*
 * Links skill use and new shields to the charging of skills and to attack speed. ReactiveChip
 * sorts the troop's events and calls OnRunSkill or OnGetShield; the chips here pick out the skill
 * type they answer and act through the inherited helpers or directly on the skill statuses. They
 * hold no fields: the rest of the shield chip is kept in the base class.
 */
namespace InGame;

/// <summary>An auto skill quickens the attacks after it.</summary>
[ModuleFor(UpgradeChipModuleType.ATKSpeedUpWhenUseAutoSkill)]
public sealed class ATKSpeedUpWhenUseAutoSkill(UpgradeChipModuleInfo info) : ReactiveChip(info)
{
    public float Duration => EffectValues[0];

    public float AttackSpeedUp => EffectValues[1];

    protected override void OnRunSkill(ActorEventRunSkill skill)
    {
        if (skill.SkillType == SkillType.AutoSkill)
            AddBuff(BuffInfoFactory.ATKSpeedUp(AttackSpeedUp, Duration));
    }
}

/// <summary>A new shield charges the auto skills.</summary>
[ModuleFor(UpgradeChipModuleType.GearGaugeUpWhenGetShield)]
public sealed class GearGaugeUpWhenGetShield(UpgradeChipModuleInfo info) : ReactiveChip(info)
{
    /// <summary>
    /// The cast drops the fraction, so 2.9 charges 2.
    /// </summary>
    public int Charge => (int)EffectValues[0];

    public float CoolTime => EffectValues[1];

    protected override void OnGetShield()
    {
        // A yes also starts the rest, so this comes before the charging. A shield gained while
        // resting does nothing and does not prolong the rest.
        if (!TryUse(CoolTime))
            return;
        // Hands each skill its own charge condition along with the amount, where ChargeAutoSkills
        // would add a bare amount.
        foreach (var skill in AutoSkills)
            skill.IncreaseGearGauge(skill.Data.AutoSkillChargeCondition, Charge);
        ShowActing();
    }
}

/// <summary>With luck an auto skill is ready again at once.</summary>
[ModuleFor(UpgradeChipModuleType.FullChargeGearGaugeWhenUsingAutoSkill)]
public sealed class FullChargeGearGaugeWhenUsingAutoSkill(UpgradeChipModuleInfo info) : ReactiveChip(info)
{
    public float RecoveryChance => EffectValues[0];

    protected override void OnRunSkill(ActorEventRunSkill skill)
    {
        // The type is tested first, so other skills cost no roll. Only the skill just used, found
        // by its id, is filled, not all auto skills.
        if (skill.SkillType == SkillType.AutoSkill && Utility.IsPassProbability(RecoveryChance))
        {
            (Actor.ActorSystems.SkillSystem.GetSkillStatusById(skill.SkillId) as AutoSkillStatus)?.SetMaxGearGauge();
            ShowActing();
        }
    }
}

/// <summary>An action skill charges the auto skills.</summary>
[ModuleFor(UpgradeChipModuleType.ChargeGearGaugeWhenUsingActionSkill)]
public sealed class ChargeGearGaugeWhenUsingActionSkill(UpgradeChipModuleInfo info) : ReactiveChip(info)
{
    public float Charge => EffectValues[0];

    protected override void OnRunSkill(ActorEventRunSkill skill)
    {
        if (skill.SkillType == SkillType.ActionSkill)
            ChargeAutoSkills(Charge);
    }
}

/// <summary>Action and auto skills feed each other.</summary>
[ModuleFor(UpgradeChipModuleType.FasterSkillUsingTime)]
public sealed class FasterSkillUsingTime(UpgradeChipModuleInfo info) : ReactiveChip(info)
{
    public int AddGearGauge => (int)EffectValues[0];

    public float CoolDownPercent => EffectValues[1];

    protected override void OnRunSkill(ActorEventRunSkill skill)
    {
        // The percentage is taken of each action skill's own MaxCoolTime: with 25, a skill of 8
        // has 2 added to its elapsed time.
        if (skill.SkillType == SkillType.ActionSkill)
            ChargeAutoSkills(AddGearGauge);
        else if (skill.SkillType == SkillType.AutoSkill)
            CoolDownActionSkills(CoolDownPercent);
    }
}
