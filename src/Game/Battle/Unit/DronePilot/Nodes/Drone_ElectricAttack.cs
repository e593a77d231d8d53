/*
 * Discharges one shock area around the drone within a single update and always reports success. If
 * the second-wave module gives values, a detached task spawns another area after a delay. Both
 * waves get their data from GetAOEInfo, so they differ only in damage, scale and the IsSecondWave
 * flag.
 */
using InGame.AOE;
using static Quarnel.SquadModuleType;

namespace Quarnel;

/// <summary>The drone's discharge, and all that modules let follow it.</summary>
public sealed class Drone_ElectricAttack : UnitNode_Base<DroneUnit>
{
    protected override NodeStatus OnUpdate()
    {
        Actor.LeakageBulletCount += (int)Actor.GetValue(LeakageBullet);
        BattleSound.Play("drone_empemitter_explosion");

        var (damage, scale) = (Actor.GetDroneShockDamage(), Actor.GetFactor(ShockDiffuser));
        AreaFactory.Spawn("aoe_droneshock", Actor.MiddlePosition, GetAOEInfo(damage, scale, isSecondWave: false));
        // No values, or fewer than three, mean no second wave. The size percentage is added to the
        // scale, not multiplied: damage 200 at 50 percent gives 100, scale 1.2 with 30 percent
        // gives 1.5.
        if (Actor.FindValues(SecondWave) is [var delay, var damagePercent, var sizePercent, ..])
            SendSecondWave(delay, GetAOEInfo(damage * damagePercent / 100f, scale + (sizePercent / 100f), isSecondWave: true)).Forget();

        if (WeaponSystem.ModuleContainer.Get<EMPEmitterAutoReload>(WeaponModuleType.EMPEmitterAutoReload)?.TryUse() == true)
            Actor.Reload();
        return NodeStatus.Success;
    }

    private AoeDroneShock GetAOEInfo(float damage, float scale, bool isSecondWave) => new()
    {
        AttackerId = Actor.Id,
        Damage = damage,
        Stats = InGameStatCalculator.GetCalcActorStatContainer(Actor),
        DamageFrom = new ActorHelper.SkillDamageFrom(DronePilot.SkillIdDroneShock),
        CastFilter = Actor.Enemies(Skill.Data.TargetLayers),
        Radius = Skill.Extent[0] / 2f * scale,
        StunDuration = Skill.EffectValues[0],
        IsSecondWave = isSecondWave,
    };

    /// <summary>It outlasts the skill, but not the drone.</summary>
    private async Task SendSecondWave(float delay, AoeDroneShock wave)
    {
        // The wave's damage and stats were fixed at the first discharge, but its place is read
        // after this wait, so it follows the drone.
        if (await Wait.Seconds(delay, Actor.CTSOnDie.Token).Quietly())
            return;
        AreaFactory.Spawn("aoe_droneshocksecondwave", Actor.MiddlePosition, wave);
        BattleSound.Play("dronepilot_secondwave");
    }
}
