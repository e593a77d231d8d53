using System.Globalization;
using Microsoft.Data.Sqlite;

namespace Quarnel.Engine;

/// <summary>
/// What the game remembers on this machine, by key. All of it lies in memory: a change holds when the call returns, and
/// reaches the file with all others of its frame at once.
/// </summary>
public sealed class Preferences : IDisposable
{
    private readonly Dictionary<string, string> _values;
    private readonly HashSet<string> _changed = [];
    private readonly SqliteConnection? _file;

    private FrameLoop? _writesAfter;
    private bool _isWiped;

    /// <summary>Opens the file, whatever state it is in.</summary>
    public Preferences(string path)
    {
        (_file, _values) = PreferencesFile.Open(path);
        CanSave = _file != null;
        AppDomain.CurrentDomain.ProcessExit += HandleExit;
    }

    /// <summary>False while changes don't reach the file: it can't be opened, or the disk is full.</summary>
    public bool CanSave { get; private set; }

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
        _values.Clear();
        _changed.Clear();
        _isWiped = true;
        WriteAtEndOfFrame();
    }

    /// <summary>Writes now what the end of the frame would write.</summary>
    public void Save()
    {
        _writesAfter = null;
        if (_file == null || (_changed.Count == 0 && !_isWiped))
            return;
        try
        {
            PreferencesFile.Write(_file, _isWiped, _changed.Select(key => (key, _values.GetValueOrDefault(key))));
            _changed.Clear();
            _isWiped = false;
            CanSave = true;
        }
        catch (SqliteException failure)
        {
            CanSave = false;
            Log.Error($"The player's data isn't saved yet: {failure.Message}"); // the next change tries again with all of it
        }
    }

    public void Dispose()
    {
        AppDomain.CurrentDomain.ProcessExit -= HandleExit;
        Save();
        _file?.Dispose();
    }

    private void Mark(string key)
    {
        _changed.Add(key);
        WriteAtEndOfFrame();
    }

    private void WriteAtEndOfFrame()
    {
        if (FrameLoop.Current is not { } loop || loop == _writesAfter)
            return;
        _writesAfter = loop;
        Write().Forget();

        async Task Write()
        {
            await Wait.EndOfFrame();
            Save();
        }
    }

    private void HandleExit(object? sender, EventArgs args) => Save();
}
