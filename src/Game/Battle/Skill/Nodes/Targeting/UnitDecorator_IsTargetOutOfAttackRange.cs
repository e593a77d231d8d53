namespace Quarnel;

/// <summary>
/// Runs its child again and again until the actor's target is within a skill's reach. Gives up when the target is lost, or
/// after a while: somebody else may be nearer by then.
/// </summary>
public sealed class UnitDecorator_IsTargetOutOfAttackRange : UnitDecorator_Base
{
    private const float MaxFollowDuration = 3f;

    private NodeStatus childExecutionStatus;
    private NodeStatus executionStatus;
    private ISkillStatus? _skillStatus;
    private double _endFollowTime;

    public required SharedString CurrentSkillId { get; init; }

    /// <summary>Gets the near edge of the target; zero once that is within reach.</summary>
    public SharedVector3? Destination { get; init; }

    protected override void OnStart()
    {
        Actor.TryGetSkill(CurrentSkillId.Value, out _skillStatus);
        _endFollowTime = Actor is Unit { IsCompanion: true } ? double.PositiveInfinity : Time.Now + MaxFollowDuration;
        childExecutionStatus = executionStatus = NodeStatus.Inactive;
    }

    protected override bool CanExecute() => (executionStatus = Judge()) == NodeStatus.Running;

    protected override void OnChildExecuted(NodeStatus status) => childExecutionStatus = status;

    protected override NodeStatus OverrideStatus(NodeStatus status) => executionStatus;

    private NodeStatus Judge()
    {
        if (Actor.Target.Id == Actor.Id)
            return NodeStatus.Success;
        if (_skillStatus == null || Time.Now > _endFollowTime || childExecutionStatus == NodeStatus.Failure
            || Actor.Target.GetActor() is not { CanBeTarget: true } target)
            return NodeStatus.Failure;

        var way = (target.Position - Actor.Position).XOZ();
        var gap = way.Length() - target.SizeRadius;
        var isThere = gap <= ActorHelper.GetInfo.GetReach(Actor, _skillStatus);
        Destination?.Value = isThere ? Vector3.Zero : Actor.Position + (way.Normalized() * gap);
        return isThere ? NodeStatus.Success : NodeStatus.Running;
    }
}
