/*
 * Checks what becomes of a table's report, and that the list of tables is complete. A report of
 * type None is dropped, Info and Warning go to the log, and Error throws instead.
 */
namespace Quarnel.Game.Tests;

public class MergeTests
{
    [Theory]
    [InlineData(TableLog.LogType.None, null)]
    [InlineData(TableLog.LogType.Info, LogLevel.Info)]
    [InlineData(TableLog.LogType.Warning, LogLevel.Warning)]
    public void ATablesReportIsLogged(TableLog.LogType type, LogLevel? expected)
    {
        LogLevel? heard = null;
        Log.Sink = (level, _) => heard = level;
        try
        {
            TableMerge.CheckTableLog(new TableLog(type, "the report"));
        }
        finally
        {
            Log.Sink = null;
        }
        Assert.Equal(expected, heard);
    }

    [Fact]
    public void AnErrorStopsTheStartAndNamesNoMachine()
    {
        var fault = Assert.Throws<InvalidDataException>(
            () => TableMerge.CheckTableLog(new TableLog(TableLog.LogType.Error, "the report")));

        // The message ends with this method's name and this file's path from the repository's
        // root, so renaming or moving either one changes the expected text.
        Assert.Equal(
            "the report<color=#00FF00>\nAnErrorStopsTheStartAndNamesNoMachine</color><color=#00FF00>\ntests/Game.Tests/Table/MergeTests.cs</color>",
            fault.Message);
    }

    [Fact]
    public void EveryTableIsListedInTheOrderOfItsName()
    {
        // Reflection finds the public table classes nested in Table, so one that is missing from
        // the list fails here.
        var tables = typeof(Table).GetNestedTypes().Where(type => type.IsAssignableTo(typeof(ITableClass)));

        Assert.Equal(
            tables.Select(type => type.Name).Order(StringComparer.OrdinalIgnoreCase), TableList.All.Select(table => table.Name));
    }
}
