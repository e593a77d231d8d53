namespace Quarnel;

/// <summary>Values that load without a word and spoil the game later: units that can't die, hits of 0, skills that never run.</summary>
public static partial class TrapRules
{
    /// <param name="Tables">several are joined by "|"</param>
    private sealed record Trap(string Tables, string Column, Func<TableFileRow, bool> IsCaught, string Why);

    public static IEnumerable<Finding> Check(IReadOnlyDictionary<string, TableFile> files)
    {
        foreach (var trap in Fighting.Concat(Upgrades).Concat(Economy).Concat(Levels))
        {
            foreach (var row in trap.Tables.Split('|').SelectMany(table => files[table].Rows))
            {
                if (FindFault(trap, row) is { } fault)
                    yield return row.Fault(trap.Column, fault);
            }
        }
    }

    /// <summary>The rules follow names from table to table, and a wrong one must not end the check.</summary>
    private static string? FindFault(Trap trap, TableFileRow row)
    {
        try
        {
            return trap.IsCaught(row) ? trap.Why : null;
        }
        catch (Exception failure) when (failure is KeyNotFoundException or FormatException or ArgumentException)
        {
            return $"can't be checked further: {failure.Message}";
        }
    }

    /// <summary>For rules that are asked of the loaded row in place of its texts.</summary>
    private static Trap For<TRow>(string column, Func<TRow, bool> isCaught, string why) =>
        new(typeof(TRow).Name, column, row => isCaught((TRow)row.Loaded), why);

    /// <summary>A list that is read by position.</summary>
    private static Trap Needs(int count, string table, string column) =>
        new(table, column, row => row.List(column).Length != count, $"needs {count} values");
}
