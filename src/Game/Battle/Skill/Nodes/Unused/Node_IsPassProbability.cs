/*
 * Asks `Utility.IsPassProbability` at each update and keeps no outcome, so a repeated run may
 * answer differently.
 */
namespace Quarnel;

/// <summary>Succeeds with luck.</summary>
public sealed class Node_IsPassProbability : ActionNode
{
    /// <summary>In percent.</summary>
    public required SharedFloat Probability { get; init; }

    protected override NodeStatus OnUpdate() => SuccessIf(Utility.IsPassProbability(Probability.Value));
}
