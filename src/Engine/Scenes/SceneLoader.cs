namespace Quarnel.Engine;

/// <summary>A scene is a template whose objects take the place of all that don't survive a change of scenes.</summary>
public static class SceneLoader
{
    /// <summary>Grows with each scene.</summary>
    public static int LoadCount { get; private set; }

    /// <summary>Hears the name of each scene whose objects are gone.</summary>
    public static event Action<string>? SceneUnloaded;

    /// <summary>The scene whose objects are there.</summary>
    public static string? Loaded { get; private set; }

    public static void Load(string name)
    {
        LoadCount++;
        if (!Templates.Exists(name))
            throw new InvalidOperationException($"There is no scene '{name}'");

        ObjectTree.Current.DestroyScene();
        if (Loaded is { } unloaded)
            SceneUnloaded?.Invoke(unloaded);
        Loaded = name;
        Templates.Make(name);
    }

    /// <summary>What a former loop's scenes still wait for never comes.</summary>
    internal static void Reset() => (Loaded, SceneUnloaded) = (null, null);
}
