namespace Quarnel;

/// <summary>With luck fills the magazine in no time; fails without.</summary>
public sealed class UnitNode_AutoReload : UnitNode_Base
{
    protected override NodeStatus OnUpdate()
    {
        if (!Utility.IsPassProbability(InGameStatCalculator.GetAutoReloadChance(Actor)))
            return NodeStatus.Failure;
        Actor.Reload();
        Log.Info($"{Object.Name} AutoReload !!!");
        return NodeStatus.Success;
    }
}
