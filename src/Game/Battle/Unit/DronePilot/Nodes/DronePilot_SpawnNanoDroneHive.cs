/*
 * Releases a swarm that doesn't follow the pilot, and succeeds at once.
 */
namespace Quarnel;

public sealed class DronePilot_SpawnNanoDroneHive : UnitNode_Base<DronePilot>
{
    protected override NodeStatus OnUpdate()
    {
        Actor.SpawnNanoDroneHive(isFollowOwner: false);
        return NodeStatus.Success;
    }
}
