/*
 * Works out how long the lasers last and makes one countdown gauge, which goes to a new module on
 * each living drone and to the skill, so that beams and display share one clock.
 */
namespace Quarnel;

/// <summary>Switches on the lasers of all drones. Until they go out, the skill's gauge shows how long they last.</summary>
public sealed class DronePilot_InterceptionLaser : UnitNode_Base<DronePilot>
{
    protected override NodeStatus OnUpdate()
    {
        var drones = Actor.Drones.FindAll(static drone => !drone.IsDie);
        // Without a living drone the step still succeeds, and the skill's gauge is left alone.
        if (drones.Count == 0)
            return NodeStatus.Success;

        var seconds = drones[0].FindSkill(DroneUnit.InterceptionLaser)!.EffectValues[0];
        seconds += Actor.GetValue(WeaponModuleType.InterceptionLaserDurationUp);
        // The factor also stretches the added seconds: (5 + 2) × 1.2 = 8.4.
        seconds *= Actor.GetFactor(SquadModuleType.BatteryUpgrade);
        var skill = (AutoSkillStatus)Skill;
        var gauge = new InterceptionLaserGearGauge(seconds, skill.MaxGearGauge);
        foreach (var drone in drones)
        {
            var modules = drone.ActorSystems.ModuleSystem;
            // A laser still burning is ended first, so a drone doesn't carry two.
            modules.FindModule<InterceptionLaserModule>()?.InternalKill();
            modules.AddModule(new InterceptionLaserModule(new(gauge)), isReconnect: false);
            drone.ActorSystems.CommandSystem.ReserveCommand(
                new SkillCommand(new() { SelectedSkillKey = DroneUnit.InterceptionLaser, Target = drone.Self }));
        }
        skill.OverrideGearGauge = gauge;
        return NodeStatus.Success;
    }

    public sealed class InterceptionLaserGearGauge(float seconds, float maxGearGauge) : CountdownGauge(seconds, maxGearGauge);
}
