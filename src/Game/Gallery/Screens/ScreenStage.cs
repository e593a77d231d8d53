using System.Reflection;
using Bootstrap;

namespace Quarnel.Gallery;

/// <summary>A scene with a quiet battlefield, on which one screen or element is shown with sample data.</summary>
[Template]
public sealed class ScreenStage : SkirmishScene, ISceneStarter
{
    public string Address { get; set; } = "";

    protected override int FightersPerSide => 0;

    protected override void OnStart() => Open().Forget();

    protected override async Task OnEnterScene()
    {
        await base.OnEnterScene();
        var shown = PoolService.SpawnGameObject(Address, parent: PopupRoot_1)!;
        if (shown.Get<BaseView>() != null)
            GameSystem.View.SetView(shown);
        await ShowSample(shown);
    }

    private async Task Open()
    {
        if (!GameSystem.IsInitialized)
            await Bootstrapper.Initialize();
        await GameSystem.Scene.FirstLoadScene(this, new NullSceneData());
    }

    /// <summary>By the method of <see cref="ScreenSamples"/> that takes such a view; without one it just appears.</summary>
    private static Task ShowSample(GameObject shown)
    {
        foreach (var method in typeof(ScreenSamples).GetMethods(BindingFlags.Static | BindingFlags.NonPublic | BindingFlags.Public))
        {
            var wanted = method.GetParameters() is [var only] ? only.ParameterType : null;
            if (wanted != null && shown.Components.FirstOrDefault(component => component.GetType() == wanted) is { } view)
                return method.Invoke(null, [view]) as Task ?? Task.CompletedTask;
        }
        return shown.Get<BaseView>()?.Show() ?? Task.CompletedTask;
    }
}
