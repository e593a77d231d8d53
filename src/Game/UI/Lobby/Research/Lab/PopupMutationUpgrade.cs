/*
 * Shows what the next level of a mutation brings and costs, and raises it on a click. OnBeforeShow
 * fills the view, text and price from the Argument, and LevelUp passes the click on to the lab
 * data and plays an effect. Nothing here closes the popup after a success;
 * PopupLabEvolution.Refresh finds it open and shows it again with new values.
 */
using static Quarnel.Kit;

namespace View.Lobby;

/// <summary>Raises a mutation by a level. It stays open: the tree behind it shows it again with the next one.</summary>
[Template]
public class PopupMutationUpgrade : CommonPopupView<PopupMutationUpgrade.Argument>
{
    private CustomButton _upgradeButton = null!;
    private InfoMainMutationView _infoMainMutationView = null!;
    private Label _descText = null!;
    private CommonFramePriceView _framePriceView = null!;

    /// <param name="ViewLevel">From 1, as is <paramref name="MaxViewLevel"/>.</param>
    public sealed record Argument(
        Table.Mutation MutationTable,
        Currency CostType,
        int CostCount,
        Currency CostSampleType,
        int CostSampleCount,
        int ViewLevel,
        int MaxViewLevel);

    /// <summary>
    /// Read by PopupLabEvolution.Refresh, which needs the mutation shown here to open the popup on
    /// it again.
    /// </summary>
    public Argument Data => CachedData;

    protected override void Build()
    {
        Rect.Stretch();
        Dim().OnClick(OnClickBackGround).AddTo(Object);
        Popup("troop_levelup", 900f,
            Child<InfoMainMutationView>().As(out _infoMainMutationView).Width(836f),
            Paragraph().As(out _descText),
            Buttons(
                Child<CommonFramePriceView>().As(out _framePriceView),
                GreenButton("troop_levelup").As(out _upgradeButton).AtLeast(240f)))
            .Closable(OnClickCloseButton).AddTo(Object);
    }

    protected override async Task OnBeforeShow(Argument arg)
    {
        var row = arg.MutationTable;
        // Level 9 of 10 can still be raised, 10 of 10 cannot.
        var hasNext = arg.ViewLevel < arg.MaxViewLevel;
        // Set before Show, so that the view already knows whether to add the gain when it is
        // filled.
        _infoMainMutationView.ShowUpgradeValue = hasNext;
        await _infoMainMutationView.Show(InfoMainMutationView.Describe(row, arg.ViewLevel) with { ViewNextLevel = arg.MaxViewLevel });
        _descText.Text = LocalizationManager.L($"mutation_{row.Type.Key()}_levelup_desc");
        var canPay = _framePriceView.Ask(arg.CostType, arg.CostCount, arg.CostSampleType, arg.CostSampleCount);
        // Money alone is not enough: at the highest level the button is not offered even if the
        // price could be paid.
        _upgradeButton.Offer(canPay && hasNext, () => LevelUp(row));
        await base.OnBeforeShow(arg);
    }

    private void LevelUp(Table.Mutation row)
    {
        if (IsClosing || GameSystem.Popup.Has<MutationUpgradeEffectView>() || GameSystem.Popup.SwallowsClick())
            return; // a second click
        // The level is raised first and the effect fetched afterwards. Without an effect the raise
        // still stands, and only the show is left out.
        if (!GameSystem.UserData.Lab.LevelUp(row.ID) || GameSystem.Popup.GetOrSpawn<MutationUpgradeEffectView>() is not { } effect)
            return;

        effect.SetSpecimen(row);
        effect.Show(row.Name).Forget();
    }
}
