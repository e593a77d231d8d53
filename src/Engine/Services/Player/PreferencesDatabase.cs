using System.Security.Cryptography;
using System.Text;
using Microsoft.Data.Sqlite;
using SQLitePCL;

namespace Quarnel.Engine;

/// <summary>All values as they stood at the end of one frame.</summary>
/// <param name="Revision">counts the writes: of two states the higher one is the later</param>
internal sealed record PreferencesState(Dictionary<string, string> Values, long Revision);

/// <summary>
/// One database file. Each write also seals it with a sum over all its rows, because SQLite notices neither a changed
/// letter nor a lost row, and half a state is worse than an older whole one.
/// </summary>
internal sealed class PreferencesDatabase : IDisposable
{
    /// <summary>Behind the name of a file that is to take another's place.</summary>
    public const string Unfinished = ".new";

    private const string Journal = "-wal";
    private const string JournalAside = "-wal.aside";

    private readonly SqliteConnection _connection;
    private readonly Dictionary<string, (string Value, long Hash)> _hashes = [];

    /// <param name="isFrozen">only looks, and needs neither a lock nor a journal for that</param>
    public PreferencesDatabase(string path, bool isFrozen = false)
    {
        var source = isFrozen ? $"{ToUri(path)}?immutable=1" : path;
        var mode = isFrozen ? SqliteOpenMode.ReadOnly : SqliteOpenMode.ReadWriteCreate;
        var how = new SqliteConnectionStringBuilder { DataSource = source, Mode = mode, Pooling = false, DefaultTimeout = 1 };
        _connection = new SqliteConnection(how.ToString());
        _connection.Open();
    }

    /// <summary>
    /// Puts a new file in the place of whatever is there, whole or not at all. It must never meet the old one's journal, which may hold
    /// all progress since the last clean exit: that steps aside, and goes only when the new file has its place.
    /// </summary>
    public static void Create(string path, PreferencesState state)
    {
        SettleJournal(path);
        var unfinished = path + Unfinished;
        File.Delete(unfinished);
        try
        {
            Fill(unfinished, state);
            File.Delete(path + "-shm"); // first: if it can't go, the journal must stay
            if (File.Exists(path + Journal))
                File.Move(path + Journal, path + JournalAside, overwrite: true); // else a move that is refused becomes a copy
            File.Move(unfinished, path, overwrite: true);
        }
        finally
        {
            SettleJournal(path);
            File.Delete(unfinished); // a copy that has no room must not take what the next changes need
        }
    }

    /// <summary>Wherever <see cref="Create"/> was cut short: as long as the new file waits, the journal belongs to the old one.</summary>
    public static void SettleJournal(string path)
    {
        if (!File.Exists(path + JournalAside))
            return;
        if (File.Exists(path + Unfinished))
            File.Move(path + JournalAside, path + Journal, overwrite: true);
        else
            File.Delete(path + JournalAside);
    }

    /// <summary>Null when the file is damaged. A file that is only out of reach throws.</summary>
    public PreferencesState? Read()
    {
        try
        {
            var values = new Dictionary<string, string>();
            using var reading = Command("PRAGMA integrity_check; SELECT key, value FROM preferences; SELECT revision, sum FROM seal");
            using var rows = reading.ExecuteReader();
            if (!rows.Read() || rows.GetString(0) != "ok" || !rows.NextResult())
                return null;
            while (rows.Read())
                values[rows.GetString(0)] = rows.GetString(1);
            if (!rows.NextResult() || !rows.Read())
                return null;
            var state = new PreferencesState(values, rows.GetInt64(0));
            return rows.GetInt64(1) == SumOf(state) ? state : null;
        }
        catch (SqliteException failure) when (failure.SqliteErrorCode is raw.SQLITE_CORRUPT or raw.SQLITE_NOTADB or raw.SQLITE_ERROR)
        {
            return null;
        }
        catch (InvalidOperationException)
        {
            return null; // a cell that has lost its value
        }
    }

