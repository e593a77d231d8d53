namespace Quarnel;

/// <summary>Whether somebody has a target. Fails in any case when that somebody is gone.</summary>
public sealed class UnitNode_HasTarget : UnitNode_UseTargetBase
{
    public bool Not { get; init; }

    protected override NodeStatus OnUpdate() => SuccessIf(TryGetTargetActor(out var asked) && asked.Target.HasActor != Not);
}
