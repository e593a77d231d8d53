namespace Quarnel.Engine.Trees;

/// <summary>Stands above one child and has a say in whether it runs and what its end means.</summary>
public abstract class Decorator : Node
{
    private readonly Node[] _children = new Node[1];

    public required Node Child
    {
        get;
        init => _children[0] = field = value;
    }

    public override ReadOnlySpan<Node> Children => _children;

    protected sealed override NodeStatus OnUpdate()
    {
        if (Child.Status != NodeStatus.Running && !CanExecute())
            return OverrideStatus(NodeStatus.Failure);
        var status = Child.Tick();
        if (status == NodeStatus.Inactive)
            return status;
        OnChildExecuted(status);
        return OverrideStatus(status);
    }

    /// <summary>Asked before each run of the child.</summary>
    protected virtual bool CanExecute() => true;

    protected virtual void OnChildExecuted(NodeStatus status) { }

    /// <summary>What to report upwards; asked also when the child may not run (then with Failure).</summary>
    protected virtual NodeStatus OverrideStatus(NodeStatus status) => status;
}

/// <summary>Runs its child again and again: a number of times, or for ever.</summary>
public sealed class Repeat(Node child, int times = -1, bool untilFailure = false) : Node
{
    private readonly Node[] _children = [child];
    private int _left;

    public override ReadOnlySpan<Node> Children => _children;

    protected override void OnStart() => _left = times;

    protected override NodeStatus OnUpdate()
    {
        var status = child.Tick();
        if (status is NodeStatus.Running or NodeStatus.Inactive)
            return status;
        if (untilFailure && status == NodeStatus.Failure)
            return NodeStatus.Success;
        // The next run waits for the next frame: a child that ends at once must not hang the game.
        return _left > 0 && --_left == 0 ? status : NodeStatus.Running;
    }
}

/// <summary>Reports the same end whatever its child does.</summary>
public sealed class Always(NodeStatus result, Node child) : Node
{
    private readonly Node[] _children = [child];

    public override ReadOnlySpan<Node> Children => _children;

    protected override NodeStatus OnUpdate()
        => child.Tick() is var status and (NodeStatus.Running or NodeStatus.Inactive) ? status : result;
}

/// <summary>
/// Runs its child if the condition holds. With <see cref="Interrupts"/> it also breaks off branches of lower rank as soon
/// as the condition comes true; with <see cref="IsWatched"/> the child is broken off when it no longer holds.
/// </summary>
public sealed class When(Node condition, Node child) : Node
{
    private readonly Node[] _children = [condition, child];

    public bool Interrupts { get; init; }

    public bool IsWatched { get; init; }

    public override ReadOnlySpan<Node> Children => _children;

    protected override NodeStatus OnUpdate()
    {
        if (child.Status != NodeStatus.Running || IsWatched)
        {
            var holds = condition.Tick();
            if (holds == NodeStatus.Inactive)
                return holds;
            if (holds != NodeStatus.Success)
                return NodeStatus.Failure;
        }
        return child.Tick();
    }

    internal override void CollectInterruptions(int rank, List<Interruption> into)
    {
        if (Interrupts)
            into.Add(new Interruption(rank, condition, null));
    }
}

/// <summary>
/// Runs its child for an event sent to the tree, whose argument goes into a variable. Interrupts lower branches, and what
/// the last event of that name began.
/// </summary>
public sealed class OnEvent(string name, SharedVariable? argument, Node child) : Node
{
    private readonly Node[] _children = [child];

    public override ReadOnlySpan<Node> Children => _children;

    protected override NodeStatus OnUpdate()
    {
        if (Tree.TryTakeEvent(name, out var value))
        {
            child.Abort();
            if (argument != null)
                argument.Boxed = value;
        }
        else if (child.Status != NodeStatus.Running)
        {
            return NodeStatus.Failure;
        }
        return child.Tick();
    }

    internal override void CollectInterruptions(int rank, List<Interruption> into) => into.Add(new Interruption(rank, null, name));
}
