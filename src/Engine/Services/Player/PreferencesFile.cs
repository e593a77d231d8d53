using Microsoft.Data.Sqlite;

namespace Quarnel.Engine;

/// <summary>
/// The one database file. A broken one is set aside, and what can still be read of it goes on top of the copy that was
/// made when it was last opened in good order.
/// </summary>
internal static class PreferencesFile
{
    public static (SqliteConnection? File, Dictionary<string, string> Values) Open(string path)
    {
        var backup = path + ".backup";
        var values = new Dictionary<string, string>();
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
            var isCutOff = new FileInfo(path) is { Exists: true, Length: 0 }; // would open as a new one
            if (TryOpen(path, values, out var file) && !isCutOff)
            {
                CopyTo(backup, file);
                return (file, values);
            }

            file.Dispose();
            Log.Warning($"{path} is damaged: going on with all that can be saved of it");
            var saved = new Dictionary<string, string>(values);
            values.Clear();
            if (File.Exists(backup) && TryOpen(backup, values, out var copy))
                copy.Dispose();
            foreach (var (key, value) in saved)
                values[key] = value;

            SetAside(path);
            if (!TryOpen(path, [], out file))
                throw new IOException("A new file can't be read either");
            Write(file, isWiped: true, values.Select(static pair => (pair.Key, (string?)pair.Value)));
            return (file, values);
        }
        catch (Exception failure) when (failure is SqliteException or IOException or UnauthorizedAccessException)
        {
            Log.Error($"Nothing will be saved: {path} can't be opened ({failure.Message})");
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

    /// <summary>Reads what it can; true when nothing is wrong with the file.</summary>
    private static bool TryOpen(string path, Dictionary<string, string> values, out SqliteConnection file)
    {
        file = new SqliteConnection(new SqliteConnectionStringBuilder { DataSource = path, Pooling = false }.ToString());
        try
        {
            file.Open();
            Run(file, "PRAGMA journal_mode = WAL");
            Run(file, "PRAGMA synchronous = NORMAL");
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
        }
        catch (SqliteException)
        {
            // what was read until here is worth keeping
        }
        file.Dispose();
        return false;
    }

    private static void CopyTo(string path, SqliteConnection file)
    {
        var unfinished = path + ".new";
        File.Delete(unfinished);
        Run(file, "VACUUM INTO $path", ("$path", unfinished));
        File.Move(unfinished, path, overwrite: true);
    }

    private static void SetAside(string path)
    {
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
