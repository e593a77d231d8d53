using Quarnel.Engine;
using Scene;

namespace Bootstrap;

/// <summary>Opens the first scene, whichever it is.</summary>
public static class GameStart
{
    /// <summary>False when there is no scene of that name. One that nothing else starts is started with all systems.</summary>
    public static bool Open(string name)
    {
        if (!Templates.Exists(name))
            return false;
        SceneLoader.Load(name);
        if (ObjectTree.Current.Find<IScene>() is Component scene && ObjectTree.Current.Find<ISceneStarter>() == null)
            scene.Object.Add<DirectSceneLoader>();
        return true;
    }
}
