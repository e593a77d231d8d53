using System.Numerics;
using Quarnel.Engine;

namespace Quarnel;

/// <summary>Explains what the pointer rests on: an icon by its <see cref="Hint"/>, a text that was cut by the whole of it.</summary>
[Element]
public sealed class HoverHints : Component
{
    private const float DelaySeconds = 0.35f;
    private const float MaxWidth = 460f;
    private const float Distance = 16f;
    private const float ScreenMargin = 12f;

    private GameObject? _card;
    private Label _text = null!;
    private ElementRect _tip = null!;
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
        if (_target != null && !IsOnTarget())
            Hide();
        _rest = Pointer.Position == _pointer && !Pointer.IsDown ? _rest + Time.RealDelta : 0f;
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
            if (elements[i].Graphic is Label { Layout.IsCut: true } label && HitTest.Contains(label.Rect, Canvas.PositionAt(Pointer.Position)))
                return (label.Rect, label.Text);
            if (elements[i].Graphic.Object == Pointer.Hit)
                break; // what lies below it can't be seen
        }
        return null;
    }

    private bool IsOnTarget()
        => _target!.Object.IsAlive() && _target.Object.IsActive && !Pointer.IsDown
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
        LayoutPass.Rebuild(_card);
        PointAt(
            Canvas.ScreenAt(target.ToWorld(new Vector3(target.Min, 0f))),
            Canvas.ScreenAt(target.ToWorld(new Vector3(target.Max, 0f))));
    }

    private void MakeCard()
    {
        _card = Kit.TooltipCard(Kit.Paragraph().As(out _text)).Fit(maxWidth: MaxWidth).Named("Card").AddTo(Object).Object;
        _text.Color = Ink.Dark;
        _card.Rect.AnchorMin = _card.Rect.AnchorMax = Vector2.Zero;
        _tip = _card.Find("Tip")!.Rect;
    }

    /// <summary>Stands above its target, or below it where there is no room, and never leaves the screen.</summary>
    private void PointAt(Vector2 low, Vector2 high)
    {
        var card = _card!.Rect;
        var size = card.Size;
        var isAbove = high.Y + Distance + size.Y + ScreenMargin < ScreenSpace.Height;
        var middle = (low.X + high.X) / 2f;
        var x = Math.Clamp(middle, (size.X / 2f) + ScreenMargin, ScreenSpace.Width - (size.X / 2f) - ScreenMargin);
        card.Pivot = new Vector2(0.5f, isAbove ? 0f : 1f);
        card.AnchoredPosition = new Vector2(x, isAbove ? high.Y + Distance : low.Y - Distance);

        var reach = (size.X / 2f) - 30f;
        _tip.AnchorMin = _tip.AnchorMax = new Vector2(0.5f, isAbove ? 0f : 1f);
        _tip.Pivot = new Vector2(0.5f, 1f);
        _tip.LocalRotation = Rotations.AboutZ(isAbove ? 0f : 180f);
        _tip.AnchoredPosition = new Vector2(Math.Clamp(middle - x, -reach, reach), 0f);
    }
}
