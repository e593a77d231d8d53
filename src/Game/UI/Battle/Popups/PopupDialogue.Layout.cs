/*
 * Builds the talk's controls: a text plate at the bottom with portrait, name tag and a column of
 * answers, and two buttons that cover the whole popup. Whatever can be clicked starts hidden, and
 * the talk's logic switches on just what fits the moment. The fields are filled by Build, so
 * nothing may touch them before it has run.
 */
using static Quarnel.Kit;

namespace View;

[Template]
public partial class PopupDialogue
{
    /// <summary>
    /// Answers beyond this number get no button, as OfferChoices takes its buttons from an array of
    /// this length.
    /// </summary>
    private const int MostChoices = 5;

    private readonly CustomButton[] _selectButtons = new CustomButton[MostChoices];
    private CommonDialogView _commonDialogView = null!;
    private Label _nameText = null!;
    private Image _portImage = null!;
    private CustomButton _nextButton = null!;
    private CustomButton _finishButton = null!;
    private GameObject _checkImag = null!;
    private GameObject _moreImag = null!;

    protected override void Build()
    {
        Rect.Stretch();
        _isPopupClose = false; // the back key would forfeit the supplies
        Dim(0.25f).AddTo(Object);
        Picture("kit_dusk").Color(Color.White.WithAlpha(0.85f)).Cover(-8f, 600f, -8f, 0f).AddTo(Object);

        var words = Plain("", 32f).Wrapped().Named("Text");
        words.Object.Get<Label>()!.Place = TextPlace.Top;
        _commonDialogView = Object.Add<CommonDialogView>().SetDialogLabel(words.Object.Get<Label>()!);
        var choices = Column().Gap(14f).Named("Choices").Width(620f);
        for (var i = 0; i < MostChoices; i++)
        {
            // OfferChoices finds both labels by these names, so a rename here must be made there
            // too.
            var text = Column(Heading().Named("TextName"), Note().Named("TextDesc")).Gap(0f).Gather(LayoutAlign.Middle);
            SteelButton(Icon("ui_chevron", 22f).Color(Ink.Gain), text.Grow())
                .Height(76f).Springing(0.9f).As(out _selectButtons[i]).Named($"Choice_{i + 1}").Hidden().AddTo(choices.Object);
        }

        var plate = Plate(words).Padding(384f, 48f, 84f, 30f).Width(1560f).AtLeast(0f, 240f).Light(Ink.Caution).Named("Plate");
        plate.Pinned(
            Layers(Picture("kit_backing"), Icon(324f).As(out _portImage).At(Pin.Bottom)).Size(324f, 228f).At(Pin.BottomLeft, 14f, 6f),
            Tag(Headline().As(out _nameText)).Padding(28f, 2f).AtLeast(260f, 54f).At(Pin.TopLeft, 364f, 26f),
            Layers(choices.At(Pin.BottomRight)).Size(0f).At(Pin.TopRight, 0f, 28f)).At(Pin.Bottom, 0f, 48f).AddTo(Object);

        // A click anywhere goes on.
        Anywhere(Icon("ui_speed", 36f).Color(Ink.Second).Named("skipImag")).As(out _nextButton).OnClick(OnSkip).AddTo(Object);
        // No click is wired here: Offer sets a new one each time. Of the two marks OfferToContinue
        // shows one, the check at the talk's end and the arrow before it.
        Anywhere(Layers(
            Icon("ui_down", 40f).Color(Ink.Gain).With(new Breathing()).As(out _moreImag),
            Icon("ui_check", 40f).Color(Ink.Gain).With(new Breathing()).As(out _checkImag))).As(out _finishButton).AddTo(Object);
        _animator = OpenAndClose(Object);
    }

    /// <summary>
    /// Only the mark is to be seen: the image stretched over the popup is clear.
    /// </summary>
    private static Piece Anywhere(Piece mark)
        => Layers(mark.On(Pin.Bottom, 732f, 92f)).With(new Image { Color = Color.Clear }).With(new CustomButton()).Cover().Hidden();
}
