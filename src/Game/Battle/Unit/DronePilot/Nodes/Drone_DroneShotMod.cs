/*
 * Fires one shot of a drone: flash, tracer and damage first, then the extras that modules add to
 * it. Those are a chance to stagger, the stun after a reload and the leakage.
 */
namespace Quarnel;

/// <summary>One round at the drone's target. Fails when he is gone.</summary>
public sealed class Drone_DroneShotMod : UnitNode_Base<DroneUnit>
{
    protected override NodeStatus OnUpdate()
    {
        var target = Actor.Target;
        // Checked before anything is shown or used up, so a failed shot costs neither the stun nor
        // a leakage bullet.
        if (target.GetActor() is not { } victim)
            return NodeStatus.Failure;

        Gunfire.ShowFlash(Actor);
        Gunfire.ShowTracer(Actor, target.MiddlePosition);
        System.EffectService.SpawnWithHolder("effect_hit_1", target.MiddlePosition);
        Actor.Attack(Actor.GetDroneShotModDamage(), new ActorHelper.SkillDamageFrom(Skill.Data.Id), target);

        if (Utility.IsPassProbability(Actor.GetValue(WeaponModuleType.PistolDroneStaggerChance)))
            victim.ActorSystems.BuffSystem.AddBuff(Actor.Id, BuffInfoFactory.Stagger());
        // Called for each round, as the call also uses up the stun. Without the module or a runner
        // for this drone, nothing happens.
        WeaponSystem.ModuleContainer.Get<PistolDroneStunAfterReload>(WeaponModuleType.PistolDroneStunAfterReload)
            ?.GetRunner(Actor.Id)?.StunIfFresh(victim);
        if (Actor.LeakageBulletCount > 0)
        {
            Actor.LeakageBulletCount--;
            Actor.SpawnLeakage(target.MiddlePosition, null);
        }
        return NodeStatus.Success;
    }
}
