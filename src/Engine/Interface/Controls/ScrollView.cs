using System.Numerics;

namespace Quarnel.Engine;

public enum ScrollMovement
{
    /// <summary>Anywhere, beyond the content's ends too.</summary>
    Unrestricted,

    /// <summary>Can be pulled past its ends and springs back.</summary>
    Elastic,

    /// <summary>Stops at its ends.</summary>
    Clamped,
}

/// <summary>
/// Moves content behind a window, by wheel and by drag. Buttons in the content work as ever: a drag that begins on one
/// scrolls, and then the button isn't clicked.
/// </summary>
[Element]
public sealed class ScrollView : Component, IBeginDrag, IDrag, IEndDrag, IScroll
{
    /// <summary>How far a notch of the wheel scrolls.</summary>
    public const float UnitsPerNotch = 110f;

    private const float SpringSeconds = 0.09f;
    private const float Friction = 4.5f; // of the speed, lost in a second
    private const float GlideSeconds = 0.07f;

    private Vector2 _velocity;
    private Vector2 _left; // of the way that the wheel still has to go
    private bool _isDragged;

    /// <summary>The window; its own element when empty.</summary>
    public ElementRect? Viewport { get; set; }

    /// <summary>What is moved.</summary>
    public ElementRect Content { get; set; } = null!;

    public bool Horizontal { get; set; }

    public bool Vertical { get; set; } = true;

    public ScrollMovement Movement { get; set; } = ScrollMovement.Elastic;

    /// <summary>Whether it rolls on after it was let go.</summary>
    public bool HasInertia { get; set; } = true;

    /// <summary>Told after each move.</summary>
    public Action? Moved { get; set; }

    private ElementRect Window => Viewport ?? Rect;

    /// <summary>How far along it is: 0 at the left or top, 1 at the right or bottom.</summary>
    public Vector2 Share
    {
        get
        {
            var (min, max) = Range();
            return new Vector2(ShareOf(Content.AnchoredPosition.X, max.X, min.X), ShareOf(Content.AnchoredPosition.Y, min.Y, max.Y));
        }
        set
        {
            var (min, max) = Range();
            Stop();
            MoveTo(new Vector2(
                Horizontal ? max.X + ((min.X - max.X) * value.X) : Content.AnchoredPosition.X,
                Vertical ? min.Y + ((max.Y - min.Y) * value.Y) : Content.AnchoredPosition.Y));
        }
    }

    /// <summary>The visible part of the content, 0 to 1 along each axis.</summary>
    public Vector2 VisibleShare => Vector2.Min(Vector2.One, Window.Size / Vector2.Max(Vector2.One, Content.Size));

    public void Stop() => (_velocity, _left) = (Vector2.Zero, Vector2.Zero);

    /// <summary>Scrolls just so far that an element of the content is seen whole.</summary>
    public void Reveal(ElementRect element)
    {
        var corner = Window.ToLocal(element.ToWorld(new Vector3(element.Min, 0f)));
        var far = Window.ToLocal(element.ToWorld(new Vector3(element.Max, 0f)));
        var (min, max) = (Window.Min, Window.Max);
        var way = new Vector2(Missing(corner.X, far.X, min.X, max.X), Missing(corner.Y, far.Y, min.Y, max.Y));
        Stop();
        MoveTo(Clamp(Content.AnchoredPosition + Along(way)));
    }

    void IBeginDrag.OnBeginDrag(PointerEvent? pointer)
    {
        _isDragged = true;
        Stop();
    }

    void IDrag.OnDrag(PointerEvent? pointer)
    {
        if (pointer == null)
            return;
        var way = Along(pointer.Delta);
        var target = Content.AnchoredPosition + way;
        if (Movement == ScrollMovement.Elastic)
        {
            var over = target - Clamp(target);
            way *= new Vector2(Resistance(over.X, Window.Width), Resistance(over.Y, Window.Height));
            target = Content.AnchoredPosition + way;
        }
        MoveTo(Movement == ScrollMovement.Clamped ? Clamp(target) : target);
        _velocity = Vector2.Lerp(_velocity, way / Math.Max(Time.PictureDelta, 0.001f), 0.5f);
    }

