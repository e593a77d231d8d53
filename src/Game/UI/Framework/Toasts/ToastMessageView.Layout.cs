using Quarnel.Engine.Animation;
using static Quarnel.Kit;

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
        // Below the tabs of a room: higher up it would hide the one that was just clicked.
        var plate = Layers(
            Picture("kit_toast_note").Cover(),
            Row(Heading().Centred().Wrapped().As(out _messageText)).Padding(44f, 14f))
            .Fit(maxWidth: 1100f).On(Pin.Middle, up: 165f).As(out _viewRoot).AddTo(Object).Object;
        var fade = plate.Add(new ElementGroup { Alpha = 0f, BlocksPointer = false });

        _animator = Object.Add(new Animator { IsRealTime = true })
            .Add("Closed", 0f, _ => fade.Alpha = 0f)
            .Add("In", InSeconds, share => fade.Alpha = share)
            .Add("Out", CloseSeconds, share => fade.Alpha = 1f - share)
            .On(IsOpen, true, "In")
            .On(IsOpen, false, "Out");
        _animator.Play("Closed");
    }
}
