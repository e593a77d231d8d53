using System.Drawing;

namespace Quarnel;

public static partial class Utility
{
    /// <summary>Lays out an element with everything in it at once, so that sizes can be read in the next line.</summary>
    public static void RefreshLayout(Component target) => LayoutPass.Rebuild(target.Object);

    /// <summary>From now on the button does this and nothing else.</summary>
    public static void SetOnClick(PlainButton button, Action callback) => button.Clicked = callback;

    /// <summary>
    /// Whether the main camera shows that place. If not, <paramref name="innerPos"/> is the nearest one at the edge of the
    /// screen, as far from the camera.
    /// </summary>
    public static bool IsInnerScreen(Vector3 worldPosition, out Vector3 innerPos)
    {
        innerPos = worldPosition;
        if (Camera.Main?.View is not { } view)
            return true;
        var seen = view.Project(worldPosition);
        var inner = Vector2.Clamp(new Vector2(seen.X, seen.Y), -Vector2.One, Vector2.One);
        if (Vector2.DistanceSquared(inner, new Vector2(seen.X, seen.Y)) < 1e-10f)
            return true;
        var ray = view.ToRay(inner);
        innerPos = ray.Origin + (ray.Direction * seen.Z);
        return false;
    }

    public static Vector3 ClampScreenPosition(Vector3 worldPosition)
        => IsInnerScreen(worldPosition, out var innerPos) ? worldPosition : innerPos;

    /// <summary>From a box's middle and size to its face: the lower left corner and the size.</summary>
    public static RectangleF ToRect(Vector3 center, Vector3 size)
        => new(center.X - (size.X / 2f), center.Y - (size.Y / 2f), size.X, size.Y);

    /// <summary>
    /// Lets a copy of a cell fly into a target and vanish there, or with <paramref name="reverse"/> appear on the way. The
    /// answer is the copy; it flies on by itself.
    /// </summary>
    public static GameObject? DOMoveCell(
        GameObject? cell, GameObject? target, float duration, Action? onComplete = null, GameObject? parent = null, bool reverse = false)
    {
        if (!cell.IsAlive() || !target.IsAlive())
            return null;
        var copy = Clone(cell);
        copy.SetParent(parent ?? target);

        var group = copy.GetOrAdd<ElementGroup>();
        (group.IsInteractable, group.BlocksPointer) = (false, false);
        var (from, to) = reverse ? (0f, 1f) : (1f, 0f);
        Tween.Value(from, to, duration, alpha => group.Alpha = alpha, copy);
        copy.Transform.LocalScale = new Vector3(from);
        Tween.Scale(copy.Transform, to, duration);
        Tween.Move(copy.Transform, target.Transform.Position, duration).OnComplete(() =>
        {
            copy.Destroy();
            onComplete?.Invoke();
        });
        return copy;
    }
}
