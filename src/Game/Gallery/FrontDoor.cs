/*
 * Builds the opening scene: a ground, six idling figures on the left and, over them, a panel with
 * a Gallery and a Quit button. Build sets up all that is seen; the scene methods then only hook up
 * the back button. The way out is OpenGallery, which leaves this scene before it loads the next.
 */
using Quarnel.Engine.Animation;
using Quarnel.Engine.World;
using static Quarnel.Kit;

namespace Quarnel.Gallery;

/// <summary>Where the game begins until it has an intro and a lobby. It says so, and leads to what there is to see.</summary>
[Template]
public sealed class FrontDoor : Scene<NullSceneData>
{
    private static readonly (string Model, float X, float Z)[] Squad =
        [("rcr", -5.6f, 1.9f), ("heavyshielder", -1.2f, -0.4f), ("rifleman", -3f, 0.6f), ("dronepilot", -4.6f, -0.9f), ("fangtracker", -3.2f, -1.9f), ("sworduser", -1.1f, -2.4f)];

    protected override void Build()
    {
        BuildRoots();
        new GameObject("Ground", Object).Add(new GroundView("map_oldroad"));
        // Each figure's address, clips and object name all come from the one model name, so an
        // entry in Squad needs both a model and clips under that name.
        foreach (var (model, x, z) in Squad)
        {
            var stand = new GameObject(model, Object);
            stand.Transform.LocalPosition = new Vector3(x, 0f, z);
            stand.Add(new Animator { Clips = ClipSet.Load(model) }).Play("idle", Dice.Range(0f, 1f));
            stand.Add(new ModelView(model));
        }

        var door = UIRoot_1;
        // Clicked takes a plain action, so the task of OpenGallery is started and let go with
        // Forget; nobody waits for its end.
        Plate(
            Plain("QUARNEL", 50f, TextFace.Bold).Centred(),
            Plain("The lobby and its battles are still being built. Until then the gallery shows what the game is made of: arrow keys turn its pages, Esc leads back here.").Color(Ink.Second).Centred().Wrapped(),
            GreenButton(Plain("Gallery", 24f, TextFace.Bold)).Main().With(new PlainButton { Clicked = () => OpenGallery().Forget() }),
            SteelButton(Plain("Quit", 24f, TextFace.Bold)).With(new PlainButton { Clicked = Application.Quit }))
            .Light(Ink.Caution).Gap(24f).Padding(48f).Width(720f).On(Pin.Right, -480f).AddTo(door);
        Plain(Application.Version, 18f).Color(Ink.Disabled).At(Pin.BottomRight, -24f, 16f).AddTo(door);
    }

    protected override Task OnLoadScene(NullSceneData? sceneData) => Task.CompletedTask;

    protected override Task OnEnterScene()
    {
        GameSystem.GameSystemEvent.AddListener(static (type, args) =>
        {
            // The pattern matches only an argument list of exactly one element that is false; a
            // back button event with true, or with more arguments, does nothing here.
            if (type == GameSystemEventType.BackButtonClicked && args is [false])
                Application.Quit();
        });
        return Task.CompletedTask;
    }

    protected override Task OnExitScene() => Task.CompletedTask;

    private async Task OpenGallery()
    {
        // Awaited first, so that loading starts only after this scene has finished leaving.
        await GameSystem.Scene.ExitScene(this);
        SceneLoader.Load("Gallery");
    }
}
