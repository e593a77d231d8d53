namespace Quarnel.Engine.Trees;

/// <summary>Where a task stands that runs its children one after another. No other child can be running.</summary>
internal struct Cursor
{
    public int Rank { get; private set; }

    /// <summary>None behind the last.</summary>
    public Node? Child { get; private set; }

    public void MoveTo(Node[] children, int rank) => (Rank, Child) = (rank, rank < children.Length ? children[rank] : null);

    /// <summary>Goes on to the next child as long as they end like that, and answers as the last one did.</summary>
    public NodeStatus TickWhile(Node[] children, NodeStatus end)
    {
        for (; Child != null; MoveTo(children, Rank + 1))
        {
            if (Child.Tick() is var status && status != end)
                return status;
        }
        return end;
    }
}
