using System.Numerics;

namespace Quarnel.Engine;

/// <summary>A value that is set by pulling a handle along a track.</summary>
[Element]
public sealed class Slider : Component, IPointerDown, IPointerUp, IDrag
{
    private float _min;
    private float _max = 1f;
    private float _value;

    /// <summary>Grows from the left with the value; may be empty.</summary>
    public ElementRect? Fill { get; set; }

    /// <summary>Stands at the value; may be empty.</summary>
    public ElementRect? Handle { get; set; }

    public bool WholeNumbers { get; set; }

    public bool IsInteractable { get; set; } = true;

    /// <summary>Told when the value becomes another one, by the player or by code.</summary>
    public Action<float>? ValueChanged { get; set; }

    /// <summary>Told when the player lets go.</summary>
    public Action? Released { get; set; }

    public float Min
    {
        get => _min;
        set
        {
            _min = value;
            SetQuietly(_value);
        }
    }

    public float Max
    {
        get => _max;
        set
        {
            _max = value;
            SetQuietly(_value);
        }
    }

    public float Value
    {
        get => _value;
        set
        {
            var before = _value;
            SetQuietly(value);
            if (before != _value)
                ValueChanged?.Invoke(_value);
        }
    }

    /// <summary>The value as a part of the way from Min to Max.</summary>
    public float Share => _max > _min ? (_value - _min) / (_max - _min) : 0f;

    /// <summary>Sets the value without telling anybody.</summary>
    public void SetQuietly(float value)
    {
        if (WholeNumbers)
            value = MathF.Round(value);
        _value = Math.Clamp(value, _min, Math.Max(_min, _max));
        Show();
    }

    void IPointerDown.OnPointerDown(PointerEvent? pointer) => Follow(pointer);

    void IPointerUp.OnPointerUp(PointerEvent? pointer) => Released?.Invoke();

    void IDrag.OnDrag(PointerEvent? pointer) => Follow(pointer);

    protected override void OnEnable() => Show();

    private void Follow(PointerEvent? pointer)
    {
        if (pointer == null || !IsInteractable)
            return;
        var at = Rect.ToLocal(pointer.CanvasPosition).X;
        Value = _min + ((_max - _min) * Math.Clamp((at - Rect.Min.X) / Math.Max(1f, Rect.Width), 0f, 1f));
    }

    private void Show()
    {
        if (Fill != null)
            Fill.AnchorMax = new Vector2(Share, Fill.AnchorMax.Y);
        if (Handle == null)
            return;
        Handle.AnchorMin = new Vector2(Share, Handle.AnchorMin.Y);
        Handle.AnchorMax = new Vector2(Share, Handle.AnchorMax.Y);
    }
}
