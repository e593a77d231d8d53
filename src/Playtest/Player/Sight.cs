namespace Quarnel.Playtest;

/// <summary>Something that hears a click, and a point of the screen where a click reaches it.</summary>
public sealed record Clickable(GameObject Object, Vector2 Point);

/// <summary>What a player can see and reach: not what is hidden, covered, greyed out or off the screen.</summary>
public static class Sight
{
    /// <summary>In shares of an element. A backdrop is free only at its rim, and may reach beyond the screen.</summary>
    private static readonly Vector2[] TriedPlaces = [new(0.5f, 0.5f), new(0.5f, 0.8f), new(0.03f, 0.5f), new(0.2f, 0.5f)];

    public static List<Clickable> FindClickables(Func<GameObject, bool> isWanted)
    {
        var found = new List<Clickable>();
        foreach (var element in InterfaceSystem.Current.Elements)
        {
            if (!element.Graphic.IsPointerTarget || GetListener(element.Graphic.Object) is not { } listener)
                continue;
            if (listener.Get<IButton>() is { Interactable: false } || !isWanted(listener) || found.Exists(it => it.Object == listener))
                continue;
            if (FindWayTo(listener, element.Graphic.Rect) is { } point)
                found.Add(new Clickable(listener, point));
        }
        return found;
    }

    public static Clickable? FindClickable(Func<GameObject, bool> isWanted) => FindClickables(isWanted).FirstOrDefault();

    /// <summary>Whether the object, or a part of it, says the text of that key.</summary>
    public static bool Says(GameObject thing, string textKey)
    {
        var labels = new List<Label>();
        thing.CollectInChildren(labels);
        return labels.Exists(label => label.Text == LocalizationManager.L(textKey));
    }

    public static Vector2 PointOf(Vector3 world) =>
        Vector2.Clamp(ScreenSpace.FromWorld(world).AsVector2(), Vector2.One, ScreenSpace.Size - Vector2.One);

    private static Vector2? FindWayTo(GameObject listener, ElementRect rect)
    {
        foreach (var share in TriedPlaces)
        {
            var position = rect.ToWorld(new Vector3(rect.Min + (rect.Size * share), 0f));
            var point = Canvas.ScreenAt(position);
            if (point == Vector2.Clamp(point, Vector2.Zero, ScreenSpace.Size) && GetListener(HitTest.Find(position)) == listener)
                return point;
        }
        return null;
    }

    private static GameObject? GetListener(GameObject? hit) => (hit?.GetInParents<IPointerClick>() as Component)?.Object;
}
