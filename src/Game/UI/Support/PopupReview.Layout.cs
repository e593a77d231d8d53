/*
 * Builds five stars under an invisible slider that reports to OnChangeRatingSlider. Each star is a
 * faded picture with a coloured one on top, and SetStarts shows the rating through the fill of the
 * coloured one.
 */
using static Quarnel.Kit;

namespace View;

[Template]
public partial class PopupReview
{
    private const float StarSize = 88f;

    private readonly Image[] _imgStars = new Image[5];

    private Slider _ratingSlider = null!;

    protected override void Build()
    {
        // The slider has no look of its own: it lies over the stars, so that they can be clicked or swept over.
        var stars = Row().Gap(0f).With(new Image { Color = Color.Clear }).As(out _ratingSlider);
        (_ratingSlider.Max, _ratingSlider.ValueChanged) = (_imgStars.Length, OnChangeRatingSlider);
        for (var i = 0; i < _imgStars.Length; i++)
        {
            Layers(
                Icon("ui_star", StarSize).Color(Ink.Disabled).Faded(0.5f).On(Pin.Middle),
                Icon("ui_star", StarSize).Color(Ink.Caution).As(out Image star).On(Pin.Middle)).Size(StarSize + 16f).AddTo(stars.Object);
            // SetStarts writes FillAmount, which cuts the coloured star along this direction. The
            // place in the array matters too: index 0 is the star for a rating of 1.
            star.FillMode = FillMode.Horizontal;
            _imgStars[i] = star;
        }

        Rect.Stretch();
        Dim().OnClick(OnClickBackGround).AddTo(Object);
        Popup("review_title", 720f,
            Paragraph("review_desc").Color(Ink.Bone).Centred(),
            Row(stars).Gather(LayoutAlign.Middle).Padding(0f, 12f),
            Buttons(
                SteelButton("feedback_notnow").OnClick(OnClickCloseButton).AtLeast(190f),
                GreenButton("review_send").OnClick(OnClickSend).AtLeast(190f))).AddTo(Object);
    }
}
