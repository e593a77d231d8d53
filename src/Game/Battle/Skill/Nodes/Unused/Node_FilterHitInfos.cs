namespace Quarnel;

/// <summary>The hits of one kind, in a new list. Without any it fails, and leaves the last list where it is.</summary>
public abstract class Node_FilterHitInfos : ActionNode
{
    public required SharedHitInfoList HitInfoList { get; init; }

    public SharedHitInfoList? FilterHitInfoList { get; init; }

    protected override NodeStatus OnUpdate()
    {
        if (HitInfoList.Value?.Where(IsWanted).ToList() is not { Count: > 0 } hits)
            return NodeStatus.Failure;
        FilterHitInfoList?.Value = hits;
        return NodeStatus.Success;
    }

    protected abstract bool IsWanted(HitInfo hit);
}

public sealed class Node_FilterHitInfosHasCritical : Node_FilterHitInfos
{
    protected override bool IsWanted(HitInfo hit) => hit.IsCritical;
}

public sealed class Node_FilterHitInfosHasDie : Node_FilterHitInfos
{
    protected override bool IsWanted(HitInfo hit) => hit.IsDie;
}
