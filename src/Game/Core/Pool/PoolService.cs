namespace Quarnel;

/// <summary>
/// Makes objects from their templates and takes them back for their next use, by address. Also counts who uses a loaded
/// asset, so that unused ones can go between stages.
/// </summary>
public static class PoolService
{
    private static readonly Dictionary<string, Stack<IPoolObject>> gameObjectCache = [];
    private static readonly Dictionary<string, object> objectCache = [];
    private static readonly HashSet<IPoolObject> _waiting = new(ReferenceEqualityComparer.Instance);
    private static readonly Dictionary<string, Vector3> _newScales = [];

    private static Dictionary<string, int> objectCacheRefCnt = [];
    private static GameObject? dontDestroyCacheRoot;
    private static GameObject? sceneRoot;

    /// <summary>Parent of what is spawned without one. It goes with its scene.</summary>
    public static GameObject SceneRoot
        => sceneRoot.IsAlive() ? sceneRoot : sceneRoot = new GameObject(nameof(PoolService));

    /// <summary>Parent of all that waits for its next use.</summary>
    public static GameObject DontDestroyCacheRoot
    {
        get
        {
            if (!dontDestroyCacheRoot.IsAlive())
            {
                dontDestroyCacheRoot = new GameObject("PoolServiceDontDestroy");
                dontDestroyCacheRoot.KeepAcrossScenes();
            }
            return dontDestroyCacheRoot;
        }
    }

    /// <summary>The asset, or null. Every asset got here is one more use of its path.</summary>
    public static T? Load<T>(string path) where T : class
    {
        var asset = LoadInternal<T>(path);
        if (asset != null)
            objectCacheRefCnt[path] = objectCacheRefCnt.GetValueOrDefault(path) + 1;
        return asset;
    }

    public static void DecreaseRefCnt(string path)
    {
        if (objectCache.ContainsKey(path))
            objectCacheRefCnt[path]--;
    }

    /// <summary>Spawns what is named like the type.</summary>
    public static T? SpawnGameObject<T>(Vector3? position = null, Quaternion? rotation = null, GameObject? parent = null) where T : class
        => SpawnGameObject<T>(typeof(T).Name, position, rotation, parent);

    public static T? SpawnGameObject<T>(string path, Vector3? position = null, Quaternion? rotation = null, GameObject? parent = null)
        where T : class
        => SpawnGameObject(path, position, rotation, parent)?.Get<T>();

    /// <summary>A waiting object, or else a new one; null when there is no template of that name.</summary>
    public static GameObject? SpawnGameObject(string path, Vector3? position = null, Quaternion? rotation = null, GameObject? parent = null)
    {
        parent ??= SceneRoot;
        if (TryPopGameObject(path, position, rotation, parent, out var reused))
            return reused;

        var made = Addressable.InstantiateWaitForCompletion(path, position ?? Vector3.Zero, rotation, parent);
        InitializePoolableObject(made, path);
        return made;
    }

    public static async Task<GameObject?> SpawnGameObjectAsync(
        string path, Vector3? position = null, Quaternion? rotation = null, GameObject? parent = null, CancellationToken ended = default)
    {
        parent ??= SceneRoot;
        if (TryPopGameObject(path, position, rotation, parent, out var reused))
            return reused;

        var made = await Addressable.InstantiateAsync(path, position ?? Vector3.Zero, rotation, parent, ended);
        InitializePoolableObject(made, path);
        return made;
    }

    /// <summary>
    /// For callers that don't wait. The callback runs with the object: inside this call when one is at hand, never when
    /// the wait was cancelled before.
    /// </summary>
    public static AddressableHolder SpawnGameObjectWithHolder(
        string path,
        Vector3? position = null,
        Quaternion? rotation = null,
        GameObject? parent = null,
        Action<GameObject>? afterSpawn = null,
        CancellationToken ended = default)
    {
        parent ??= SceneRoot;
        if (TryPopGameObject(path, position, rotation, parent, out var reused))
            return new AddressableHolder(reused, afterSpawn);

        return new AddressableHolder(Addressable.InstantiateAsync(path, position ?? Vector3.Zero, rotation, parent, ended), made =>
        {
            InitializePoolableObject(made, path);
            afterSpawn?.Invoke(made);
        }, ended);
    }

    public static void PushToPool(PoolableGameObject? pooled) => PushToPool(pooled.IsAlive() ? pooled.Object : null);

