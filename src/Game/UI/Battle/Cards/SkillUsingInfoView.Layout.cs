/*
 * Builds the overlay of bullet time and fills the fields that the other half of the class writes
 * to. Two layers are added to the view: the vignette first, then the texts over it.
 */
using Quarnel.Engine.Animation;
using static Quarnel.Kit;

namespace View;

[Template]
public partial class SkillUsingInfoView
{
    private Animator _animator = null!;
    private Label _skillNameText = null!;
    private Label _skillDescriptionText = null!;
    private Label _usageGuideText = null!;
    private Image _fadeImage = null!;
    private GameObject _goSkillInfoView = null!;
    private Image _imgWeaponIcon = null!;

    protected override void Build()
    {
        Rect.Stretch();

        // Clear in the middle, where the aim and its targets must stay bright. The world dims itself around them.
        Picture("kit_vignette").Color(Color.White.WithAlpha(0f)).As(out _fadeImage).Cover().AddTo(Object);
        // The card with icon, name and description is a piece of its own, so that RefreshMoveView
        // can hide it while the usage guide stays visible.
        var info = Cell(
            Row(
                Layers(Picture("kit_backing_ready"), Icon(60f).As(out _imgWeaponIcon).On(Pin.Middle)).Size(84f),
                Column(Headline().As(out _skillNameText), Paragraph().As(out _skillDescriptionText)).Gap(0f).Grow().Shrinking()).Gap(18f))
            .Padding(14f, 12f, 28f, 14f).Width(820f).Light(Ink.Gain).As(out _goSkillInfoView).At(Pin.Top, 0f, -22f);
        var texts = Layers(info, Headline().Outlined().Centred().As(out _usageGuideText).On(Pin.Bottom, 0f, 272f)).Named("Texts");
        // Only the texts open and close with the animator; the vignette is faded separately by
        // Fade.
        _animator = OpenAndClose(texts.Object);
        // The texts take no pointer, so they do not keep clicks and drags from what lies beneath
        // them.
        Layers(texts).Untouchable().Cover().AddTo(Object);
    }
}
