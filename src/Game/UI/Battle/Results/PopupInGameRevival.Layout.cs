/*
 * Lays out the offer to revive: enemies on a dark backdrop, a countdown dial, and one button each
 * for an ad and for paying. Build keeps in fields what OnBeforeShow resets and OnUpdate drives,
 * such as the ring, the seconds and the skip hint. The order in which pieces are added matters,
 * because later ones lie in front and get the clicks first.
 */
using static Quarnel.Kit;

namespace View;

[Template]
public partial class PopupInGameRevival
{
    private Label _countTimeText = null!;
    private Image _timeRing = null!;
    private Label _costText = null!;
    private Image _costIcon = null!;
    private GameObject _tapSkipText = null!;
    private GameObject _backgroundCloseGo = null!;
    private CustomButton _revivalButton = null!;
    private CustomButton _advertisementButton = null!;

    protected override void Build()
    {
        Rect.Stretch();
        Backdrop(0.7f).AddTo(Object);
        Picture("kit_glow").Color(Ink.Danger.WithAlpha(0.5f)).Size(2300f, 1100f).On(Pin.Middle, 0f, 160f).AddTo(Object);
        Layers(Foe("drifter", 470f, -850f), Foe("driftergunner", 540f, 800f), Foe("drifterbrute", 680f, -590f), Foe("drifter", 560f, 560f))
            .With(new Mask { Fade = 200f }).Cover(0f, 300f, 0f, 160f).AddTo(Object);
        // Invisible, but its image gives the whole screen something to click. It is added before
        // the offer so that the two buttons stay above it. OnUpdate activates it late in the
        // countdown, and IsPopupClose reads that same active state.
        Empty().With(new Image { Color = Color.Clear }).As(out _backgroundCloseGo).Cover().OnClick(OnClickBackGround).AddTo(Object);

        var price = Price("item_crystal", out _costText);
        // Relies on Price putting its icon first among its children. OnBeforeShow swaps the sprite
        // for that of the actual cost item.
        _costIcon = price.Object.Children[0].Get<Image>()!;
        Column(
            DangerBanner(Title("revival_title")).AtLeast(640f),
            Layers(
                Picture("kit_dial").Color(Color.FromHex(0x0B0F0E)),
                Picture("kit_dial").Color(Ink.Caution).Filling(FillMode.Radial).As(out _timeRing),
                Number(120f).Outlined().Centred().As(out _countTimeText).Cover()).Size(260f),
            Plain("", 26f).With(new Localization { LocalKey = "revival_message" }).Centred(),
            Row(
                VioletButton(Icon("ui_ad", 34f), "free").Main().AtLeast(260f).As(out _advertisementButton).OnClick(OnClickAdvertisement),
                GreenButton("revival_pay", price).Main().AtLeast(340f).As(out _revivalButton).OnClick(OnClickPay)).Gap(24f))
            .Gap(36f).Across(LayoutAlign.Middle).With(new PopIn()).Named("Offer").On(Pin.Middle, 0f, 30f).AddTo(Object);
        Heading("revival_skip").Color(Ink.Second).With(new PopIn()).As(out _tapSkipText).On(Pin.Bottom, 0f, 110f).AddTo(Object);
        _animator = OpenAndClose(Object);
    }

    /// <summary>One of those who have broken through: little more than its eyes.</summary>
    private static Piece Foe(string model, float size, float across)
    {
        var foe = Quarnel.Kit.Figure(new Portrait(model, "idle_attack") { FramesPerPicture = 3 }).Size(size, size).At(Pin.Bottom, across, -40f);
        foe.Object.Get<RawImage>()!.Color = Color.FromHex(0x8C7480);
        foe.Object.Rect.LocalScale = new Vector3(across > 0f ? -1f : 1f, 1f, 1f);
        return foe;
    }
}
