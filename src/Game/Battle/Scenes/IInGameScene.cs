namespace Scene;

/// <summary>What a battle scene is entered with.</summary>
public interface IInGameSceneData : ISceneData;

/// <summary>The current battle scene, as the battle and its views see it.</summary>
public interface IInGameScene : IScene
{
    GameObject MapRoot { get; }

    IInGameSceneData? SceneData { get; }

    View.InGameView View { get; }

    InGameModeBase Mode { get; }

    GameObject UIBulletTimeRoot { get; }

    /// <summary>None in a battle in which nobody aims.</summary>
    Camera? CameraBulletTime => null;

    /// <summary>Fades the battle's interface in or out, in real time.</summary>
    void ShowMainUI(bool onShow, float duration) { }

    /// <summary>Fades the whole screen from black of one strength to another, in real time.</summary>
    void OnFade(float startValue, float endValue, float duration);
}
