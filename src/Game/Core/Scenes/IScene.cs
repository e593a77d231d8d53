namespace Scene;

/// <summary>The current scene, as systems and views see it: where things are placed, and its life.</summary>
public interface IScene
{
    GameObject UIRoot_1 { get; }

    GameObject UIRoot_2 { get; }

    GameObject UIRoot_3 { get; }

    GameObject UIRoot_4 { get; }

    /// <summary>Parent of views that stand in the world, such as head bars.</summary>
    GameObject UIWorldRoot_1 { get; }

    /// <summary>Popups.</summary>
    GameObject PopupRoot_1 { get; }

    /// <summary>Tooltips.</summary>
    GameObject PopupRoot_2 { get; }

    /// <summary>The tutorial.</summary>
    GameObject PopupRoot_3 { get; }

    /// <summary>Toasts and the waiting screen.</summary>
    GameObject PopupRoot_4 { get; }

    GameObject SystemRoot { get; }

    Canvas UIRootCanvas { get; }

    /// <summary>Shows the world.</summary>
    Camera MainCamera { get; }

    /// <summary>Sees what the interface is placed by. Unless a scene has one of its own, that is the main camera.</summary>
    Camera UICamera { get; }

    /// <summary>Cancelled when the scene is left.</summary>
    CancellationTokenSource? CTSOnExit { get; }

    Task LoadScene(ISceneData? sceneData);

    Task EnterScene();

    Task ExitScene();

    void StopBGM();

    void PlayBGM(params string[] bgmTableIds);

    string[]? GetPlayList();
}
