using Microsoft.Data.Sqlite;
using SQLitePCL;

namespace Quarnel.Engine;

/// <summary>
/// The player's database, and beside it a copy of its state at the last start or clean exit. A damaged file is set aside
/// and the copy takes its place, whole: wallet and stock are never of different days.
/// </summary>
internal sealed class PreferencesFile : IDisposable
{
    /// <summary>Fewer leave the journal too small to be worth a wait.</summary>
    private const int WritesPerEmptying = 100;

    private readonly string _path;
    private readonly string _copy;

    private PreferencesDatabase? _database;
    private PreferencesState _state;
    private long _copiedRevision = -1;
    private int _writesInJournal;

    /// <summary>Or it was, and no copy has found room since. What little there is must not go to the journal.</summary>
    private bool _isDiskFull;

    /// <summary>Never fails: what is out of reach stays as it is, and is tried again with each write.</summary>
    public PreferencesFile(string path)
    {
        (_path, _copy) = (path, path + ".backup");
        try
        {
            _state = ReadOrRestore();
            _database = OpenForWriting(_state);
            RenewCopy();
        }
        catch (Exception failure) when (IsDiskFailure(failure))
        {
            Log.Error($"Nothing is saved yet: {path} can't be opened ({failure.Message})");
            _state = new[] { _state, Peek(_path), Peek(_path + PreferencesDatabase.Unfinished), Peek(_copy) }
                .MaxBy(static state => state?.Revision) ?? new([], 0);
        }
    }

    /// <summary>To be changed, and then written.</summary>
    public Dictionary<string, string> Values => _state.Values;

    public bool IsOpen => _database != null;

    /// <summary>Whether it was damaged, so that the game goes on with an older state or with none.</summary>
    public bool IsRestored { get; private set; }

    public static bool IsDiskFailure(Exception failure) => failure is SqliteException or IOException or UnauthorizedAccessException;

    /// <param name="mayWait">nobody would notice a wait for the disk now</param>
    public void Write(IEnumerable<string> changed, bool mayWait)
    {
        if (_database == null)
        {
            var found = ReadOrRestore();
            if (found.Revision != _state.Revision)
                throw new IOException($"{_path} holds later progress than this run began with");
            _database = OpenForWriting(found);
        }
        if (_isDiskFull || (++_writesInJournal > WritesPerEmptying && mayWait))
        {
            _writesInJournal = 0;
            _database.EmptyJournal();
        }
        var next = _state with { Revision = _state.Revision + 1 };
        try
        {
            _database.Write(next, changed);
        }
        catch (SqliteException failure) when (failure.SqliteErrorCode == raw.SQLITE_FULL)
        {
            MakeRoom(_database);
            _database.Write(next, changed);
        }
        _state = next;
        if (_isDiskFull && mayWait)
            RenewCopy();
    }

    public void RenewCopy()
    {
        if (!IsOpen || _copiedRevision == _state.Revision)
            return;
        try
        {
            if (_state.Revision > 0)
                PreferencesDatabase.Create(_copy, _state);
            _copiedRevision = _state.Revision;
            _isDiskFull = false; // and if it is again, the copy's room can be given up again
        }
        catch (Exception failure) when (IsDiskFailure(failure))
        {
            Log.Warning($"The last copy of the player's data stays: {failure.Message}");
        }
    }

    public void Dispose() => _database?.Dispose();

    /// <summary>
    /// The journal has grown to megabytes, and once emptied it can take as much again. For that the file needs room itself if the records
    /// have grown: the copy's, for want of any other. The next scene makes a new one if it finds room.
    /// </summary>
    private void MakeRoom(PreferencesDatabase database)
    {
        _isDiskFull = true;
        if (database.EmptyJournal())
            return;
        File.Delete(_copy);
        _copiedRevision = -1;
        database.EmptyJournal();
    }

    private PreferencesState ReadOrRestore()
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(_path))!);
        PreferencesDatabase.SettleJournal(_path);
        if (Read(_path, isFrozen: false) is { } whole)
            return whole;

        // Where a copy is, a file was.
        if (File.Exists(_path) || File.Exists(_copy))
        {
            Log.Warning($"{_path} is damaged: going on with its last copy");
            IsRestored = true;
        }
        var state = Read(_copy, isFrozen: true) ?? new([], 0);
        if (File.Exists(_path))
            File.Copy(_path, _path + ".damaged", overwrite: true);
        PreferencesDatabase.Create(_path, state);
        return state;
    }

    private PreferencesDatabase OpenForWriting(PreferencesState state)
    {
        try
        {
            return TryWriting();
        }
        catch (SqliteException failure) when (failure.SqliteErrorCode is raw.SQLITE_READONLY or raw.SQLITE_CORRUPT)
        {
            // A damaged header can leave all values readable and forbid every change.
            PreferencesDatabase.Create(_path, state);
            return TryWriting();
        }

        PreferencesDatabase TryWriting()
        {
            var database = new PreferencesDatabase(_path);
            try
            {
                database.UseJournal();
                database.Write(state, []);
                return database;
            }
            catch (SqliteException)
            {
                database.Dispose();
                throw;
            }
        }
    }

    private static PreferencesState? Read(string path, bool isFrozen)
    {
        if (!File.Exists(path))
            return null;
        using var database = new PreferencesDatabase(path, isFrozen);
        return database.Read();
    }

    /// <summary>Without its journal only if that can't be read: it may hold all progress since the last clean exit.</summary>
    private static PreferencesState? Peek(string path) => Peek(path, isFrozen: false) ?? Peek(path, isFrozen: true);

    private static PreferencesState? Peek(string path, bool isFrozen)
    {
        if (!File.Exists(path))
            return null;
        try
        {
            using var database = new PreferencesDatabase(path, isFrozen);
            database.DoWithoutIndex();
            return database.Read();
        }
        catch (Exception failure) when (IsDiskFailure(failure))
        {
            return null;
        }
    }
}
