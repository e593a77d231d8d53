/*
 * Runs the start of the game behind the opening. OnEnterScene awaits StartUp, which initializes
 * the program, runs the checks and waits for the opening to end; a failure goes through
 * HandleFailure first. Whatever happened, the finally block then reads _canEnterLobby and changes
 * to LobbyScene only if it is true. IntroSceneLoader brings this scene up when no other one is
 * current.
 */
using Bootstrap;
using Quarnel.Engine.Sound;
using UserData;
using View.Lobby;
using static Quarnel.Kit;

namespace Scene.Scenes;

/// <summary>The first scene: shows the logo and the opening while the game starts, and decides who may go on to the lobby.</summary>
[Template]
public sealed partial class IntroScene : Scene<NullSceneData>
{
    private readonly float _logoWaitTime = IntroOpening.LogoSeconds;
    private readonly float _openingWaitTime = IntroOpening.BattleSeconds;
    private bool _canEnterLobby;

    private UserDataSystem Records => GameSystem.UserData;

    protected override void Build()
    {
        BuildRoots();
        Object.Add(new IntroSceneLoader());
        Child<IntroOpening>().Cover().AddTo(UIRoot_1);
        BuildLog();
    }

    protected override Task OnLoadScene(NullSceneData? sceneData)
    {
        PoolService.Load<AudioClip>("sounds/" + IntroOpening.TearSound);
        PoolService.Load<AudioClip>("sounds/" + IntroOpening.LogoSound);
        return Task.CompletedTask;
    }

    protected override async Task OnEnterScene()
    {
        EventLog.SendEvent("intro_enter");
        _canEnterLobby = false;
        GameSystem.Popup.SetEscKeyEnabled(false); // what is asked here needs an answer
        try
        {
            await StartUp();
        }
        catch (Exception failure) when (failure is not OperationCanceledException)
        {
            // Awaited before the rethrow, so the player has answered the message before the
            // finally block moves him to the lobby.
            await HandleFailure(failure);
            throw;
        }
        finally
        {
            // Also reached after a failure or a cancellation, so the scene may be gone or the
            // program quitting by now.
            if (_canEnterLobby && this.IsAlive() && !Application.IsQuitting)
            {
                EventLog.SendEvent("lobby_enter");
                await GameSystem.Scene.ChangeScene<LobbyScene, LobbyScene.Data>(new LobbyScene.Data(IsPassedIntro: true));
            }
        }
    }

    protected override Task OnExitScene()
    {
        GameSystem.Popup.SetEscKeyEnabled(true);
        return Task.CompletedTask;
    }

    private async Task StartUp()
    {
        SetLog("IntroScene OnEnterScene");
        GameSettingsDataController.ApplyLocalSFXVolume();
        // Started before the bootstrap and awaited last, so both run side by side: a quick start
        // still shows the whole opening, and a slow one adds no further wait.
        var opening = Wait.Seconds(_logoWaitTime + _openingWaitTime, Object.DestroyToken).Quietly();

        SetLog("start Bootstrapper");
        await Bootstrapper.Initialize();
        SetLog("end Bootstrapper");
        GroundView.Expect(Records.DefenseWorld.LobbyWorldViewName);

        // From here on a failure doesn't keep the player from his game; only an answer does.
        _canEnterLobby = true;
        // The assignment happens only when the whole chain has returned. If CheckServerSettings
        // throws, for example, the true from the line before stays, and the player gets in after a
        // message.
        _canEnterLobby = CheckBan() && await CheckServerSettings() && await CheckAccount() && await CheckAdminData();
        SetLog("end IsConnectNetwork");
        EventLog.SendEvent("intro_finish");
        await opening;
    }

    private async Task HandleFailure(Exception failure)
    {
        EventLog.SendEvent("intro_error_" + failure.Message);
        // Before initialization is complete the popups and texts used below can't be counted on,
        // so FailureScreen shows the failure and the lobby stays shut.
        if (!GameSystem.IsInitialized)
        {
            _canEnterLobby = false;
            FailureScreen.Show(failure); // perhaps without any text to tell it with
            return;
        }

        try
        {
            await Records.Report(failure);
        }
        catch (Exception unsent) // it may be the cloud that failed
        {
            // Swallowed, so that a failed report doesn't keep the player from the message below.
            Log.Warning($"The failure can't be reported: {unsent.Message}");
        }

        var isOutdated = failure is LaterVersionException;
        // With the lobby shut the only way out is to quit. Otherwise the message is for
        // information, and its empty action lets the start go on.
        if (!_canEnterLobby)
            await Tell("account_title", isOutdated ? LaterVersionException.TextKey : "cloud_failed_account", Application.Quit, "quit");
        else if (isOutdated)
            await Tell("force_update_title", "cloud_failed_download", static () => { });
        else
            await Tell("settings_cloud", "cloud_failed_start", static () => { });
    }
}

/// <summary>Enters the intro when the program begins with it.</summary>
public sealed class IntroSceneLoader : GameSystemComponent, ISceneStarter
{
    protected override void OnStart()
    {
        // A program started with another scene already has a current one and isn't pulled into the
        // intro.
        if (GameSystem.GetCurrentScene() == null)
            GameSystem.Scene.FirstLoadScene<IntroScene>().Forget();
    }
}
