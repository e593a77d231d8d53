namespace Quarnel.Engine;

/// <summary>All objects of the running engine: the roots of the tree, the frame hooks, what is to be destroyed.</summary>
public sealed class ObjectTree
{
    private readonly List<GameObject> _doomed = [];

    /// <summary>The tree of the engine that runs now.</summary>
    public static ObjectTree Current { get; internal set; } = new();

    public ComponentHooks Hooks { get; } = new();

    /// <summary>Grows whenever an element comes, goes, moves among its siblings or is switched: lets drawing keep its lists.</summary>
    public int OrderVersion { get; internal set; }

    internal List<GameObject> Roots { get; } = [];

    public IReadOnlyList<GameObject> AllRoots => Roots;

    /// <summary>The first live component of a class or interface.</summary>
    public T? Find<T>(bool includeInactive = false) where T : class
    {
        foreach (var root in Roots)
        {
            if (root.GetInChildren<T>(includeInactive) is { } found)
                return found;
        }
        return null;
    }

    public List<T> FindAll<T>(bool includeInactive = false) where T : class
    {
        var found = new List<T>();
        foreach (var root in Roots)
            root.CollectInChildren(found, includeInactive);
        return found;
    }

    /// <summary>The first active object of that name.</summary>
    public GameObject? FindActive(string name)
    {
        foreach (var root in Roots)
        {
            if (FindActive(root, name) is { } found)
                return found;
        }
        return null;
    }

    /// <summary>How many objects there are, switched off ones included.</summary>
    public int Count()
    {
        return Roots.Sum(CountBelow);

        static int CountBelow(GameObject at) => 1 + at.Children.Sum(CountBelow);
    }

    /// <summary>Destroys everything that doesn't survive a change of scenes.</summary>
    public void DestroyScene()
    {
        foreach (var root in Roots.ToArray())
        {
            if (!root.SurvivesScenes)
                root.DestroyNow();
        }
    }

    internal void Adopt(GameObject newcomer)
    {
        Roots.Add(newcomer);
    }

    internal void DestroyLater(GameObject doomed) => _doomed.Add(doomed);

    internal void DestroyDoomed()
    {
        // by index: an OnDestroy may doom others, and they go in the same frame
        for (var i = 0; i < _doomed.Count; i++)
            _doomed[i].DestroyNow();
        _doomed.Clear();
    }

    private static GameObject? FindActive(GameObject at, string name)
    {
        if (!at.IsActive)
            return null;
        if (at.Name == name)
            return at;
        foreach (var child in at.Children)
        {
            if (FindActive(child, name) is { } found)
                return found;
        }
        return null;
    }
}
