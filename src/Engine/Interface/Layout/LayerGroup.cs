using System.Numerics;

namespace Quarnel.Engine;

/// <summary>
/// Wants to be as large as its largest child and leaves their places alone: for layers that lie on each other, each anchored
/// as it likes.
/// </summary>
[Element]
public sealed class LayerGroup : Component, ILayoutSize
{
    public Padding Padding { get; set => field = LayoutPass.Changed(this, value); }

    public float Narrowest
    {
        get
        {
            var narrowest = 0f;
            for (var i = 0; i < Object.Children.Count; i++)
            {
                var child = Object.Children[i];
                if (FindLayer(child, out var item) is { } content)
                    narrowest = Math.Max(narrowest, LayoutPass.NarrowestOf(child, item, content));
            }
            return narrowest + Padding.Sum.X;
        }
    }

    public Vector2 Measure(float width)
    {
        var size = Vector2.Zero;
        for (var i = 0; i < Object.Children.Count; i++)
        {
            var child = Object.Children[i];
            if (FindLayer(child, out var item) is { } content)
                size = Vector2.Max(size, LayoutPass.Measure(child, item, content, width - Padding.Sum.X));
        }
        return size + Padding.Sum;
    }

    private static ILayoutSize? FindLayer(GameObject child, out LayoutItem? item)
    {
        item = child.Get<LayoutItem>();
        return child.ActiveSelf && item is not { IsFree: true } ? LayoutPass.FindSize(child) : null;
    }
}
