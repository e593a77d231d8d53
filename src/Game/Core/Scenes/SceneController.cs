using Bootstrap;

namespace Scene;

/// <summary>Changes from one scene to the next, and ends and begins everything that lives as long as a scene.</summary>
public class SceneController : BaseSystem
{
    private IScene? _currentScene;

    /// <summary>A scene is on its way: further changes are dropped.</summary>
    public bool IsChanging { get; private set; }

    /// <summary>A start option, a test or a tool has opened a scene for a trial. Only then do developers' commands work.</summary>
    public bool IsTrial { get; internal set; }

    /// <summary>Stays current until the next scene is entered, also while that one loads.</summary>
    public IScene? GetCurrentScene() => _currentScene;

    public TScene? GetCurrentScene<TScene>() where TScene : class => _currentScene as TScene;

    /// <summary>True for exactly that class.</summary>
    public bool IsCurrentScene<TScene>() => _currentScene?.GetType() == typeof(TScene);

    public Task ChangeScene<TScene>() where TScene : class, IScene => ChangeScene<TScene, NullSceneData>(new NullSceneData());

    public Task ChangeScene<TScene, TSceneData>(TSceneData sceneData) where TScene : class, IScene where TSceneData : ISceneData
        => ChangeScene(typeof(TScene), sceneData);

    /// <summary>
    /// Ends with the new scene's enter step. That step may begin the next change; until it runs, further requests are
    /// dropped, so that two quick clicks don't begin two changes.
    /// </summary>
    public async Task ChangeScene(Type sceneType, ISceneData data)
    {
        if (!sceneType.IsAssignableTo(typeof(IScene)))
        {
            Log.Error("Method not found");
            return;
        }
        if (IsChanging)
        {
            Log.Warning($"{sceneType.Name} is not entered: another scene is on its way");
            return;
        }

        IScene next;
        IsChanging = true;
        try
        {
            if (_currentScene != null)
                await ExitScene(_currentScene);
            next = await LoadScene(sceneType, data);
            await MakeCurrent(next);
        }
        catch (Exception failure)
        {
            FailureScreen.Show(failure); // the last scene is over, and there is no next one
            throw;
        }
        finally
        {
            IsChanging = false;
        }
        await Enter(next);
    }

    public Task<IScene> LoadScene<TScene, TSceneData>(TSceneData sceneData) where TScene : class, IScene where TSceneData : ISceneData
        => LoadScene(typeof(TScene), sceneData);

    public async Task EnterScene(IScene scene)
    {
        await MakeCurrent(scene);
        await Enter(scene);
    }

    public async Task ExitScene(IScene scene)
    {
        if (scene.IsAlive()) // a failed change may have left a destroyed one behind
            await scene.ExitScene();
        await Wait.EndOfFrame();
        if (_gameSystem != null)
            await _gameSystem.Clear();
        PoolService.PoolClear();
    }

    public Task FirstLoadScene<TScene>() where TScene : class, IScene => FirstLoadScene<TScene, NullSceneData>(new NullSceneData());

    /// <summary>Enters the scene whose objects are there already, at the start of the application.</summary>
    public async Task FirstLoadScene<TScene, TSceneData>(TSceneData sceneData) where TScene : class, IScene where TSceneData : ISceneData
        => await FirstLoadScene(Find(typeof(TScene)), sceneData);

    public async Task FirstLoadScene(IScene scene, ISceneData sceneData)
    {
        try
        {
            await scene.LoadScene(sceneData);
            await MakeCurrent(scene);
        }
        catch (Exception failure)
        {
            FailureScreen.Show(failure);
            throw;
        }
        await Enter(scene);
    }

    private static async Task<IScene> LoadScene(Type sceneType, ISceneData data)
    {
        SceneLoader.Load(sceneType.Name);
        var scene = Find(sceneType);
        await scene.LoadScene(data);
        return scene;
    }

    private static IScene Find(Type sceneType)
        => ObjectTree.Current.FindAll<IScene>(includeInactive: true).Find(sceneType.IsInstanceOfType)
            ?? throw new InvalidOperationException($"The scene '{sceneType.Name}' has no component of that class");

    private async Task Enter(IScene scene)
    {
        try
        {
            await scene.EnterScene();
        }
        catch (Exception failure) when (failure is not OperationCanceledException && _currentScene == scene)
        {
            FailureScreen.Show(failure, canGoOn: true); // what stands of the scene may do
            throw;
        }
    }

    private async Task MakeCurrent(IScene scene)
    {
        _currentScene = scene;
        // None before the systems' first start: the intro is entered without them.
        if (_gameSystem != null)
            await _gameSystem.Refresh();
    }
}
