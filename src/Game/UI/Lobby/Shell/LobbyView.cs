/*
 * Runs the lobby's main screen from loading to the last question put to the player. Prepare fills
 * the map and the bars and leaves the bars outside; Open then shows the view, and OnAfterShow
 * slides the bars in and works through what is waiting. After that the two event handlers keep the
 * parts current. Screens that cover the lobby enter themselves in _mainHideUiLock through events,
 * and the bars return only when that set is empty. Many steps here await something that can end
 * the lobby, hence the repeated tests of IsShown.
 */
using UserData;

namespace View.Lobby;

/// <summary>The lobby's main screen: the world map, and around it the ways to everything else.</summary>
public partial class LobbyView : View
{
    private const float MiddleRootAside = 100f;

    private readonly Currency[] _currencyTypes = [Currency.Power, Currency.Metal, Currency.Crystal];
    private readonly float _showDuration = 0.2f;
    private readonly float _hideDuration = 0.1f;

    /// <summary>The open screens that want the bars out of the way. One that is shown twice is closed only once.</summary>
    private readonly HashSet<object> _mainHideUiLock = [];

    public override bool OnGameSystemEvent => true;

    public override bool OnLobbyEvent => true;

    public BottomMenuView BottomMenuView => _bottomMenuView;

    /// <summary>
    /// Built anew at each reading, but around the same array of currencies.
    /// </summary>
    public CurrencyMenuView.Data CurrencyMenuViewParam => new(_currencyTypes);

    private UserDataSystem Records => GameSystem.UserData;

    /// <summary>Fills the screen while the scene loads. The bars wait outside.</summary>
    public async Task Prepare()
    {
        // The parts are filled one after another, and the bars are moved out last and without a
        // tween, so that OnAfterShow has something to slide in.
        await RefreshWorldView();
        await _bottomMenuView.Show();
        await _currencyMenuView.Show(CurrencyMenuViewParam);
        await _profileInfoView.Show(Records.Profile.LocalData);
        await _strategicTargetPreView.Show(Records.StrategicTarget);
        await PrepareFeatures();
        Hide(0f);
    }

    /// <summary>Shows the screen; ends when everything that waited for the player has been told to him.</summary>
    public Task Open() => base.Show();

    /// <summary>Slides the bars in.</summary>
    public new void Show()
    {
        // This only moves the bars. It hides the inherited Show, which runs the view's whole
        // opening, so callers who want that must use Open.
        ShowMoveUIRoot(_topRoot, Vector2.Zero);
        ShowMoveUIRoot(_bottomRoot, Vector2.Zero);
        ShowMoveUIRoot(_middleRoot, Vector2.Zero);
        (_imgBgPanel.Color, _imgPopupPanel.Color) = (Color.White, Color.Clear);
        SoundPlayerManger.Instance.PlayOneShotSFX("swish");
    }

    /// <summary>Slides the bars out.</summary>
    public void Hide(float duration)
    {
        // Each bar leaves by its own height: the top one goes up by 140, the bottom one down by
        // 150, and both are switched off at the end. The middle root only steps 100 units aside
        // and stays active.
        HideMoveUIRoot(_topRoot, new Vector2(0f, _topRoot.SizeDelta.Y), duration, isCompleteActive: false);
        HideMoveUIRoot(_bottomRoot, new Vector2(0f, -_bottomRoot.SizeDelta.Y), duration, isCompleteActive: false);
        HideMoveUIRoot(_middleRoot, new Vector2(MiddleRootAside, 0f), duration, isCompleteActive: true);
        (_imgBgPanel.Color, _imgPopupPanel.Color) = (Color.Clear, Color.White);
    }

    public async Task CheckUserData()
    {
        // The checks can take the player elsewhere, so the buttons are updated only if the lobby
        // is still shown afterwards.
        await GameSystem.CheckEnterLobby();
        if (IsShown)
            UpdateFeatures();
    }

    public void OnClickCommunity() => Application.OpenLink(PopupSettings.CommunityUrl);

