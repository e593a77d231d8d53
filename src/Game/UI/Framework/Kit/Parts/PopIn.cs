namespace Quarnel;

/// <summary>
/// Grows and fades in whenever it appears, also while the game stands still. Popups let what came so go so (<see cref="LeaveAll"/>).
/// </summary>
[Element]
public sealed class PopIn : Component
{
    private const float LeaveSeconds = 0.12f;

    private float _share = 1f;
    private bool _isLeaving;

    public float Seconds { get; set; } = 0.2f;

    /// <summary>The size from which it grows.</summary>
    public float From { get; set; } = 0.94f;

    /// <summary>Grows a little too far first, as cards to choose from and rewards do.</summary>
    public bool Overshoots { get; set; }

    private ElementGroup Group => Object.GetOrAdd<ElementGroup>();

    /// <summary>Ends when nothing of it is to be seen any more.</summary>
    public static async Task LeaveAll(GameObject screen)
    {
        var motions = new List<PopIn>();
        screen.CollectInChildren(motions);
        if (motions.Count == 0)
            return;
        foreach (var motion in motions)
            motion._isLeaving = true;
        await Wait.RealSeconds(LeaveSeconds, screen.DestroyToken).Quietly();
    }

    protected override void OnEnable()
    {
        (_share, _isLeaving) = (0f, false);
        Group.HoldBack();
        Show();
    }

    protected override void OnUpdate()
    {
        if (_isLeaving ? _share <= 0f : _share >= 1f)
            return;
        if (Group.IsHeldBack && !_isLeaving)
            return;
        _share = Math.Clamp(_share + (Time.RealDelta / (_isLeaving ? -LeaveSeconds : Seconds)), 0f, 1f);
        Show();
    }

    private void Show()
    {
        var eased = _isLeaving ? Ease.InCubic.Apply(_share) : Ease.OutCubic.Apply(_share);
        var scale = Overshoots && !_isLeaving ? Ease.OutBack.Apply(_share) : eased;
        Rect.LocalScale = new Vector3(From + ((1f - From) * scale));
        Group.Alpha = eased;
    }
}
