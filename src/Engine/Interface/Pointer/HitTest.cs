using System.Numerics;

namespace Quarnel.Engine;

/// <summary>Finds what lies at a position on the canvas.</summary>
public static class HitTest
{
    /// <summary>The topmost element there that stops the pointer; null when that one doesn't react to it.</summary>
    public static GameObject? Find(Vector3 position)
    {
        var elements = InterfaceSystem.Current.Elements;
        for (var i = elements.Count - 1; i >= 0; i--)
        {
            var element = elements[i];
            if (!element.Graphic.IsPointerTarget || !element.BlocksPointer || !Contains(element.Graphic.Rect, position)
                || !IsInMasks(element.Mask, position))
                continue;
            return element.IsInteractable ? element.Graphic.Object : null;
        }
        return null;
    }

    public static bool Contains(ElementRect rect, Vector3 position)
    {
        var local = rect.ToLocal(position);
        var (min, max) = (rect.Min, rect.Max);
        return local.X >= min.X && local.X <= max.X && local.Y >= min.Y && local.Y <= max.Y;
    }

    private static bool IsInMasks(Mask? mask, Vector3 position)
    {
        for (; mask != null; mask = mask.Object.Parent?.GetInParents<Mask>())
        {
            if (mask.IsOn && !Contains(mask.Rect, position))
                return false;
        }
        return true;
    }
}