    /// <summary>Ends a use: the object waits for the next one, or is destroyed if it isn't made for that.</summary>
    public static void PushToPool(GameObject? used)
    {
        if (!used.IsAlive())
            return;
        if (!used.TryGet<IPoolObject>(out var pooled))
        {
            used.Destroy();
            return;
        }
        if (string.IsNullOrEmpty(pooled.ObjectKey))
        {
            Log.Warning($"ObjectKey 값 없다 !!!! : {used.Name}");
            return;
        }
        if (!_waiting.Add(pooled))
        {
            Log.Warning($"already in pool !!!! : {pooled.ObjectKey}");
            return;
        }

        try
        {
            pooled.ReleaseInPool(isDestroy: false);
        }
        catch (Exception failure)
        {
            Log.Error(failure);
            _waiting.Remove(pooled);
            used.Destroy(); // half released, it must not begin another use
            return;
        }
        used.SetActive(false);
        used.SetParent(DontDestroyCacheRoot, KeepsWorldPlace(used));
        if (!gameObjectCache.TryGetValue(pooled.ObjectKey, out var stack))
            gameObjectCache[pooled.ObjectKey] = stack = [];
        stack.Push(pooled);
    }

    /// <summary>How many objects of that path wait for their next use.</summary>
    public static int GetRemainPoolCount(string path) => gameObjectCache.TryGetValue(path, out var stack) ? stack.Count : 0;

    /// <summary>Gives back the assets that nobody uses any more. Objects stay.</summary>
    public static void PoolClearIfHasNoRefCnt()
    {
        foreach (var (path, count) in objectCacheRefCnt)
        {
            if (count < 1 && objectCache.Remove(path, out var asset))
                Addressable.Release(asset);
        }
        objectCacheRefCnt = objectCacheRefCnt.Where(static use => use.Value > 0).ToDictionary();
    }

    /// <summary>Forgets everything, at every scene's exit. What is in use stays and can be pooled again.</summary>
    public static void PoolClear()
    {
        try
        {
            foreach (var asset in objectCache.Values)
            {
                if (asset.IsAlive())
                    Addressable.Release(asset);
            }
            foreach (var pooled in gameObjectCache.Values.SelectMany(static stack => stack))
            {
                if (pooled.IsAlive())
                    pooled.gameObject.Destroy();
            }
        }
        catch (Exception failure)
        {
            Log.Error(failure); // the next scene comes all the same
        }
        gameObjectCache.Clear();
        objectCache.Clear();
        objectCacheRefCnt.Clear();
        _waiting.Clear();
    }

    private static T? LoadInternal<T>(string path) where T : class
    {
        if (objectCache.TryGetValue(path, out var cached))
            return cached as T;
        var asset = Addressable.LoadWaitForCompletion<T>(path);
        if (asset == null)
            Log.Error($"Load Fail : {path}");
        else
            objectCache[path] = asset;
        return asset;
    }

    private static bool TryPopGameObject(
        string path, Vector3? position, Quaternion? rotation, GameObject parent,
            [System.Diagnostics.CodeAnalysis.NotNullWhen(true)] out GameObject? reused)
    {
        reused = null;
        if (GetRemainPoolCount(path) <= 0)
            return false;
        var pooled = gameObjectCache[path].Pop();
        _waiting.Remove(pooled);
        if (!pooled.IsAlive())
            return false;

        reused = pooled.gameObject;
        reused.SetParent(parent, keepWorldPlace: false);
        reused.Transform.LocalScale = _newScales.GetValueOrDefault(path, Vector3.One); // its last life may have turned or stretched it
        reused.Transform.LocalPosition = Vector3.Zero;
        reused.Transform.LocalRotation = Quaternion.Identity;
        Templates.Place(reused, position ?? Vector3.Zero, rotation);
        reused.SetActive(true);
        pooled.InitializeInPool();
        return true;
    }

    private static void InitializePoolableObject(GameObject? made, string path)
    {
        if (made?.Get<IPoolObject>() is not { } pooled)
            return;
        _newScales[path] = made.Transform.LocalScale;
        pooled.ObjectKey = path;
        pooled.InitializeInPool();
    }

    /// <summary>An element's scale means something only below its canvas, so it takes its local place along.</summary>
    private static bool KeepsWorldPlace(GameObject moved) => moved.Transform is not ElementRect;
}
