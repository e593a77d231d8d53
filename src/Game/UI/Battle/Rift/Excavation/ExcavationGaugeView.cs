/*
 * Shows the held stones against the cost of a spin, as a plate with a gauge or as a button of the
 * same size. Both Build methods go through Face, which creates the icon, the count, the bonus
 * label and the arrival glow. Refresh and ShowArrival use those parts, so they work on either
 * plate once it is built. A click on the button dispatches an event; it neither checks nor spends
 * stones itself.
 */
using static Quarnel.Kit;

namespace View;

/// <summary>The stones that are held, against those that a spin costs.</summary>
[Template]
public class ExcavationGaugeView : GameSystemComponent
{
    protected static readonly Vector2 PlateSize = new(420f, 150f);

    private Label _jackpotBonusPerText = null!;
    private Label _riftStoneCountText = null!;
    private ElementRect _stone = null!;
    private Image _psGetRiftStone = null!;
    /// <summary>
    /// Only the plain plate makes one; in the button this stays null, and Refresh skips it.
    /// </summary>
    private Gauge? _gauge;

    public Label JackpotBonusPerText => _jackpotBonusPerText;

    public Vector3 StonePosition => _stone.Position;

    public void Refresh(int count, int max)
    {
        _riftStoneCountText.Text = $"{count}/{max}";
        // The cast keeps the fraction: 3 of 12 gives 0.25, where whole numbers would give 0.
        _gauge?.Value = (float)count / max;
    }

    public void ShowArrival()
    {
        // If a punch is still running, completing it first lets the new one start from the true
        // size, not a swollen one.
        Tween.KillAll(_stone, complete: true);
        Tween.PunchScale(_stone, 0.35f, 0.4f, vibrato: 4);
        Tween.Run(0.5f, Flare, _psGetRiftStone);
    }

    protected override void Build() =>
        Face(Heading("excavation").Color(Ink.Second), Gauge("violet", steps: 3).As(out _gauge)).Size(PlateSize.X, PlateSize.Y)
            .AsRoot(Object);

    protected Piece Face(Piece name, Piece below) => Layers(
        Picture("kit_plate_20"),
        Picture("kit_light_20").Color(Ink.Rift).At(Pin.TopRight),
        Picture("kit_glow").Color(Ink.Rift.WithAlpha(0.5f)).Size(170f).On(Pin.Left, 68f),
        Icon(ExcavationView.StoneSprite, 92f).As(out _stone).On(Pin.Left, 68f),
        Picture("kit_glow").Color(Color.Clear).As(out _psGetRiftStone).Size(240f).On(Pin.Left, 68f),
        Column(
            Row(name.Grow(), Number(36f).As(out _riftStoneCountText)).Padding(0f, 0f, 10f, 0f),
            below,
            Plain("", 22f, TextFace.Bold).Color(Ink.Power).As(out _jackpotBonusPerText)).Gap(4f).Gather(LayoutAlign.Middle)
                .Padding(130f, 0f, 18f, 2f));

    private void Flare(float share)
    {
        // At share 0.5 the glow is halfway to the rift colour, half transparent and at scale 1; at
        // share 1 its alpha is 0, so it needs no hiding.
        _psGetRiftStone.Color = Color.Lerp(Color.White, Ink.Rift, share).WithAlpha(1f - share);
        _psGetRiftStone.Rect.LocalScale = new Vector3(0.5f + share);
    }
}

/// <summary>The gauge when it is full: all of it is a button, and it calls for the player.</summary>
[Template]
public class ExcavationButtonView : ExcavationGaugeView
{
    protected override void Build()
    {
        var call = Layers(
            Picture("kit_button_green"),
            Row(Icon("ui_play", 22f).Color(Ink.Dark), Heading("excavation_spin").OnTag()).Gap(8f).Gather(LayoutAlign.Middle)
                .Padding(8f, 0f, 8f, 4f));
        var face = Face(Heading("excavation"), call.Height(48f)).Pinned(Picture("kit_ready_20").With(new Breathing()).Cover());
        Rising(face, "kit_focus_20", rise: 6f).Size(PlateSize.X, PlateSize.Y).Named("ExcavationButton")
            .OnClick(() => GameSystem.InGameEvent.DispatchEvent(InGameEventType.Excavation)).AsRoot(Object);
    }
}
