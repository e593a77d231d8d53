/*
 * Has the rifleman spawn his area shield and succeeds in the same update.
 */
namespace Quarnel;

public sealed class RifleMan_SpawnAreaShield : UnitNode_Base<Rifleman>
{
    protected override NodeStatus OnUpdate()
    {
        Actor.SpawnAreaShield();
        return NodeStatus.Success;
    }
}
