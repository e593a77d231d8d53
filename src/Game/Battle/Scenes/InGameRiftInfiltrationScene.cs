/*
 * Runs a battle in the rift and moves its camera. Enter passes the entry data on, Build makes the
 * mode and view, OnLoadScene notes where the camera stands and blackens the screen, and
 * OnEnterScene prepares popups while the mode is starting. Both zooms go through Zoom, which takes
 * the camera from the shakes until it is done.
 */
using UserData;

namespace Scene;

/// <summary>The scene of a run in the rift. Its camera comes closer while the squad gets ready.</summary>
[Template]
public partial class InGameRiftInfiltrationScene : InGameScene<InGameRiftInfiltrationScene.Data>
{
    private const float ZoomInCameraOrthoSize = 4.5f;

    /// <summary>From where it usually stands, towards the machine.</summary>
    private const float ZoomInCameraStepZ = 0.6f;

    private static readonly string[] Music = ["bgm_ingame_1", "bgm_ingame_2", "bgm_ingame_3", "bgm_ingame_4"];

    /// <summary>
    /// Read once in OnLoadScene. Both zooms reckon from these and not from where the camera happens
    /// to be, so repeated zooms don't add up.
    /// </summary>
    private float _defaultCameraOrthoSize;
    private float _defaultCameraPosZ;
    private Tween? _zoom;

    public sealed class Data : IInGameSceneData
    {
        public required EnterInGameRiftInfiltrationData EnterInGameData { get; init; }
    }

    /// <summary>
    /// The cast holds because Build names this type; so does the one for Mode.
    /// </summary>
    public new InGameRiftInfiltrationView View => (InGameRiftInfiltrationView)base.View;

    public new InGameModeRiftInfiltration Mode => (InGameModeRiftInfiltration)base.Mode;

    /// <summary>From the beginning of a zoom in to the end of the zoom out.</summary>
    public bool IsCameraZoomIn { get; private set; }

    private EnterInGameRiftInfiltrationData Entry =>
        SceneData?.EnterInGameData ?? throw new InvalidOperationException("A battle needs its entry data");

    /// <summary>Changes to this scene. The ticket has been paid.</summary>
    public static Task Enter(EnterInGameRiftInfiltrationData entry) =>
        GameSystem.Instance.Scene.ChangeScene<InGameRiftInfiltrationScene, Data>(new Data { EnterInGameData = entry });

    public void OnCameraZoomIn(float duration)
    {
        // Set before the camera moves. Zooming out leaves it set until the tween is complete, when
        // Zoom clears it.
        IsCameraZoomIn = true;
        Zoom(ZoomInCameraOrthoSize, _defaultCameraPosZ + ZoomInCameraStepZ, duration, endsZoomedIn: true);
    }

    public void OnCameraZoomOut(float duration) => Zoom(_defaultCameraOrthoSize, _defaultCameraPosZ, duration, endsZoomedIn: false);

    protected override void Build() => BuildBattle<InGameModeRiftInfiltration, InGameRiftInfiltrationView>();

    protected override async Task OnLoadScene(Data? sceneData)
    {
        (_defaultCameraOrthoSize, _defaultCameraPosZ) = (MainCamera.OrthographicSize, MainCamera.Transform.LocalPosition.Z);
        OnFade(1f, 1f, 0f);
        // The interface is hidden at once too, with a fade of no length.
        ShowMainUI(false, 0f);
        await base.OnLoadScene(sceneData);
        GameSystem.InGameEvent.DispatchEvent(InGameEventType.SceneLoaded, this);
        GameSystem.UserData.RiftModeSetting.Begin(Entry.RiftInfiltrationModeSettings!);

        foreach (var music in Music)
            SoundPlayerManger.Instance.LoadAudioClip(music);
    }

    protected override async Task OnEnterScene()
    {
        await base.OnEnterScene();
        await GameSystem.Popup.Prepare<PopupTroopDropSelection>(static popup => popup.Rehearse());
        GameSystem.Popup.Prepare<PopupGameComplete>();
        GameSystem.Popup.Prepare<PopupRiftRewardSum>();
        GameSystem.Popup.Prepare<PopupExpansionSelection>();
        PlayBGM([.. Music.Mix()]);

        // It ends when the curtain rises, and that is too late to rehearse.
        var initializing = Mode.Initialize(Entry);
        // If it has failed already, the rehearsals are left out.
        if (!initializing.IsFaulted)
        {
            await Mode.Reward.RehearseOffer();
            await GameSystem.Popup.Prepare<PopupInGamePause>(static popup => popup.Rehearse());
        }
        // Waits for the start to end; a failure, early or late, is thrown here.
        await initializing;
    }

    protected override async Task OnExitScene()
    {
        await base.OnExitScene();
        // The tween must not go on moving the camera once the scene is left.
        _zoom?.Kill();
        SoundPlayerManger.Instance.Unlock(InGameModeStage.SoundGroup);
    }

    private void Zoom(float size, float z, float duration, bool endsZoomedIn)
    {
        _zoom?.Kill();
        // Must come before the camera's position is read: it completes a running shake, which puts
        // the camera back at rest. Otherwise the zoom would start from a shaken place and keep its
        // X and Y.
        TakeCamera();
        var (camera, fromSize, start) = (MainCamera, MainCamera.OrthographicSize, MainCamera.Transform.LocalPosition);
        // Lifts the lock that TakeCamera has set, so that shakes work again, around the new place.
        _zoom = Tween.Run(duration, Show, camera).OnComplete(() => (_isLockCameraMove, IsCameraZoomIn) = (false, endsZoomedIn));

        void Show(float share)
        {
            // The bullet time camera hangs on the main one and moves with it, but its size has to
            // be set as well, or the two pictures wouldn't match. Halfway from 6 to 4.5 both are
            // 5.25.
            camera.OrthographicSize = CameraBulletTime.OrthographicSize = float.Lerp(fromSize, size, share);
            camera.Transform.LocalPosition = start with { Z = float.Lerp(start.Z, z, share) };
        }
    }
}
