/*
 * Keeps the archive's list and its info panel on the same module and handles the panel's two
 * buttons. Focus changes from the list, the tree popup and a claimed reward all pass through
 * SetFocusedView, which updates _focusedId and both views. The locked ids are worked out anew
 * before each show and shared by the list and the tree popup.
 */
using UserData;
using static Quarnel.Kit;

namespace View.Lobby;

/// <summary>Joins the archive's list to the module on its pedestal, and registers what was found.</summary>
public class PageArchiveSquadModule : View
{
    private SquadModuleContainerView _squadModuleContainerView = null!;
    private SquadModuleArchiveInfoView _squadModuleArchiveInfoView = null!;
    private SquadModuleType? _focusedId;
    private List<SquadModuleType> _lockedIds = [];

    private ArchiveSquadModuleController Archive => GameSystem.UserData.Archive.SquadModule;

    public static Piece Make()
    {
        // The page comes first, because its fields receive the child views and its methods serve
        // as their click handlers.
        var page = new PageArchiveSquadModule();
        var info = Child<SquadModuleArchiveInfoView>().As(out page._squadModuleArchiveInfoView);
        page._squadModuleArchiveInfoView.SetClickEvents(page.OnClickLookPath, page.OnClickGetReward);
        return ScreenBody(Layers(info).Grow(), Child<SquadModuleContainerView>().As(out page._squadModuleContainerView)).With(page);
    }

    public void OnClickArchiveItem(SquadModuleType? id) => SetFocusedView(id);

    /// <param name="id">Null when the list is empty.</param>
    public void SetFocusedView(SquadModuleType? id)
    {
        _focusedId = id;
        _squadModuleContainerView.SetFocus(id);
        _squadModuleArchiveInfoView.SetFocus(id);
    }

    public void OnClickLookPath()
    {
        // Does nothing while no module is focused. Moving to another root in the tree calls back
        // here, so the page follows along behind the popup.
        if (_focusedId is { } id)
            GameSystem.Popup.GetOrSpawn<PopupSquadModuleTree>()?.Show(new(id, _lockedIds, moved => SetFocusedView(moved))).Forget();
    }

    public void OnClickGetReward()
    {
        // Without a focused module, or when registering yields null, there is nothing to show and
        // the page stays as it is.
        if (_focusedId is not { } id || Archive.RegisterForReward(id) is not { } gains)
            return;

        // The callback holds the id that was registered, so the right module is unveiled even if
        // the focus has changed since.
        GameSystem.Reward.ShowRewardPopup(gains, () => Unveil(id)).Forget();
        _squadModuleContainerView.RefreshItems();
    }

    protected override async Task OnBeforeShow()
    {
        await base.OnBeforeShow();
        // Must precede the container's show, which is handed this list.
        _lockedIds = new ModuleReach(GameSystem.UserData).GetAllUnknownIds();
        // The panel is shown before the list, whose clicks write to it through OnClickArchiveItem.
        await _squadModuleArchiveInfoView.Show();
        await _squadModuleContainerView.Show(new SquadModuleContainerView.Arg(OnClickArchiveItem, _lockedIds));
    }

    private void Unveil(SquadModuleType id)
    {
        // Runs as a callback of the reward popup, when the page may be gone or hidden. Being alive
        // is tested first, since Object is only of use on a living page.
        if (!this.IsAlive() || !Object.IsActive)
            return; // all popups were closed at once
        // Focuses the module again so that the panel shows it as registered before the animation
        // plays.
        SetFocusedView(id);
        _squadModuleArchiveInfoView.PlayAnimUnlock().Forget();
    }
}
