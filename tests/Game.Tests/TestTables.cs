namespace Quarnel.Game.Tests;

/// <summary>The game's own tables, for tests that need real rows.</summary>
public static class TestTables
{
    private static IReadOnlyList<object>[] _loadedRows = [];

    /// <summary>Costs nothing while no test has put rows of its own into a table.</summary>
    public static void Ensure()
    {
        if (_loadedRows.Length == 0 || !_loadedRows.SequenceEqual(GetRows()))
            Load();
    }

    /// <summary>Loads and merges all tables anew. An error line in the log fails the test.</summary>
    public static void Load()
    {
        var errors = new List<string>();
        var sink = Log.Sink; // the running test's, which looks for errors too
        Log.Sink = (level, message) =>
        {
            if (level == LogLevel.Error)
                errors.Add(message);
        };
        try
        {
            Bootstrap.Table.LoadAllCsv();
        }
        finally
        {
            Log.Sink = sink;
        }
        Assert.Empty(errors);
        _loadedRows = GetRows();
    }

    private static IReadOnlyList<object>[] GetRows() => [.. TableList.All.Select(table => table.Rows())];
}
