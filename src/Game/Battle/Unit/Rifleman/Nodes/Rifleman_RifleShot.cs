/*
 * Fires one round per update and reports success. OnUpdate works out damage and knock-back from
 * the modules first, then takes one of three ways: a smart bullet, an explosive one or a direct
 * Hit. The last two share the tracer and the knock-back roll at the end.
 */
namespace Quarnel;

/// <summary>One round at his target: a chasing bullet, a blast or a plain hit, whichever his modules make of it.</summary>
public sealed class Rifleman_RifleShot : UnitNode_Base<Rifleman>
{
    /// <summary>
    /// Handed to GetRifleShotStats on each direct hit, so one container serves shot after shot.
    /// </summary>
    private readonly StatContainer<ActorStatType> _hitStats = new(room: Enum.GetValues<ActorStatType>().Length);
    private ActorHelper.SkillDamageFrom? _cause;

    protected override NodeStatus OnUpdate()
    {
        var target = Actor.Target;
        var damage = Actor.GetRifleShotDamage() * GetFreshMagazineFactor();
        var isExplosive = Actor.Has(SquadModuleType.ExplosionBullet);
        var knockBackChance = Actor.GetValue(WeaponModuleType.RifleShotKnockBack, 0);
        var knockBackDistance = Actor.GetValue(WeaponModuleType.RifleShotKnockBack, 1);

        Gunfire.ShowFlash(Actor);
        if (Actor.Has(SquadModuleType.SmartBullet))
        {
            // The bullet takes the knock-back chance and distance with it, so the return has to
            // come before the tracer and the roll below.
            Actor.SpawnSmartBullet(target, damage, isExplosive, knockBackChance, knockBackDistance);
            return NodeStatus.Success;
        }

        Gunfire.ShowTracer(Actor, target.MiddlePosition);
        if (isExplosive)
            Actor.SpawnExplosionBullet(damage, Actor.GetRifleShotStats(), target);
        else
            Hit(target, damage);
        if (target.TryGetActor<Unit>(out var victim) && Utility.IsPassProbability(knockBackChance))
            ActorHelper.Behaviour.KnockBack(victim, Actor.Position, knockBackDistance, Actor.Id);
        return NodeStatus.Success;
    }

    /// <summary>
    /// Without the module the factor is 1; with a value of 50, the first shot after a reload gets
    /// 1.5.
    /// </summary>
    private float GetFreshMagazineFactor() => WeaponSystem.ModuleContainer
        .Get<RifleShotDmgUpOneTimeAfterReload>(WeaponModuleType.RifleShotDmgUpOneTimeAfterReload)?.GetDamageFactor(Skill) ?? 1f;

    private void Hit(Target target, float damage)
    {
        _cause ??= new ActorHelper.SkillDamageFrom(Skill.Data.Id);
        ActorHelper.Behaviour.DoDamageTryCalc(damage, Actor.Self, _cause, Actor.GetRifleShotStats(_hitStats), target);
        System.EffectService.Show("effect_hit_1", target.MiddlePosition);
    }
}
