using System.Text;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Quarnel.Engine;

/// <summary>A folder as a tree of JSON values: a value is a file, the values below it lie in a folder of its name.</summary>
/// <param name="isShared">the player has named it: when it is gone so is its drive, and a new one would pass for an empty cloud</param>
public class JsonFolder(string root, bool isShared = false)
{
    internal const string Ending = ".json";
    private const string Lock = "lock";
    private const long LockWaitMilliseconds = 1000;

    /// <summary>The game writes some ten thousand.</summary>
    private const long MostBytes = 16 << 20;

    /// <summary>Of two values under one name nobody could tell which counts.</summary>
    private static readonly JsonDocumentOptions Strict = new() { AllowDuplicateProperties = false };

    // Screens ask in every frame, and the folder may lie on a slow drive.
    private const long AnswerHoldsMilliseconds = 1000;

    private long _askedAt = -AnswerHoldsMilliseconds;
    private bool _isReachable;

    public virtual bool IsReachable
    {
        get
        {
            if (Environment.TickCount64 - _askedAt >= AnswerHoldsMilliseconds)
                (_isReachable, _askedAt) = (CanReach(), Environment.TickCount64);
            return _isReachable;
        }
    }

    protected string Root => root;

    private Place Top => new(root, HasFile: false, HasFolder: true);

    public virtual Task<string?> Read(string path) => Answer(() => ReadValue(Split(path)));

    /// <summary>The names of the values right below a path. Each can be read, unless it is incomplete.</summary>
    public virtual Task<IReadOnlyList<string>> List(string path) => Answer(() => ListNames(Split(path)));

    public virtual Task Write(string path, string? json) => Answer(() => WriteValue(Split(path), json));

    /// <inheritdoc cref="ICloud.Change"/>
    public virtual Task<string?> Change(string path, Func<string?, string?> next) => Answer(() =>
    {
        using var alone = TakeTurn();
        var changed = next(ReadValue(Split(path)));
        if (changed != null)
            WriteValue(Split(path), changed);
        return changed;
    });

    /// <summary>A folder can fail like any cloud: whoever waits hears of it, and nobody else. A refusal is one more way to fail.</summary>
    private Task<T> Answer<T>(Func<T> act)
    {
        try
        {
            if (!isShared)
                Directory.CreateDirectory(root);
            var answer = act(); // its first look fails if the folder is gone
            (_isReachable, _askedAt) = (true, Environment.TickCount64);
            return Task.FromResult(answer);
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            return Task.FromException<T>(new IOException(failure.Message, failure));
        }
    }

    private bool CanReach()
    {
        try
        {
            return isShared ? Directory.Exists(root) : Directory.CreateDirectory(root).Exists;
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            return false;
        }
    }

    private FileStream TakeTurn()
    {
        var giveUpAt = Environment.TickCount64 + LockWaitMilliseconds;
        while (true)
        {
            try
            {
                return new FileStream(Path.Combine(root, Lock), FileMode.OpenOrCreate, FileAccess.Write, FileShare.None);
            }
            catch (IOException failure) when (failure is not DirectoryNotFoundException && Environment.TickCount64 < giveUpAt)
            {
                Thread.Sleep(1);
            }
        }
    }

    private string? ReadValue(string[] names)
    {
        var (place, below) = Find(names);
        return (place.HasFile ? Find(Parse(place.File), below) : place.HasFolder ? ReadFolder(place.Folder) : null)?.ToJsonString();
    }

    private IReadOnlyList<string> ListNames(string[] names)
    {
        var (place, below) = Find(names);
        if (place.HasFile)
            return Find(Parse(place.File), below) is JsonObject whole ? [.. whole.Select(static it => it.Key)] : [];
        if (!place.HasFolder)
            return [];
        var files = Directory.EnumerateFiles(place.Folder, "*" + Ending).Select(Path.GetFileNameWithoutExtension);
        var folders = Directory.EnumerateDirectories(place.Folder).Select(Path.GetFileName);
        return [.. files.Concat(folders).Select(static it => CloudFileName.Read(it!)).Distinct()];
    }

    private bool WriteValue(string[] names, string? json)
    {
        var above = Top;
        foreach (var name in names[..^1])
        {
            above = Enter(above, name);
            if (above.HasFile)
                above = Unfold(above);
        }

        // The file counts before the folder: a crash between these steps leaves the new value whole.
        var target = Enter(above, names[^1]);
        if (json != null)
            WriteWhole(target.File, json);
        else if (target.HasFile)
            File.Delete(target.File);
        if (target.HasFolder)
            Directory.Delete(target.Folder, recursive: true);
        return true;
    }

