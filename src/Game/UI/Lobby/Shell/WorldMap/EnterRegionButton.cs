/*
 * Shows one slot of the world map and keeps its countdown running. RefreshIsLock copies the lock
 * state into flags and InitView draws from those flags, so the first must run before the second.
 * While the region rests, OnUpdate renews the countdown; when the rest ends it redraws the button,
 * brings back the mission markers and raises Opened.
 */
using UserData;

namespace View.Lobby;

/// <summary>A slot of the world map: its region, or how long it still rests, and the missions that it can advance.</summary>
public partial class EnterRegionButton : View<(HotSpotData Slot, int[] Missions)>
{
    private bool _isLock;
    private bool _isLockMain;
    /// <summary>
    /// The whole seconds now on the countdown; OnUpdate compares with it to skip frames that would
    /// change nothing.
    /// </summary>
    private int _secondsShown;

    /// <summary>Its rest has ended while the player watched.</summary>
    public event Action? Opened;

    public bool IsMainWorld => Slot.Index == Table.DefenseWorlds.MainWorldIndex;

    private HotSpotData Slot => CachedData.Slot;

    private double SecondsLeft => Slot.LockUntilTime - Utility.GetTime();

    public static string GetHotSpotTitle(int regionIndex) => $"{LocalizationManager.L("hotspot")} {regionIndex}";

    public static void OfferSpeedUp(HotSpotData slot)
    {
        var game = GameSystem.Instance;
        var popup = game.Popup.GetOrSpawn<PopupAccel>()!;
        popup.Show().Forget();
        popup.Refresh(slot);
        // The popup closes only when the speed-up was accepted; a refused one leaves it open for
        // another choice.
        popup.SetClickEvent((isAds, minutes) =>
        {
            if (game.UserData.DefenseWorld.AccelHotSpot(slot.Index, isAds, minutes) && popup.IsShown)
                popup.OnClose();
        });
    }

    /// <summary>
    /// The slot is read at the click, not when the handler is set, so a button that was given
    /// another slot reports the new index.
    /// </summary>
    public void SetClickEvent(Action<int> clicked) => _button.SetClickEvent(() => clicked(Slot.Index));

    /// <summary>Unseen: by this tutorials find the region to go to next.</summary>
    public void SetFrontier(bool isFrontier) => _frontier.SetActive(isFrontier);

    public void RefreshIsLock()
    {
        _isLock = Slot.IsLock;
        _isLockMain = IsMainWorld && !GameSystem.UserData.InventorySystem.Unlock.IsUnlock(Unlock.MainWorld);
        // The main region's background tells whether it is unlocked; for the other regions it
        // tells of missions, which ShowHintBoxStrategicTargets decides.
        if (IsMainWorld)
            ShowStrategicTargetBG(!_isLockMain);
        if (!_isLock)
            return;
        _secondsShown = (int)SecondsLeft;
        // The gauge fills as the rest passes: of a rest from 1000 to 1600, at 1450 there are 150
        // seconds left, which gives 1 - 150 / 600 = 0.75. The lower bound of 1 prevents a division
        // by zero when both times are equal.
        _searchProgress.Set(1f - (float)(SecondsLeft / Math.Max(Slot.LockUntilTime - Slot.LockTime, 1)));
        _countdown.Text = Utility.BeautyTime(_secondsShown);
    }

    public void InitView()
    {
        var region = GameSystem.UserData.DefenseWorld.GetRegionIndexToInGameInfo(Slot.RegionIndex);
        var isClear = GameSystem.UserData.Raid.IsClearRegion(region.RegionIndex);
        _mainLockRoot.SetActive(_isLockMain);
        _lockRoot.SetActive(_isLock);
        _activeRoot.SetActive(!_isLock);
        _clearMark.SetActive(isClear);
        (_regionName.Text, _regionName.Color) = (region.Name, _isLock || _isLockMain ? Ink.Second : Ink.Bone);
        _light.Color = _isLock || _isLockMain ? Ink.Disabled : IsMainWorld ? Ink.Gain : isClear ? Ink.Bone : Ink.Caution;
        var (level, troops) = (0, 0); // as they stay where its file is damaged
        // The pair is assigned only after both reads succeed, so a failure in either leaves both
        // at 0, which hides the badge and all troop icons.
        Guard.Run(() => (level, troops) =
            (ModeDataHelper.GetDefenseWorldLevel(region.WorldDataKey), ModeDataHelper.GetDefenseWorldMemberCount(region.WorldDataKey)));
        _badge.Object.SetActive(level > 0);
        _badge.Show(level);
        _troops.Explain(LocalizationManager.L("regionselection_details_troops", troops));
        foreach (var (i, icon) in _troopIcons.Index())
            icon.SetActive(i < troops);
    }

    public void ShowHintBoxStrategicTargets()
    {
        // A resting region shows no missions, even if its data holds some.
        int[] missions = _isLock ? [] : CachedData.Missions;
        ShowMarkers(missions);
        if (!IsMainWorld)
            ShowStrategicTargetBG(missions.Length > 0);
    }

    public void HideHintBoxStrategicTargets() => ShowMarkers([]);

    public void ShowStrategicTargetBG(bool isShown) => _strategicTargetBG.SetActive(isShown);

    protected override async Task OnBeforeShow((HotSpotData Slot, int[] Missions) arg)
    {
        await base.OnBeforeShow(arg);
        RefreshIsLock();
        InitView();
        HideHintBoxStrategicTargets();
        _regionTitle.Text = IsMainWorld ? LocalizationManager.L("mainworld_name") : GetHotSpotTitle(Slot.RegionIndex);
    }

    protected override void OnUpdate()
    {
        // The countdown is redrawn once per whole second: 12.7 and 12.1 seconds left both read 12.
        // The lock is asked as well, so that its end is noticed at once. An open region returns
        // here each frame, which is why Opened is raised once per rest.
        if (!_isLock || (Slot.IsLock && (int)SecondsLeft == _secondsShown))
            return;
        RefreshIsLock();
        if (_isLock)
            return;
        InitView();
        ShowHintBoxStrategicTargets();
        Opened?.Invoke();
    }

    /// <summary>
    /// Takes indices from 0, so [0, 2] lights the caps 1 and 3, and an empty array hides the whole
    /// strip.
    /// </summary>
    private void ShowMarkers(int[] missions)
    {
        _markers.SetActive(missions.Length > 0);
        foreach (var (i, marker) in _strategicTargetMarkers.Index())
            marker.SetActive(missions.Contains(i));
    }
}
