/*
 * Ties a handle to a ScrollView in both directions and keeps no scroll position itself: the view's
 * Share holds it. Late update sizes and places the handle from VisibleShare and Share. A press
 * notes the grip, then press and drag alike turn the pointer's place into a new Share, which the
 * handle shows at the next late update. View and Handle must be set before either runs.
 */
using System.Numerics;

namespace Quarnel.Engine;

/// <summary>Shows how far a list is scrolled, and moves it when its handle is pulled.</summary>
[Element]
public sealed class ScrollBar : Component, IPointerDown, IDrag
{
    private const float SmallestHandle = 44f;

    private Vector2 _grip;

    public ScrollView View { get; set; } = null!;

    /// <summary>Stretched along the bar, which is its parent.</summary>
    public ElementRect Handle { get; set; } = null!;

    public bool IsHorizontal { get; set; }

    void IPointerDown.OnPointerDown(PointerEvent? pointer)
    {
        if (pointer == null)
            return;
        // Taken at the handle it moves with the pointer, elsewhere its middle jumps there.
        _grip = HitTest.Contains(Handle, pointer.CanvasPosition)
            ? ToVector(Handle.ToLocal(pointer.CanvasPosition)) - ((Handle.Min + Handle.Max) / 2f)
            : Vector2.Zero;
        Follow(pointer);
    }

    void IDrag.OnDrag(PointerEvent? pointer) => Follow(pointer);

    protected override void OnLateUpdate()
    {
        // VisibleShare and Share both read Content, so neither may be asked once its object is
        // gone.
        if (!View.Content.Object.IsAlive())
            return;
        var visible = IsHorizontal ? View.VisibleShare.X : View.VisibleShare.Y;
        var isNeeded = visible < 0.999f;
        Handle.Object.SetActive(isNeeded);
        Object.Get<Graphic>()?.Alpha = isNeeded ? 1f : 0f; // it keeps its room, or the content would be laid out anew
        var length = LengthFor(visible);
        var room = Length - length;
        if (IsHorizontal)
        {
            Handle.AnchorMin = Vector2.Zero;
            Handle.AnchorMax = new Vector2(0f, 1f);
            Handle.SizeDelta = new Vector2(length, Handle.SizeDelta.Y);
            Handle.AnchoredPosition = new Vector2((View.Share.X * room) + (length * Handle.Pivot.X), Handle.AnchoredPosition.Y);
        }
        else
        {
            Handle.AnchorMin = new Vector2(0f, 1f);
            Handle.AnchorMax = Vector2.One;
            Handle.SizeDelta = new Vector2(Handle.SizeDelta.X, length);
            // Hung from the top edge, so downwards is negative: bar 400, handle 100, share 0.5 and
            // pivot 0.5 give -150 - 50 = -200, the bar's middle.
            Handle.AnchoredPosition = new Vector2(Handle.AnchoredPosition.X, -(View.Share.Y * room) - (length * (1f - Handle.Pivot.Y)));
        }
    }

    private float Length => IsHorizontal ? Rect.Width : Rect.Height;

    private static Vector2 ToVector(Vector3 point) => new(point.X, point.Y);

    /// <summary>
    /// The bar's length wins over the minimum: a share of 0.05 gives 44 on a bar of 400, but 30 on
    /// one of 30.
    /// </summary>
    private float LengthFor(float visible) => Math.Min(Length, Math.Max(SmallestHandle, Length * visible));

    private void Follow(PointerEvent? pointer)
    {
        if (pointer == null)
            return;
        var at = ToVector(Rect.ToLocal(pointer.CanvasPosition)) - Rect.Min - _grip;
        var length = LengthFor(IsHorizontal ? View.VisibleShare.X : View.VisibleShare.Y);
        // At least 1, as a handle that fills the bar would make the division below one by zero.
        var room = Math.Max(1f, Length - length);
        var share = Math.Clamp(((IsHorizontal ? at.X : Length - at.Y) - (length / 2f)) / room, 0f, 1f);
        // Setting Share also stops any glide or wheel movement still under way.
        View.Share = IsHorizontal ? new Vector2(share, View.Share.Y) : new Vector2(View.Share.X, share);
    }
}
