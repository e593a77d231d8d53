using System.Numerics;

namespace Quarnel.Engine;

public enum FillMode
{
    /// <summary>The whole picture.</summary>
    Full,
    Horizontal,
    Vertical,

    /// <summary>Like the hand of a clock, from the top.</summary>
    Radial,
}

/// <summary>Shows a sprite, or its plain colour when it has none.</summary>
public sealed class Image : Graphic, ILayoutSize
{
    private Sprite? _sprite;
    private FillMode _fillMode;
    private int _fillOrigin;
    private float _fillAmount = 1f;
    private bool _isGrey;
    private bool _keepsAspect;

    public Sprite? Sprite
    {
        get => _sprite;
        set
        {
            if (_sprite?.Size != value?.Size)
                Object?.AskForLayout();
            Set(ref _sprite, value);
        }
    }

    public FillMode FillMode
    {
        get => _fillMode;
        set => Set(ref _fillMode, value);
    }

    /// <summary>0: from the left, the bottom, or clockwise. 1: from the right, the top, or counter-clockwise.</summary>
    public int FillOrigin
    {
        get => _fillOrigin;
        set => Set(ref _fillOrigin, value);
    }

    /// <summary>The visible share, 0 to 1, when it has a fill mode.</summary>
    public float FillAmount
    {
        get => _fillAmount;
        set => Set(ref _fillAmount, float.IsNaN(value) ? 0f : Math.Clamp(value, 0f, 1f));
    }

    /// <summary>Drawn without colour, as dead and locked things are.</summary>
    public bool IsGrey
    {
        get => _isGrey;
        set => Set(ref _isGrey, value);
    }

    /// <summary>Fits the sprite into the rectangle in its own proportions instead of filling it.</summary>
    public bool KeepsAspect
    {
        get => _keepsAspect;
        set => Set(ref _keepsAspect, value);
    }

    public Vector2 Measure(float width) => _sprite?.Size ?? Rect.SizeDelta;
}
