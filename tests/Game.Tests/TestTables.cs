using System.Text.RegularExpressions;

namespace Quarnel.Game.Tests;

/// <summary>The game's own tables, for tests that need real rows. Only the troops' damage and HP are the tests' own.</summary>
public static class TestTables
{
    /// <summary>What tests of skills and modules reckon with, so that balancing the troops breaks none of their sums.</summary>
    private static readonly (int Id, float Damage, float Hp)[] Troops =
    [
        (4001, 50, 500), (4002, 36, 900), (4003, 40, 420), (4004, 40, 200),
        (4005, 85, 430), (4006, 34, 380), (4007, 92, 640), (4008, 48, 480),
    ];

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
            TableConfig.Initialize();
            Bootstrap.Table.LoadAll();
            TableList.All.First(table => table.Type == typeof(Table.Troops)).Load(PinTroops());
            TableMerge.StartMerge();
        }
        finally
        {
            Log.Sink = sink;
        }
        Assert.Empty(errors);
        _loadedRows = GetRows();
    }

    /// <summary>Damage and HP, each with its gain for a level, are the four cells that follow the layer and the search range.</summary>
    private static string PinTroops() => Troops.Aggregate(Bootstrap.Table.GetCsv(typeof(Table.Troops)), (csv, troop) => Regex.Replace(
        csv, $@"(?<=^{troop.Id},.*,(Ground|Air),[\d.]+)(,[\d.]+){{4}}",
        FormattableString.Invariant($",{troop.Damage},{troop.Damage / 20},{troop.Hp},{troop.Hp / 20}"), RegexOptions.Multiline));

    private static IReadOnlyList<object>[] GetRows() => [.. TableList.All.Select(table => table.Rows())];
}
