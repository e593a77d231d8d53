namespace Quarnel;

/// <summary>Stops the actor and ends all its skills but those of its death.</summary>
public sealed class UnitNode_CancelSkills : UnitNode_Base
{
    protected override NodeStatus OnUpdate()
    {
        Actor.CancelSkills();
        return NodeStatus.Success;
    }
}
