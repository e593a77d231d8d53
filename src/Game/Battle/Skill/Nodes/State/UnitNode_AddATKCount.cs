namespace Quarnel;

/// <summary>Changes what is left in the magazine. Nothing else does: an attack that uses ammunition takes it here.</summary>
public sealed class UnitNode_AddATKCount : UnitNode_Base
{
    public SharedInt? AddATKCount { get; init; }

    public bool MakeZero { get; init; }

    protected override NodeStatus OnUpdate()
    {
        Actor.Info.ATKCount = MakeZero ? 0 : Actor.Info.ATKCount + (AddATKCount?.Value ?? 0);
        return NodeStatus.Success;
    }
}
