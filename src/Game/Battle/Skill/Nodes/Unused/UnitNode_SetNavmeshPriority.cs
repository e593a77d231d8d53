namespace Quarnel;

/// <summary>Those with a lower number push the others aside.</summary>
public sealed class UnitNode_SetNavmeshPriority : UnitNode_Base<Unit>
{
    public required SharedInt Priority { get; init; }

    protected override NodeStatus OnUpdate()
    {
        Actor.NavMeshAgent.Priority = Priority.Value;
        return NodeStatus.Success;
    }
}
