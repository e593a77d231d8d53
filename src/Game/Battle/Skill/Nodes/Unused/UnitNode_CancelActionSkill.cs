namespace Quarnel;

/// <summary>Tells everybody that nothing comes of an order, and fails.</summary>
public sealed class UnitNode_CancelActionSkill : UnitNode_Base
{
    public required SharedUserSkillCommandData UserSkillCommandData { get; init; }

    protected override NodeStatus OnUpdate()
    {
        System.ActorEvent.DispatchEvent(new ActorEventCommandSkill(Actor.Id, UserSkillCommandData.Value, ActorCommandSkillState.Cancel));
        return NodeStatus.Failure;
    }
}
