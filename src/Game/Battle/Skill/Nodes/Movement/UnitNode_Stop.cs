namespace Quarnel;

/// <summary>Ends the walk under way.</summary>
public sealed class UnitNode_Stop : UnitNode_Base
{
    protected override NodeStatus OnUpdate()
    {
        (Actor as Unit)?.ActorSystems.PhysicsSystem.Stop();
        return NodeStatus.Success;
    }
}
