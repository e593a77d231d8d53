using static Quarnel.Kit;

namespace View;

/// <summary>
/// Keeps the pointer and the back key from everything below, and shows a turning wheel once the wait is long enough to be
/// noticed: most loads and saves are over sooner, and a screen that flashes disturbs more than one that waits.
/// </summary>
[Element]
internal sealed class WaitingLook : Component
{
    private const float Patience = 0.35f;
    private const float FadeSeconds = 0.2f;
    private const float TurnSeconds = 1.2f;

    private ElementGroup _group = null!;
    private ElementRect _wheel = null!;
    private float _seconds;

    public static void Build(GameObject screen)
    {
        screen.Rect.Stretch();
        var look = screen.Add<WaitingLook>();
        look._group = screen.Add(new ElementGroup { Alpha = 0f });
        screen.Add(new Image { Color = Color.FromHex(0x060A09, 0.62f) });
        Icon("ui_reroll", 96f).As(out look._wheel).On(Pin.Middle).AddTo(screen);
    }

    protected override void OnEnable()
    {
        _seconds = _group.Alpha = 0f;
        GameSystem.Instance.Popup.BackKeyLock.Lock(this);
    }

    protected override void OnDisable()
    {
        if (GameSystem.IsCreated)
            GameSystem.Instance.Popup.BackKeyLock.Unlock(this);
    }

    protected override void OnUpdate()
    {
        _seconds += Time.RealDelta;
        _group.Alpha = Math.Clamp((_seconds - Patience) / FadeSeconds, 0f, 1f);
        _wheel.LocalEuler = new Vector3(0f, 0f, -360f * (_seconds / TurnSeconds % 1f));
    }
}
