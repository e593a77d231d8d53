namespace Quarnel;

public static partial class InGameStatCalculator
{
    private const float SlowestPace = 0.1f;

    /// <summary>Without a skill it is the speed that all skills share.</summary>
    public static float GetPerSkillATKSpeed(IActionActor actor, string? skillId) => string.IsNullOrWhiteSpace(skillId)
        ? Sources(actor).GetAllValue(ExternalStatType.PerATKSpeed)
        : _statCalculator.CalcSkillPerATKSpeed(skillId, Own(actor), Sources(actor));

    /// <summary>How much faster than usual the actor goes through that skill, as a factor.</summary>
    public static float GetSkillPace(IActionActor actor, string? skillId) => ToPace(GetPerSkillATKSpeed(actor, skillId));

    /// <summary>Three shields may slow an enemy by more than all he has. Even then he gets on.</summary>
    public static float ToPace(float percentFaster) => MathF.Max(1f + (percentFaster / 100f), SlowestPace);

    public static float GetGearGauge(IActionActor actor, string skillId) => _statCalculator.CalcSkillGearGauge(skillId, Sources(actor));

    public static float GetSkillAttackRange(IActionActor actor, string skillId) =>
        _statCalculator.CalcSkillAttackRangeStat(skillId, Sources(actor));

    public static IReadOnlyList<float> GetSkillExtent(IActionActor actor, string skillId) =>
        _statCalculator.CalcSkillExtentStat(skillId, Sources(actor));

    public static List<float> GetSkillEffectValues(IActionActor actor, string skillId, int level) =>
        _statCalculator.CalcSkillEffectValueStats(skillId, level, Sources(actor));

    public static float GetSkillPercentDamage(IActionActor actor, string skillId, int level) =>
        _statCalculator.CalcSkillPercentDamageStat(skillId, level, Sources(actor));

    public static float GetSkillMaxCoolTime(IActionActor actor, string skillId) =>
        _statCalculator.CalcSkillMaxCoolTime(skillId, Own(actor), Sources(actor));

    public static float GetSkillActionLength(IActionActor actor, string skillId) =>
        _statCalculator.CalcSkillActionLength(skillId, Own(actor), Sources(actor));

    /// <summary>How much faster than time the skill cools down, in percent.</summary>
    public static float CalcSkillCooling(IActionActor actor, ISkillStatus skill) => CalcSkillCooling(Sources(actor), skill.Data.SkillType);

    /// <inheritdoc cref="CalcSkillCooling(IActionActor, ISkillStatus)"/>
    public static float CalcSkillCooling(StatContainerGroup<ExternalStatType, string> sources, SkillType type) =>
        sources.GetAllValue(ExternalStatType.Cooling)
        + (type == SkillType.ActionSkill ? sources.GetAllValue(ExternalStatType.CoolingActionSkill) : 0f);

    public static bool IsFullChargeCoolTime(IActionActor actor, ISkillStatus skill) =>
        GetSkillMaxCoolTime(actor, skill.Data.Id) <= skill.ElapsedTimeFromUseSkill;

    public static float CalcSkillDamage(IActionActor actor, string skillId, int level) =>
        GetSkillPercentDamage(actor, skillId, level) * (GetDamage(actor) / 100f);

    public static float CalcSkillDamage(float damage, float skillPercentDamage) => skillPercentDamage / 100f * damage;

    /// <summary>What a hit takes from the victim. It can be below 0 where the defence is stronger.</summary>
    public static float CalcHitDamage(IActionActor victim, float damage, StatContainer<ActorStatType> attackerStats)
    {
        var reduced = CalcStat(damage, GetDMGReduction(victim), CalcType.MUL) - GetDEFPoint(victim);
        return CalcStat(reduced, GetDamageTaken(victim) + attackerStats.GetValueOrDefault(ActorStatType.FinalDamageUp), CalcType.PER_ADD);
    }

    /// <param name="stat">all of the damage: 150 is half as much again</param>
    public static float CalcCriticalDamage(float stat, float damage) => CalcStat(damage, stat, CalcType.PER);

    /// <param name="stat">what is added: 100 doubles</param>
    public static float CalcWPADamage(float stat, float damage) => CalcStat(damage, stat, CalcType.PER_ADD);
}