    void IEndDrag.OnEndDrag(PointerEvent? pointer)
    {
        _isDragged = false;
        if (!HasInertia)
            _velocity = Vector2.Zero;
    }

    void IScroll.OnScroll(PointerEvent? pointer)
    {
        if (pointer == null)
            return;
        var way = Vertical ? new Vector2(0f, -pointer.Scroll) : new Vector2(pointer.Scroll, 0f);
        _velocity = Vector2.Zero;
        var target = Content.AnchoredPosition + _left + (way * UnitsPerNotch);
        _left = (Movement == ScrollMovement.Unrestricted ? target : Clamp(target)) - Content.AnchoredPosition;
    }

    protected override void OnDisable()
    {
        _isDragged = false;
        Stop();
    }

    // Popups scroll while the game stands still, so all this is real time.
    protected override void OnUpdate()
    {
        if (!Content.Object.IsAlive())
            return;
        var seconds = Time.RealDelta;
        if (_isDragged)
        {
            // Who stops before letting go doesn't throw the list.
            _velocity *= MathF.Exp(-seconds / GlideSeconds);
            return;
        }
        var position = Content.AnchoredPosition;
        if (_left != Vector2.Zero)
        {
            var step = _left.LengthSquared() < 0.25f ? _left : _left * (1f - MathF.Exp(-seconds / GlideSeconds));
            _left -= step;
            MoveTo(position + step);
            return;
        }
        var home = Movement == ScrollMovement.Unrestricted ? position : Clamp(position);
        var over = position - home;
        if (over != Vector2.Zero)
        {
            _velocity = Vector2.Zero;
            MoveTo(over.LengthSquared() < 0.25f ? home : home + (over * MathF.Exp(-seconds / SpringSeconds)));
        }
        else if (_velocity != Vector2.Zero)
        {
            _velocity *= MathF.Exp(-Friction * seconds);
            if (_velocity.LengthSquared() < 100f)
                _velocity = Vector2.Zero;
            var target = position + (_velocity * seconds);
            MoveTo(Movement == ScrollMovement.Clamped ? Clamp(target) : target);
        }
    }

    private static float ShareOf(float value, float from, float to)
        => MathF.Abs(to - from) < 0.01f ? 0f : Math.Clamp((value - from) / (to - from), 0f, 1f);

    private static float Resistance(float over, float room) =>
        over == 0f ? 1f : 0.5f * Math.Max(0f, 1f - (MathF.Abs(over) / Math.Max(1f, room * 0.5f)));

    private static float Missing(float low, float high, float min, float max)
        => low < min ? min - low : high > max ? max - high : 0f;

    private Vector2 Along(Vector2 way) => new(Horizontal ? way.X : 0f, Vertical ? way.Y : 0f);

    private void MoveTo(Vector2 position)
    {
        if (position == Content.AnchoredPosition)
            return;
        Content.AnchoredPosition = position;
        Moved?.Invoke();
    }

    private Vector2 Clamp(Vector2 position)
    {
        var (min, max) = Range();
        return new Vector2(
            Horizontal ? Math.Clamp(position.X, min.X, max.X) : position.X,
            Vertical ? Math.Clamp(position.Y, min.Y, max.Y) : position.Y);
    }

    /// <summary>
    /// The anchored positions between which the content covers the window; content that is smaller stays left and on top.
    /// </summary>
    private (Vector2 Min, Vector2 Max) Range()
    {
        // Where the content's corners would stand at anchored position zero, seen from the window's corners.
        var size = Content.Size;
        var anchor = (Content.AnchorMin + ((Content.AnchorMax - Content.AnchorMin) * Content.Pivot)) * Window.Size;
        var low = anchor - (Content.Pivot * size);
        var high = low + size;
        var atStart = new Vector2(-low.X, Window.Height - high.Y);
        var atEnd = new Vector2(Window.Width - high.X, -low.Y);
        return (new Vector2(Math.Min(atStart.X, atEnd.X), atStart.Y), new Vector2(atStart.X, Math.Max(atStart.Y, atEnd.Y)));
    }
}
