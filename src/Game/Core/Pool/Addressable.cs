namespace Quarnel;

/// <summary>Assets and templates by their address, as the pool and a few screens ask for them.</summary>
public static class Addressable
{
    public static Task<T?> LoadAsync<T>(string path, CancellationToken ended = default) where T : class
        => ended.IsCancellationRequested ? Task.FromCanceled<T?>(ended) : Task.FromResult(LoadWaitForCompletion<T>(path));

    public static T? LoadWaitForCompletion<T>(string path) where T : class
        => Named(path, static path => Assets.Load<T>(path));

    /// <summary>A new object at that place in the world, below the parent; null when there is no such template.</summary>
    public static GameObject? InstantiateWaitForCompletion(
        string path, Vector3 position = default, Quaternion? rotation = null, GameObject? parent = null)
        => Named(path, path => Templates.Make(path, position, rotation, parent));

    public static Task<GameObject?> InstantiateAsync(
        string path, Vector3 position = default, Quaternion? rotation = null, GameObject? parent = null, CancellationToken ended = default)
    {
        if (ended.IsCancellationRequested)
            return Task.FromCanceled<GameObject?>(ended);
        return Task.FromResult(InstantiateWaitForCompletion(path, position, rotation, parent));
    }

    /// <summary>The files of all assets that carry one of the labels; a label is a folder.</summary>
    public static Task<List<string>> GetLocationWithLabel(IEnumerable<string> lables)
        => Task.FromResult(lables.SelectMany(static label => Assets.FilesIn(label, "")).Distinct().ToList());

    public static bool IsExistPath(string path) => Templates.Exists(path) || Assets.Exists(path);

    public static void Release(object asset) => Assets.Release(asset);

    private static T Named<T>(string path, Func<string, T> load)
    {
        try
        {
            return load(path);
        }
        catch (Exception failure)
        {
            throw new InvalidOperationException($"{failure.Message} / path : {path}", failure);
        }
    }
}
