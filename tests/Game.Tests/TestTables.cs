using Quarnel.Engine;

namespace Quarnel.Game.Tests;

/// <summary>The game's own tables, for tests that need real rows.</summary>
public static class TestTables
{
    /// <summary>Loads and merges all tables anew. An error line in the log fails the test.</summary>
    public static void Load()
    {
        var errors = new List<string>();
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
            Log.Sink = null;
        }
        Assert.Empty(errors);
    }
}
