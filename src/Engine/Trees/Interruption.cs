namespace Quarnel.Engine.Trees;

/// <summary>
/// A condition or an event that begins a selector's branch of that rank. All of them are asked in every frame, so the selector
/// keeps them side by side instead of walking down its branches.
/// </summary>
internal readonly record struct Interruption(int Rank, Node? Condition, string? Event)
{
    public bool IsDue(BehaviorTree tree)
    {
        if (Condition == null)
            return tree.HasEvent(Event!);
        var holds = Condition.Tick() == NodeStatus.Success;
        Condition.Abort(); // one that takes its time has said no
        return holds;
    }
}
