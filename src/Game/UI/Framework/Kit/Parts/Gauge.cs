namespace Quarnel;

/// <summary>
/// A bar that moves to its value in half a second. What was lost stays pale for a moment; what will be gained can be shown
/// behind the value.
/// </summary>
[Element]
public sealed class Gauge : Component
{
    private const float Seconds = 0.5f;
    private const float TrailDelay = 0.2f;

    private float _shown;
    private float _trail;
    private float _wait;

    public Image Fill { get; set; } = null!;

    public Image Trail { get; set; } = null!;

    public Image Gain { get; set; } = null!;

    public ElementRect Tip { get; set; } = null!;

    /// <summary>0 to 1; the bar moves there.</summary>
    public float Value
    {
        get;
        set
        {
            field = float.IsFinite(value) ? Math.Clamp(value, 0f, 1f) : 0f;
            _wait = TrailDelay;
        }
    }

    /// <summary>Where the value would stand after a gain; below the value nothing is shown.</summary>
    public float After { get; set; }

    /// <summary>Stands at the value at once.</summary>
    public Gauge Set(float value, float after = 0f, float trail = 0f)
    {
        (Value, After) = (value, after);
        (_shown, _trail) = (Value, Math.Max(Value, trail));
        Show();
        return this;
    }

    protected override void OnUpdate()
    {
        if (_shown == Value && _trail == Value && Gain.FillAmount == Math.Clamp(After, 0f, 1f))
            return;
        var step = Time.RealDelta / Seconds;
        _shown = _shown < Value ? Math.Min(Value, _shown + step) : Math.Max(Value, _shown - step);
        _wait -= Time.RealDelta;
        if (_trail < _shown)
            _trail = _shown;
        else if (_wait <= 0f)
            _trail = Math.Max(_shown, _trail - step);
        Show();
    }

    private void Show()
    {
        Fill.FillAmount = _shown;
        Trail.FillAmount = _trail;
        Gain.FillAmount = After;
        Tip.AnchorMin = new Vector2(_shown, 0.5f);
        Tip.AnchorMax = new Vector2(_shown, 0.5f);
        Tip.Object.SetActive(_shown > 0f && After <= _shown);
    }
}
