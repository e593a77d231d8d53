/*
 * Shows one technology of a workshop step and offers to learn it at the step's price. Build
 * creates the widgets and stores them in the fields; OnBeforeShow then fills them from the tables
 * and from the record in the argument. The buy button leads to Learn, which passes the purchase to
 * the workshop's controller and closes the popup only if that succeeds.
 */
using UserData;
using static Quarnel.Kit;

namespace View.Lobby;

/// <summary>Tells what a technology does, and learns it.</summary>
[Template]
public class PopupTechInfo : CommonPopupView<PopupTechInfo.Argument>
{
    private CommonFramePriceView _framePriceView = null!;
    private CellTech _cellTech = null!;
    private Label _nameText = null!;
    private Label _gradeText = null!;
    private Label _statText = null!;
    private Label _descText = null!;
    private GameObject _hasTechGo = null!;
    private CustomButton _buyButton = null!;

    /// <summary>
    /// The record is required, so only a step that has one can open this popup; CellWorkshop checks
    /// that before it calls Show.
    /// </summary>
    public sealed record Argument(WorkshopData WorkshopData, Technology Technology);

    public CustomButton BuyButton => _buyButton;

    protected override void Build()
    {
        Rect.Stretch();
        Dim().OnClick(OnClickBackGround).AddTo(Object);
        Popup(out _nameText, 860f,
            Row(
                CellTech.Make(176f).As(out _cellTech).Pinned(Stamp("tech_learned").As(out _hasTechGo).On(Pin.Bottom, -24f)),
                Column(
                    Heading().As(out _gradeText),
                    Well(Heading().Color(Ink.Gain).Wrapped().As(out _statText).Grow()).Padding(18f, 14f),
                    Paragraph().As(out _descText)).Grow().Shrinking()).Gap(28f),
            Buttons(
                Child<CommonFramePriceView>().As(out _framePriceView),
                GreenButton("tech_learn").As(out _buyButton).AtLeast(240f)))
            .Closable(OnClickCloseButton).AddTo(Object);
    }

    protected override Task OnBeforeShow(Argument arg)
    {
        var row = Table.WorkshopTechnologies.ItemMap[arg.Technology];
        var step = Table.Workshop.ItemMap[arg.WorkshopData.Step];
        var isLearned = arg.WorkshopData.IsLearnTech(arg.Technology);
        _cellTech.Initialize(new CellTech.Argument(arg.Technology, isLearned));
        _nameText.Text = LocalizationManager.L(row.NameKey);
        _gradeText.Text = LocalizationManager.L(row.Grade.Key());
        _gradeText.SetColors(Config.ConfigAsset.Instance.GradeGradient[row.Grade]);
        _statText.Text = row.GetStat(1);
        _descText.Text = LocalizationManager.L(row.DescKey);
        _hasTechGo.SetActive(isLearned);
        // Cost and currencies come from the step's row, not the technology's, so all technologies
        // of a step cost the same. Ask's result goes straight into Offer along with the click
        // handler.
        _buyButton.Offer(_framePriceView.Ask(step.CostType, step.Cost, step.CostType_2, step.Cost_2), () => Learn(step, arg.Technology));
        _buyButton.Object.SetActive(!isLearned);
        if (isLearned || arg.WorkshopData.IsRewardReceived)
            _framePriceView.Object.SetActive(false);
        return base.OnBeforeShow(arg);
    }

    private void Learn(Table.Workshop step, Technology technology)
    {
        // IsClosing is tested first, so a second click while the popup goes away never reaches
        // LearnTech. If LearnTech returns false, the popup stays open.
        if (!IsClosing && GameSystem.UserData.Workshop.LearnTech(step, technology))
            OnClose();
    }
}
