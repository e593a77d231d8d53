/*
 * Changes a troop's critical hits and attack damage while a chip is worn. There are two ways in:
 * the ReactiveChip classes answer an attack event by setting a stat or adding a buff, while the
 * others are asked during a calculation through an ICalc interface and return the changed figure,
 * or the given one where a condition fails. The calculating chips keep no state of their own, so a
 * call leaves nothing behind for the next. The numbers that tune them come from EffectValues by
 * position.
 */
namespace InGame;

/// <summary>The attack after a critical one finds the weak point more often.</summary>
[ModuleFor(UpgradeChipModuleType.WPAChanceUpWhenDoCritical)]
public sealed class WPAChanceUpWhenDoCritical(UpgradeChipModuleInfo info) : ReactiveChip(info)
{
    public float WeakPointChance => EffectValues[0];

    protected override void BeginAfresh() => OwnStats.Reset();

    protected override void OnAttack(ActorEventAttack attack)
    {
        // Written at every attack, so the bonus holds only until the next one: a critical attack
        // sets or renews it, any other puts it back to 0.
        OwnStats.SetValue(ExternalStatType.WPAChance, attack.HasCritical ? WeakPointChance : 0f);
        if (attack.HasCritical)
            ShowActing();
    }
}

/// <summary>The worse an enemy is hurt, the likelier a critical hit.</summary>
[ModuleFor(UpgradeChipModuleType.CriticalChanceUpUntilEnemyWeak)]
public sealed class CriticalChanceUpUntilEnemyWeak(UpgradeChipModuleInfo info) : BaseUpgradeChipModule(info), ICalcCriticalChanceModule
{
    public float ChancePerInjury => EffectValues[0];

    /// <summary>
    /// The number of the injury step is the multiplier: with 5 per step, a step numbered 2 turns a
    /// chance of 10 into 20. A target without an actor counts as unhurt.
    /// </summary>
    public float CalcCriticalChance(float originCriticalChance, Target target) =>
        originCriticalChance + (ChancePerInjury * (int)(target.GetActor()?.InjuryStep ?? InjuryStepType.NoInjury));
}

/// <summary>The large are easier to hit where it hurts.</summary>
[ModuleFor(UpgradeChipModuleType.CriticalChanceUpToBigEnemy)]
public sealed class CriticalChanceUpToBigEnemy(UpgradeChipModuleInfo info) : BaseUpgradeChipModule(info), ICalcCriticalChanceModule
{
    public float CriticalChance => EffectValues[0];

    /// <summary>
    /// Size M itself gets nothing, only what ranks above it. Without an actor the comparison is
    /// with null and therefore false, which leaves the chance as it was.
    /// </summary>
    public float CalcCriticalChance(float originCriticalChance, Target target) =>
        target.GetActor()?.Info.Size > Size.M ? originCriticalChance + CriticalChance : originCriticalChance;
}

/// <summary>Critical hits grow with the distance, up to a limit.</summary>
[ModuleFor(UpgradeChipModuleType.CriticalDamageUpFarEnemy)]
public sealed class CriticalDamageUpFarEnemy(UpgradeChipModuleInfo info) : BaseUpgradeChipModule(info), ICalcCriticalDamageModule
{
    public float MaxDistance => EffectValues[0];

    public float CriticalDamagePer => EffectValues[1];

    /// <summary>
    /// With a limit of 10 and 2 per unit, a target 15 away adds 20, just as one 10 away does.
    /// </summary>
    public float CalcCriticalDamage(float originCriticalDamagePer, Target target) =>
        originCriticalDamagePer + (CriticalDamagePer * MathF.Min(Actor.Position.GroundDistance(target.Position), MaxDistance));
}

/// <summary>Critical hits may stagger, but no boss.</summary>
[ModuleFor(UpgradeChipModuleType.GiveStaggerWhenCritical)]
public sealed class GiveStaggerWhenCritical(UpgradeChipModuleInfo info) : ReactiveChip(info)
{
    public float StaggerChance => EffectValues[0];

    protected override void OnAttack(ActorEventAttack attack)
    {
        for (var i = 0; i < attack.Infos.Count; i++)
        {
            // Each critical hit is judged by itself, so one attack may stagger several victims.
            // The roll stands last and is made only for a victim that fits; a missing actor or
            // another danger level fails the pattern.
            if (attack.Infos[i].IsCritical
                && attack.Infos[i].Victim.GetActor() is { Info.DangerLevel: DangerLevel.Normal or DangerLevel.Danger } victim
                && Utility.IsPassProbability(StaggerChance))
            {
                // The inherited AddBuff would put the buff on the wearer, so this goes to the
                // victim's own buff system and the sign has to be shown separately.
                victim.ActorSystems.BuffSystem.AddBuff(Actor.Id, BuffInfoFactory.Stagger());
                ShowActing();
            }
        }
    }
}

/// <summary>Normal attacks deal anything between two shares.</summary>
[ModuleFor(UpgradeChipModuleType.RandomNormalATKDamage)]
public sealed class RandomNormalATKDamage(UpgradeChipModuleInfo info) : BaseUpgradeChipModule(info), ICalcATKDamageModule
{
    public float LeastPercent => EffectValues[0];

    public float MostPercent => EffectValues[1];

    /// <summary>
    /// Rolls anew at each call: with 50 and 150, a normal hit of 200 becomes something from 100 to
    /// 300. Damage from another source passes unchanged.
    /// </summary>
    public float CalcDamage(float originDamage, Target target, ActorHelper.BaseDamageFrom damageFrom, AttackType attackType) =>
        damageFrom is ActorHelper.SkillDamageFrom { SkillType: SkillType.NormalSkill }
            ? originDamage * Dice.Range(LeastPercent, MostPercent) / 100f
            : originDamage;
}

/// <summary>Who bleeds, burns, is marked or vulnerable takes more.</summary>
[ModuleFor(UpgradeChipModuleType.GiveAdditionalDamageHasNegativeEffect)]
public sealed class GiveAdditionalDamageHasNegativeEffect(UpgradeChipModuleInfo info) : BaseUpgradeChipModule(info), ICalcATKDamageModule
{
    /// <summary>
    /// Turns a percentage into a factor: 30 gives 1.3.
    /// </summary>
    public float DamagePer => 1f + (EffectValues[0] / 100f);

    /// <summary>
    /// Several debuffs give no more than one does. A target without an actor yields null, which is
    /// not true and so leaves the damage alone.
    /// </summary>
    public float CalcDamage(float originDamage, Target target, ActorHelper.BaseDamageFrom damageFrom, AttackType attackType) =>
        target.GetActor()?.ActorSystems.BuffSystem.HasStatusEffect(isDebuff: true) == true ? originDamage * DamagePer : originDamage;
}
