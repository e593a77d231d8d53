namespace UserData;

/// <summary>
/// The records on this machine. Everything is done when the call returns, and all that one frame saves reaches the disk together.
/// Beside each record lies a copy that is known to be readable.
/// </summary>
public sealed class LocalUserDataHandler : IUserDataHandler
{
    public const string GoodCopySuffix = ".good";
    public const string UnreadableSuffix = ".unreadable";

    /// <summary>The records saved since their good copy was made, each with the way to try its text.</summary>
    private readonly Dictionary<string, Func<string, bool>> _unproven = [];

    public override bool IsActive => true;

    /// <summary>A record couldn't be read in this run, so the player has lost something.</summary>
    public bool HasMetDamage { get; private set; }

    private static Preferences Preferences => PlayerServices.Preferences;

    public override Task Initialize() => Task.CompletedTask;

    public override Task<bool> Save<T>(T record)
    {
        var key = GetPath<T>();
        Preferences.SetString(key, GetDataToJson(record));
        if (!_unproven.ContainsKey(key))
            _unproven.Add(key, json => TryRead<T>(json) != null);
        return Task.FromResult(true);
    }

    /// <summary>A text that can't be read is put aside, and its last good copy takes its place.</summary>
    public override Task<T?> Load<T>() where T : class
    {
        var key = GetPath<T>();
        var json = Preferences.GetString(key);
        if (json.Length == 0)
            return Task.FromResult<T?>(null);

        if (TryRead<T>(json) is { } record)
        {
            Preferences.SetString(key + GoodCopySuffix, json);
            return Task.FromResult<T?>(record);
        }

        var goodJson = Preferences.GetString(key + GoodCopySuffix);
        var older = goodJson.Length == 0 ? null : TryRead<T>(goodJson);
        Log.Error($"{key} can't be read. It is kept as {key}{UnreadableSuffix}; {(older == null ? "it begins anew" : "a copy is used")}.");
        Preferences.SetString(key + UnreadableSuffix, json);
        Preferences.SetString(key, older == null ? "" : goodJson);
        Preferences.Delete(ICloud.NoteKey); // the cloud may hold what is lost here, so all is news again
        HasMetDamage = true;
        return Task.FromResult(older);
    }

    /// <summary>Brings the good copies up to date. That reads each text back, which is too dear for every save.</summary>
    public void RenewGoodCopies()
    {
        foreach (var (key, canRead) in _unproven)
        {
            if (Preferences.GetString(key) is { Length: > 0 } json && canRead(json))
                Preferences.SetString(key + GoodCopySuffix, json);
        }
        _unproven.Clear();
    }

    public bool GetBoolSave(string key) => Preferences.GetBool(key);

    public void SetBoolSave(string key, bool value) => Preferences.SetBool(key, value);

    /// <summary>All texts by their keys, as they are now.</summary>
    public Dictionary<string, string> GetTexts() => Preferences.Copy();

    /// <summary>Wipes every key of the game, not only the records.</summary>
    public void RemoveAll() => Preferences.DeleteAll();

    /// <summary>Wipes and fills the store in one go: the disk never sees it empty.</summary>
    public void ReplaceAll(IReadOnlyDictionary<string, string> texts)
    {
        Preferences.DeleteAll();
        foreach (var (key, text) in texts)
            Preferences.SetString(key, text);
    }

    private T? TryRead<T>(string json) where T : BaseUserData
    {
        try
        {
            return GetDataFromJson<T>(json);
        }
        catch (Exception failure) // the reader, its converters and the records' setters each fail in their own way
        {
            Log.Warning($"{GetPath<T>()}: {failure.Message}");
            return null;
        }
    }
}
