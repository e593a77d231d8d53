namespace Bootstrap;

/// <summary>Opens the first scene, whichever it is.</summary>
public static class GameStart
{
    /// <summary>A scene that nothing else starts is started with all systems.</summary>
    public static void Open(string name)
    {
        try
        {
            SceneLoader.Load(name);
            DesktopHelp.Start();
            SponsorBroadcasts.Screen = View.PopupSponsorBroadcast.Play;
            if (ObjectTree.Current.Find<IScene>() is Component scene && ObjectTree.Current.Find<ISceneStarter>() == null)
                scene.Object.Add<DirectSceneLoader>();
        }
        catch (Exception failure)
        {
            Log.Error(failure);
            FailureScreen.Show(failure);
        }
    }

    /// <summary>Opens nothing but a screen that says why.</summary>
    public static void RefuseSecondGame()
    {
        Log.Error("Quarnel is already running");
        FailureScreen.Show(LocalizationManager.L("alreadyrunning"), LocalizationManager.L("alreadyrunning_desc"),
            LocalizationManager.L("alreadyrunning_advice"), LocalizationManager.L("quit"));
    }
}
