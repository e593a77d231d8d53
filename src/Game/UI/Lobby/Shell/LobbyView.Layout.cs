/*
 * Lays out the lobby: the map's root and two dusk pictures, then the middle, top and bottom roots
 * that hold the controls. Build fills the fields through As(out ...), and the rest of the class
 * uses them without null checks, so it has to run first. The three control roots are the units
 * that Show and Hide slide, while the map's root stays where it is.
 */
using static Quarnel.Kit;

namespace View.Lobby;

[Template]
public partial class LobbyView
{
    private const float TopHeight = 140f;
    private const float BottomHeight = 150f;

    private Image _imgBgPanel = null!;
    private Image _imgPopupPanel = null!;
    private ElementRect _worldViewRoot = null!;
    private ElementRect _topRoot = null!;
    private ElementRect _bottomRoot = null!;
    private ElementRect _middleRoot = null!;
    private BottomMenuView _bottomMenuView = null!;
    private CurrencyMenuView _currencyMenuView = null!;
    private StrategicTargetPreView _strategicTargetPreView = null!;
    private ProfileInfoView _profileInfoView = null!;

    protected override void Build()
    {
        Rect.Stretch();
        Empty().As(out _worldViewRoot).Cover().AddTo(Object);
        // The inset leaves a strip of 150 + 40 = 190 units, a little more than the bottom bar.
        // Show makes this picture visible and Hide swaps it for the full one below.
        Picture("kit_dusk").As(out _imgBgPanel).Cover(0f, ScreenSpace.Height - BottomHeight - 40f, 0f, 0f).AddTo(Object);
        Picture("kit_dusk").As(out _imgPopupPanel).Cover().AddTo(Object);
        Layers(Column(Child<StrategicTargetPreView>().As(out _strategicTargetPreView), WideFeatures(), SmallFeatures())
                .Width(FeatureWidth).At(Pin.TopRight, -28f, -112f))
            .As(out _middleRoot).Cover().AddTo(Object);
        // The order of the arguments matters: the currency menu must be stored in its field before
        // the settings button binds OnClickSettings to it.
        Layers(
                Child<ProfileInfoView>().As(out _profileInfoView).At(Pin.TopLeft, 28f, -24f),
                Row(
                    Child<CurrencyMenuView>().As(out _currencyMenuView),
                    PlateButton(Icon("ui_settings")).Hint("settings").Named("Settings").OnClick(_currencyMenuView.OnClickSettings))
                    .At(Pin.TopRight, -28f, -24f))
            .As(out _topRoot).Size(ScreenSpace.Width, TopHeight).At(Pin.Top).AddTo(Object);
        Layers(Child<BottomMenuView>().As(out _bottomMenuView).Cover())
            .As(out _bottomRoot).Size(ScreenSpace.Width, BottomHeight).At(Pin.Bottom).AddTo(Object);
    }
}