    /// <summary>The file that holds a value, with the names that lead to it in there; or else its folder, if it has one.</summary>
    private (Place Place, string[] Below) Find(string[] names)
    {
        // From the top: a file is later than the folder of its name that a crash has left beside it.
        var place = Top;
        for (var depth = 0; depth < names.Length; depth++)
        {
            place = Enter(place, names[depth]);
            if (place.HasFile)
                return (place, names[(depth + 1)..]);
        }
        return (place, []);
    }

    /// <summary>Looks at a folder once for all that matters of it: on a slow drive each look holds up the game.</summary>
    private static Place Enter(Place above, string name)
    {
        var content = above.HasFolder ? Array.ConvertAll(Directory.GetFileSystemEntries(above.Folder), static it => Path.GetFileName(it)) : [];
        var fileName = CloudFileName.Choose(name, content);
        return new Place(Path.Combine(above.Folder, fileName), content.Contains(fileName + Ending), content.Contains(fileName));
    }

    /// <summary>An empty name would mean the value above it, and to write there would replace all its neighbours.</summary>
    private static string[] Split(string path)
    {
        var names = path.Split('/');
        return names.Contains("") ? throw new IOException($"The path '{path}' has an empty name") : names;
    }

    private static JsonNode? Find(JsonNode? at, string[] names)
    {
        foreach (var name in names)
            at = (at as JsonObject)?[name];
        return at;
    }

    /// <summary>Before a value below it can change, a value that was written whole becomes a folder.</summary>
    private static Place Unfold(Place place)
    {
        var whole = Parse(place.File);
        if (place.HasFolder)
            Directory.Delete(place.Folder, recursive: true);
        Directory.CreateDirectory(place.Folder);
        var unfolded = new Place(place.Folder, HasFile: false, HasFolder: true);
        foreach (var (name, value) in whole as JsonObject ?? [])
            WriteWhole(Enter(unfolded, name).File, value?.ToJsonString() ?? "null");
        File.Delete(place.File);
        return unfolded;
    }

    private static JsonObject? ReadFolder(string folder)
    {
        var found = new JsonObject();
        foreach (var file in Directory.EnumerateFiles(folder, "*" + Ending))
            found[CloudFileName.Read(Path.GetFileNameWithoutExtension(file))] = Parse(file);
        foreach (var below in new DirectoryInfo(folder).EnumerateDirectories())
        {
            var name = CloudFileName.Read(below.Name);
            if (below.LinkTarget == null && !found.ContainsKey(name) && ReadFolder(below.FullName) is { } value) // a link can lead back up
                found[name] = value;
        }
        return found.Count > 0 ? found : null;
    }

    private static JsonNode? Parse(string file)
    {
        // A pipe or a device has no length, and could be read for ever.
        var found = new FileInfo(file);
        if (found.Attributes.HasFlag(FileAttributes.ReparsePoint))
            found = found.ResolveLinkTarget(returnFinalTarget: true) as FileInfo ?? found;
        if (found.Length is < 1 or > MostBytes)
            throw new IOException($"{file} is no file of this game");
        try
        {
            return JsonNode.Parse(File.ReadAllText(file), documentOptions: Strict);
        }
        catch (JsonException failure)
        {
            // It may be half way here from another machine: taken for missing, it would be overwritten.
            throw new IOException($"{file} is incomplete or damaged", failure);
        }
    }

    private static void WriteWhole(string file, string text)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        var unfinished = file + ".new";
        try
        {
            File.Delete(unfinished); // it may be a link to some other file
            using (var made = new FileStream(unfinished, FileMode.CreateNew, FileAccess.Write))
            {
                made.Write(Encoding.UTF8.GetBytes(text));
                made.Flush(flushToDisk: true); // or a crash can leave the new name with nothing in it
            }
            File.Move(unfinished, file, overwrite: true);
        }
        catch
        {
            File.Delete(unfinished); // or it would take the last room of a full disk, and each further try some more
            throw;
        }
    }

    /// <summary>Where a value can lie: in a file, or with each value below it in a folder.</summary>
    private readonly record struct Place(string Folder, bool HasFile, bool HasFolder)
    {
        public string File => Folder + Ending;
    }
}
