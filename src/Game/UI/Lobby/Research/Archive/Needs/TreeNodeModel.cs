namespace Tree;

/// <summary>A node of a tree that <see cref="TreeHelpers{T}"/> lays out. Whoever makes one adds it to its parent's children.</summary>
public sealed class TreeNodeModel<T>(T item, TreeNodeModel<T>? parent)
{
    public T Item { get; } = item;

    public TreeNodeModel<T>? Parent { get; } = parent;

    /// <summary>From left to right.</summary>
    public List<TreeNodeModel<T>> Children { get; } = [];

    /// <summary>In node widths.</summary>
    public float X { get; set; }

    /// <summary>Its depth; the root's is 0.</summary>
    public int Y { get; set; }

    /// <summary>How far all below it is still to move.</summary>
    public float Mod { get; set; }

    /// <summary>The largest <see cref="X"/> of the leaves below it.</summary>
    public float Width { get; set; }

    /// <summary>The largest <see cref="Y"/> of the leaves below it.</summary>
    public int Height { get; set; }

    public bool IsLeaf() => Children.Count == 0;

    public bool IsLeftMost() => Parent == null || Parent.Children[0] == this;

    public bool IsRightMost() => Parent == null || Parent.Children[^1] == this;

    public TreeNodeModel<T>? GetPreviousSibling() => IsLeftMost() ? null : Parent!.Children[Parent.Children.IndexOf(this) - 1];

    public TreeNodeModel<T>? GetNextSibling() => IsRightMost() ? null : Parent!.Children[Parent.Children.IndexOf(this) + 1];

    public TreeNodeModel<T>? GetLeftMostSibling() => Parent?.Children[0];

    public TreeNodeModel<T>? GetLeftMostChild() => Children.FirstOrDefault();

    public TreeNodeModel<T>? GetRightMostChild() => Children.LastOrDefault();

    /// <summary>Its own item, then those of each child's branch.</summary>
    public List<T> GetAllItems(List<T>? items = null)
    {
        items ??= [];
        items.Add(Item);
        foreach (var child in Children)
            child.GetAllItems(items);
        return items;
    }

    public override string ToString() => $"{Item}";
}
