namespace Quarnel;

/// <summary>Copies the parts of an order into variables. A place that it lacks is zero.</summary>
public sealed class Node_SetSharedSplitUserSkillCommandData : ActionNode
{
    public required SharedUserSkillCommandData UserSkillCommandData { get; init; }

    public SharedString? SkillId { get; init; }

    public SharedVector3? Destination { get; init; }

    public SharedVector3? TouchPosition { get; init; }

    public SharedDirection? LookDirection { get; init; }

    /// <summary>Keeps its value when the order aims at nobody who is there.</summary>
    public SharedInt? TargetId { get; init; }

    protected override void OnStart()
    {
        var order = UserSkillCommandData.Value;
        SkillId?.Value = order.SelectedSkillKey;
        Destination?.Value = order.Destination ?? Vector3.Zero;
        TouchPosition?.Value = order.TouchPosition ?? Vector3.Zero;
        LookDirection?.Value = order.LookDirection;
        if (order.Target.HasActor)
            TargetId?.Value = order.Target.Id;
    }
}
