using System.Text;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Quarnel.Engine;

/// <summary>A folder as a tree of JSON values: a value is a file, the values below it lie in a folder of its name.</summary>
/// <param name="isShared">the player has named it: when it is gone so is its drive, and a new one would pass for an empty cloud</param>
public class CloudFolder(string root, bool isShared = false)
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
            return CanReach() ? Task.FromResult(act()) : throw new IOException($"{root} is out of reach");
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            return Task.FromException<T>(failure as IOException ?? new IOException(failure.Message, failure));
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
            catch (IOException) when (Environment.TickCount64 < giveUpAt)
            {
                Thread.Sleep(1);
            }
        }
    }

    private string? ReadValue(string[] names)
    {
        // From the top: a file is later than the folder of its name that a crash has left beside it.
        for (var depth = 1; depth <= names.Length; depth++)
        {
            var file = PathOf(names[..depth]) + Ending;
            if (File.Exists(file))
                return Find(Parse(file), names[depth..])?.ToJsonString();
        }
        return ReadFolder(PathOf(names))?.ToJsonString();
    }

    private IReadOnlyList<string> ListNames(string[] names)
    {
        var folder = PathOf(names);
        if (File.Exists(folder + Ending) || !Directory.Exists(folder))
            return ReadValue(names) is { } json && JsonNode.Parse(json) is JsonObject whole ? [.. whole.Select(static it => it.Key)] : [];
        var files = Directory.EnumerateFiles(folder, "*" + Ending).Select(Path.GetFileNameWithoutExtension);
        return [.. files.Concat(Directory.EnumerateDirectories(folder).Select(Path.GetFileName)).Select(static it => CloudFileName.Read(it!)).Distinct()];
    }

    private bool WriteValue(string[] names, string? json)
    {
        for (var depth = 1; depth < names.Length; depth++)
            Unfold(PathOf(names[..depth]));

        // The file counts before the folder: a crash between these steps leaves the new value whole.
        var target = PathOf(names);
        if (json != null)
            WriteWhole(target + Ending, json);
        else if (File.Exists(target + Ending))
            File.Delete(target + Ending);
        if (Directory.Exists(target))
            Directory.Delete(target, recursive: true);
        return true;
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
    private static void Unfold(string folder)
    {
        var file = folder + Ending;
        if (!File.Exists(file))
            return;
        var whole = Parse(file);
        if (Directory.Exists(folder))
            Directory.Delete(folder, recursive: true);
        Directory.CreateDirectory(folder);
        foreach (var (name, value) in whole as JsonObject ?? [])
            WriteWhole(CloudFileName.PathIn(folder, name) + Ending, value?.ToJsonString() ?? "null");
        File.Delete(file);
    }

    private static JsonObject? ReadFolder(string folder)
    {
        if (!Directory.Exists(folder))
            return null;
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
        var found = File.ResolveLinkTarget(file, returnFinalTarget: true) as FileInfo ?? new FileInfo(file);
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

    private string PathOf(string[] names) => names.Aggregate(root, CloudFileName.PathIn);
}
