/*
 * Runs a defense battle from loading to leaving. Enter passes the entry data to the scene change,
 * and Build makes the mode and the view that the later steps use. OnLoadScene blackens the screen,
 * announces the scene and begins the saved settings; OnEnterScene starts the music and the mode,
 * then rehearses popups with the mode's troops.
 */
using UserData;

namespace Scene;

/// <summary>The scene of a defense battle.</summary>
[Template]
public partial class InGameDefenseScene : InGameScene<InGameDefenseScene.Data>
{
    /// <summary>The place on the map of a new player's first battle, whose music is not left to chance.</summary>
    private const int FirstHotSpot = 1;

    private static readonly string[] Music = ["bgm_ingame_3", "bgm_ingame_4", "bgm_ingame_1", "bgm_ingame_2"];

    public sealed class Data : IInGameSceneData
    {
        public required EnterInGameDefenseData EnterInGameData { get; init; }
    }

    /// <summary>
    /// The cast holds because Build gives BuildBattle this very type; the same goes for Mode.
    /// Change them together.
    /// </summary>
    public new InGameDefenseView View => (InGameDefenseView)base.View;

    public new InGameModeDefense Mode => (InGameModeDefense)base.Mode;

    /// <summary>
    /// Throws if it is read while the scene has no data.
    /// </summary>
    private EnterInGameDefenseData Entry =>
        SceneData?.EnterInGameData ?? throw new InvalidOperationException("A battle needs its entry data");

    private DefenseModeSettings Settings => Entry.DefenseModeSettings!;

    /// <summary>Changes to this scene. Whatever the battle costs has been paid.</summary>
    public static Task Enter(EnterInGameDefenseData entry) =>
        GameSystem.Instance.Scene.ChangeScene<InGameDefenseScene, Data>(new Data { EnterInGameData = entry });

    protected override void Build() => BuildBattle<InGameModeDefense, InGameDefenseView>();

    protected override async Task OnLoadScene(Data? sceneData)
    {
        // From black to black in no time: the screen is dark at once, and the image keeps the
        // pointer off what lies behind.
        OnFade(1f, 1f, 0f);
        await base.OnLoadScene(sceneData);
        // Comes after the base call, which adds this scene's own listeners.
        GameSystem.InGameEvent.DispatchEvent(InGameEventType.SceneLoaded, this);
        GameSystem.UserData.DefenseModeSetting.Begin(Settings);

        foreach (var music in Music)
            SoundPlayerManger.Instance.LoadAudioClip(music);
    }

    protected override async Task OnEnterScene()
    {
        await base.OnEnterScene();
        GameSystem.Popup.Prepare<PopupDialogue>();
        GameSystem.Popup.Prepare<PopupInGameRevival>();
        GameSystem.Popup.Prepare<PopupGameOver>();
        // At the first hot spot the list is played as it stands, beginning with bgm_ingame_3;
        // elsewhere it is shuffled.
        PlayBGM(Settings.Index == FirstHotSpot ? [.. Music] : [.. Music.Mix()]);
        // Has to be finished before the rehearsals below, which read the mode's reward and troops.
        await Mode.Initialize(Entry);
        Guard.Run(Mode.RehearseClear);
        await Mode.Reward.RehearseOffer();
        await GameSystem.Popup.Prepare<PopupInGamePause>(static popup => popup.Rehearse());
        // One troop is enough for a rehearsal. With an empty squad there is no task, and WhenAll
        // is done at once.
        await GameSystem.Popup.Prepare<PopupMutationSelection>(popup => Task.WhenAll(Mode.SubUnits.Take(1).Select(popup.Rehearse)));
        await GameSystem.Popup.Prepare<PopupGameComplete>(popup => popup.Rehearse(Mode.SubUnits));
    }

    protected override async Task OnExitScene()
    {
        await base.OnExitScene();
        SoundPlayerManger.Instance.Unlock("InGame");
    }
}
