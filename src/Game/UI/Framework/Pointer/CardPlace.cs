namespace Quarnel;

/// <summary>Where a tooltip's card stands.</summary>
internal static class CardPlace
{
    private const float Distance = 16f;
    private const float ScreenMargin = 12f;
    private const float TipMargin = 30f;

    /// <summary>Above its target, or below it where there is no room, and never beyond the screen.</summary>
    /// <param name="card">A card with a tip, on a parent that fills the screen.</param>
    public static void PointAt(ElementRect card, ElementRect target)
    {
        LayoutPass.Rebuild(card.Object);
        var low = Canvas.ScreenAt(target.ToWorld(new Vector3(target.Min, 0f)));
        var high = Canvas.ScreenAt(target.ToWorld(new Vector3(target.Max, 0f)));
        var size = card.Size;
        var isAbove = high.Y + Distance + size.Y + ScreenMargin < ScreenSpace.Height;
        var middle = (low.X + high.X) / 2f;
        var x = Math.Clamp(middle, (size.X / 2f) + ScreenMargin, ScreenSpace.Width - (size.X / 2f) - ScreenMargin);
        card.AnchorMin = card.AnchorMax = Vector2.Zero;
        card.Pivot = new Vector2(0.5f, isAbove ? 0f : 1f);
        card.AnchoredPosition = new Vector2(x, isAbove ? high.Y + Distance : low.Y - Distance);

        var tip = card.Object.Find("Tip")!.Rect;
        var reach = Math.Max(0f, (size.X / 2f) - TipMargin);
        tip.AnchorMin = tip.AnchorMax = new Vector2(0.5f, isAbove ? 0f : 1f);
        tip.Pivot = new Vector2(0.5f, 1f);
        tip.LocalRotation = Rotations.AboutZ(isAbove ? 0f : 180f);
        tip.AnchoredPosition = new Vector2(Math.Clamp(middle - x, -reach, reach), 0f);
    }
}