    public override void HandleLobbyEvent(LobbyEventType type, object[] args)
    {
        switch (type)
        {
            case LobbyEventType.HideMainUi:
                // The sender is the key, so it must pass the same object when it hides and when it
                // shows. With screens A and B open the set is {A, B}; closing A leaves {B} and the
                // bars stay out, and closing B empties it and brings them back.
                _mainHideUiLock.Add(args[0]);
                Hide(_hideDuration);
                break;
            case LobbyEventType.ShowMainUi:
                // Removing a sender that isn't in the set does nothing, but if the set is empty
                // the bars slide in and the sound plays all the same.
                _mainHideUiLock.Remove(args[0]);
                if (_mainHideUiLock.Count == 0)
                    Show();
                break;
            case LobbyEventType.ProfileUpdated:
                _profileInfoView.Refresh(Records.Profile.LocalData);
                break;
            case LobbyEventType.TriggerPackageDataUpdated:
                RefreshSpecialPack();
                break;
        }
    }

    public override void HandleGameSystemEvent(GameSystemEventType type, object[] args)
    {
        switch (type)
        {
            // The first argument tells which kind of item changed. Kinds other than Unlock and
            // Currency match no case and are passed over.
            case GameSystemEventType.InventoryUserDataUpdated when args is [ItemType.Unlock, ..]:
                UpdateRiftInfiltrationButton();
                _bottomMenuView.RefreshLock();
                _bottomMenuView.RefreshRedDot();
                RefreshRegions();
                // Get may find no such popup, and then there is nothing to update.
                GameSystem.Popup.Get<PopupStrategicTarget>()?.ShowMainWorldState();
                break;
            case GameSystemEventType.InventoryUserDataUpdated when args is [ItemType.Currency, ..]:
                RefreshRiftTickets();
                break;
            case GameSystemEventType.DefenseWorldDataUpdated:
                RefreshRegions();
                break;
            case GameSystemEventType.MainWorldChanged:
                // The handler can't await, so the new map finishes showing after this event has
                // been dealt with.
                RefreshWorldView().Forget();
                break;
            case GameSystemEventType.RedDotUpdated:
                _bottomMenuView.RefreshRedDot();
                break;
            case GameSystemEventType.StrategicTargetUpdated:
                _strategicTargetPreView.Refresh(Records.StrategicTarget).Forget();
                RefreshRegions();
                break;
        }
    }

    protected override async Task OnAfterShow()
    {
        await base.OnAfterShow();
        // The order counts: the bars come in first, then the choice of progress, then an
        // interrupted battle, and the checks last. If Ask answers false, the rest is skipped.
        _bottomMenuView.RefreshRedDot(); // what ended while the game was closed is handed out after Prepare
        Show();
        if (Records.Profile.HasToChoose && !await PopupConnectionLocalData.Ask())
            return;

        // Each answer may end the lobby.
        IModeSettingsDataController[] battles = [Records.DefenseModeSetting, Records.RiftModeSetting];
        // Find returns the first match, so with both battles unpaid only the defense battle is
        // offered here and the rift one is left.
        if (IsShown && Array.Find(battles, static battle => battle.IsUnpaid) is { } interrupted)
            await interrupted.Reconnect();
        // Asked again because Reconnect may have led into the battle.
        if (IsShown)
            await CheckUserData();
    }

    /// <summary>It is a part of its scene, not the pool's.</summary>
    protected override Task EndUse() => Task.CompletedTask;

    private void ShowMoveUIRoot(ElementRect root, Vector2 end)
    {
        // A hide that is still running would otherwise reach its OnComplete and could switch the
        // root off after it has been shown.
        Tween.KillAll(root);
        root.Object.SetActive(true);
        Tween.MoveAnchored(root, end, _showDuration);
    }

    private static void HideMoveUIRoot(ElementRect root, Vector2 end, float duration, bool isCompleteActive)
    {
        Tween.KillAll(root);
        // Without a duration the end state is set at once, as Prepare needs it; otherwise the root
        // has to be active while it slides, and its final state waits for the tween.
        if (duration > 0f)
        {
            root.Object.SetActive(true);
            Tween.MoveAnchored(root, end, duration).OnComplete(() => root.Object.SetActive(isCompleteActive));
            return;
        }

        root.AnchoredPosition = end;
        root.Object.SetActive(isCompleteActive);
    }
}
