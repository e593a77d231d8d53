/*
 * Finds a place behind the target along the x axis and stores it. A missing target fails the node
 * before the variable is written, so its earlier value stays.
 */
namespace Quarnel;

/// <summary>The place behind somebody's back. Fails when he is gone.</summary>
public sealed class UnitNode_SetSharedBackwardPosition : UnitNode_UseTargetBase
{
    public required SharedFloat Distance { get; init; }

    public required SharedVector3 BackwardPosition { get; init; }

    public SharedBool? ClampFightArea { get; init; }

    protected override NodeStatus OnUpdate()
    {
        if (GetBackwardPosition() is not { } behind)
            return NodeStatus.Failure;
        BackwardPosition.Value = behind;
        return NodeStatus.Success;
    }

    private Vector3? GetBackwardPosition()
    {
        if (!TryGetTargetActor(out var actor))
            return null;
        // The sign of the x scale gives the facing: at x = 10 with distance 2, scale 1 yields 8
        // and scale -1 yields 12.
        var behind = actor.Position - (Vector3.UnitX * actor.Transform.LocalScale.X * Distance.Value);
        var map = System.InGameModeBase!.Map!;
        return ClampFightArea is { Value: true } ? map.ClampPositionToFightArea(behind) : behind;
    }
}
