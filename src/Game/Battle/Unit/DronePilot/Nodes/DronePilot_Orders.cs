namespace Quarnel;

/// <summary>Deals the enemies nearest to the pilot out among his drones, and orders each to use a skill on its own.</summary>
public abstract class DronePilot_OrderBase(string droneSkillId) : UnitNode_Base<DronePilot>
{
    protected virtual bool NeedsOrder(DroneUnit drone, IActionActor target) => true;

    protected override NodeStatus OnUpdate()
    {
        using var enemies = ActorHelper.SkillTargetSearch.GetEnemies(Skill, Actor, Actor.Position, -1f);
        ActorHelper.SkillTargetSearch.OrderByDistance(enemies, Actor.Position);
        var drones = Actor.Drones;
        for (var i = 0; i < drones.Count && enemies.Count > 0; i++)
        {
            var target = enemies[i % enemies.Count];
            var order = new UserSkillCommandData { SelectedSkillKey = droneSkillId, Target = target.Self };
            if (!drones[i].IsDie && NeedsOrder(drones[i], target))
                drones[i].ActorSystems.CommandSystem.ReserveCommand(new SkillCommand(order));
        }
        return NodeStatus.Success;
    }
}

public sealed class DronePilot_DroneShock() : DronePilot_OrderBase(DroneUnit.DroneShock);

/// <summary>Calls off those that shoot at the wrong one.</summary>
public sealed class DronePilot_ResetDroneShotMode() : DronePilot_OrderBase(DroneUnit.DroneShotMode)
{
    /// <summary>An order would take the place of a discharge that still waits, and break off a reload.</summary>
    protected override bool NeedsOrder(DroneUnit drone, IActionActor target) =>
        drone.Target.Id != target.Id && drone.ActorSystems.CommandSystem.NextCommand == null
        && !drone.State.IsCommandSkill && drone.Info.ATKCount > 0;
}
