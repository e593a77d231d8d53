using Quarnel.Engine;
using Scene;
using static Quarnel.Kit;

namespace Quarnel.Gallery;

/// <summary>Where the game begins until it has an intro and a lobby. It says so, and leads to what there is to see.</summary>
[Template]
public sealed class FrontDoor : Scene<NullSceneData>
{
    protected override void Build()
    {
        BuildRoots();
        var door = UIRoot_1;
        Picture("kit_bar").Color(Color.FromHex(0x18201F)).Cover().AddTo(door);
        Plate(
            Plain("QUARNEL", 50f, TextFace.Bold).Centred(),
            Plain("The lobby and its battles are still being built. Until then the gallery shows what the game is made of.").Color(Ink.Second).Centred().Wrapped(),
            GreenButton(Plain("Gallery", 24f, TextFace.Bold)).Main().With(new PlainButton { Clicked = OpenGallery }),
            SteelButton(Plain("Quit", 24f, TextFace.Bold)).With(new PlainButton { Clicked = Application.Quit }))
            .Light(Ink.Caution).Gap(24f).Padding(48f).Width(720f).On(Pin.Middle).AddTo(door);
        Plain(Application.Version, 18f).Color(Ink.Disabled).At(Pin.BottomRight, -24f, 16f).AddTo(door);
    }

    protected override Task OnLoadScene(NullSceneData? sceneData) => Task.CompletedTask;

    protected override Task OnEnterScene()
    {
        GameSystem.GameSystemEvent.AddListener(static (type, args) =>
        {
            if (type == GameSystemEventType.BackButtonClicked && args is [false])
                Application.Quit();
        });
        return Task.CompletedTask;
    }

    protected override Task OnExitScene() => Task.CompletedTask;

    private static void OpenGallery() => SceneLoader.Load("Gallery");
}
