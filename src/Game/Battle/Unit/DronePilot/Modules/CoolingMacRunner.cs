/*
 * Puts a runner on each of the pilot's drones, which passes the drone's reload on as gauge for the
 * pilot's skills.
 */
namespace InGame;

/// <summary>Each drone's reload charges the pilot's automatic skill.</summary>
[ModuleFor(SquadModuleType.CoolingMac)]
public sealed class CoolingMacRunner(SquadModuleInfo info) : DroneSquadModuleRunner<CoolingMacRunner.DroneCoolingMacRunner>(info)
{
    protected override DroneCoolingMacRunner CreateDroneRunner(SquadModuleInfo info) => new(info);

    public sealed class DroneCoolingMacRunner(SquadModuleInfo info) : BaseSquadModuleRunner(info)
    {
        private int AddGearGauge => (int)EffectValues[0];

        protected override void OnReload()
        {
            // Each automatic skill of the pilot gets the full amount. A drone without a parent
            // charges nothing.
            foreach (var skill in ((DroneUnit)Actor).Parent?.ActorSystems.SkillSystem.GetSkillStatusList<AutoSkillStatus>() ?? [])
                skill.AddGearGauge(AddGearGauge);
        }
    }
}
