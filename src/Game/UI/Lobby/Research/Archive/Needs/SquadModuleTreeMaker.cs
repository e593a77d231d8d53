using Tree;

namespace View.Lobby;

/// <summary>A module in a tree of needs.</summary>
public sealed class SquadModuleNode(SquadModuleType id, int needLevel, SquadModuleNode? parentNode)
{
    public SquadModuleType Id { get; } = id;

    /// <summary>At which its parent needs it, from 0.</summary>
    public int NeedLevel { get; } = needLevel;

    public SquadModuleNode? ParentNode { get; } = parentNode;

    public List<SquadModuleNode> ChildNodes { get; } = [];
}

/// <summary>Gathers all that a squad must hold before a module is offered to it.</summary>
public static class SquadModuleTreeMaker
{
    /// <summary>Laid out already. What two branches need stands in both.</summary>
    /// <param name="lockedIds">Left out, each with its whole branch.</param>
    public static TreeNodeModel<SquadModuleNode> GetSquadModuleTree(SquadModuleType root, IReadOnlyList<SquadModuleType>? lockedIds = null)
    {
        var tree = new TreeNodeModel<SquadModuleNode>(new SquadModuleNode(root, 0, null), null);
        GetChildNodes(tree, lockedIds ?? []);
        TreeHelpers<SquadModuleNode>.CalculateNodePositions(tree);
        return tree;
    }

    private static void GetChildNodes(TreeNodeModel<SquadModuleNode> node, IReadOnlyList<SquadModuleType> lockedIds)
    {
        foreach (var need in Table.SquadModules.ItemMap[node.Item.Id].NeedSquadModuleDataList.Where(need => !lockedIds.Contains(need.Type)))
        {
            var child = new TreeNodeModel<SquadModuleNode>(new SquadModuleNode(need.Type, need.Level, node.Item), node);
            node.Item.ChildNodes.Add(child.Item);
            node.Children.Add(child);
            GetChildNodes(child, lockedIds);
        }
    }
}
