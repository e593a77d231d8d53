using Bootstrap;

namespace Scene;

/// <summary>Enters the scene that it lies in, when that is the first one.</summary>
public interface ISceneStarter;

/// <summary>
/// Opens a scene directly, to try it. Its template's name is what <c>--scene</c> says: as the first scene it starts the
/// game's systems itself, and where they run already <see cref="Enter"/> uses it.
/// </summary>
public abstract class TestSceneLoader : GameSystemComponent, ISceneStarter
{
    /// <summary>For the first scene.</summary>
    public static TestSetup FirstSetup { get; set; } = new();

    /// <summary>Whether the player counts as one who has seen all tutorials, and developers' commands work.</summary>
    protected virtual bool IsTrial => true;

    /// <summary>From whatever scene is current, as tests and tools do. Ends when the new one is entered.</summary>
    /// <param name="name">of a loader's template: "Defense"</param>
    public static Task Enter(string name, TestSetup setup)
    {
        var loader = Templates.Make(name)?.Get<TestSceneLoader>() ?? throw new ArgumentException($"There is no loader '{name}'");
        loader.Enabled = false; // it is not the first scene
        return loader.Open(setup);
    }

    protected override void OnStart()
    {
        if (GameSystem.GetCurrentScene() == null)
            StartGame().Forget();
    }

    /// <summary>All systems stand.</summary>
    protected abstract Task Load(TestSetup setup);

    private async Task StartGame()
    {
        Task loading;
        try
        {
            await Bootstrapper.Initialize();
            loading = Open(FirstSetup);
        }
        catch (Exception failure)
        {
            FailureScreen.Show(failure);
            throw;
        }
        await loading; // a change of scenes shows its own failure
    }

    private Task Open(TestSetup setup)
    {
        if (IsTrial)
        {
            GameSystem.Scene.IsTrial = true;
            GameSystem.UserData.Tutorial.AddClearedTutorial(TutorialType.All);
        }
        return Load(setup);
    }
}

/// <summary>Starts a scene that needs no data, as it would be in a player's game.</summary>
public sealed class DirectSceneLoader : TestSceneLoader
{
    protected override bool IsTrial => false;

    protected override Task Load(TestSetup setup) => GameSystem.Scene.FirstLoadScene(Object.Get<IScene>()!, new NullSceneData());
}
