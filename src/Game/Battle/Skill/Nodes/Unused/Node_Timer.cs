/*
 * Adds `Time.Delta` to a sum at each update and keeps running until that sum reaches `Duration`.
 */
namespace Quarnel;

/// <summary>Waits in game time.</summary>
public sealed class Node_Timer : ActionNode
{
    private float _elapsedTime;

    public required SharedFloat Duration { get; init; }

    /// <summary>
    /// Without this reset, a second run would count on from the first.
    /// </summary>
    protected override void OnStart() => _elapsedTime = 0f;

    protected override NodeStatus OnUpdate() => RunningWhile((_elapsedTime += Time.Delta) < Duration.Value);
}
