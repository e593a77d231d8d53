using System.Numerics;
using Quarnel.Engine;

namespace Quarnel;

/// <summary>Grows and fades in whenever it appears, also while the game stands still.</summary>
[Element]
public sealed class PopIn : Component
{
    private float _share = 1f;

    public float Seconds { get; set; } = 0.2f;

    /// <summary>The size from which it grows.</summary>
    public float From { get; set; } = 0.94f;

    /// <summary>Grows a little too far first, as cards to choose from and rewards do.</summary>
    public bool Overshoots { get; set; }

    protected override void OnEnable()
    {
        _share = 0f;
        Show();
    }

    protected override void OnUpdate()
    {
        if (_share >= 1f)
            return;
        _share = Math.Min(1f, _share + (Time.RealDelta / Seconds));
        Show();
    }

    private void Show()
    {
        var eased = Ease.OutCubic.Apply(_share);
        var scale = Overshoots ? Ease.OutBack.Apply(_share) : eased;
        Rect.LocalScale = new Vector3(From + ((1f - From) * scale));
        Object.GetOrAdd<ElementGroup>().Alpha = eased;
    }
}
