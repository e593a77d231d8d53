namespace Quarnel;

/// <summary>Tab goes from button to button in reading order, Enter and Space press the one with the ring.</summary>
public sealed class KeyboardFocus : Component
{
    private const float LineHeight = 40f; // what lies so near above or below counts as the same line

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
            Press(_place);
    }

    private static void Press(PressLook place)
    {
        foreach (var component in place.Object.Components.ToArray())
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
        var next = _places.Count == 0 ? null : _places[(index + _places.Count) % _places.Count];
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

    private static bool IsReached(PressLook look)
    {
        var middle = (look.Rect.Min + look.Rect.Max) / 2f;
        for (var at = HitTest.Find(look.Rect.ToWorld(new(middle, 0f))); at != null; at = at.Parent)
        {
            if (at == look.Object)
                return true;
        }
        return false;
    }
}
