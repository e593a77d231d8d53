using static Quarnel.Kit;

namespace View;

/// <summary>Takes the timer's place while the battle speeds up by itself, and says by how much.</summary>
[Template]
public class BurningTimeView : View
{
    private const float PulseSeconds = 0.25f;

    private Label _txtSpeed = null!;
    private Tween? _sequence;
    private float _currentSpeed;

    /// <param name="speed">In percent.</param>
    public void SetSpeed(float speed)
    {
        if (Math.Abs(_currentSpeed - speed) < 0.1f)
            return;

        (_currentSpeed, _txtSpeed.Text) = (speed, $"x{speed}%");
        if (_sequence is not { IsOver: false })
            _sequence = Tween.Scale(_txtSpeed.Rect, 1.3f, PulseSeconds).Loop(2, yoyo: true).InRealTime();
    }

    protected override void Build()
        => Layers(
            Picture("kit_visor"),
            Picture("kit_glow").Color(Ink.Danger.WithAlpha(0.5f)).Size(130f).On(Pin.Middle, 0f, -22f),
            Row(Row(Chevron(), Chevron()).Gap(-7f), Number(42f).Color(Ink.Caution).Outlined(3f).As(out _txtSpeed)).Gap(6f)
                .Gather(LayoutAlign.Middle).Cover(0f, 50f, 0f, 4f),
            Small("game_speed").Color(Ink.Caution).Outlined(3f).Centred().Size(300f, 26f).On(Pin.Bottom, 0f, -26f))
            .Size(310f, 114f).AsRoot(Object);

    /// <summary>As on the button that does the same.</summary>
    private static Piece Chevron() => Icon("ui_chevron", 30f).Color(Ink.Caution);
}