    /// <summary>Writes the changed keys, and deletes those that the state lacks: all of it or nothing.</summary>
    public void Write(PreferencesState state, IEnumerable<string> changed)
    {
        // Not by a command, which would hold up the frame while another program has the lock.
        SqliteException.ThrowExceptionForRC(raw.sqlite3_exec(_connection.Handle, "BEGIN IMMEDIATE"), _connection.Handle);
        try
        {
            Put(state, changed);
            Run("COMMIT");
        }
        catch (SqliteException)
        {
            raw.sqlite3_exec(_connection.Handle, "ROLLBACK");
            throw;
        }
    }

    /// <summary>The journal's index is a file too, and on a full disk there is no room for it. Nobody else can read meanwhile.</summary>
    public void DoWithoutIndex() => Run("PRAGMA locking_mode = EXCLUSIVE");

    /// <summary>From here on a write costs no wait for the disk, until the journal has grown to 60 MB.</summary>
    public void UseJournal() => Run("PRAGMA journal_mode = WAL; PRAGMA synchronous = NORMAL; PRAGMA wal_autocheckpoint = 15000");

    /// <summary>This and the next write wait for the disk. False when it failed: then the journal still holds everything.</summary>
    public bool EmptyJournal() => raw.sqlite3_exec(_connection.Handle, "PRAGMA wal_checkpoint") == raw.SQLITE_OK;

    public void Dispose() => _connection.Dispose();

    private static void Fill(string path, PreferencesState state)
    {
        using var made = new PreferencesDatabase(path);
        made.Run("PRAGMA journal_mode = OFF");
        made.Run("""
            BEGIN;
            CREATE TABLE preferences (key TEXT PRIMARY KEY, value TEXT NOT NULL);
            CREATE TABLE seal (revision INTEGER NOT NULL, sum INTEGER NOT NULL);
            INSERT INTO seal VALUES (0, 0);
            """);
        made.Put(state, state.Values.Keys);
        made.Run("COMMIT");
    }

    /// <summary>Letter by letter: a folder may be called "50%41 #2", and <see cref="Uri"/> would take that for something else.</summary>
    private static string ToUri(string path)
    {
        var full = Path.GetFullPath(path).Replace(Path.DirectorySeparatorChar, '/');
        return $"file://{(full[0] == '/' ? "" : "/")}{Uri.EscapeDataString(full).Replace("%2F", "/")}";
    }

    private void Put(PreferencesState state, IEnumerable<string> keys)
    {
        foreach (var key in keys)
        {
            if (state.Values.TryGetValue(key, out var value))
                Run("INSERT OR REPLACE INTO preferences VALUES ($key, $value)", ("$key", key), ("$value", value));
            else
                Run("DELETE FROM preferences WHERE key = $key", ("$key", key));
        }
        Run("UPDATE seal SET revision = $revision, sum = $sum", ("$revision", state.Revision), ("$sum", SumOf(state)));
    }

    private long SumOf(PreferencesState state)
    {
        var sum = state.Revision;
        foreach (var (key, value) in state.Values)
        {
            if (!_hashes.TryGetValue(key, out var known) || !ReferenceEquals(known.Value, value))
                _hashes[key] = known = (value, BitConverter.ToInt64(SHA256.HashData(Encoding.UTF8.GetBytes($"{key}\0{value}"))));
            sum = unchecked(sum + known.Hash);
        }
        return sum;
    }

    private void Run(string sql, params ReadOnlySpan<(string Name, object Value)> values)
    {
        using var command = Command(sql);
        foreach (var (name, value) in values)
            command.Parameters.AddWithValue(name, value);
        command.ExecuteNonQuery();
    }

    private SqliteCommand Command(string sql)
    {
        var command = _connection.CreateCommand();
        command.CommandText = sql;
        return command;
    }
}
