using System.Numerics;

namespace InGame.Actor;

public class DronePilot : Unit
{
    /// <summary>Spreads the pilot's drones over the enemies that are nearest to him.</summary>
    public static Candidates DroneGetEnemies(ISkillStatus skillStatus, IActionActor actionActor, Vector3 basePosition, float searchRange) =>
        throw new NotImplementedException();
}
