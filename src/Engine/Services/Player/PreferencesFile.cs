using Microsoft.Data.Sqlite;
using SQLitePCL;

namespace Quarnel.Engine;

/// <summary>
/// The one database file, and beside it a copy that was made when it was last opened in good order. When the file is
/// damaged, what can still be read of it goes on top of the copy.
/// </summary>
internal static class PreferencesFile
{
    /// <summary>Without a file nothing can be saved.</summary>
    public static (SqliteConnection? File, Dictionary<string, string> Values) Open(string path)
    {
        var copy = path + ".backup";
        var values = new Dictionary<string, string>();
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);

            // Where a copy is, a file was: a missing or empty one would pass for that of a new player.
            var isLost = File.Exists(copy) && new FileInfo(path) is not { Exists: true, Length: > 0 };
            if (isLost || !TryOpen(path, values, out var file))
                file = Restore(path, copy, values);
            Run(file, "PRAGMA journal_mode = WAL");
            Run(file, "PRAGMA synchronous = NORMAL");
            Renew(copy, file);
            return (file, values);
        }
        catch (Exception failure) when (failure is SqliteException or IOException or UnauthorizedAccessException)
        {
            // A full disk, a locked file: it may be in good order, so it stays as it is.
            Log.Error($"Nothing will be saved: {path} can't be opened ({failure.Message})");
            if (values.Count == 0 && File.Exists(copy))
                ReadAlone(copy, values);
            return (null, values);
        }
    }

    /// <summary>Writes these values, or deletes those that are null: all of it or nothing.</summary>
    public static void Write(SqliteConnection file, bool isWiped, IEnumerable<(string Key, string? Value)> changes)
    {
        using var transaction = file.BeginTransaction();
        if (isWiped)
            Run(file, "DELETE FROM preferences");
        foreach (var (key, value) in changes)
        {
            if (value == null)
                Run(file, "DELETE FROM preferences WHERE key = $key", ("$key", key));
            else
                Run(file, "INSERT OR REPLACE INTO preferences VALUES ($key, $value)", ("$key", key), ("$value", value));
        }
        transaction.Commit();
    }

    /// <summary>Reads what it can; false when the file is damaged. Then it is closed again.</summary>
    private static bool TryOpen(string path, Dictionary<string, string> values, out SqliteConnection file)
    {
        file = new SqliteConnection(new SqliteConnectionStringBuilder { DataSource = path, Pooling = false }.ToString());
        try
        {
            file.Open();
            Run(file, "CREATE TABLE IF NOT EXISTS preferences (key TEXT PRIMARY KEY, value TEXT NOT NULL)");
            using (var reading = Command(file, "SELECT key, value FROM preferences"))
            {
                using var rows = reading.ExecuteReader();
                while (rows.Read())
                    values[rows.GetString(0)] = rows.GetString(1);
            }
            using var checking = Command(file, "PRAGMA quick_check");
            if (checking.ExecuteScalar() is "ok")
                return true;
            file.Dispose();
            return false;
        }
        catch (SqliteException failure)
        {
            file.Dispose();
            if (failure.SqliteErrorCode is raw.SQLITE_CORRUPT or raw.SQLITE_NOTADB or raw.SQLITE_ERROR)
                return false;
            throw;
        }
    }

    private static void ReadAlone(string path, Dictionary<string, string> values)
    {
        try
        {
            if (TryOpen(path, values, out var file))
                file.Dispose();
        }
        catch (SqliteException failure)
        {
            Log.Error($"{path} can't be read either: {failure.Message}");
        }
    }

    private static SqliteConnection Restore(string path, string copy, Dictionary<string, string> values)
    {
        Log.Warning($"{path} is damaged: going on with all that can be saved of it");
        var saved = values.ToList();
        if (!TryOpen(copy, values, out var file))
        {
            File.Delete(copy);
            TryOpen(copy, [], out file);
        }
        foreach (var (key, value) in saved)
            values[key] = value;

        // The copy has it all before the file is touched: a crash in between costs nothing more.
        using (file)
            Write(file, isWiped: false, values.Select(static pair => (pair.Key, (string?)pair.Value)));
        SetAside(path);
        File.Copy(copy, path);
        return TryOpen(path, [], out file) ? file : throw new IOException("A new file can't be read either");
    }

    private static void Renew(string copy, SqliteConnection file)
    {
        try
        {
            var unfinished = copy + ".new";
            File.Delete(unfinished);
            Run(file, "VACUUM INTO $path", ("$path", unfinished));
            File.Move(unfinished, copy, overwrite: true);
        }
        catch (Exception failure) when (failure is SqliteException or IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The last copy of the player's data stays: {failure.Message}");
        }
    }

    private static void SetAside(string path)
    {
        if (File.Exists(path))
            File.Move(path, path + ".damaged", overwrite: true);
        File.Delete(path + "-wal");
        File.Delete(path + "-shm");
    }

    private static void Run(SqliteConnection file, string sql, params ReadOnlySpan<(string Name, string Value)> values)
    {
        using var command = Command(file, sql);
        foreach (var (name, value) in values)
            command.Parameters.AddWithValue(name, value);
        command.ExecuteNonQuery();
    }

    private static SqliteCommand Command(SqliteConnection file, string sql)
    {
        var command = file.CreateCommand();
        command.CommandText = sql;
        return command;
    }
}
