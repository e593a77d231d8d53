/*
 * Builds and fills a troop's promotion tab: mission rows, a comparison of stats and a button.
 * Build creates the child views once and keeps them in fields, and OnBeforeShow fills them from
 * the troop in the argument. The button leads to OnElevateButton, which opens PopupTroopGradeUp
 * for the actual promotion.
 */
using static Quarnel.Kit;
using static Quarnel.LocalizationManager;

namespace View.Lobby;

/// <summary>The tab of a troop at its level cap: what it has to show for the next grade, and what that brings.</summary>
[Template]
public class BarracksTroopElevateView : View<CellBarrackTroop.Argument>
{
    /// <summary>
    /// Starts as three nulls. Build uses the array for its length and index alone and fills the
    /// slots through the out arguments.
    /// </summary>
    private readonly CommonMissionView[] _missionViews = new CommonMissionView[3];
    private Label _titleText = null!;
    private TroopStatsView _troopStatsView = null!;
    private CustomButton _elevateButton = null!;

    public void OnElevateButton()
    {
        // Tested at the click as well, against the cached troop; unfinished missions bring a toast
        // in place of the popup.
        if (CachedData.Owned.IsMissionSuccess)
            GameSystem.Popup.GetOrSpawn<PopupTroopGradeUp>()?.Show(CachedData.Owned).Forget();
        else
            GameSystem.Toast.Tell("toast_needmissioncomplete");
    }

    protected override void Build() =>
        Column(
            Heading().As(out _titleText),
            Column([.. _missionViews.Select((_, i) => Child<CommonMissionView>().As(out _missionViews[i], $"mission_{i + 1}"))]).Gap(6f),
            Divider(),
            Child<TroopStatsView>().As(out _troopStatsView),
            Filler(),
            Row(Filler(), GreenButton("troop_promote").Main().As(out _elevateButton).AtLeast(400f))).Gap(10f).AsRoot(Object);

    protected override async Task OnBeforeShow(CellBarrackTroop.Argument arg)
    {
        await base.OnBeforeShow(arg);
        var troop = arg.Owned;
        _titleText.Text = L("promotion_title", arg.TableDataTroop.Name, (int)troop.Grade + 1);
        // Runs over the views, not the missions: with two missions, views 0 and 1 are shown and
        // view 2 is hidden. A fourth mission would have no row.
        for (var i = 0; i < _missionViews.Length; i++)
            await (i < troop.MissionDataList.Count ? _missionViews[i].Show(troop.MissionDataList[i]) : _missionViews[i].Hide());
        await _troopStatsView.Show(TroopStatsView.Argument.OfPromotion(troop));
        _elevateButton.Offer(troop.IsMissionSuccess, OnElevateButton);
    }
}
