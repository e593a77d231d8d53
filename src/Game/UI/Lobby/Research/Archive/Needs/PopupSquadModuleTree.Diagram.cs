/*
 * Turns a module's relations into placed nodes and connecting lines. Draw picks the layout by tree
 * type: a lone node, a root with a column on one or both sides, or a full tree of needs from top
 * to bottom. DrawColumn computes its rows itself, while DrawBranch scales the grid positions that
 * SquadModuleTreeMaker has already laid out. Nodes go through Place and lines through DrawLine,
 * and both only add, so the roots must be emptied before a new drawing.
 */
using Tree;
using static View.Lobby.SquadModuleNodeView;

namespace View.Lobby;

/// <summary>Where nodes and lines lie, measured from the middle of the diagram with y up.</summary>
public partial class PopupSquadModuleTree
{
    private const float Thickness = 5f;
    private const float ColumnDistance = 500f;
    private const float RowDistance = 120f;
    private const float MiddleRow = 50f;

    /// <summary>A final module's tree of so many rows below it begins at the upper edge; a flatter one lower.</summary>
    private const int FullDepth = 3;

    private readonly float _finalTreeWidthSpace = 60f;
    private readonly float _finalTreeHeightSpace = 100f;

    private void Draw(SquadModuleType root, SquadModuleTreeType type)
    {
        switch (type)
        {
            case SquadModuleTreeType.Single:
                Place(root, new Vector2(0f, 100f));
                break;
            case SquadModuleTreeType.Start:
                // The root moves half a column to the left so that root and column together are
                // centred.
                Place(root, new Vector2(-ColumnDistance / 2f, MiddleRow));
                DrawColumn(GetDependants(root), -ColumnDistance / 2f, side: 1);
                break;
            case SquadModuleTreeType.Middle:
                Place(root, new Vector2(0f, MiddleRow));
                DrawColumn(GetNeeds(root), 0f, side: -1);
                DrawColumn(GetDependants(root), 0f, side: 1);
                break;
            default:
                // Locked modules are left out here with their branches, whereas the columns above
                // show them as locked nodes.
                var tree = SquadModuleTreeMaker.GetSquadModuleTree(root, CachedData.LockedIds);
                // The first part puts the root's upper edge at that of the area. Each level short
                // of FullDepth lowers it by one node height: a tree of depth 1 starts 2 * 96 = 192
                // lower, one of depth 3 or more not at all.
                var top = ((_treeRoot.Height - Height) / 2f) + (Math.Min(tree.Height - FullDepth, 0) * Height);
                // Passing the root's own X as the base puts the root at x = 0, whatever place the
                // layout gave it.
                DrawBranch(tree, tree.X, top);
                break;
        }
    }

    /// <summary>Modules below each other beside the root, joined to it like the teeth of a comb.</summary>
    /// <param name="side">-1 left, 1 right.</param>
    private void DrawColumn(List<SquadModuleType> modules, float rootX, int side)
    {
        // With the root at -250 and side 1, the spine stands at 0 and the column at 250.
        var (spine, column) = (rootX + (side * ColumnDistance / 2f), rootX + (side * ColumnDistance));
        // Half the spine's length. Three modules give 120, so they stand at -70, 50 and 170, the
        // first lowest. The list must not be empty, which GetTreeType has settled before Draw
        // calls this.
        var reach = RowDistance * (modules.Count - 1) / 2f;
        DrawLine(new(rootX + (side * Width / 2f), MiddleRow), new(spine, MiddleRow));
        DrawLine(new(spine, MiddleRow - reach), new(spine, MiddleRow + reach));
        foreach (var (index, module) in modules.Index())
        {
            var y = MiddleRow - reach + (RowDistance * index);
            Place(module, new Vector2(column, y));
            // Starts at the spine's far edge instead of its centre, so that the corners at both
            // ends are filled.
            DrawLine(new(spine - (side * Thickness / 2f), y), new(column - (side * Width / 2f), y));
        }
    }

    private void DrawBranch(TreeNodeModel<SquadModuleNode> node, float baseX, float offsetY)
    {
        var at = PlaceOf(node);
        Place(node.Item.Id, at, node.Item.NeedLevel);
        if (node.IsLeaf())
            return;

        var isForked = node.Children.Count > 1;
        // With several children the stem ends halfway down the gap, 98 below the node's centre,
        // where the crossbar lies. A single child stands straight below, so the stem runs on to
        // its upper edge, 48 + 100 = 148 down.
        var fork = isForked ? at.Y - ((Height + _finalTreeHeightSpace) / 2f) : at.Y - (Height / 2f) - _finalTreeHeightSpace;
        DrawLine(at with { Y = at.Y - (Height / 2f) }, at with { Y = fork });
        if (isForked)
        {
            DrawLine(PlaceOf(node.Children[0]) with { Y = fork }, PlaceOf(node.Children[^1]) with { Y = fork });
            // Each drop starts half a thickness above the crossbar's centre, which closes the
            // corners at its ends.
            foreach (var child in node.Children.Select(PlaceOf))
                DrawLine(child with { Y = fork + (Thickness / 2f) }, child with { Y = child.Y + (Height / 2f) });
        }
        foreach (var child in node.Children)
            DrawBranch(child, baseX, offsetY);

        // One grid step is 310 + 60 = 370 across and 96 + 100 = 196 down; depth is subtracted
        // because y points up.
        Vector2 PlaceOf(TreeNodeModel<SquadModuleNode> one)
            => new((one.X - baseX) * (Width + _finalTreeWidthSpace), offsetY - (one.Y * (Height + _finalTreeHeightSpace)));
    }

    private void Place(SquadModuleType module, Vector2 place, int? needLevel = null)
        => SpawnNode(module, needLevel).Rect.AnchoredPosition = place;

    private void DrawLine(Vector2 start, Vector2 end)
        => Kit.Child<LineView>().AddTo(_lineRoot).Object.Get<LineView>()!.Show(new LineView.Argument(start, end, Thickness)).Forget();
}
