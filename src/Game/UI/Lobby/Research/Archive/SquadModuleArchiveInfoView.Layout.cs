/*
 * Lays out the view of one module: a stand, a large icon, and a plate that holds both the
 * registration offer and the description lines. Build creates the elements once and keeps the ones
 * that change in fields, which the other half of the class fills, shows and hides. It also gives
 * the animators their states under the name constants, and the other half plays them by the same
 * constants. Nothing here picks a module or a state, so Build has to run before any focus is set.
 */
using Quarnel.Engine.Animation;
using static Quarnel.Kit;

namespace View.Lobby;

[Template]
public partial class SquadModuleArchiveInfoView
{
    private const string IconOpens = "SquadModuleArchiveFocusIconView_Open";
    private const string ButtonWaits = "BtnRegister_Avaliable";
    private const string ButtonRests = "BtnRegister_Idle";
    private const string TextRests = "StateCompleteRegister_Idle";
    private const string TextOpens = "StateCompleteRegister_Open";
    private const string LineWaits = "EffectStatIdle";
    private const string LineLightsUp = "EffectStatUnlock";
    /// <summary>
    /// BuildLines makes this many labels and one flash animator for each, whatever the module, so
    /// _txtList and _animList match index by index.
    /// </summary>
    private const int MostLines = 5;

    private GameObject _exhibit = null!;
    private SquadModuleIconView _focusedIconView = null!;
    private Animator _animFocusedIcon = null!;
    private GameObject _goStateBeforeRegister = null!;
    private GameObject _goStateCompleteRegister = null!;
    private GameObject _goRegisterFill = null!;
    private Label _txtRegisterRewardAmount = null!;
    private Label _txtRegisterDesc = null!;
    private Image _imgRewardBtnFrame = null!;
    private Animator _animatorDesction = null!;
    private Animator _animatorRewardBtn = null!;
    private CustomButton _btnReward = null!;
    private CustomButton _btnLookPath = null!;
    private Label[] _txtList = [];
    private Animator[] _animList = [];

    protected override void Build()
    {
        var icon = SquadModuleIconView.MakeLarge().As(out _focusedIconView).Untouchable().At(Pin.Top, 0f, -14f);
        _animFocusedIcon = icon.Object.Add(new Animator()).Add(IconOpens, 0.25f, Opening(icon.Object, from: 0.85f));
        var panel = Plate(
            BuildOffer().Grow(),
            BuildLines().Grow(),
            Buttons(
                SteelButton(Icon("ui_route", 32f), "archive_look_path").Height(64f).As(out _btnLookPath),
                Filler(),
                GreenButton("archive_register").Main().Height(64f).AtLeast(260f).As(out _btnReward)));
        Layers(
            Rooms.Stand(560f, 660f).At(Pin.Top, 0f, 112f),
            Layers(icon, panel.Size(746f, 356f).At(Pin.Bottom)).As(out _exhibit)).Size(746f, 932f).AsRoot(Object);
    }

    /// <summary>
    /// Returns a step function for an animator state. Fade and growth share one eased value: with
    /// from at 0.85 and share at 0.5, OutCubic gives 0.875, so alpha is 0.875 and the scale about
    /// 0.98.
    /// </summary>
    private static Action<float> Opening(GameObject element, float from)
    {
        var group = element.GetOrAdd<ElementGroup>();
        return share =>
        {
            group.Alpha = Ease.OutCubic.Apply(share);
            element.Rect.LocalScale = new Vector3(float.Lerp(from, 1f, group.Alpha));
        };
    }

    private static Animator AddFlash(Piece text)
    {
        var flash = Picture("kit_glow").Color(Ink.Gain).Cover(-40f, -20f, -40f, -20f).Named(LineLightsUp).AddTo(text.Object).Object;
        var (group, light) = (text.Object.GetOrAdd<ElementGroup>(), flash.Get<Image>()!);
        // The text reaches full alpha after a quarter of the half second, while the glow fades
        // over all of it. At share 1 the text is opaque and the glow gone, so the end of this
        // state doubles as the resting look.
        return flash.Add(new Animator())
            .Add(LineWaits, 0f, _ => group.Alpha = 0f)
            .Add(LineLightsUp, 0.5f, share => (group.Alpha, light.Alpha) = (Math.Min(1f, share * 4f), 1f - share));
    }

    private Piece BuildOffer()
    {
        var prize = Layers(
            Picture("kit_glow").Color(Ink.Crystal).As(out _goRegisterFill).Cover(-50f),
            Icon(140f).As(out _imgRewardBtnFrame),
            SlotIcon("item_crystal_big", 140f),
            Count(slot: 176f).As(out _txtRegisterRewardAmount)).Size(140f);
        var rect = prize.Object.Rect;
        // The cosine makes the loop seamless: the scale is 1.00 at share 0, 1.04 at 0.5 and 1.00
        // again at 1.
        _animatorRewardBtn = prize.Object.Add(new Animator())
            .Add(ButtonRests, 0f, _ => rect.LocalScale = Vector3.One)
            .Add(ButtonWaits, 1.2f, share => rect.LocalScale = new Vector3(1.02f - (0.02f * MathF.Cos(share * MathF.Tau))), isLoop: true);
        return Well(prize, Heading().Wrapped().As(out _txtRegisterDesc).Grow()).Gap(28f).Padding(36f, 0f).As(out _goStateBeforeRegister);
    }

    private Piece BuildLines()
    {
        Piece[] lines =
            [.. Enumerable.Range(1, MostLines).Select(static n => Plain("", 24f).Wrapped().Named(n == 1 ? "TxtDesc" : $"TxtDesc{n}"))];
        _txtList = [.. lines.Select(static line => line.Object.Get<Label>()!)];
        _animList = [.. lines.Select(AddFlash)];
        var well = Well(Column(lines).Gap(6f).Grow().Shrinking()).Padding(24f, 8f).As(out _goStateCompleteRegister);
        var open = Opening(well.Object, from: 0.94f);
        // The resting state has no length and applies the last step of the opening, so playing it
        // also restores full alpha and size after an opening that was cut short.
        _animatorDesction = well.Object.Add(new Animator()).Add(TextRests, 0f, _ => open(1f)).Add(TextOpens, 0.2f, open);
        return well;
    }
}
