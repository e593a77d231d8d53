namespace Quarnel;

/// <summary>One instance a scene: it goes with the scene that it was made in.</summary>
public abstract class Singleton<T> : Component where T : Singleton<T>, new()
{
    private static T? instance;

    public static T Instance
    {
        get => instance.IsAlive() ? instance : CreateSingleton();
        set
        {
            if (!instance.IsAlive())
                instance = value;
        }
    }

    public static T CreateSingleton()
        => instance = ObjectTree.Current.Find<T>() ?? new GameObject(SingletonName.Of<T>()).Add<T>();

    protected override void OnDestroy()
    {
        if (instance == this)
            instance = null;
    }
}

internal static class SingletonName
{
    /// <summary>The full type name, without the namespace that everything unnamed lives in.</summary>
    public static string Of<T>() => typeof(T).Namespace == nameof(Quarnel) ? typeof(T).Name : typeof(T).FullName!;
}
