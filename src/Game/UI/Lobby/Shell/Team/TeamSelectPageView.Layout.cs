/*
 * Builds the page once: background, squad on the left, head bar, the choice on the right and a
 * curtain over the whole screen. The fields filled here are what the other part of the class
 * writes to on each show. The animator has two clips, both posed by PoseFinish: "Choosing" puts
 * everything back to the start, and "Finish" plays the squad setting out.
 */
using Quarnel.Engine.Animation;
using static Quarnel.Kit;

namespace View.Lobby;

[Template]
public partial class TeamSelectPageView
{
    private const float FinishSeconds = 1.1f;

    /// <summary>From the squad's place beside the candidates to the middle of the screen.</summary>
    private const float StepToMiddle = 372f;

    private Animator _animation = null!;
    private Image _background = null!;
    /// <summary>
    /// Serves two ends: clear, it catches clicks that came too early; during "Finish" it darkens
    /// the screen.
    /// </summary>
    private Image _curtain = null!;
    private ElementGroup _choice = null!;
    private ElementRect _squad = null!;
    private SelectedTeamView _selectedTeamView = null!;
    private CandidateTeamSelectView _candidateTeamSelectView = null!;
    private CurrencyMenuView _currencyMenuView = null!;
    private CustomButton _backButton = null!;
    private CustomButton _rerollButton = null!;
    private CustomButton _confirmButton = null!;
    private Label _destination = null!;
    private Label _confirmText = null!;
    private Label _rerollCount = null!;
    private Label _freeReroll = null!;
    private Label _allSelectedDesc = null!;
    private GameObject _adsReroll = null!;
    private GameObject _checkGroup = null!;
    private PriceTag _rerollCost = null!;
    private PriceTag _cost = null!;

    protected override void Build()
    {
        Rect.Stretch();
        var title = TitleTag();
        _destination = title.Object.GetInChildren<Label>(includeInactive: true)!;
        Layers(
            Empty().With(new Image { Color = Color.FromHex(0x454B4C) }).As(out _background),
            Picture("kit_vignette").Color(Color.White.WithAlpha(0.5f)),
            Layers(Child<SelectedTeamView>().As(out _selectedTeamView).Box(28f, 124f, 1120f, 920f)).As(out _squad).Cover(),
            ScreenHead(
                PlateButton(Icon("ui_back")).Hint("info_close").As(out _backButton),
                title,
                Filler(),
                Child<CurrencyMenuView>().As(out _currencyMenuView)),
            Choice().Box(1180f, 124f, 712f, 920f),
            Empty().With(new Image { Color = Color.Clear }).As(out _curtain).Hidden())
            .With(new PopIn { From = 1f }).Cover().Named("Screen").AddTo(Object);
        // "Choosing" has no length and poses share 0, which undoes whatever "Finish" has moved or
        // faded.
        _animation = Object.Add(new Animator()).Add("Choosing", 0f, _ => PoseFinish(0f)).Add("Finish", FinishSeconds, PoseFinish);
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        _currencyMenuView.Show(new CurrencyMenuView.Data(CurrencyMenuView.Usual)).Forget();
    }

    /// <summary>
    /// The candidates and the "AllSelected" plate share this column, and the page shows one or the
    /// other. The reroll button carries the parts for free, ad and paid rolls together; ShowReroll
    /// picks the fitting ones.
    /// </summary>
    private Piece Choice() => Column(
        Filler(),
        Child<CandidateTeamSelectView>().As(out _candidateTeamSelectView),
        Plate(Headline().Centred().Wrapped().As(out _allSelectedDesc)).Padding(40f).Named("AllSelected"),
        SteelButton(
            Icon("ui_reroll", 32f),
            Heading().As(out _rerollCount),
            Heading().Color(Ink.Gain).As(out _freeReroll),
            Icon("ui_ad", 36f).Color(Ink.Rift).As(out _adsReroll),
            PriceTag.Make(out _rerollCost)).Height(62f).As(out _rerollButton),
        Filler(),
        GreenButton(Icon("ui_check", 34f).Color(Ink.Dark).As(out _checkGroup), Heading().As(out _confirmText), PriceTag.Make(out _cost))
            .Main().As(out _confirmButton)).Gap(20f).As(out _choice);

    /// <summary>
    /// Poses the page for a share of the clip from 0 to 1. The choice has faded by 0.2, the squad
    /// arrives at 0.5, and the curtain darkens from 0.75 to full black at 1; at 0.875 it is half
    /// black.
    /// </summary>
    private void PoseFinish(float share)
    {
        _choice.Alpha = 1f - Math.Min(share * 5f, 1f);
        // The squad's box runs from 28 to 1148, so its middle is at 588; 372 more brings it to
        // 960, the middle of a width of 1920.
        _squad.AnchoredPosition = new Vector2(StepToMiddle * Ease.OutCubic.Apply(Math.Min(share * 2f, 1f)), 0f);
        _curtain.Color = Color.Black.WithAlpha(Math.Max((share * 4f) - 3f, 0f));
    }
}
