using Brindlewick;

namespace Bootstrap;

/// <summary>Loads every table at the start of the game.</summary>
public sealed class Table
{
    public Task Initialize()
    {
        LoadAllCsv();
        return Task.CompletedTask;
    }

    public static void LoadAllCsv()
    {
        TableConfig.Initialize();
        EventLog.SendEvent("table_tableconfig_initialize");
        LoadAll();
        EventLog.SendEvent("table_load_all");
        TableMerge.StartMerge();
        EventLog.SendEvent("table_merge");
    }

    public static void LoadAll()
    {
        foreach (var table in TableList.All)
        {
            var csv = GetCsv(table.Type);
            Log.Info($"Start Load {table.Name}");
            try
            {
                table.Load(csv);
            }
            catch (CsvException malformed)
            {
                // The reader knows the line, but not whose it is.
                throw new TableException(table.Name, malformed.Line, malformed);
            }
            Log.Info($"End Load {table.Name}");
        }
    }

    /// <summary>The table's text with every line end made a line feed.</summary>
    public static string GetCsv(Type table)
    {
        try
        {
            return TextAssets.Read("DataTable/" + table.Name).Replace("\r\n", "\n").Replace('\r', '\n');
        }
        catch
        {
            Log.Error($"Failed to load {table.Name}");
            throw;
        }
    }

    public static List<(string Name, string Csv)> GetAllCsv() =>
        [.. TableList.All.Select(table => (table.Name, GetCsv(table.Type)))];
}
