/*
 * Lists the figures of the current lab step in a plain popup. Build makes one row for each entry
 * of LabActiveNodeView.Lines, and OnBeforeShow fills those rows by position.
 */
using static Quarnel.Kit;

namespace View.Lobby;

/// <summary>The values of the lab's step, one below the other.</summary>
[Template]
public class PopupLabLevel : CommonPopupView
{
    private Label _stepText = null!;
    private StatRow[] _rows = [];

    protected override void Build()
    {
        Piece[] rows = [.. LabActiveNodeView.Lines.Select(static line => Stat(line.Key).Height(52f))];
        _rows = [.. rows.Select(static row => row.Object.Get<StatRow>()!)];
        Rect.Stretch();
        Dim().OnClick(OnClickBackGround).AddTo(Object);
        Popup(out _stepText, 720f, Column(rows).Gap(8f))
            .Closable(OnClickCloseButton).AddTo(Object);
    }

    protected override async Task OnBeforeShow()
    {
        await base.OnBeforeShow();
        var lab = GameSystem.UserData.Lab;
        // There must be a current step, as its values are read without a test for null.
        var step = lab.LabStepInfoTable!;
        // Each value goes with the row at the same place, so this order must follow
        // LabActiveNodeView.Lines. Each pair names the text format that turns its value into
        // words.
        _stepText.Text = LocalizationManager.L("labstep", step.Step);
        (string Format, object Value)[] values =
        [
            ("some", lab.AllTotalLevel + 1),
            ("some", lab.AllEvolutionCount),
            ("some", step.MutationMax),
            ("percent", step.MutationAbsorbRate),
            ("some", Utility.ToRange(step.VoidFactorReveal[0], step.VoidFactorReveal[1], isAlwaysBoth: true, "~")),
            ("percent", $"+{step.LabEfficiency}"),
        ];
        // Zip ends with the shorter side: a line added to only one of the two lists is dropped or
        // left unfilled without an error.
        foreach (var (row, (format, value)) in _rows.Zip(values))
            row.Show(LocalizationManager.L(format, value));
    }
}
