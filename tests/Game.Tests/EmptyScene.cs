/*
 * Builds a scene's roots and nothing more, and answers loading, entering and leaving with finished
 * tasks, so nothing is waited for.
 */
namespace Quarnel.Game.Tests;

/// <summary>A scene with nothing but its roots.</summary>
[Template]
public class EmptyScene : Scene<NullSceneData>
{
    protected override void Build() => BuildRoots();

    protected override Task OnLoadScene(NullSceneData? sceneData) => Task.CompletedTask;

    protected override Task OnEnterScene() => Task.CompletedTask;

    protected override Task OnExitScene() => Task.CompletedTask;
}
