/*
 * Plays the supply drop as a run of waves, one for each plane in the argument. PlayAnimation fills
 * the crates and starts a clip; the clip's event calls OnDestroyEffect, which sets timers that
 * attack and then remove each crate without real goods. When OnLateUpdate finds the clip at its
 * end, it stops the attack and opens the reward popup, whose callback EndWave starts the next wave
 * or closes the screen. The flag _isShowRewardPopup keeps OnLateUpdate idle outside a running
 * wave, and StopAttack has to run before another attack may begin.
 */
using Quarnel.Engine.Animation;
using UserData;
using static Quarnel.LocalizationManager;

namespace View.Lobby;

/// <summary>
/// The names are part of the clip names and the alert keys. Max is only the upper bound for the
/// random draw and has no clip.
/// </summary>
public enum DestroyEffectType { None = -1, Missile, Bug, Max }

/// <summary>
/// The supply drop as a show, one plane after the other. The goods are the player's already: the crates that are shot down or
/// carried off never held anything.
/// </summary>
public partial class PopupSupplyRequestSky : CommonPopupView<PopupSupplyRequestSky.Argument>, IPresentation, IClipEventReceiver
{
    private const float DestroyEffectTimeS = 10f;

    /// <summary>
    /// Holds the latest timer of each crate. The one that waits for the hit takes the place of the
    /// one that waited for the attack, so StopAttack finds whichever is pending.
    /// </summary>
    private readonly Dictionary<SupplyDropBoxRootView, Routine?> _coDestroyEffectDic = [];

    /// <summary>
    /// The places of the crates that hold real goods in this wave; OnDestroyEffect spares them.
    /// </summary>
    private int[] _currentRewardIndexArray = [];
    /// <summary>
    /// The current plane, counted from 0 as in the argument, while Table.SupplyRequestCount counts
    /// from 1.
    /// </summary>
    private int _currentIndex;
    private DestroyEffectType _destroyEffectType;
    private int _currentSupplyRequestCount;
    private CancellationTokenSource? _loopSfx;
    private string[]? _sceneBgmPlayList;
    /// <summary>
    /// True also before the first wave and while closing, so that a clip at its end does not open
    /// the rewards then.
    /// </summary>
    private bool _isShowRewardPopup;

    /// <param name="InventoryItems">What each plane brought, counted from 0.</param>
    public sealed record Argument(int WorldId, IReadOnlyDictionary<int, List<InventoryItem>> InventoryItems);

    public string AniClipName => GetClipName(_destroyEffectType);

    private static SoundPlayerManger Sounds => SoundPlayerManger.Instance;

    private bool IsMissile => _destroyEffectType == DestroyEffectType.Missile;

    /// <summary>
    /// Starts the wave for _currentIndex. The flag is cleared in the same call that restarts the
    /// animator; with the old clip still at its end, OnLateUpdate would show the rewards again.
    /// </summary>
    public void PlayAnimation()
    {
        FillBoxes();
        ShowCount(_supplyDropBoxRootViews.Count);
        _destroyEffectType = (DestroyEffectType)Utility.GetRandomRange(0, (int)DestroyEffectType.Max);
        _dropWaveText.Text = _currentIndex > 0 ? L("lobby_supplyrequest_detail", _currentIndex) : L("lobby_supplyrequest_detail_basic");
        _subTitleText.Text = L("territory_format", CachedData.WorldId);
        var oneMoreCount = Table.SupplyRequestCount.ItemMap[_currentIndex + 1].OneMoreCount;
        _boxCountText.SetTextOrHide(oneMoreCount < 1 ? null : L("supplyrequest_boxcount_info", oneMoreCount));
        _alertText.Text = L($"supplyrequest_alert_{_destroyEffectType}".ToLowerInvariant());
        _animator.Play(AniClipName);
        _isShowRewardPopup = false;
    }

    /// <summary>
    /// Gives each crate without real goods its own random delay of up to 10 seconds, then starts
    /// the two sound loops. It overwrites _loopSfx, so the previous attack must have been stopped
    /// first.
    /// </summary>
    public void OnDestroyEffect()
    {
        foreach (var (place, box) in _supplyDropBoxRootViews.Index())
        {
            if (!_currentRewardIndexArray.Contains(place))
                Later(box, Utility.GetRandomRange(0f, DestroyEffectTimeS), DestroyEffect);
        }
        _loopSfx = CancellationTokenSource.CreateLinkedTokenSource(DestroyToken);
        Sounds.GetLoopSFXPlayer(IsMissile ? "ambient_supplyrequest_missile" : "ambient_supplyrequest_bug", _loopSfx.Token);
        Sounds.GetLoopSFXPlayer("supplyrequest_siren", _loopSfx.Token);
    }

    /// <summary>
    /// Jumps to the end of the clip without opening the rewards itself: OnLateUpdate sees the
    /// finished clip and does it.
    /// </summary>
    public void OnSkip()
    {
        StopAttack();
        _animator.Play(AniClipName, 1f);
    }

    /// <summary>It goes by itself, when the player has seen what each plane brought.</summary>
    public bool Hurry()
    {
        if (!_isShowRewardPopup)
            OnSkip();
        return true;
    }

    public void OnRewardPopup()
    {
        // Set before the popup is opened, or OnLateUpdate would open another on the next frame.
        _isShowRewardPopup = true;
        var reward = new PopupReward.Argument(CachedData.InventoryItems[_currentIndex], Title: null, _currentIndex, EndWave);
        GameSystem.Popup.GetOrSpawn<PopupRewardSupplyRequest>()?.Show(reward).Forget();
    }

