/*
 * Sends an actor's attacks to ActorHelper.Behaviour.DoDamage with its stats and attack modules,
 * and moves its HP within its limits. An attack by skill only looks up the damage and goes on to
 * the general one. Healing by amount, by ratio or with a new wave ends in AddHp, which Hit uses
 * for losses too.
 */
namespace Quarnel;

public abstract partial class ActionActor<TActorInfo, TActorSystems>
{
    /// <summary>For one attack after the other. None while an attack is under way: it may lead to another one.</summary>
    private StatContainer<ActorStatType>? _attackStats;

    /// <summary>
    /// A fast injury step raises the HP that the thresholds are measured by, so injuries come
    /// earlier: with MaxHp 1000 and 20 percent, whole is 1200 and 450 HP is already serious (up to
    /// 480), where 1000 would have made it minor.
    /// </summary>
    public InjuryStepType InjuryStep
    {
        get
        {
            var hp = Info.Hp;
            var whole = Info.MaxHp * (1f + (InGameStatCalculator.GetFastInjuryStep(this) / 100f));
            if (hp <= 0.1f * whole)
                return InjuryStepType.FatalInjury;
            if (hp <= 0.4f * whole)
                return InjuryStepType.SeriousInjury;
            return hp <= 0.7f * whole ? InjuryStepType.MinorInjury : InjuryStepType.NoInjury;
        }
    }

    public virtual List<ICalcATKModule> GetCalcAtkModules() => ActorSystems.ModuleSystem.GetCalcAtkModules();

    public IReadOnlyList<HitInfo> Attack(string skillId, params Target[] targets)
    {
        var skill = ActorSystems.SkillSystem.GetSkillStatusByKey(skillId)
            ?? throw new InvalidOperationException($"{Object} has no skill '{skillId}'");
        return Attack(skill.Damage, new ActorHelper.SkillDamageFrom(skillId), targets);
    }

    public virtual IReadOnlyList<HitInfo> Attack(float damage, ActorHelper.BaseDamageFrom damageFrom, params Target[] targets)
    {
        var stats = _attackStats ?? new StatContainer<ActorStatType>();
        // Taken out of the field so that an attack begun within this one finds null and makes its
        // own container instead of overwriting these stats. The finally puts it back even after an
        // exception.
        _attackStats = null;
        try
        {
            InGameStatCalculator.FillCalcActorStatContainer(this, stats);
            return ActorHelper.Behaviour.DoDamage(damage, Self, Info.Team, damageFrom, stats, GetCalcAtkModules(), targets);
        }
        finally
        {
            _attackStats = stats;
        }
    }

    public void AddHp(float amount) => Info.Hp = Math.Clamp(Info.Hp + amount, 0f, Info.MaxHp);

    public virtual void Heal(float healAmount, int? healerId = null)
    {
        // Must be read before the HP changes. The event tells the amount asked for, not the gain:
        // 100 at 950 of 1000 adds 50 and reports 100.
        var wasUnhurt = Info.Hp >= Info.MaxHp;
        AddHp(healAmount);
        GameSystem.ActorEvent.DispatchEvent(new ActorEventGetHeal(Id, healAmount) { WasUnhurt = wasUnhurt });
    }

    public virtual void HealRatio(float healRatio, int? healerId = null) => Heal(Info.MaxHp * healRatio, healerId);

    /// <summary>With each new wave, for the dead too.</summary>
    protected virtual void HpRegen()
    {
        var percent = InGameStatCalculator.GetHpRegen(this);
        if (percent <= 0f)
            return;
        if (!IsDie)
            GameSystem.EffectService.SpawnWithHolder("effect_buff_heal_small", this, ViewLocation.Middle);
        HealRatio(percent / 100f);
    }

    /// <summary>With luck an automatic skill fills the gauges of the others as it starts. Its own is yet to be emptied.</summary>
    private void SpReturn(ActorEventStartSkill started)
    {
        if (started.SkillType != SkillType.AutoSkill || !Utility.IsPassProbability(InGameStatCalculator.GetSPRChance(this)))
            return;
        foreach (var skill in ActorSystems.SkillSystem.GetSkillStatusList<AutoSkillStatus>())
            skill.SetMaxGearGauge();
    }
}
