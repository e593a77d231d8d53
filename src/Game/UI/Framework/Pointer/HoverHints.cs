namespace Quarnel;

/// <summary>Explains what the pointer rests on: an icon by its <see cref="Hint"/>, a text that was cut by the whole of it.</summary>
[Element]
public sealed class HoverHints : Component
{
    private const float DelaySeconds = 0.35f;
    private const float MaxWidth = 460f;

    private GameObject? _card;
    private Label _text = null!;
    private ElementRect? _target;
    private Vector2 _pointer;
    private float _rest;

    private static PointerSystem Pointer => InterfaceSystem.Current.Pointer;

    protected override void OnCreate()
    {
        Object.Add(new Canvas { Order = 900 }); // above every scene's own
        Object.Add(new ElementGroup { BlocksPointer = false });
    }

    protected override void OnUpdate()
    {
        var isPressed = Pointer.IsDown || Input.WentDown(Key.MouseLeft);
        if (_target != null && (isPressed || !IsOnTarget()))
            Hide();
        // Who has clicked knows what it is, and may have opened a card that says more: no hint before he moves on.
        _rest = isPressed ? float.MaxValue : Pointer.Position != _pointer ? 0f : _rest + Time.RealDelta;
        _pointer = Pointer.Position;
        if (_target != null || _rest < DelaySeconds || _rest - Time.RealDelta >= DelaySeconds)
            return;
        if (Find() is var (target, text))
            Show(target, text);
    }

    private static (ElementRect Target, string Text)? Find()
    {
        for (var at = Pointer.Hit; at != null; at = at.Parent)
        {
            if (at.Get<Hint>() is { } hint)
                return (at.Rect, hint.Text);
        }
        var elements = InterfaceSystem.Current.Elements;
        for (var i = elements.Count - 1; i >= 0; i--)
        {
            if (elements[i].Graphic is Label { Layout.IsCut: true } label
                && HitTest.Contains(label.Rect, Canvas.PositionAt(Pointer.Position)))
                return (label.Rect, label.Text);
            if (elements[i].Graphic.Object == Pointer.Hit)
                break; // what lies below it can't be seen
        }
        return null;
    }

    private bool IsOnTarget() => _target!.Object.IsAlive() && _target.Object.IsActive
        && HitTest.Contains(_target, Canvas.PositionAt(Pointer.Position));

    private void Hide()
    {
        _target = null;
        _card?.SetActive(false);
    }

    private void Show(ElementRect target, string text)
    {
        if (!_card.IsAlive())
            MakeCard();
        _target = target;
        _text.Text = text;
        _card!.SetActive(true);
        CardPlace.PointAt(_card.Rect, target);
    }

    private void MakeCard()
    {
        _card = Kit.TooltipCard(Kit.Paragraph().As(out _text)).Fit(maxWidth: MaxWidth).Named("Card").AddTo(Object).Object;
        _text.Color = Ink.Dark;
    }
}
