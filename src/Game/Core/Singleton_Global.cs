/*
 * Hands out one living component per type, adopting one already in the object tree before making a
 * holder that outlasts scene changes. A destroyed instance counts as none, so the next access
 * finds or makes another.
 */
namespace Quarnel;

/// <summary>One instance for the whole run, made when it is first asked for.</summary>
public abstract class Singleton_Global<T> : Component where T : Singleton_Global<T>, new()
{
    private static T? _instance;

    public static bool IsCreated => _instance.IsAlive();

    public static T Instance
    {
        get
        {
            if (!_instance.IsAlive())
                _instance = ObjectTree.Current.Find<T>() ?? CreateSingleton();
            return _instance;
        }
    }

    public static T CreateSingleton()
    {
        var holder = new GameObject(SingletonName.Of<T>());
        holder.KeepAcrossScenes();
        return holder.Add<T>();
    }

    protected override void OnDestroy()
    {
        // A duplicate's end must not clear the reference to the instance in use.
        if (_instance == this)
            _instance = null;
    }
}
