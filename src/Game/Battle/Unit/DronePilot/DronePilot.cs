using static Quarnel.ActorHelper.SkillTargetSearch;

namespace InGame.Actor;

public class DronePilot : Unit
{
    /// <summary>Those that are still there, in the order of their coming.</summary>
    public List<DroneUnit> Drones => [.. ActorSystems.FamilySystem.GetChildren().OfType<DroneUnit>()];

    public int DroneCount => Drones.Count;

    /// <summary>Told of each new drone, once it belongs to him.</summary>
    public Action<DroneUnit>? OnSpawnDrone { get; set; }

    /// <summary>Spreads the pilot's drones over the enemies that are nearest to him: one for each drone.</summary>
    public static Candidates DroneGetEnemies(ISkillStatus skillStatus, IActionActor actionActor, Vector3 basePosition, float searchRange)
    {
        var found = Allive(GetEnemies(skillStatus, actionActor, basePosition, searchRange));
        if (found.Count == 0 || actionActor is not DroneUnit { Parent: { } pilot } drone)
        {
            found.Clear();
            return found;
        }
        var drones = pilot.Drones;
        OrderByDistance(found, pilot.Position);
        var chosen = found[drones.IndexOf(drone) % Math.Min(found.Count, drones.Count)];
        found.Clear();
        found.Add(chosen);
        return found;
    }
}
