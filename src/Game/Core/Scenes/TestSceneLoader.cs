using Bootstrap;

namespace Scene;

/// <summary>Enters the scene that it lies in, when that is the first one.</summary>
public interface ISceneStarter;

/// <summary>
/// For scenes that are opened directly, to try them: starts the game's systems and then the scene. It does nothing when
/// the game came here by itself.
/// </summary>
public abstract class TestSceneLoader : GameSystemComponent, ISceneStarter
{
    protected override void OnStart()
    {
        if (GameSystem.GetCurrentScene() == null)
            StartGame().Forget();
    }

    /// <summary>All systems stand.</summary>
    protected virtual void OnStartScene() { }

    private async Task StartGame()
    {
        try
        {
            await Bootstrapper.Initialize();
        }
        catch (Exception failure)
        {
            FailureScreen.Show(failure);
            throw;
        }
        OnStartScene();
    }
}

/// <summary>Starts a scene that needs no data.</summary>
public sealed class DirectSceneLoader : TestSceneLoader
{
    protected override void OnStartScene() => GameSystem.Scene.FirstLoadScene(Object.Get<IScene>()!, new NullSceneData()).Forget();
}
