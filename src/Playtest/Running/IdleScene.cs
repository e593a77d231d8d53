namespace Quarnel.Playtest;

/// <summary>Nothing but a scene's roots: where a session begins, and where it is seen what a battle has left.</summary>
[Template]
public sealed class IdleScene : Scene<NullSceneData>
{
    protected override void Build() => BuildRoots();

    protected override Task OnLoadScene(NullSceneData? sceneData) => Task.CompletedTask;

    protected override Task OnEnterScene() => Task.CompletedTask;

    protected override Task OnExitScene() => Task.CompletedTask;
}
