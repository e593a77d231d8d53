namespace Quarnel;

/// <summary>
/// Tab goes from button to button in reading order, an arrow key to the next one on that side. Enter and Space press the one with
/// the ring.
/// </summary>
public sealed class KeyboardFocus : Component
{
    private const float LineHeight = 40f; // what lies so near above or below counts as the same line

    private static readonly (Key Key, Vector2 Direction)[] Arrows =
        [(Key.Left, -Vector2.UnitX), (Key.Right, Vector2.UnitX), (Key.Up, Vector2.UnitY), (Key.Down, -Vector2.UnitY)];

    private readonly List<PressLook> _places = [];
    private PressLook? _place;

    /// <summary>Then Enter belongs to that button.</summary>
    public static bool IsOnButton => ObjectTree.Current.Find<KeyboardFocus>()?._place != null;

    protected override void OnUpdate()
    {
        if (Input.WentDown(Key.Tab))
            Go(Input.IsDown(Key.Shift) ? -1 : 1);
        else if (Input.PointerMove != default || !_place.IsAlive() || !_place.IsOn || !IsReached(_place))
            Leave(); // a popup that came up lies over it
        else if (Input.WentDown(Key.Enter) || Input.WentDown(Key.Space))
            Press(_place.Object);

        foreach (var (key, direction) in Arrows)
        {
            if (Input.WentDown(key))
                GoTowards(direction);
        }
    }

    /// <summary>Whatever a click in the middle of that place would press.</summary>
    public static void PressAt(ElementRect place)
    {
        var target = HitTest.Find(WorldMiddleOf(place));
        while (target != null && target.Get<IPointerClick>() == null)
            target = target.Parent;
        if (target != null)
            Press(target);
    }

    private static void Press(GameObject target)
    {
        foreach (var component in target.Components.ToArray())
        {
            // The answer to the press may close the view in which the button stands.
            if (!component.IsOn)
                continue;
            (component as IPointerDown)?.OnPointerDown(null);
            (component as IPointerUp)?.OnPointerUp(null);
            (component as IPointerClick)?.OnPointerClick(null);
        }
    }

    private void Go(int step)
    {
        CollectPlaces();
        var at = _places.IndexOf(_place!);
        var index = at >= 0 ? at + step : Math.Min(step, 0);
        MoveTo(_places.Count == 0 ? null : _places[(index + _places.Count) % _places.Count]);
    }

    /// <summary>What lies straight ahead comes before what is nearer, but off to the side.</summary>
    private void GoTowards(Vector2 direction)
    {
        if (_place == null)
        {
            Go(1);
            return;
        }
        CollectPlaces();
        var from = MiddleOf(_place);
        PressLook? next = null;
        var least = float.MaxValue;
        foreach (var place in _places)
        {
            var way = MiddleOf(place) - from;
            var ahead = Vector2.Dot(way, direction);
            var cost = ahead + (3f * (way - (ahead * direction)).Length());
            if (ahead > 1f && cost < least)
                (next, least) = (place, cost);
        }
        if (next != null)
            MoveTo(next);
    }

    private void MoveTo(PressLook? next)
    {
        Leave();
        _place = next;
        if (next != null)
            next.HasFocus = true;
    }

    private void Leave()
    {
        if (_place.IsAlive())
            _place.HasFocus = false;
        _place = null;
    }

    /// <summary>Everything that a click in its middle would press: nothing below a popup, nothing scrolled away.</summary>
    private void CollectPlaces()
    {
        _places.Clear();
        foreach (var element in InterfaceSystem.Current.Elements)
        {
            if (element.IsInteractable && element.Graphic.Object.GetInParents<PressLook>() is { IsOn: true } look
                && look.Face == element.Graphic && IsReached(look))
                _places.Add(look);
        }
        _places.Sort(static (a, b) => PlaceInText(a).CompareTo(PlaceInText(b)));
    }

    private static (float Line, float X) PlaceInText(PressLook look)
    {
        var place = Canvas.ScreenAt(look.Transform.Position);
        return (-MathF.Round(place.Y / LineHeight), place.X);
    }

    private static Vector2 MiddleOf(PressLook look) => Canvas.ScreenAt(WorldMiddleOf(look.Rect));

    private static Vector3 WorldMiddleOf(ElementRect rect) => rect.ToWorld(new((rect.Min + rect.Max) / 2f, 0f));

    private static bool IsReached(PressLook look)
    {
        for (var at = HitTest.Find(WorldMiddleOf(look.Rect)); at != null; at = at.Parent)
        {
            if (at == look.Object)
                return true;
        }
        return false;
    }
}
