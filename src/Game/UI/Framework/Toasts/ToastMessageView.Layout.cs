using System.Numerics;
using Quarnel.Engine;
using Quarnel.Engine.Animation;

namespace View;

[Template]
public partial class ToastMessageView
{
    private const float InSeconds = 0.2f;

    /// <summary>The part that moves when toasts stand above each other.</summary>
    protected ElementRect _viewRoot = null!;

    private Animator _animator = null!;
    private Label _messageText = null!;

    protected override void Build()
    {
        Rect.Stretch();
        var plate = new GameObject("Plate", Object, isElement: true);
        plate.Add(new Image { Sprite = Sprite.Find("kit_toast_good"), IsPointerTarget = false });
        plate.Add(new HorizontalGroup { Padding = new Padding(48f, 14f, 48f, 16f) });
        plate.Add(new FitToContent { MaxWidth = 1100f });
        var fade = plate.Add(new ElementGroup { Alpha = 0f, BlocksPointer = false });
        _viewRoot = plate.Rect;
        _viewRoot.AnchoredPosition = new Vector2(0f, 250f);

        _messageText = new GameObject("Message", plate, isElement: true).Add(new Label { FontSize = 24f, Align = TextAlign.Middle, Wraps = true });

        _animator = Object.Add(new Animator { IsRealTime = true })
            .Add("Closed", 0f, _ => fade.Alpha = 0f)
            .Add("In", InSeconds, share => fade.Alpha = share)
            .Add("Out", CloseSeconds, share => fade.Alpha = 1f - share)
            .On(IsOpen, true, "In")
            .On(IsOpen, false, "Out");
        _animator.Play("Closed");
    }
}
