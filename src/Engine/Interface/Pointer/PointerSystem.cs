using System.Numerics;

namespace Quarnel.Engine;

/// <summary>
/// The one pointer: finds the element under it and tells its handlers, in the order down, up, click. It follows what is
/// posted to <see cref="Input"/>.
/// </summary>
public sealed class PointerSystem
{
    private readonly Queue<InputEvent> _inputs = [];
    private readonly PointerEvent _event = new() { Position = new Vector2(-1f) }; // nowhere before it first moves
    private readonly List<GameObject> _hovered = [];
    private readonly List<GameObject> _nowHovered = [];
    private GameObject? _dragTarget;
    private GameObject? _clickTarget;
    private float _slack;

    public bool IsDown { get; private set; }

    /// <summary>The screen point it is at.</summary>
    public Vector2 Position => _event.Position;

    /// <summary>What lies under it, whether that has handlers or not.</summary>
    public GameObject? Hit => _event.Hit;

    /// <summary>The screen point at which it was last pressed.</summary>
    public Vector2 PressPosition => _event.PressPosition;

    /// <summary>Whether the present press belongs to an element, and so not to what lies behind the interface.</summary>
    public bool IsTaken => _event.Pressed != null || _clickTarget != null || _dragTarget != null;

    internal bool HasInput => _inputs.Count > 0;

    /// <summary>Input in the order in which it came: a click must hit where it was made, even if the frame was long.</summary>
    internal void Take(InputEvent happened) => _inputs.Enqueue(happened);

    internal void Process()
    {
        while (_inputs.TryDequeue(out var happened))
            Process(happened);
        Hover(); // elements come, go and move under a resting pointer, too
    }

    private static GameObject? FindTarget<T>(GameObject? from) where T : class
    {
        for (var at = from; at != null; at = at.Parent)
        {
            if (HasHandler<T>(at))
                return at;
        }
        return null;
    }

    private static bool HasHandler<T>(GameObject at) where T : class
    {
        foreach (var component in at.Components)
        {
            if (component is T && component.IsOn)
                return true;
        }
        return false;
    }

    private void Process(InputEvent happened)
    {
        switch (happened.Kind)
        {
            case InputKind.Move:
                Move(happened.Point);
                break;
            case InputKind.Press when happened.Key == Key.MouseLeft && !IsDown:
                Hover();
                Down();
                break;
            case InputKind.Release when happened.Key == Key.MouseLeft && IsDown:
                Hover();
                Up(isClick: true);
                break;
            case InputKind.Scroll:
                Hover();
                _event.Scroll = happened.Point.Y;
                Tell<IScroll>(FindTarget<IScroll>(_event.Hit), static (it, pointer) => it.OnScroll(pointer));
                break;
            case InputKind.Blur when IsDown:
                Up(isClick: false); // the player went elsewhere with the button held
                break;
        }
    }

    private void Move(Vector2 to)
    {
        _event.Delta = to - _event.Position;
        _event.Position = to;
        if (!IsDown || _dragTarget == null)
            return;
        Hover();
        if (!_event.IsDragging)
        {
            if (Vector2.Distance(to, _event.PressPosition) < _slack)
                return;
            BeginDrag();
        }
        Tell<IDrag>(_event.Dragged, static (it, pointer) => it.OnDrag(pointer));
    }

    private void Down()
    {
        IsDown = true;
        _event.PressPosition = _event.Position;
        _event.Pressed = FindTarget<IPointerDown>(_event.Hit);
        _clickTarget = FindTarget<IPointerClick>(_event.Hit);
        _dragTarget = FindTarget<IDrag>(_event.Hit);
        _slack = _dragTarget?.Get<IDrag>()!.Slack ?? 0f;
        Tell<IPointerDown>(_event.Pressed, static (it, pointer) => it.OnPointerDown(pointer));
    }

    private void BeginDrag()
    {
        // The gesture is a drag from now on: whatever was pressed lets go and hears no click.
        _clickTarget = null;
        if (_event.Pressed != _dragTarget)
            LetGo();
        _event.Dragged = _dragTarget;
        Tell<IBeginDrag>(_dragTarget, static (it, pointer) => it.OnBeginDrag(pointer));
    }

    private void Up(bool isClick)
    {
        IsDown = false;
        LetGo();
        var clicked = _clickTarget;
        var dragged = _event.Dragged;
        _clickTarget = _dragTarget = null;
        if (isClick && clicked != null && clicked == FindTarget<IPointerClick>(_event.Hit))
            Tell<IPointerClick>(clicked, static (it, pointer) => it.OnPointerClick(pointer));
        if (dragged == null)
            return;
        if (isClick)
            Tell<IDrop>(FindTarget<IDrop>(_event.Hit), static (it, pointer) => it.OnDrop(pointer));
        Tell<IEndDrag>(dragged, static (it, pointer) => it.OnEndDrag(pointer));
        _event.Dragged = null;
    }

    private void LetGo()
    {
        var pressed = _event.Pressed;
        _event.Pressed = null;
        Tell<IPointerUp>(pressed, static (it, pointer) => it.OnPointerUp(pointer));
    }

    /// <summary>Enters and leaves whole branches: a button is hovered while the pointer is on its icon.</summary>
    private void Hover()
    {
        _event.Hit = HitTest.Find(Canvas.PositionAt(_event.Position));
        _nowHovered.Clear();
        for (var at = _event.Hit; at != null; at = at.Parent)
            _nowHovered.Add(at);
        for (var i = 0; i < _hovered.Count; i++)
        {
            if (!_nowHovered.Contains(_hovered[i]))
                Tell<IPointerExit>(_hovered[i], static (it, pointer) => it.OnPointerExit(pointer));
        }
        for (var i = 0; i < _nowHovered.Count; i++)
        {
            if (!_hovered.Contains(_nowHovered[i]))
                Tell<IPointerEnter>(_nowHovered[i], static (it, pointer) => it.OnPointerEnter(pointer));
        }
        _hovered.Clear();
        _hovered.AddRange(_nowHovered);
    }

    private void Tell<T>(GameObject? target, Action<T, PointerEvent> call) where T : class
    {
        if (!target.IsAlive())
            return;
        // by index: a handler may add or remove components
        for (var i = 0; i < target.Components.Count; i++)
        {
            if (target.Components[i] is not T handler || !target.Components[i].IsOn)
                continue;
            try
            {
                call(handler, _event);
            }
            catch (Exception failure)
            {
                Log.Error(failure);
            }
        }
    }
}
