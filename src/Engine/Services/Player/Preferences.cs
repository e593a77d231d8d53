using System.Globalization;

namespace Quarnel.Engine;

/// <summary>
/// What the game remembers on this machine, by key. All of it lies in memory: a change holds when the call returns, and
/// reaches the file with all others of its frame at once.
/// </summary>
public sealed class Preferences : IDisposable
{
    private const double RetrySeconds = 2;

    private readonly PreferencesFile _file;
    private readonly Dictionary<string, string> _values;
    private readonly HashSet<string> _changed = [];

    private FrameLoop? _writesAfter;
    private IDisposable? _writing;
    private double _nextTry;
    private int _writtenScene;

    /// <summary>Opens the file, whatever state it is in.</summary>
    public Preferences(string path)
    {
        _file = new PreferencesFile(path);
        (_values, CanSave) = (_file.Values, _file.IsOpen);
        AppDomain.CurrentDomain.ProcessExit += HandleExit;
    }

    /// <summary>Whether the file was damaged, so that these are the values of an earlier day.</summary>
    public bool IsRestored => _file.IsRestored;

    /// <summary>False while changes don't reach the file: it can't be opened, or the disk is full.</summary>
    public bool CanSave { get; private set; }

    public Dictionary<string, string> Copy() => new(_values);

    public bool Has(string key) => _values.ContainsKey(key);

    public string GetString(string key, string defaultValue = "") => _values.GetValueOrDefault(key, defaultValue);

    public int GetInt(string key, int defaultValue = 0)
        => int.TryParse(GetString(key), CultureInfo.InvariantCulture, out var value) ? value : defaultValue;

    public bool GetBool(string key) => GetInt(key) != 0;

    public void SetString(string key, string value)
    {
        if (_values.TryGetValue(key, out var old) && old == value)
            return;
        _values[key] = value;
        Mark(key);
    }

    public void SetInt(string key, int value) => SetString(key, value.ToString(CultureInfo.InvariantCulture));

    public void SetBool(string key, bool value) => SetInt(key, value ? 1 : 0);

    public void Delete(string key)
    {
        if (_values.Remove(key))
            Mark(key);
    }

    public void DeleteAll()
    {
        _changed.UnionWith(_values.Keys);
        _values.Clear();
        Save();
    }

    /// <summary>Asks for the end of the frame, as every change does. To write at once would part a price from its goods.</summary>
    public void Save()
    {
        if (FrameLoop.Current is not { } loop || loop == _writesAfter)
            return;
        _writing?.Dispose();
        (_writesAfter, _nextTry) = (loop, 0);
        _writing = loop.AfterFrame.Subscribe(WriteIfDue);
    }

    public void Dispose()
    {
        AppDomain.CurrentDomain.ProcessExit -= HandleExit;
        _writing?.Dispose();
        Write();
        if (_changed.Count == 0)
            _file.RenewCopy();
        _file.Dispose();
    }

    private void Mark(string key)
    {
        _changed.Add(key);
        Save();
    }

    private void WriteIfDue()
    {
        if (Time.RealNow >= _nextTry)
            Write();
    }

    private void Write()
    {
        if (_changed.Count == 0)
            return;
        var isNewScene = _writtenScene != SceneLoader.LoadCount; // a battle's first write is made while it loads
        _writtenScene = SceneLoader.LoadCount;
        try
        {
            _file.Write(_changed, mayWait: isNewScene);
            _changed.Clear();
            CanSave = true;
        }
        catch (Exception failure) when (PreferencesFile.IsDiskFailure(failure))
        {
            if (CanSave)
                Log.Error($"The player's data isn't saved yet: {failure.Message}");
            (CanSave, _nextTry) = (false, Time.RealNow + RetrySeconds);
        }
    }

    private void HandleExit(object? sender, EventArgs args) => Dispose();
}
