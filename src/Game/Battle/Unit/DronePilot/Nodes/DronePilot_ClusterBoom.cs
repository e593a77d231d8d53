namespace Quarnel;

/// <summary>A volley of bomb drones at all enemies on the field. Fails without any.</summary>
public sealed class DronePilot_ClusterBoom : UnitNode_Base<DronePilot>
{
    protected override NodeStatus OnUpdate()
    {
        var count = (int)Skill.EffectValues[0]
            + (int)Actor.GetValue(WeaponModuleType.BombDroneHiveBombDroneCntUp)
            + (int)Actor.GetValue(SquadModuleType.OverLoadedPack);
        count += (int)(count * Actor.GetValue(SquadModuleType.MachineStorm) / 100f);

        using var enemies = ActorHelper.SkillTargetSearch.GetEnemies(Skill, Actor, Actor.Position, -1f);
        Actor.LaunchSuicideDrones(count, enemies);
        return SuccessIf(enemies.Count > 0);
    }
}
