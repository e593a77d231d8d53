using Quarnel.Engine.Sound;

namespace Quarnel.Engine;

/// <summary>
/// Files that a designer can change, found by address: the path below the assets folder without its ending, or just the
/// name. Capital letters make no difference.
/// </summary>
public static class Assets
{
    private static readonly Dictionary<string, string> Files = new(StringComparer.OrdinalIgnoreCase);
    private static readonly Dictionary<Type, Func<string, object?>> Loaders = new()
    {
        [typeof(Sprite)] = Sprite.Find,
        [typeof(AudioClip)] = AudioClip.Find,
    };
    private static readonly HashSet<string> Missing = new(StringComparer.OrdinalIgnoreCase);

    private static string? _root;

    /// <summary>Hears of assets that nobody uses any more: whoever drew or played them can forget them.</summary>
    public static event Action<object>? Released;

    /// <summary>The assets folder: beside the program, or in the source tree above it.</summary>
    public static string Root
    {
        get => _root ??= FindRoot();
        set
        {
            _root = value;
            Files.Clear();
        }
    }

    /// <summary>Teaches how a kind of asset is made from its address; null means there is none.</summary>
    public static void AddKind<T>(Func<string, T?> load) where T : class => Loaders[typeof(T)] = load;

    /// <summary>The asset, or null with one line in the log for each missing address.</summary>
    public static T? Load<T>(string address) where T : class
    {
        if (!Loaders.TryGetValue(typeof(T), out var load))
            throw new InvalidOperationException($"Nobody has said how a {typeof(T).Name} is loaded");
        var asset = load(address) as T;
        if (asset == null && Missing.Add($"{typeof(T).Name} {address}"))
            Log.Warning($"There is no {typeof(T).Name} '{address}'");
        return asset;
    }

    /// <summary>Whether any kind of asset has that address.</summary>
    public static bool Exists(string address) => Loaders.Values.Any(load => load(address) != null);

    public static void Release(object asset) => Released?.Invoke(asset);

    /// <summary>The file with that address and one of the endings (".json"), or null.</summary>
    public static string? FindFile(string address, params ReadOnlySpan<string> endings)
    {
        lock (Files) // other cores read ahead
        {
            if (Files.Count == 0)
                ReadFolder();
        }
        foreach (var ending in endings)
        {
            if (Files.TryGetValue(address + ending, out var path))
                return path;
        }
        return null;
    }

    /// <summary>All files with that ending below a folder of the assets.</summary>
    public static IEnumerable<string> FilesIn(string folder, string ending)
    {
        var path = Path.Combine(Root, folder);
        return Directory.Exists(path)
            ? Directory.EnumerateFiles(path, "*" + ending, SearchOption.AllDirectories).Order(StringComparer.Ordinal)
            : [];
    }

    private static void ReadFolder()
    {
        foreach (var path in Directory.EnumerateFiles(Root, "*", SearchOption.AllDirectories))
        {
            var address = Path.GetRelativePath(Root, path).Replace('\\', '/');
            Files[address] = path;
            Files.TryAdd(Path.GetFileName(path), path);
        }
    }

    private static string FindRoot()
    {
        for (var at = new DirectoryInfo(AppContext.BaseDirectory); at != null; at = at.Parent)
        {
            var path = Path.Combine(at.FullName, "assets");
            if (Directory.Exists(path))
                return path;
        }
        throw new DirectoryNotFoundException($"There is no folder 'assets' in or above {AppContext.BaseDirectory}");
    }
}
