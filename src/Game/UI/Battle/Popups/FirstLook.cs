namespace View;

/// <summary>
/// Lies on every battle popup that wants an answer. It comes up where the player was clicking and aiming a moment ago, so what is new on
/// it takes no press before he can have seen it, and a press that strays was meant for the field.
/// </summary>
[Element]
public sealed class FirstLook : Component, IDrag
{
    private const float DeafSeconds = 0.4f;

    /// <summary>Its own: the popup's closes with the popup.</summary>
    private readonly ElementGroup _choices = new();

    private float _secondsLeft;

    /// <summary>Further than a click in passing goes, nearer than an aim.</summary>
    public float Slack => 100f;

    protected override bool IsUpdating => _secondsLeft > 0f;

    /// <summary>Something new has come up on that popup.</summary>
    public static void Renew(BaseView popup) => popup.Object.GetOrAdd<FirstLook>().Begin();

    void IDrag.OnDrag(PointerEvent? pointer) { }

    protected override void OnCreate() => Object.Add(_choices);

    protected override void OnEnable() => Begin();

    protected override void OnUpdate()
    {
        if (Object.Get<ElementGroup>()!.IsDrawn) // until then there is nothing to see
            _secondsLeft -= Time.RealDelta; // the battle stands still
        _choices.IsInteractable = _secondsLeft <= 0f;
    }

    private void Begin() => (_secondsLeft, _choices.IsInteractable) = (DeafSeconds, false);
}
