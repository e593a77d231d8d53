namespace InGame.Actor;

/// <summary>A drone, which belongs to a pilot.</summary>
public class DroneUnit : Unit
{
    public DronePilot? Parent => ActorSystems.FamilySystem.GetParent() as DronePilot;
}
