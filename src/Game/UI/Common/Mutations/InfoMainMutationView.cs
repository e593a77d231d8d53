/*
 * Shows a mutation as a whole in the panel inherited from InfoMutationView, with an added row for
 * its level, the next level, cooldown and base level. The base OnBeforeShow sets up the panel and
 * calls RefreshInfo, overridden here to write the mutation's own name, description and icon
 * instead of a node's. The added row is filled after that.
 */
using static Quarnel.Kit;

namespace View;

/// <summary>A mutation itself: what it does at a level, and a look at the next one.</summary>
[Template]
public class InfoMainMutationView : InfoMutationView
{
    private Label _mutationCoolTime = null!;
    private Label _userLevelText = null!;
    private Label _nowLevelText = null!;
    private Label _nextLevelText = null!;
    private GameObject _arrowGo = null!;

    /// <summary>For layouts: the description tells the next level's values too.</summary>
    public bool ShowUpgradeValue { get; set; }

    /// <summary>A grown mutation at that level, counted from 1.</summary>
    public static Argument Describe(Table.Mutation row, int viewLevel)
        => new() { State = State.Active, MutationGroupType = row.Type, MutationTable = row, ViewLevel = viewLevel };

    public override Task RefreshInfo()
    {
        var row = CachedData.MutationTable;
        (_mutationNameText.Text, _mutationNameText.Color) = (row.Name, row.TypeColor);
        // ViewLevel 3 asks for level 2. A ViewLevel of 0 would give -1 and is held at 0, so the
        // first level is described.
        var level = Math.Max(0, CachedData.ViewLevel - 1); // shown from 1, stored from 0
        // ShowUpgradeValue is read here, so a change to it shows only after the next Show or
        // RefreshInfo.
        _mutationStatText_1.Text = row.GetDesc(level, ShowUpgradeValue, row.TypeColor) ?? "";
        return _iconMutationView.Show(new IconMutationView.Argument(row.IconName, row.IconFrameName));
    }

    protected override void Build()
        => BuildPanel(
            148f,
            Headline().As(out _mutationNameText),
            Row(
                Number(26f).As(out _nowLevelText),
                Arrows().As(out _arrowGo),
                Number(26f).As(out _nextLevelText),
                Note().As(out _mutationCoolTime),
                Filler(),
                Note().As(out _userLevelText)).Padding(0f, 8f, 0f, 0f));

    protected override async Task OnBeforeShow(Argument arg)
    {
        await base.OnBeforeShow(arg);
        var row = arg.MutationTable;
        _mutationCoolTime.Text = LocalizationManager.L("colltime", row.CoolTime);
        _userLevelText.Text = $"{LocalizationManager.L("improvebaselevel")} lv{row.Level + 1}";

        // With a highest level of 5, ViewLevel 3 shows "lv3", the arrow and "lv4"; 5 shows "lv5"
        // alone, and 0 hides all three.
        var hasNext = arg.ViewLevel >= 1 && arg.ViewLevel < arg.ViewNextLevel;
        _arrowGo.SetActive(hasNext);
        _nowLevelText.SetTextOrHide(arg.ViewLevel > 0 ? $"lv{arg.ViewLevel}" : null);
        _nextLevelText.SetTextOrHide(hasNext ? $"lv{arg.ViewLevel + 1}" : null);
        _nowLevelText.Color = _nextLevelText.Color = hasNext ? Ink.Gain : row.TypeColor;
    }
}
