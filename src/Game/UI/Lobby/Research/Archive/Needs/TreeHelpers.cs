/*
 * Computes grid positions for a tree in four passes that must run in this order. Depths are set
 * and old values cleared, then each node is placed from the leaves up, then the whole tree is
 * moved right if it reaches below zero, and last the pending shifts are added up. Until that last
 * pass, X leaves out the shifts of the ancestors; Mod holds what a node's descendants still have
 * to move. This lets a whole branch be moved by changing its top node alone.
 */
namespace Tree;

/// <summary>Lays a tree out tidily, after Reingold and Tilford: parents over the middle of their children, no branch in another.</summary>
public static class TreeHelpers<T>
{
    private const int nodeSize = 1;
    private const float siblingDistance = 0f;
    private const float treeDistance = 0f;

    public static void CalculateNodePositions(TreeNodeModel<T> root)
    {
        InitializeNodes(root, 0);
        CalculateInitialX(root);
        CheckAllChildrenOnScreen(root);
        CalculateFinalPositions(root, 0f);
    }

    private static void InitializeNodes(TreeNodeModel<T> node, int depth)
    {
        (node.X, node.Y, node.Mod) = (-1f, depth, 0f);
        foreach (var child in node.Children)
            InitializeNodes(child, depth + 1);
    }

    /// <summary>
    /// Children come first, because a parent's place is taken from theirs.
    /// </summary>
    private static void CalculateInitialX(TreeNodeModel<T> node)
    {
        foreach (var child in node.Children)
            CalculateInitialX(child);

        var middle = node.IsLeaf() ? 0f : (node.GetLeftMostChild()!.X + node.GetRightMostChild()!.X) * 0.5f;
        if (node.GetPreviousSibling() is not { } previous)
        {
            // The first of its siblings, and the root, can stand right over its children, so no
            // shift is pending.
            node.X = middle;
            return;
        }

        node.X = previous.X + nodeSize + siblingDistance;
        if (node.IsLeaf())
            return;
        // The node's place is dictated by its left neighbour, so its children have to follow. With
        // the neighbour at 0 and children at 0 and 1, X is 1 and Mod is 1 - 0.5 = 0.5, which
        // brings the children to 0.5 and 1.5.
        node.Mod = node.X - middle;
        CheckForConflicts(node);
    }

    /// <summary>Pushes a branch to the right until it is clear of all on its left.</summary>
    private static void CheckForConflicts(TreeNodeModel<T> node)
    {
        var left = GetLeftContour(node);
        for (var sibling = node.GetLeftMostSibling(); sibling != null && sibling != node; sibling = sibling.GetNextSibling())
        {
            var right = GetRightContour(sibling);
            var shift = 0f;
            // Begins one level down, since the siblings themselves are already spaced, and ends
            // where the shallower branch does. If the left branch reaches 1.5 and this one starts
            // at 0.5, the shift is 1 - (0.5 - 1.5) = 2.
            for (var depth = node.Y + 1; left.ContainsKey(depth) && right.ContainsKey(depth); depth++)
                shift = Math.Max(shift, treeDistance + nodeSize - (left[depth] - right[depth]));
            if (shift <= 0f)
                continue;
            Move(node, shift);
            CenterNodesBetween(node, sibling);
        }
    }

    private static void CenterNodesBetween(TreeNodeModel<T> node, TreeNodeModel<T> sibling)
    {
        var row = node.Parent!.Children;
        var (first, last) = (row.IndexOf(sibling), row.IndexOf(node));
        // Direct neighbours have nobody between them to spread.
        if (last - first < 2)
            return;

        // With the outer two at 0 and 3 and two nodes between them, the step is 1 and these go to
        // 1 and 2.
        var step = (node.X - sibling.X) / (last - first);
        for (var i = first + 1; i < last; i++)
            Move(row[i], sibling.X + (step * (i - first)) - row[i].X);
        // The nodes just moved may now touch this branch, so it is checked again.
        CheckForConflicts(node);
    }

    /// <summary>
    /// A leftmost place of -0.5 moves everything right by 0.5; a tree already at zero or beyond
    /// stays put.
    /// </summary>
    private static void CheckAllChildrenOnScreen(TreeNodeModel<T> root) => Move(root, Math.Max(0f, -GetLeftContour(root).Values.Min()));

    private static void CalculateFinalPositions(TreeNodeModel<T> node, float modSum)
    {
        node.X += modSum;
        // A node's own Mod is for its descendants, so it is added on the way down and not to the
        // node itself.
        foreach (var child in node.Children)
            CalculateFinalPositions(child, modSum + node.Mod);
        // Set after the children's recursion, as it needs their finished values.
        node.Width = node.IsLeaf() ? node.X : node.Children.Max(static child => child.Width);
        node.Height = node.IsLeaf() ? node.Y : node.Children.Max(static child => child.Height);
    }

    /// <summary>
    /// Raising Mod along with X carries the whole branch along without visiting it.
    /// </summary>
    private static void Move(TreeNodeModel<T> branch, float right)
    {
        branch.X += right;
        branch.Mod += right;
    }

    /// <summary>
    /// Shifts from above the node are left out, so contours compare only between nodes with the
    /// same parent.
    /// </summary>
    private static Dictionary<int, float> GetLeftContour(TreeNodeModel<T> node) => GetContour(node, Math.Min, 0f, []);

    private static Dictionary<int, float> GetRightContour(TreeNodeModel<T> node) => GetContour(node, Math.Max, 0f, []);

    /// <summary>The outermost place of a branch at each depth.</summary>
    private static Dictionary<int, float> GetContour(
        TreeNodeModel<T> node, Func<float, float, float> outer, float modSum, Dictionary<int, float> contour)
    {
        var place = node.X + modSum;
        // The first node at a depth is its own default; a default of 0 would wrongly count as a
        // place.
        contour[node.Y] = outer(contour.GetValueOrDefault(node.Y, place), place);
        foreach (var child in node.Children)
            GetContour(child, outer, modSum + node.Mod, contour);
        return contour;
    }
}
