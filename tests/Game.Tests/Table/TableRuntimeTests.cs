/*
 * Follows a table from CSV text to typed records and checks the errors on the way. CsvReader
 * splits the text into rows, and the private Sample class turns each row into a record that lands
 * in the static Sample.ItemMap. Bad input has to stop the load with the line at fault, since that
 * is what the editor of a table goes by. Further tests cover turning a table, writing a sheet as
 * CSV and loading the real tables.
 */
using System.Diagnostics;

using Brindlewick;
using Brindlewick.Sheets;

using Xunit.Abstractions;

namespace Quarnel.Game.Tests;

public class TableRuntimeTests(ITestOutputHelper output)
{
    private enum Kind { Plain, Rare }

    /// <summary>One column of each sort. "Notes" stands in the file alone.</summary>
    private sealed class Sample(TableRecord record) : TableClass<Sample, string>
    {
        /// <summary>
        /// Keys must be unique: a second row with the same Id stops the load.
        /// </summary>
        public override string __key__ => Id;

        /// <summary>
        /// No column name is passed; the property's own name is looked up in the header, so
        /// renaming a property means renaming its column. An argument, where given, is the text
        /// used for an empty cell.
        /// </summary>
        public string Id { get; } = record.String();
        public int Count { get; } = record.Int("-1");
        public float Speed { get; } = record.Float("0.5");
        public bool IsOpen { get; } = record.Bool();
        public Kind Kind { get; } = record.Enum<Kind>();
        public IReadOnlyList<int> Steps { get; } = record.Ints("7");
        public IReadOnlyList<string> Words { get; } = record.Strings();
    }

    private const string Header = "-,-,-,-,-,-,-,-\n메모,Kind,Id,Count,Speed,IsOpen,Steps,Words\n-,-,-,-,-,-,-,-\n";

    [Fact]
    public void CellsAreReadByColumnName()
    {
        Sample.Load(Header + "note,Rare,a, 12 ,1e3,TRUE,1| |x||3, a | b \n\n  ,Plain,b,,,,,\n,1,c,12.5,\"1,5\",yes, ,\"say \"\"hi\"\"\"\n");

        var (a, b, c) = (Sample.ItemMap["a"], Sample.ItemMap["b"], Sample.ItemMap["c"]);
        Assert.Equal((12, 1000f, true, Kind.Rare), (a.Count, a.Speed, a.IsOpen, a.Kind));
        // The cell is "1| |x||3": the blank part and the x become 0, while the part with nothing
        // in it is dropped.
        Assert.Equal([1, 0, 0, 3], a.Steps);
        Assert.Equal(["a", "b"], a.Words);
        Assert.Equal((-1, 0.5f, false, Kind.Plain), (b.Count, b.Speed, b.IsOpen, b.Kind));
        Assert.Equal([7], b.Steps);
        Assert.Empty(b.Words);
        // 12.5 is no whole number and "1,5" no float, so both give 0 and not the defaults -1 and
        // 0.5. The enumeration also takes a number: 1 is Rare.
        Assert.Equal((0, 0f, false, Kind.Rare), (c.Count, c.Speed, c.IsOpen, c.Kind)); // malformed numbers aren't empty ones
        Assert.Equal([0], c.Steps);
        Assert.Equal(["say \"hi\""], c.Words);
    }

    [Theory]
    [InlineData(",Rare,a,,,,,\n,rare,b,,,,,\n", 5)] // letter case counts
    [InlineData(",Rare,a,,,,,\n,Plain,b,,,,,\n,,c,,,,,\n", 6)] // an enumeration cell is never empty
    [InlineData(",Rare,a,,,,,\n,Plain,b,,,,,\n,Plain,a,,,,,\n", 6)] // no two rows have the same key
    public void ABadRecordStopsTheLoadWithTableAndLine(string records, int line)
    {
        var fault = Assert.Throws<TableException>(() => Sample.Load(Header + records));

        Assert.Equal($"Sample 시트의 {line}번째 줄이 잘못되었습니다. 확인 후 다시 시도해주세요.", fault.Message);
        Assert.IsType<ArgumentException>(fault.InnerException);
    }

    [Fact]
    public void AMissingColumnIsNamed()
    {
        var fault = Assert.Throws<TableException>(() => Sample.Load("-\nId\n-\na\n"));

        // Only Id has a column. Properties are read in the order of their declaration, so Count is
        // the first to fail, at the first record.
        Assert.Equal(4, fault.Line);
        Assert.Equal("[Table.Sample] 테이블에서 [Count] 컬럼을 찾을 수 없습니다.", fault.InnerException?.Message);
    }

    /// <summary>
    /// Lines are counted as they stand in the file, blank ones included. A quote that is never
    /// closed is reported where it opens, not where the text ends.
    /// </summary>
    [Theory]
    [InlineData("a,b\nx,y\n1\n", 3, "기존 행의 열 수(2)보다 열이 적습니다. ")]
    [InlineData("a,b\n\nx,y\n1,2,\n", 4, "기존 행의 열 수(2)보다 열이 많습니다. ")]
    [InlineData("a,b\nx,\n1,2\n", 2, "2번째 컬럼 헤더가 없습니다.")]
    [InlineData("a,b\nx,y\n1,\"2\n3\n", 3, "닫히는 쌍따옴표('\"')를 찾을 수 없습니다.")]
    public void AMalformedFileIsRefusedWithItsLine(string csv, int line, string message)
    {
        var fault = Assert.ThrowsAny<CsvException>(() => CsvReader.Read(csv, 1, 0, true));

        Assert.StartsWith(message, fault.Message);
        Assert.Equal(line, fault.Line);
    }

    [Fact]
    public void ATableCanBeTurned()
    {
        // Read without a header, the rows turn into [a, 1], [b, 2] and [c, empty]; the first of
        // them then becomes the header.
        var table = CsvReader.Read("a,b,c\n1,2,\n", -1, 0, false);
        table.Transpose();
        table.SetRowAsHeader(0);

        Assert.Equal(["a", "1"], table.Header);
        Assert.Equal([["b", "2"], ["c", ""]], table.Select(row => row.Select(cell => cell.Value)));
    }

    [Fact]
    public void ASheetIsWrittenAsItIsRead()
    {
        var sheet = new SheetMeta { name = "Texts", rowCount = 5, columnCount = 28 };
        // Row "a" has two cells for three columns and must be filled up with an empty one. Its
        // quotes, comma and line break have to survive the way out and back.
        var csv = new SheetJson([["string", "string", "string"], ["Id", "Korean", "English"], [], ["a", "\"1,\n2\""], ["b", " x ", "y"]])
            .ToCSV(new SheetMeta { columnCount = 3 });

        Assert.Equal([["a", "\"1,\n2\"", ""], ["b", " x ", "y"]],
            CsvReader.Read(csv.ReplaceLineEndings("\n"), 1, 0, true).Skip(1).Select(row => row.Select(cell => cell.Value)));
        // Column 28 is AB, as Z is 26 and AA 27.
        Assert.Equal("Texts!A1:AB5", sheet.ToA1Notation());
    }

    [Fact]
    public void AllTablesLoadAndMerge()
    {
        // The time is only written to the test's output; no limit is checked.
        var watch = Stopwatch.StartNew();
        TestTables.Load();
        output.WriteLine($"All tables: {watch.ElapsedMilliseconds} ms");
    }
}
