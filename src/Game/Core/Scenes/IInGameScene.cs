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

    /// <summary>Fades the whole screen from black of one strength to another, in real time.</summary>
    void OnFade(float startValue, float endValue, float duration);
}
