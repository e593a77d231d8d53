using View.Lobby;
using static Quarnel.Kit;

namespace Scene;

/// <summary>The scene between battles. Who hasn't learnt to fight yet only passes through it.</summary>
[Template]
public sealed class LobbyScene : Scene<LobbyScene.Data>
{
    private static readonly string[] Music = ["bgm_outgame_1", "bgm_outgame_2", "bgm_outgame_3"];

    private readonly float _introCloseWaitTime = IntroOverlay.CloseSeconds;
    private LobbyView _lobbyView = null!;
    private IntroOverlay _goIntro = null!;

    public sealed record Data(bool IsPassedIntro = false) : ISceneData;

    public LobbyView LobbyView => _lobbyView;

    // For the debugger: how likely each region is to become the next hot spot.
    public int HotSportRatio_1 => Records.DefenseWorld.GetHotSpotInfoList(1).Ratio;
    public int HotSportRatio_2 => Records.DefenseWorld.GetHotSpotInfoList(2).Ratio;
    public int HotSportRatio_3 => Records.DefenseWorld.GetHotSpotInfoList(3).Ratio;
    public int HotSportRatio_4 => Records.DefenseWorld.GetHotSpotInfoList(4).Ratio;
    public int HotSportRatio_5 => Records.DefenseWorld.GetHotSpotInfoList(5).Ratio;

    private UserDataSystem Records => GameSystem.UserData;

    /// <summary>From anywhere, also from the lobby itself: everything is built anew from the records.</summary>
    public static Task Open() => GameSystem.Instance.Scene.ChangeScene<LobbyScene, Data>(new Data());

    protected override void Build()
    {
        BuildRoots();
        Child<LobbyView>().As(out _lobbyView).Named(nameof(LobbyView)).Cover().AddTo(UIRoot_1);
        Child<IntroOverlay>().As(out _goIntro).Cover().Hidden().AddTo(UIRoot_4);
    }

    protected override Task OnLoadScene(Data? sceneData)
    {
        if (sceneData is { IsPassedIntro: true })
        {
            var worlds = Records.DefenseWorld;
            _goIntro.Show(worlds.DefenseWorldTable!.ArrivalImageName, LocalizationManager.L(worlds.DefenseWorldNameKey));
            EventLog.SendEvent("bootstrapper_6");
        }

        foreach (var piece in Music)
            SoundPlayerManger.Instance.LoadAudioClip(piece);

        GameSystem.LobbyEvent.AddListener(HandleLobbyEvent);
        GameSystem.GameSystemEvent.AddListener(HandleGameSystemEvent);
        return _lobbyView.Prepare();
    }

    protected override async Task OnEnterScene()
    {
        var hasLearnt = Records.Tutorial.IsClearedTutorial(TutorialType.TutorialInGameAll);
        if (SceneData is { IsPassedIntro: true })
        {
            _goIntro.BeginClose(isToBattle: !hasLearnt);
            await Wait.Seconds(_introCloseWaitTime);
        }
        _goIntro.Object.SetActive(false);

        // Who began anew on this machine, because his progress hadn't come yet, needn't learn it all again to be asked.
        if (!hasLearnt && (!await AskForProgress() || await EnterLesson()))
            return;
        await _lobbyView.Open();
        if (_lobbyView.IsShown) // what waited for him may have led into a battle
            PlayBGM([.. Music.Mix()]);
    }

    protected override Task OnExitScene()
    {
        GameSystem.LobbyEvent.RemoveListener(HandleLobbyEvent);
        GameSystem.GameSystemEvent.RemoveListener(HandleGameSystemEvent);
        return _lobbyView.Close();
    }

    /// <inheritdoc cref="PopupConnectionLocalData.Ask"/>
    private Task<bool> AskForProgress() => Records.Profile.HasToChoose ? PopupConnectionLocalData.Ask() : Task.FromResult(true);

    /// <returns>false when no battle could begin</returns>
    private async Task<bool> EnterLesson()
    {
        var saved = Records.DefenseModeSetting;
        if (saved.CanReconnect())
        {
            await InGameDefenseScene.Enter(new(saved.CopyData));
            return true;
        }

        saved.GiveUp().Forget();
        return await GameSystem.EnterInGame.Defense.EnterFirst();
    }

    private void HandleLobbyEvent(LobbyEventType type, object[] args)
    {
        if (type != LobbyEventType.EndOfUnlockItemReveal || (int)args[0] != Table.Items.GetItem(Unlock.SupplyShop)!.Id)
            return;
        EventLog.SendEvent("unlock_supplyshop");
        if (Records.Profile.IsCloudOurs) // else nothing is saved there before he has chosen, so there is nothing to tell
            GameSystem.Popup.Spawn<PopupAutosaveAlert>()?.Show(SaveForTheFirstTime).Forget();
    }

    private void SaveForTheFirstTime()
    {
        if (!Records.IsLocalDataChanged(Records.GameSettings))
            return; // it was on before the shop, as the cloud knows
        EventLog.SendEvent("savetonetallforce_supplyshop_start");
        CloudTransfer.Try(async () => await Records.SaveToNetAllForce() || !Records.Profile.IsCloudOurs, "cloud_failed_upload").Forget();
        EventLog.SendEvent("savetonetallforce_supplyshop_end");
    }

    private void HandleGameSystemEvent(GameSystemEventType type, object[] args)
    {
        if (type != GameSystemEventType.BackButtonClicked || args is not [false])
            return;
        GameSystem.Popup.GetOrSpawn<PopupAlert>()?.Show(new PopupAlert.Param
        {
            Title = LocalizationManager.L("quit"),
            Message = LocalizationManager.L("system_asking_quitgame"),
            OnClickConfirm = Application.Quit,
            OnClickCancel = static () => { },
        }).Forget();
    }
}
