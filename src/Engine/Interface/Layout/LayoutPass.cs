using System.Numerics;

namespace Quarnel.Engine;

/// <summary>Lays out all that stands below an element, from the top down: who is above decides first.</summary>
public static class LayoutPass
{
    /// <summary>Within one pass nothing is measured twice.</summary>
    internal static int Number { get; private set; }

    /// <summary>Lays out an element and everything in it at once, so that sizes can be read in the next line.</summary>
    public static void Rebuild(GameObject element)
    {
        Number++;
        Visit(element, isPlaced: element.Parent?.Get<LayoutGroup>() != null, isWhole: true);
    }

    /// <summary>
    /// Lays out everything that decides the size of an element. A view is filled before it is shown, and so before the
    /// frame's own layout has reached it.
    /// </summary>
    public static void RebuildAround(GameObject element)
    {
        if (element.Parent is { Transform: ElementRect } parent)
        {
            RebuildAround(parent);
            if (element.ActiveSelf)
                return; // done with its parent
        }
        Rebuild(element);
    }

    /// <summary>Only where something has changed. What the pass itself changes is looked at once more in the next.</summary>
    internal static void Run(List<Canvas> canvases)
    {
        Number++;
        foreach (var canvas in canvases)
        {
            if (canvas.Object.IsActive && canvas.Object.NeedsLayout)
                Visit(canvas.Object, isPlaced: false, isWhole: false);
        }
    }

    /// <summary>What says how large an element wants to be: its content, or else the picture on it.</summary>
    internal static ILayoutSize? FindSize(GameObject element)
    {
        ILayoutSize? found = null;
        foreach (var component in element.ComponentSpan)
        {
            if (component is ILayoutSize size && found is null or Image)
                found = size;
        }
        return found;
    }

    /// <summary>The size that a child wants when it may be this wide.</summary>
    internal static Vector2 Measure(GameObject child, LayoutItem? item, ILayoutSize? content, float width)
    {
        if (item is { Width: { } setWidth, Height: { } setHeight })
            return new Vector2(setWidth, setHeight);
        var wanted = content?.Measure(Math.Min(width, item?.Width ?? float.MaxValue)) ?? child.Rect.SizeDelta;
        return item == null
            ? wanted
            : new Vector2(item.Width ?? Math.Max(wanted.X, item.MinWidth), item.Height ?? Math.Max(wanted.Y, item.MinHeight));
    }

    /// <summary>Text shrinks or wraps; a group is as narrow as what stands in it.</summary>
    internal static float NarrowestOf(GameObject child, LayoutItem? item, ILayoutSize? content)
    {
        if (item is { Width: { } width })
            return width;
        var yields = item is { CanShrink: true } || (item is { Grow: > 0f } && content is not (LayoutGroup or LayerGroup));
        return Math.Max(yields ? 0f : content?.Narrowest ?? child.Rect.SizeDelta.X, item?.MinWidth ?? 0f);
    }

    /// <summary>For setters of what layout depends on.</summary>
    internal static T Changed<T>(Component owner, T value)
    {
        owner.Object?.AskForLayout();
        return value;
    }

    /// <summary>Texts measure differently from now on.</summary>
    internal static void ChangeAll()
    {
        foreach (var root in ObjectTree.Current.AllRoots)
            MarkAll(root);
    }

    private static void MarkAll(GameObject at)
    {
        at.NeedsLayout = true;
        foreach (var child in at.ChildSpan)
            MarkAll(child);
    }

    private static void Visit(GameObject at, bool isPlaced, bool isWhole)
    {
        at.NeedsLayout = false;
        LayoutGroup? group = null;
        FitToContent? fit = null;
        foreach (var component in at.ComponentSpan)
        {
            switch (component)
            {
                case LayoutGroup { Enabled: true } own:
                    group = own;
                    break;
                case FitToContent { Enabled: true } own:
                    fit = own;
                    break;
            }
        }
        if (fit != null && !isPlaced)
            Fit(at, fit);
        group?.Arrange();
        foreach (var child in at.ChildSpan)
        {
            if (child.ActiveSelf && (isWhole || child.NeedsLayout) && child.Transform is ElementRect)
                Visit(child, isPlaced: group != null && child.Get<LayoutItem>() is not { IsFree: true }, isWhole);
        }
    }

    private static void Fit(GameObject at, FitToContent fit)
    {
        if (FindSize(at) is not { } content)
            return;
        var size = at.Rect.Size;
        var wanted = content.Measure(fit.Width ? fit.MaxWidth : size.X);
        if (at.Get<LayoutItem>() is { } item)
            wanted = new Vector2(item.Width ?? Math.Max(item.MinWidth, wanted.X), item.Height ?? Math.Max(item.MinHeight, wanted.Y));
        at.Rect.Size = new Vector2(fit.Width ? wanted.X : size.X, fit.Height ? wanted.Y : size.Y);
    }
}
