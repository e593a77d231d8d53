/*
 * Builds the tutorial's overlay, in an order that matters: the two click catchers, the dark with
 * its shades and light frame, the circles, the root for buttons, the four dialogues and last the
 * finger. Guides and marks work on the fields that are set here, and the animator calls PoseClick
 * or PoseSlide to move the finger.
 */
using Quarnel.Engine.Animation;
using static Quarnel.Kit;

namespace View;

[Template]
public partial class PopupTutorial
{
    private const int MostCircles = 4;

    /// <summary>
    /// The strips below, above, left and right of the light, in the order in which PlaceLight fills
    /// them.
    /// </summary>
    private readonly ElementRect[] _shades = new ElementRect[4];
    private readonly ElementRect[] _circleRect = new ElementRect[MostCircles];

    /// <summary>In the order of <see cref="Table.TutorialDialogPosType"/>.</summary>
    private SimpleDialogue[] _simpleDialogue = [];
    private ElementGroup _group = null!;
    private ElementGroup _backgroundImage = null!;
    private GameObject _dialogTouchGo = null!;
    private GameObject _backBlockGo = null!;
    private GameObject _buttonRoot = null!;
    private ElementRect _pointRect = null!;
    private ElementRect _touchRect = null!;
    private Animator _touchAnimator = null!;
    private Image _arrow = null!;
    private Image _ripple = null!;

    protected override void Build()
    {
        Rect.Stretch();
        _group = Object.Add<ElementGroup>();
        // Skips the dialogue that is being spoken. BeginGuide disables its button during a
        // MoveGuide, so that the drag can reach the field.
        Catcher(() => _currentSimpleDialogue?.SetSkip(true)).As(out _backBlockGo).AddTo(Object);
        Catcher(OnDialogTouch).As(out _dialogTouchGo).AddTo(Object);

        var dark = Empty().Cover().Untouchable().As(out _backgroundImage).AddTo(Object).Object;
        for (var i = 0; i < _shades.Length; i++)
            Block(Color.FromHex(0x040807, 0.58f)).Size(0f).As(out _shades[i]).Named("Shade").On(Pin.Middle).AddTo(dark);
        Picture("kit_ready_20").With(new Breathing()).Size(0f).As(out _pointRect).On(Pin.Middle).AddTo(dark);
        for (var i = 0; i < MostCircles; i++)
        {
            Picture("img_tutorial_ring").Color(Ink.Caution).With(new Breathing()).Size(170f).Springing(1.6f).As(out _circleRect[i])
                .Named("Circle").On(Pin.Middle).Hidden().AddTo(Object);
        }
        Empty().Cover().As(out _buttonRoot).AddTo(Object);

        // In line with the battle's own corners; clear of the bars above and of the cards below.
        _simpleDialogue =
        [
            Corner("simpleDialogueTopLeft", Pin.TopLeft, 30f, -150f),
            Corner("simpleDialogueTopRight", Pin.TopRight, -30f, -150f),
            Corner("simpleDialogueBottomLeft", Pin.BottomLeft, 30f, 60f),
            Corner("simpleDialogueBottomRight", Pin.BottomRight, -30f, 60f),
        ];
        BuildFinger();
    }

    private static Piece Catcher(Action clicked) =>
        Empty().With(new Image { Color = Color.Clear }).With(new PlainButton { Clicked = clicked }).Cover().Hidden();

    private SimpleDialogue Corner(string name, Pin pin, float right, float up) =>
        SimpleDialogue.Make().Named(name).At(pin, right, up).Hidden().AddTo(Object).Object.Get<SimpleDialogue>()!;

    /// <summary>The arrow's tip is the middle of its picture.</summary>
    private void BuildFinger()
    {
        Layers(
            Picture("img_tutorial_ring").Color(Ink.Gain).Size(96f).As(out _ripple).On(Pin.Middle),
            Picture("img_tutorial_pointer").Size(168f).As(out _arrow).On(Pin.Middle))
            .Size(0f).Untouchable().As(out _touchRect).On(Pin.Middle).Hidden().AddTo(Object);
        // The length of the slide must stay the sum that PoseSlide multiplies its share by, or its
        // phases shift. Real time keeps the finger moving while the game's time stands still.
        _touchAnimator = Object.Add(new Animator { IsRealTime = true })
            .Add(Touching, 1.1f, PoseClick, isLoop: true)
            .Add(Slide, PressSeconds + SlideSeconds + RestSeconds, PoseSlide, isLoop: true);
    }
}
