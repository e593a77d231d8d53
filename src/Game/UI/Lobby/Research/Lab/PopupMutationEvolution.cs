/*
 * Asks for the price of one new node and starts its growth. The popup shows the mutation above and
 * the node below, with the time in minutes between them. Build makes two target views, and
 * OnBeforeShow picks one of them by IsUltimit. All it shows comes in the Argument, which
 * PopupLabEvolution fills from the chosen step; the click goes through Evolve to the lab data.
 */
using static Quarnel.Kit;

namespace View.Lobby;

/// <summary>Begins to grow one node of a mutation.</summary>
[Template]
public class PopupMutationEvolution : CommonPopupView<PopupMutationEvolution.Argument>
{
    private CustomButton _evolutionButton = null!;
    private InfoMainMutationView _infoMainMutationView = null!;
    private InfoMutationView _infoMutationViewTarget_small = null!;
    private InfoMutationView _infoMutationViewTarget_large = null!;
    private CommonFramePriceView _framePriceView = null!;
    private Label _timeText = null!;

    /// <param name="ViewLevel">From 1.</param>
    public sealed record Argument(
        Table.Mutation MutationTable,
        MutationSubType MutationSubType,
        Currency CostSampleType,
        int CostSampleCount,
        int LabTimeM,
        int ViewLevel,
        bool IsUltimit);

    protected override void Build()
    {
        Rect.Stretch();
        Dim().OnClick(OnClickBackGround).AddTo(Object);
        Popup("mutation_evolve", 900f,
            Child<InfoMainMutationView>().As(out _infoMainMutationView).Width(836f),
            Row(Icon("ui_down", 48f).Color(Ink.Rift), Icon("ui_clock", 30f), Number(26f).As(out _timeText)).Gather(LayoutAlign.Middle),
            Child<InfoMutationView>().As(out _infoMutationViewTarget_small).Width(836f),
            InfoMutationView.Make(148f).As(out _infoMutationViewTarget_large).Width(836f),
            Buttons(
                Child<CommonFramePriceView>().As(out _framePriceView),
                GreenButton("mutation_evolve").As(out _evolutionButton).AtLeast(240f)))
            .Closable(OnClickCloseButton).AddTo(Object);
    }

    protected override async Task OnBeforeShow(Argument arg)
    {
        await base.OnBeforeShow(arg);
        _timeText.Text = LocalizationManager.L("minute_format", arg.LabTimeM);
        await _infoMainMutationView.Show(InfoMainMutationView.Describe(arg.MutationTable, arg.ViewLevel));
        // Both are hidden first, since the popup may have been shown before with the other kind of
        // node and would then display two targets.
        await _infoMutationViewTarget_small.Hide();
        await _infoMutationViewTarget_large.Hide();
        var target = arg.IsUltimit ? _infoMutationViewTarget_large : _infoMutationViewTarget_small;
        // The target reuses the description of the whole mutation at view level 0 and exchanges
        // only the subtype, which makes it stand for the node.
        await target.Show(InfoMainMutationView.Describe(arg.MutationTable, viewLevel: 0) with { MutationSubType = arg.MutationSubType });
        // Ask fills in the price and also answers whether the button may be offered.
        _evolutionButton.Offer(_framePriceView.Ask(arg.CostSampleType, arg.CostSampleCount), () => Evolve(arg.MutationSubType));
    }

    private void Evolve(MutationSubType subType)
    {
        // A second click during closing must not start anything. If Evolution refuses, the popup
        // stays open.
        if (!IsClosing && GameSystem.UserData.Lab.Evolution(subType))
            OnClose();
    }
}
