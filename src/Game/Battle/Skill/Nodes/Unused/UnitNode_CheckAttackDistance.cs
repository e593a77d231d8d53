/*
 * Measures the ground distance to the first target, takes off the radius of either body if asked,
 * and compares the rest with a limit; without a target it fails.
 */
namespace Quarnel;

/// <summary>Whether somebody is near enough, along the ground.</summary>
public sealed class UnitNode_CheckAttackDistance : UnitNode_UseTargetsBase
{
    public required SharedFloat AttackDistance { get; init; }

    public SharedBool StartFromMySize { get; init; } = true;

    public SharedBool EndFromTargetSize { get; init; } = true;

    protected override NodeStatus OnUpdate()
    {
        if (!TryGetTargetActor(out var target))
            return NodeStatus.Failure;
        // Centres 5 apart with radii of 1 and 0.5 leave 3.5; overlapping bodies can leave a
        // negative number.
        var distance = Actor.Position.GroundDistance(target.Position);
        if (StartFromMySize.Value)
            distance -= Actor.SizeRadius;
        if (EndFromTargetSize.Value)
            distance -= target.SizeRadius;
        return SuccessIf(distance <= AttackDistance.Value);
    }
}