    void IClipEventReceiver.OnClipEvent(ClipEvent happened)
    {
        // An event that arrives while closing would set new timers after OnBeforeClose has stopped
        // the old ones.
        if (happened.Function == nameof(OnDestroyEffect) && !IsClosing)
            OnDestroyEffect();
    }

    protected override async Task OnBeforeShow(Argument arg)
    {
        await base.OnBeforeShow(arg);
        ShowSky(arg.WorldId);
        StopAttack();
        (_currentIndex, _isShowRewardPopup) = (0, true);
    }

    protected override Task OnAfterShow(Argument arg)
    {
        var scene = GameSystem.GetCurrentScene();
        // Kept only if nothing is remembered yet, so showing the screen again before it closes
        // does not replace the scene's own list.
        _sceneBgmPlayList ??= scene?.GetPlayList();
        scene?.PlayBGM("bgm_supplyrequest");
        PlayAnimation();
        return base.OnAfterShow(arg);
    }

    /// <summary>Here, because the back key asks nobody.</summary>
    protected override Task OnBeforeClose()
    {
        _isShowRewardPopup = true;
        StopAttack();
        // The scene gets its music back only if it is not being left itself.
        if (_sceneBgmPlayList != null && GameSystem.GetCurrentScene() is { CTSOnExit.IsCancellationRequested: false } scene)
            scene.PlayBGM(_sceneBgmPlayList);
        _sceneBgmPlayList = null;
        return base.OnBeforeClose();
    }

    protected override void OnLateUpdate()
    {
        if (_isShowRewardPopup || _animator.NormalizedTime < 1f)
            return;
        StopAttack();
        OnRewardPopup();
    }

    /// <summary>
    /// Build registers the clips under the same names: Missile gives "Event_1_MissileAttack" and
    /// Bug "Event_2_BugAttack".
    /// </summary>
    private static string GetClipName(DestroyEffectType type) => $"Event_{(int)type + 1}_{type}Attack";

    /// <summary>Goods for which there is no crate are first seen among the rewards.</summary>
    private void FillBoxes()
    {
        var (real, boxes) = (CachedData.InventoryItems[_currentIndex], _supplyDropBoxRootViews.Count);
        // Five goods take 5 different places out of 12. Fifteen goods take all 12, and the last
        // three appear only in the reward popup.
        _currentRewardIndexArray = Utility.GetRandomRange(0, boxes, Math.Min(real.Count, boxes), isOverlap: false);
        var decoys = RewardSystem.GetRealRewardItem(Table.SupplyRequest.ItemMap[CachedData.WorldId].GetItemDataArrayView(boxes));
        var next = 0;
        foreach (var (place, box) in _supplyDropBoxRootViews.Index())
        {
            // Goods go into the chosen places from left to right. The arguments are evaluated in
            // order, so item and count come from the same entry before next moves on.
            if (_currentRewardIndexArray.Contains(place))
                box.SetItemTable(real[next].ItemTable, real[next++].Count);
            else
                box.SetItemTable(decoys[place].ItemTable, decoys[place].Count);
            box.SetAniName($"BoxIdle_{Utility.GetRandomRange(0, 2)}");
        }
    }

    private void ShowCount(int boxesLeft)
    {
        _currentSupplyRequestCount = boxesLeft;
        _supplyRequestCountText.Text = L("supplyrequest_boxcount", $"{boxesLeft}/{_supplyDropBoxRootViews.Count}");
    }

    private void Later(SupplyDropBoxRootView box, float seconds, Action<SupplyDropBoxRootView> step)
        => _coDestroyEffectDic[box] = GameSystem.Coroutine.DelaySeconds(seconds, () => step(box));

    /// <summary>
    /// First half of an attack: the attacker appears, and the crate stays until the timer for its
    /// kind calls Lose.
    /// </summary>
    private void DestroyEffect(SupplyDropBoxRootView box)
    {
        box.SetDestroyEffect(_destroyEffectType);
        Sounds.PlayOneShotSFX(IsMissile ? "supplyrequest_missile_launch" : "supplyrequest_bug_fly");
        Later(box, IsMissile ? SupplyDropBoxRootView.MissileDestroyTimeS : SupplyDropBoxRootView.BugDestroyTimeS, Lose);
    }

    private void Lose(SupplyDropBoxRootView box)
    {
        box.SetActive(false);
        ShowCount(_currentSupplyRequestCount - 1);
        Sounds.PlayOneShotSFX(IsMissile ? "supplyrequest_missile_explosion" : "supplyrequest_bug_run");
    }

    /// <summary>
    /// Ends timers and loops, and does nothing if none are running, so each way out of a wave can
    /// call it.
    /// </summary>
    private void StopAttack()
    {
        foreach (var timer in _coDestroyEffectDic.Values)
            timer?.Stop();
        _coDestroyEffectDic.Clear();
        _loopSfx?.Cancel();
        _loopSfx?.Dispose();
        _loopSfx = null;
    }

    private void EndWave()
    {
        if (!IsShown || IsClosing)
            return; // all popups are being closed
        // The keys must run from 0 without gaps, because the first missing one ends the show: with
        // keys 0 and 1 the screen closes after the second wave.
        if (CachedData.InventoryItems.ContainsKey(++_currentIndex))
            PlayAnimation();
        else
            OnClose();
    }
}
