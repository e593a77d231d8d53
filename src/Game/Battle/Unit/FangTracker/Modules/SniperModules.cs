/*
 * Holds two modules for the sniper skill. The first waits for the event that the skill has started
 * and puts two buffs of equal duration on its own actor. The second is asked while a critical
 * chance is worked out and hands it back, raised or unchanged.
 */
namespace InGame;

/// <summary>While he takes aim nothing stops him, and hits hurt less.</summary>
[ModuleFor(SquadModuleType.DoNotDisturb)]
public sealed class DoNotDisturbRunner(SquadModuleInfo info) : BaseSquadModuleRunner(info)
{
    private float Duration => EffectValues[0];

    private float DMGReduction => EffectValues[1];

    protected override void OnMyActorEvent(ActorEventParam param, object[] args)
    {
        if (param is not ActorEventStartSkill { SkillId: FangTracker.HighDensitySniperBulletSkillId })
            return;
        Actor.ActorSystems.BuffSystem.AddBuff(Actor.Id, BuffInfoFactory.DMGReduction(DMGReduction, Duration));
        Actor.ActorSystems.BuffSystem.AddBuff(Actor.Id, BuffInfoFactory.Unstoppable(Duration));
    }
}

/// <summary>More critical hits on those who bleed.</summary>
[ModuleFor(WeaponModuleType.HighDensityBulletCriticalChanceUp)]
public sealed class HighDensityBulletCriticalChanceUp(WeaponModuleInfo info) : BaseWeaponModule(info), ICalcCriticalChanceModule
{
    /// <summary>
    /// A target without an actor counts as not bleeding. With a value of 15, a chance of 20 becomes
    /// 35.
    /// </summary>
    public float CalcCriticalChance(float originCriticalChance, Target target) =>
        target.GetActor()?.ActorSystems.BuffSystem.HasBuffType(GlobalNames.BuffTypeNames.Bleeding) == true
            ? originCriticalChance + EffectValues[0]
            : originCriticalChance;
}
