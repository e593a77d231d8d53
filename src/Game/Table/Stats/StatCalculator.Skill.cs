/*
 * Works out a skill's speed, gauge, effects, damage, range, extent and cooldown from its row in
 * Table.UnitSkills and the modifiers in the actor's sources, for some also from the actor's own
 * stats. Values that grow with level pass through UpgradeCalculator first, and modifiers come on
 * top. CalcSkillPerEfficiency supplies the percent for the stats named in MainStatInfos. Percents
 * are written as 25 for a quarter. These methods keep no results, so a caller has to ask again
 * after the sources change.
 */
using OwnStats = InGame.Actor.StatContainer<InGame.Actor.ActorStatType>;
using Sources = InGame.Actor.StatContainerGroup<Quarnel.ExternalStatType, string>;

namespace Quarnel;

/// <summary>A skill's numbers for an actor. Efficiency raises those that the skill's row names as its main stats.</summary>
public sealed partial class StatCalculator
{
    /// <summary>
    /// Shared by all callers whose skill has no effect values, so they must not add to the list
    /// they get.
    /// </summary>
    private static readonly List<float> NoEffectValues = [];

    public float CalcSkillPerEfficiency(string skillId, Sources external) => Table.UnitSkills.ItemMap[skillId].SkillType switch
    {
        SkillType.ActionSkill => external.GetAllValue(ExternalStatType.PerActionSkillEfficiency),
        SkillType.AutoSkill => external.GetAllValue(ExternalStatType.PerAutoSkillEfficiency),
        _ => 0f,
    };

    public float CalcSkillPerATKSpeed(string skillId, OwnStats own, Sources external)
    {
        var speed = Sum(own, ActorStatType.ATKSpeed, external, ExternalStatType.PerATKSpeed);
        var skillType = Table.UnitSkills.ItemMap[skillId].SkillType;
        // The bonus for one skill type is found by adding the type's number to PerATKSpeed.
        // Renumbering either enum would silently read another stat.
        return skillType is SkillType.NormalSkill or SkillType.AutoSkill or SkillType.ActionSkill
            ? speed + external.GetAllValue(ExternalStatType.PerATKSpeed + (int)skillType)
            : speed;
    }

    /// <summary>How much an automatic skill has to be charged.</summary>
    public float CalcSkillGearGauge(string skillId, Sources external)
    {
        // Both percents are netted before the flat cut, which therefore isn't scaled. A gauge of
        // 100 with 20 up, 50 down and a flat 5 gives 100 - 30 - 5 = 65.
        var more = external.GetAllValue(ExternalStatType.PerGearGauge) - external.GetAllValue(ExternalStatType.PerGearGaugeDown);
        return CalcStat(Table.UnitSkills.ItemMap[skillId].AutoSkillGauge, more, CalcType.PER_ADD)
            - external.GetAllValue(ExternalStatType.GearGaugeDown);
    }

    public List<float> CalcSkillEffectValueStats(string skillId, int level, Sources external)
    {
        var row = Table.UnitSkills.ItemMap[skillId];
        if (row.EffectValueUpgradeValueSetList.Count == 0)
            return NoEffectValues; // most attacks, which ask at each use
        // A new list on each call, so the loop below can write into it without changing the table.
        // With efficiency 25, a listed value of 200 becomes 250.
        var values = UpgradeCalculator.CalcUpgradeValues(row.EffectValueUpgradeValueSetList, level);
        if (row.MainStatInfos.GetValueOrDefault(Table.SkillMainStatType.EffectValues) is Table.SkillMainStatEffectValuesInfo info)
        {
            var efficiency = CalcSkillPerEfficiency(skillId, external);
            foreach (var index in info.IndexList)
                values[index] = CalcStat(values[index], efficiency, CalcType.PER_ADD);
        }
        return values;
    }

    public float CalcSkillPercentDamageStat(string skillId, int level, Sources external)
    {
        var row = Table.UnitSkills.ItemMap[skillId];
        var percent = UpgradeCalculator.CalcUpgradeValue(row.PercentDamageUpgradeValueSet, level);
        // Efficiency is added as points here, not as a share: 150 with efficiency 20 gives 170,
        // not 180.
        if (row.MainStatInfos.ContainsKey(Table.SkillMainStatType.PercentDamage))
            percent += CalcSkillPerEfficiency(skillId, external);
        if (row.SkillType == SkillType.NormalSkill)
            percent += external.GetAllValue(ExternalStatType.PerNormalSkillDamage);
        return percent;
    }

    public float CalcSkillAttackRangeStat(string skillId, Sources external)
    {
        var row = Table.UnitSkills.ItemMap[skillId];
        var range = row.AttackRange;
        if (row.MainStatInfos.ContainsKey(Table.SkillMainStatType.AttackRange))
            range = CalcStat(range, CalcSkillPerEfficiency(skillId, external), CalcType.PER_ADD);
        // Efficiency is 0 for a normal skill, so the step above leaves its range alone and only
        // LengthenRange can change it.
        return row.SkillType == SkillType.NormalSkill ? LengthenRange(range, external) : range;
    }

    public IReadOnlyList<float> CalcSkillExtentStat(string skillId, Sources external)
    {
        var row = Table.UnitSkills.ItemMap[skillId];
        if (!row.MainStatInfos.ContainsKey(Table.SkillMainStatType.Extent))
            return row.Extent;

        var efficiency = CalcSkillPerEfficiency(skillId, external);
        // Copied before scaling, because writing into the row's own sizes would raise them again
        // at each call.
        float[] sizes = [.. row.Extent];
        for (var i = 0; i < sizes.Length; i++) // no lambda: each attack comes by here, and would pay for it above already
            sizes[i] = CalcStat(sizes[i], efficiency, CalcType.PER_ADD);
        return sizes;
    }

    public float CalcSkillMaxCoolTime(string skillId, OwnStats own, Sources external)
    {
        var row = Table.UnitSkills.ItemMap[skillId];
        var added = external.GetAllValue(ExternalStatType.AddCoolTime);
        var reduction = Sum(own, ActorStatType.CDReduction, external, ExternalStatType.CDReduction);
        if (row.SkillType == SkillType.ActionSkill)
        {
            added += external.GetAllValue(ExternalStatType.AddCoolTimeActionSkill);
            reduction += external.GetAllValue(ExternalStatType.CDReductionActionSkill);
        }
        // Added time goes in before the reduction and is shortened too: 10 + 2 with reduction 50
        // gives 12 - 12 * 50 / 150 = 8. A negative reduction lengthens the time. The floor of 0
        // matters when negative added time outweighs the row's own.
        return Math.Max(0f, CalcStat(row.CoolTime + added, reduction, CalcType.MUL));
    }

    /// <summary>
    /// Speed divides the length: 2 at speed 25 becomes 2 / 1.25 = 1.6.
    /// </summary>
    public float CalcSkillActionLength(string skillId, OwnStats own, Sources external) =>
        Table.UnitSkills.ItemMap[skillId].ActionLength / (CalcSkillPerATKSpeed(skillId, own, external) / 100f + 1f);
}
