/*
 * Shows the lab's current step as a wide button that opens the level popup. Build makes one text
 * for each entry of Lines, and OnBeforeShow fills them from the player's lab data and the step
 * table. The values are read only there, so the view must be shown again after the lab changes.
 */
using static Quarnel.Kit;

namespace View.Lobby;

/// <summary>The lab's desk: its step, and what that step is worth in battle.</summary>
[Template]
public class LabActiveNodeView : View
{
    /// <summary>The six values of a step, each with its sign.</summary>
    internal static readonly (string Icon, string Key)[] Lines =
    [
        ("ui_level", "allmutationleveltotal"),
        ("ui_merge", "activemutationnode"),
        ("ui_person", "mutationmax"),
        ("ui_mutation", "mutationabsorb"),
        ("ui_rift", "voidfactorreveal"),
        ("ui_lab", "labefficiency"),
    ];

    private Label _stepText = null!;
    private Gauge _toNextStep = null!;
    /// <summary>
    /// In the order of Lines, which OnBeforeShow relies on to pair label, key and value.
    /// </summary>
    private Label[] _lineTexts = [];

    protected override void Build()
    {
        Piece[] wells =
            [.. Lines.Select(static line => Well(Icon(line.Icon, 30f).Color(Ink.Second), Body().Named("Text").Grow()).Gap(12f))];
        _lineTexts = [.. wells.Select(static well => well.Object.GetNamed<Label>("Text"))];
        var desk = Plate(
            Row(
                Icon("ui_lab", 88f),
                Column(Title().As(out _stepText), Gauge("violet").As(out _toNextStep)).Gap(6f).Width(240f),
                Grid(460f, 52f, wells).Size(1404f, 116f)).Gap(28f)).Light(Ink.Rift);
        Rising(desk, "kit_focus_26", rise: 3f).Size(1836f, 164f).Named("button")
            .OnClick(() => GameSystem.Popup.GetOrSpawn<PopupLabLevel>()?.Show().Forget()).AsRoot(Object);
    }

    protected override Task OnBeforeShow()
    {
        var lab = GameSystem.UserData.Lab;
        var step = lab.LabStepInfoTable!;
        // Takes the first row with a higher threshold, so the table must be sorted by rising
        // MutationLevel. Null means that the last step is reached.
        var next = Table.LabStepInfo.Items.FirstOrDefault(row => row.MutationLevel > step.MutationLevel);
        _stepText.Text = LocalizationManager.L("step_format", step.Step);
        // Progress between two thresholds: with the step at 10, the next at 20 and a total of 14,
        // the gauge stands at 4 / 10 = 0.4. On the last step it is full.
        _toNextStep.Value = next == null ? 1f : (float)(lab.AllTotalLevel - step.MutationLevel) / (next.MutationLevel - step.MutationLevel);

        // Must follow the order of Lines. Zip pairs by position and stops at the shortest, so a
        // swapped entry gets the wrong caption and a missing one leaves its label unfilled.
        string[] values =
        [
            $"{lab.AllTotalLevel + 1}",
            $"{lab.AllEvolutionCount}",
            $"{step.MutationMax}",
            $"+{step.MutationAbsorbRate}%",
            Utility.ToRange(step.VoidFactorReveal[0], step.VoidFactorReveal[1], isAlwaysBoth: true, " ~ "),
            $"+{step.LabEfficiency}%",
        ];
        foreach (var (label, line, value) in _lineTexts.Zip(Lines, values))
            label.Text = $"{LocalizationManager.L(line.Key)} : {value.WrapHTMLColor("96ff1e")}";
        return base.OnBeforeShow();
    }
}
