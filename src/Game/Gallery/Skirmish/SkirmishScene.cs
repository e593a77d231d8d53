/*
 * Builds the scene's roots, a hidden in-game view and the Skirmish, and starts the battle on
 * entering. Build has to come first, because View, Skirmish and MapRoot have nothing to give
 * before it.
 */
namespace Quarnel.Gallery;

/// <summary>Shows a <see cref="Skirmish"/>.</summary>
[Template]
public class SkirmishScene : Scene<NullSceneData>, IInGameScene
{
    private InGameView _view = null!;

    public Skirmish Skirmish { get; private set; } = null!;

    public GameObject MapRoot => Skirmish.Object;

    public InGameView View => _view;

    public GameObject UIBulletTimeRoot => UIRoot_1;

    InGameModeBase IInGameScene.Mode => Skirmish;

    IInGameSceneData? IInGameScene.SceneData => null;

    /// <summary>
    /// Read once, while Build makes the Skirmish; an override must not rest on anything set up
    /// later. ShotRange returns 0 to keep the field for its own actors.
    /// </summary>
    protected virtual int FightersPerSide => 50;

    public void OnFade(float startValue, float endValue, float duration) { }

    protected override void Build()
    {
        BuildRoots();
        _view = Kit.Child<InGameDefenseView>().Hidden().AddTo(UIRoot_1).Object.Get<InGameView>()!;
        Skirmish = new GameObject("Mode", Object).Add(new Skirmish { FightersPerSide = FightersPerSide });
    }

    protected override Task OnLoadScene(NullSceneData? sceneData) => Task.CompletedTask;

    protected override Task OnEnterScene() => Skirmish.Initialize();

    protected override Task OnExitScene() => Task.CompletedTask;
}
