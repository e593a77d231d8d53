/*
 * Builds the popup's tree once and keeps the handles that the other half of the class fills and
 * animates. The cards hang under a Contents object whose Animator carries one clip, and that clip
 * serves as a timetable: Reveal looks up its events by OpenClip and waits for their times. Cards
 * and the reroll button start hidden, since UpdateView and Reveal decide when they appear.
 */
using Quarnel.Engine.Animation;
using static Quarnel.Kit;

namespace View;

[Template]
public partial class PopupExpansionSelection
{
    private const string OpenClip = "ExpansionContents_Open";
    private const float CardDistance = 444f;

    /// <summary>When each card comes.</summary>
    private static readonly float[] Beats = [0.25f, 0.45f, 0.65f];

    private readonly List<CellExpansion> _cells = [];
    private CustomButton _btnReroll = null!;
    private InGameUpgradeInfoView _upgradeInfoView = null!;
    private Label _txtDesc = null!;
    private Label _txtTroopCount = null!;
    private AnimationEvent _animationEvent = null!;

    protected override void Build()
    {
        Rect.Stretch();
        _isPopupClose = false; // its opener goes on only after a pick
        Backdrop(0.6f).AddTo(Object);
        Picture("kit_glow").Color(Ink.Rift.WithAlpha(0.3f)).Size(1900f, 1000f).On(Pin.Middle).AddTo(Object);

        // The clip ends with the last beat and holds one event for each, so changing Beats changes
        // the timing and the number of cards together.
        var clip = new Clip(OpenClip, Beats[^1], IsLoop: false,
            [.. Beats.Select(static at => new ClipEvent(at, "SetEventKeyValue", "Card"))]);
        var contents = Empty().Cover().With(new Animator { Clips = new ClipSet(nameof(PopupExpansionSelection), [clip]) })
            .As(out _animationEvent).Named("Contents").AddTo(Object).Object;
        // There are as many cells as beats, so an Arg may bring at most three expansions; a longer
        // list makes the slice in UpdateView throw.
        for (var i = 0; i < Beats.Length; i++)
        {
            Child<CellExpansion>().As(out CellExpansion card).Named($"Card_{i + 1}").Springing().On(Pin.Middle).Hidden().AddTo(contents);
            _cells.Add(card);
        }

        Child<InGameUpgradeInfoView>().As(out _upgradeInfoView).At(Pin.TopLeft, 32f, -40f).AddTo(Object);
        Tag(Title("expansion_title").OnTag(), Number(34f).As(out _txtTroopCount), Block(Ink.Dark.WithAlpha(0.3f)).Size(2f, 36f),
            Headline().As(out _txtDesc))
            .Gap(24f).Padding(48f, 4f).AtLeast(600f, 64f).Named("Title").At(Pin.Top, 0f, -160f).AddTo(Object);
        VioletButton(Icon("ui_ad", 34f), "reroll").Height(64f).AtLeast(300f).As(out _btnReroll).OnClick(OnClickRerollButton)
            .On(Pin.Bottom, 0f, 190f).Hidden().AddTo(Object);
        _animator = OpenAndClose(Object);
    }

    /// <summary>
    /// Centres the row around zero: three cards stand at -444, 0 and 444, two at -222 and 222.
    /// </summary>
    private static void Place(Component card, int index, int count) =>
        card.Rect.AnchoredPosition = new Vector2((index - ((count - 1) / 2f)) * CardDistance, 0f);
}
