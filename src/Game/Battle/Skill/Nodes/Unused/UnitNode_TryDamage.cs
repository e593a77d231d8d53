/*
 * Collects four chance and damage stats, each from its variable if one is given and otherwise from
 * the actor's present stats, and passes them with the fixed damage to DoDamage for all targets. It
 * succeeds whatever the hits come to.
 */
namespace Quarnel;

/// <summary>Deals a given damage in the skill's name. Of the actor only its luck counts, unless variables give another.</summary>
public sealed class UnitNode_TryDamage : UnitNode_UseTargetsBase
{
    public required SharedFloat Damage { get; init; }

    /// <summary>For whoever reads the tree; the skill's row decides.</summary>
    public SkillType SkillType { get; init; } = SkillType.NormalSkill;

    public SharedFloat? CriticalProbability { get; init; }

    public SharedFloat? WeaknessAttackProbability { get; init; }

    public SharedFloat? CriticalDamage { get; init; }

    public SharedFloat? WeaknessAttackDamage { get; init; }

    protected override NodeStatus OnUpdate()
    {
        // A fresh container for each run, so overrides never touch the actor's own stats.
        var luck = new StatContainer<ActorStatType>();
        luck.AddValue(ActorStatType.CriticalChance, Given(CriticalProbability) ?? InGameStatCalculator.GetCriticalChance(Actor));
        luck.AddValue(ActorStatType.WPAChance, Given(WeaknessAttackProbability) ?? InGameStatCalculator.GetWPAChance(Actor));
        luck.AddValue(ActorStatType.CriticalDamage, Given(CriticalDamage) ?? InGameStatCalculator.GetCriticalDamage(Actor));
        luck.AddValue(ActorStatType.WPADamage, Given(WeaknessAttackDamage) ?? InGameStatCalculator.GetWPADamage(Actor));
        var source = new ActorHelper.SkillDamageFrom(SkillId.Value!);
        ActorHelper.Behaviour.DoDamage(Damage.Value, Actor.Self, Actor.Info.Team, source, luck, null, GetTargets());
        return NodeStatus.Success;
    }

    /// <summary>
    /// Null stands for not given, which lets the ?? at the call fall back to the actor's stat.
    /// </summary>
    private static float? Given(SharedFloat? variable) => variable.IsNone() ? null : variable.Value;
}
