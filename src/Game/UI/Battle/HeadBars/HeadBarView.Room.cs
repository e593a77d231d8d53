namespace View;

// Neighbours make room for each other: a bar climbs over those of who stands before it, and over any wider one.
public partial class HeadBarView
{
    private const float LiftPerSecond = 320f;
    private const float Gap = 4f;

    private const float NumberHeight = 22f;

    /// <summary>From farther away nobody knows whose it is.</summary>
    private const float MostLift = 44f;

    private Vector2 _size;
    private Vector2 _place;
    private float _lift;

    /// <summary>Above its place. The rover's HP stand over its bar.</summary>
    protected virtual float RoomHeight => _size.Y + Gap + (_actor is Rcr ? NumberHeight : 0f);

    protected virtual float HighestLift => MostLift;

    private float RoomWidth => _size.X + Gap;

    private float Top => _place.Y + RoomHeight;

    /// <summary>The upper edge of a trooper's bar that would be hidden there: his HP must be read at any time.</summary>
    public static float? FindTopOfTroopBar(Vector2 middle, Vector2 size)
    {
        var bars = GameSystem.Instance.View.GetSortingViews(nameof(TroopHeadBarView));
        for (var i = 0; i < bars.Count; i++)
        {
            if (bars[i] is HeadBarView { IsShown: true } bar && bar._viewRoot.ActiveSelf
                && Math.Abs(middle.X - bar._place.X) < (size.X + bar._size.X) / 2f
                && middle.Y - (size.Y / 2f) < bar.Top && middle.Y + (size.Y / 2f) > bar._place.Y)
                return bar.Top;
        }
        return null;
    }

    private Vector2 Place(Vector2 head)
    {
        var free = head.Y;
        while (free - head.Y < HighestLift && FindInTheWay(head.X, free) is { } other)
            free = other.Top;
        var step = LiftPerSecond * Time.RealDelta;
        _lift += Math.Clamp(Math.Min(free - head.Y, HighestLift) - _lift, -step, step);
        return _place = head + new Vector2(0f, _lift);
    }

    /// <summary>Whoever is half in the picture has all of his bar there.</summary>
    private float KeepInPicture(float x)
    {
        var half = RoomWidth / 2f;
        return x > -half && x < ScreenSpace.Width + half ? Math.Clamp(x, half, ScreenSpace.Width - half) : x;
    }

    private HeadBarView? FindInTheWay(float x, float y) =>
        FindInTheWay(nameof(HeadBarView), x, y) ?? FindInTheWay(nameof(TroopHeadBarView), x, y);

    private HeadBarView? FindInTheWay(string group, float x, float y)
    {
        var bars = GameSystem.View.GetSortingViews(group);
        for (var i = 0; i < bars.Count; i++)
        {
            if (bars[i] is HeadBarView { IsShown: true } other && other != this && other._viewRoot.ActiveSelf
                && Math.Abs(x - other._place.X) < (RoomWidth + other.RoomWidth) / 2f && y < other.Top && y + RoomHeight > other._place.Y
                && other.StandsBefore(this))
                return other;
        }
        return null;
    }

    private bool StandsBefore(HeadBarView other) =>
        (_size.X, SortingOrder, _actor.Id).CompareTo((other._size.X, other.SortingOrder, other._actor.Id)) > 0;
}
