using Quarnel.Engine.Space;

namespace Quarnel.Engine.Trees;

/// <summary>One task of a behaviour tree.</summary>
public abstract class Node
{
    private bool _isLeaf;

    public BehaviorTree Tree { get; private set; } = null!;

    /// <summary>The object that the tree belongs to.</summary>
    public GameObject Object => Tree.Object;

    public NodeStatus Status { get; private set; }

    public virtual ReadOnlySpan<Node> Children => [];

    protected static NodeStatus SuccessIf(bool holds) => holds ? NodeStatus.Success : NodeStatus.Failure;

    protected static NodeStatus RunningWhile(bool goesOn) => goesOn ? NodeStatus.Running : NodeStatus.Success;

    /// <summary>Before the first run of its tree, and of each tree that inherits it: what it has kept, it forgets here.</summary>
    protected virtual void OnAwake() { }

    /// <summary>Each time it begins.</summary>
    protected virtual void OnStart() { }

    /// <summary>In every tree pass while it runs.</summary>
    protected virtual NodeStatus OnUpdate() => NodeStatus.Success;

    /// <summary>When it ends, by itself or broken off.</summary>
    protected virtual void OnEnd() { }

    /// <summary>On every node when the whole tree is complete, switched off or destroyed.</summary>
    protected virtual void OnBehaviorComplete() { }

    protected virtual void OnContactEnter(Contact contact) { }

    protected virtual void OnContactExit(Contact contact) { }

    /// <summary>
    /// What can break off branches of lower rank and begin this one, in the order in which it is asked. A branch has what its
    /// first task has.
    /// </summary>
    internal virtual void CollectInterruptions(int rank, List<Interruption> into)
    {
        if (Children is [var first, ..])
            first.CollectInterruptions(rank, into);
    }

    internal void Awake(BehaviorTree tree)
    {
        (Tree, _isLeaf) = (tree, Children.IsEmpty);
        OnAwake();
        foreach (var child in Children)
            child.Awake(tree);
    }

    /// <summary>
    /// Begins or goes on. A task may stop, restart or destroy its own tree while it runs; then the answer is
    /// <see cref="NodeStatus.Inactive"/>, and nobody above goes on.
    /// </summary>
    internal NodeStatus Tick()
    {
        if (Tree.IsTickOver)
            return NodeStatus.Inactive;
        if (Status != NodeStatus.Running)
        {
            Status = NodeStatus.Running;
            OnStart();
        }
        var status = Tree.IsTickOver ? NodeStatus.Inactive : OnUpdate();
        if (status != NodeStatus.Running && !_isLeaf && !Tree.IsTickOver)
            AbortChildren(); // while it still counts as running itself: one of them may end the tree
        if (Tree.IsTickOver)
            return NodeStatus.Inactive;
        if (status == NodeStatus.Running)
            return status;

        // A task that hands on the state of something which was broken off has nothing left to do either.
        Status = status == NodeStatus.Inactive ? NodeStatus.Failure : status;
        OnEnd();
        return Tree.IsTickOver ? NodeStatus.Inactive : Status;
    }

    /// <summary>Breaks it off with all below it, the innermost first.</summary>
    internal void Abort()
    {
        if (Status != NodeStatus.Running)
            return;
        AbortChildren();
        Status = NodeStatus.Inactive;
        Guard.Run(this, static it => it.OnEnd());
    }

    private protected virtual void AbortChildren()
    {
        foreach (var child in Children)
            child.Abort();
    }

    internal void Complete()
    {
        foreach (var child in Children)
            child.Complete();
        Guard.Run(this, static it => it.OnBehaviorComplete());
    }

    internal void Tell(Contact contact, bool isEnter)
    {
        if (Status != NodeStatus.Running)
            return;
        if (isEnter)
            OnContactEnter(contact);
        else
            OnContactExit(contact);
        foreach (var child in Children)
            child.Tell(contact, isEnter);
    }
}

/// <summary>A task that does something.</summary>
public abstract class ActionNode : Node;
