namespace Quarnel;

/// <summary>Orders other actors to use their skill <c>SkillId</c>.</summary>
public sealed class UnitNode_SendCommandSkillEvent : UnitNode_UseTargetsBase
{
    /// <summary>Whom they are to use it on.</summary>
    public SharedInt? SkillTargetId { get; init; }

    /// <summary>The skill is theirs, not this actor's.</summary>
    public override void CheckNames(TreeCheck check) { }

    protected override NodeStatus OnUpdate()
    {
        var order = new UserSkillCommandData { SelectedSkillKey = SkillId.Value!, Target = new Target(SkillTargetId?.Value ?? -1) };
        using var receivers = GetTargetActors();
        foreach (var receiver in receivers)
        {
            if (!receiver.IsDie)
                receiver.ActorSystems.CommandSystem.ReserveCommand(new SkillCommand(order));
        }
        return NodeStatus.Success;
    }

    /// <summary>Only ids count here, also those that were typed in.</summary>
    protected override void UpdateTarget()
    {
        _targetIds.Clear();
        if (TargetId != null)
            _targetIds.Add(TargetId.Value);
        if (TargetIds?.Value is { } ids)
            _targetIds.AddRange(ids);
    }
}
