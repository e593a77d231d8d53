/*
 * Loads and merges the game's real tables, which fails on any error line logged meanwhile.
 */
namespace Quarnel.Game.Tests;

public class EconomyTableTests
{
    [Fact]
    public void RealTablesLoadAndMerge() => TestTables.Load();
}
