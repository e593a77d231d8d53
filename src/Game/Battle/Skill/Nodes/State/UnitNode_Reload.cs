/*
 * Calls the actor's own Reload, logs it and succeeds within the same update.
 */
namespace Quarnel;

/// <summary>Fills the magazine.</summary>
public sealed class UnitNode_Reload : UnitNode_Base
{
    protected override NodeStatus OnUpdate()
    {
        Actor.Reload();
        Log.Info($"{Object.Name} Reload !!!");
        return NodeStatus.Success;
    }
}
