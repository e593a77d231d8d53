/*
 * Turns the list of slots into buttons and into the state of the places on the land below. Refresh
 * hands each button its slot, missions and position, then updates the markers and sites. A click
 * comes back as a slot index and leads to the speed-up popup, a toast or the region's popup. The
 * scenery is an object of its own, made at the first OnEnable, then switched and destroyed along
 * with this view.
 */
using Helper.Mission;
using UserData;

namespace View.Lobby;

/// <summary>The map of the world that the player is in. It covers the whole canvas and brings its own ground.</summary>
public partial class WorldView : View<List<HotSpotData>>
{
    /// <summary>
    /// Buttons are filled by position but clicks look slots up by Slot.Index, so each slot must
    /// stand in the list at its own index.
    /// </summary>
    private List<HotSpotData> _hotSpots = [];
    private WorldScenery? _scenery;

    private UserDataSystem Records => GameSystem.UserData;

    public void Refresh(List<HotSpotData> hotSpots)
    {
        _hotSpots = hotSpots;
        _title.Text = LocalizationManager.L(Records.DefenseWorld.DefenseWorldNameKey);
        // The main slot is left out. False sorts before true, so open regions come before resting
        // ones, then those not yet won, then the lowest region index: an open, unwon region 5 goes
        // before an open, won region 2, but a won open one still goes before one that rests.
        var frontier = hotSpots.Skip(1).MinBy(slot => (slot.IsLock, Records.Raid.IsClearRegion(slot.RegionIndex), slot.RegionIndex));
        foreach (var (i, button) in _enterRegionButtons.Index())
        {
            var slot = hotSpots[i];
            button.Show((slot, GetHintBoxStrategicTargets(slot.Index))).Forget();
            button.SetClickEvent(OnClickEnterRegionButton);
            button.SetFrontier(slot == frontier);
            // The place follows the region, not the slot, so a button moves when its slot gets
            // another region.
            button.StandAbove(_plan.GetPlaceOnCanvas(slot.RegionIndex));
        }
        // Must follow the loop, as showing a button hides its markers.
        ShowHintBoxStrategicTargets();
        ShowSites();
    }

    /// <summary>
    /// The rest is checked before the main region's lock, so a resting main region offers the
    /// speed-up and not the toast.
    /// </summary>
    public void OnClickEnterRegionButton(int index)
    {
        if (_hotSpots[index].IsLock)
            EnterRegionButton.OfferSpeedUp(_hotSpots[index]);
        else if (index == Table.DefenseWorlds.MainWorldIndex && !Records.InventorySystem.Unlock.IsUnlock(Unlock.MainWorld))
            GameSystem.Toast.SetToastMessage(LocalizationManager.L("mainworld_unlock"));
        else
            ShowPopupRegionSelection(index);
    }

    public void ShowPopupRegionSelection(int index)
    {
        if (GameSystem.Popup.Has<PopupRegionSelection>() || !Records.IsRegionKnown(Records.DefenseWorld.GetIndexToInGameInfo(index)))
            return; // a second click, or a damaged file

        var popup = GameSystem.Popup.Spawn<PopupRegionSelection>()!;
        popup.Show(PopupRegionSelection.Argument.Of(Records.DefenseWorld, index, GetHintBoxStrategicTargets(index))).Forget();
        var entry = GameSystem.EnterInGame.Defense;
        popup.SetExplorationClickEvent(() => entry.EnterInGame(index, TryInGameType.Exploration));
        popup.SetRaidClickEvent(() => entry.EnterInGame(index, TryInGameType.Raid));
        popup.SetRaidAdsClickEvent(() => entry.EnterInGame(index, TryInGameType.RaidAds));
    }

    /// <summary>The open missions of the strategic target that a battle there can advance.</summary>
    public int[] GetHintBoxStrategicTargets(int index)
    {
        int[] missions = []; // and none where its files are damaged: the map opens all the same
        Guard.Run(() => missions = MissionHelper.GetHintBoxStrategicTargets(
            index == Table.DefenseWorlds.MainWorldIndex,
            Array.FindAll(Records.StrategicTarget.GetAllMissionData(), static mission => !mission.IsMissionSuccess),
            Records.DefenseWorld.DefenseWorldTable!,
            Records.DefenseWorld.GetIndexToInGameInfo(index)));
        return missions;
    }

    public void ShowHintBoxStrategicTargets() => Array.ForEach(_enterRegionButtons, static button => button.ShowHintBoxStrategicTargets());

    /// <summary>
    /// Hides the markers only; the highlighted backgrounds stay as they are.
    /// </summary>
    public void HideHintBoxStrategicTargets() => Array.ForEach(_enterRegionButtons, static button => button.HideHintBoxStrategicTargets());

    protected override async Task OnBeforeShow(List<HotSpotData> arg)
    {
        await base.OnBeforeShow(arg);
        Refresh(arg);
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        // Needs the plan from Build. Later calls reuse the same scenery and only switch it on.
        _scenery ??= new GameObject("Scenery", Portrait.WorldAbove(Object)).Add(new WorldScenery(_plan));
        _scenery.Object.SetActive(true);
        // Wins and unlocks may have changed while the view was off.
        ShowSites();
    }

    protected override void OnDisable()
    {
        if (_scenery.IsAlive())
            _scenery.Object.SetActive(false);
        base.OnDisable();
    }

    protected override void OnDestroy()
    {
        if (_scenery.IsAlive())
            _scenery.Object.Destroy();
        base.OnDestroy();
    }

    private void ShowSites()
    {
        // Before the first OnEnable there is no scenery, and the loop runs over nothing.
        foreach (var (region, site) in (_scenery?.Sites ?? []).Index())
            site.Show(GetSiteState(region), isWon: Records.Raid.IsClearRegion(region));
    }

    /// <summary>
    /// The order of the cases matters: a main region that both rests and is locked counts as
    /// Resting. A region without a slot is Quiet, and so are all of them before the first Refresh.
    /// </summary>
    private SiteState GetSiteState(int region) => _hotSpots.Find(slot => slot.RegionIndex == region) switch
    {
        null => SiteState.Quiet,
        { IsLock: true } => SiteState.Resting,
        { Index: Table.DefenseWorlds.MainWorldIndex } when !Records.InventorySystem.Unlock.IsUnlock(Unlock.MainWorld) => SiteState.Sealed,
        _ => SiteState.Contested,
    };

    /// <summary>
    /// The popup gets a new list without the first slot, the main region's.
    /// </summary>
    private void OnClickConflictZone() => GameSystem.Popup.GetOrSpawn<PopupRefreshConflictZone>()!.Show(_hotSpots[1..]).Forget();
}
