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
        const string Title = "Quarnel is already running";
        Log.Error(Title);
        FailureScreen.Show(Title, "Two games at once would overwrite each other's progress.",
            "Go on in the other window, or close it and start again.");
    }
}
