namespace Quarnel.Engine.Trees;

/// <summary>One child after another, until one fails.</summary>
public sealed class Sequence(params Node[] children) : Node
{
    private Cursor _cursor;

    public override ReadOnlySpan<Node> Children => children;

    protected override void OnStart() => _cursor.MoveTo(children, 0);

    protected override NodeStatus OnUpdate() => _cursor.TickWhile(children, NodeStatus.Success);

    private protected override void AbortChildren() => _cursor.Child?.Abort();
}

/// <summary>
/// The first child that doesn't fail, in order of rank. While one runs, those above it are asked whether they want to
/// interrupt.
/// </summary>
public class Selector : Node
{
    private readonly Node[] _children;
    private readonly Interruption[] _interruptions;
    private readonly int _lowestInterrupting;
    private Cursor _cursor;

    public Selector(params Node[] children)
    {
        (_children, _interruptions) = (children, FindInterruptions(children));
        _lowestInterrupting = _interruptions is [.., var last] ? last.Rank : -1;
    }

    public sealed override ReadOnlySpan<Node> Children => _children;

    /// <summary>For a class that can tell at a glance that its first branches would all fail now: those aren't asked.</summary>
    protected virtual int FirstPossibleRank => 0;

    protected sealed override void OnStart() => _cursor.MoveTo(_children, FirstPossibleRank);

    protected sealed override NodeStatus OnUpdate()
    {
        if (_cursor.Rank > 0 && FirstPossibleRank <= _lowestInterrupting)
            Interrupt();
        return _cursor.TickWhile(_children, NodeStatus.Failure);
    }

    internal override void CollectInterruptions(int rank, List<Interruption> into)
    {
        foreach (var interruption in _interruptions)
            into.Add(interruption with { Rank = rank });
    }

    private protected override void AbortChildren() => _cursor.Child?.Abort();

    private void Interrupt()
    {
        foreach (ref readonly var interruption in _interruptions.AsSpan())
        {
            if (interruption.Rank >= _cursor.Rank)
                return;
            if (!interruption.IsDue(Tree))
                continue;
            _cursor.Child?.Abort();
            _cursor.MoveTo(_children, interruption.Rank);
            return;
        }
    }

    private static Interruption[] FindInterruptions(Node[] branches)
    {
        var found = new List<Interruption>();
        for (var rank = 0; rank < branches.Length; rank++)
            branches[rank].CollectInterruptions(rank, found);
        return [.. found];
    }
}

public enum TogetherEnd
{
    /// <summary>Fails with the first that fails, succeeds when all have.</summary>
    AllSucceed,

    /// <summary>Ends like the first that ends.</summary>
    FirstEnds,
}

/// <summary>All children at the same time. Those that still run when it ends are broken off.</summary>
public sealed class Together(TogetherEnd end, params Node[] children) : Node
{
    private readonly bool[] _isDone = new bool[children.Length];

    public Together(params Node[] children)
        : this(TogetherEnd.AllSucceed, children) { }

    public override ReadOnlySpan<Node> Children => children;

    protected override void OnStart() => Array.Clear(_isDone);

    protected override NodeStatus OnUpdate()
    {
        var areAllDone = true;
        for (var i = 0; i < children.Length; i++)
        {
            if (_isDone[i])
                continue;
            var status = children[i].Tick();
            if (status == NodeStatus.Inactive)
                return status;
            if (status == NodeStatus.Running)
            {
                areAllDone = false;
                continue;
            }
            if (status == NodeStatus.Failure || end == TogetherEnd.FirstEnds)
                return status;
            _isDone[i] = true;
        }
        return areAllDone ? NodeStatus.Success : NodeStatus.Running;
    }
}
