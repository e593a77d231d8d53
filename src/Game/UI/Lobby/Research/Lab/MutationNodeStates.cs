using UserData;
using static View.InfoMutationView;

namespace View.Lobby;

/// <summary>Which node may be begun. The lab's controller doesn't ask again: this is the only guard.</summary>
public static class MutationNodeStates
{
    /// <param name="mutation">Null while it is locked.</param>
    public static State OfSub(MutationData? mutation, MutationSubType subType)
        => mutation == null ? State.NodeLock : OfConnected(mutation, subType);

    /// <inheritdoc cref="OfSub"/>
    public static State OfUltimate(MutationData? mutation, Table.Mutation row)
    {
        if (mutation?.Get(row.SubType3) is { IsActive: false })
            return State.Unlock;
        return mutation?.Get(row.SubType) is { IsActive: true } && mutation.Get(row.SubType2) is { IsActive: true }
            ? OfConnected(mutation, row.SubType3)
            : State.NodeLock;
    }

    private static State OfConnected(MutationData mutation, MutationSubType subType)
    {
        var node = mutation.Get(subType);
        if (node is { IsActive: false })
            return State.Unlock;
        if (mutation.MutationNodeList.Count >= Table.LabActiveNode.GetLabActiveNode_Level(mutation.Level)!.LabCount)
            return State.LevelLock;
        return node == null ? State.Unlock : State.Active;
    }
}
