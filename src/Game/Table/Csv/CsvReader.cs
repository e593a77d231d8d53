/*
 * Turns comma-separated text into a CsvTable in one forward pass. Read makes a reader, lets
 * ReadTable go through the text row by row and cell by cell, and then drops the note columns if
 * asked. The reading methods share _position, which only moves forward, and each leaves it where
 * the next one starts. Quoted cells may hold commas, line breaks and doubled quotes. A fault in
 * the text ends the reading with a CsvException.
 */
namespace Brindlewick;

/// <summary>Reads comma-separated text. The first line fixes how many cells every line has.</summary>
public sealed class CsvReader
{
    private readonly string _csv;
    private int _position;
    private int _line = 1;
    private int _countedTo;

    private CsvReader(string csv) => _csv = csv;

    private bool IsAtRowEnd => _position >= _csv.Length || _csv[_position] is '\n' or '\r';

    /// <param name="csv">the text</param>
    /// <param name="headerRow">which line names the columns, from 0; below 0 none does</param>
    /// <param name="reserveRowCount">how many rows to make room for</param>
    /// <param name="ignoreNonAlphabetStartsHeaderColumn">drops columns whose name begins with neither a letter nor "_":
    /// they hold the authors' notes</param>
    public static CsvTable Read(string csv, int headerRow, int reserveRowCount, bool ignoreNonAlphabetStartsHeaderColumn)
    {
        ArgumentNullException.ThrowIfNull(csv);

        var table = new CsvReader(csv).ReadTable(headerRow, reserveRowCount);
        if (ignoreNonAlphabetStartsHeaderColumn)
        {
            // From the back, so that a removal doesn't shift the columns still to be looked at.
            for (var i = table.ColumnCount - 1; i >= 0; i--)
            {
                if (!IsDataColumn(table.Header[i]))
                    table.RemoveColumn(i);
            }
        }
        return table;
    }

    public static bool IsWhiteSpace(char character) => character is ' ' or '\t' or '\n' or '\r';

    private CsvTable ReadTable(int headerRow, int reserveRowCount)
    {
        SkipWhiteSpace();
        var line = CurrentLine();
        var first = ReadFirstRow();
        var table = headerRow == 0 ? new CsvTable(first, reserveRowCount) : new CsvTable(first.Count, reserveRowCount);
        if (headerRow != 0)
            table.AddRow(first, line);

        var hasHeader = headerRow <= 0;
        // One buffer serves all later rows, which works because AddRow copies the texts into cells
        // of the row's own.
        var texts = new string[first.Count];
        // Skipping between rows means that blank lines make no row and that blanks before a row's
        // first cell are lost.
        for (SkipWhiteSpace(); _position < _csv.Length; SkipWhiteSpace())
        {
            // Taken before the cells are read, since a quoted cell can run over several lines.
            line = CurrentLine();
            ReadRow(texts);
            // Until a header is taken, RowCount is the index of the line just read. With headerRow
            // 2 the first two lines stay in the table as rows, and the third names the columns.
            if (hasHeader || table.RowCount != headerRow)
            {
                table.AddRow(texts, line);
                continue;
            }

            hasHeader = true;
            for (var i = 0; i < texts.Length; i++)
                table.Header[i] = texts[i].Length > 0 ? texts[i] : throw new CsvHeaderColumnEmptyException(i, line);
        }
        return table;
    }

    private List<string> ReadFirstRow()
    {
        var texts = new List<string>(32);
        while (!IsAtRowEnd)
            texts.Add(ReadCell(out _));
        return texts;
    }

    private void ReadRow(string[] texts)
    {
        var count = 0;
        while (!IsAtRowEnd)
        {
            if (count == texts.Length)
                throw TooManyCells(texts.Length);

            texts[count++] = ReadCell(out var endsWithComma);
            if (!endsWithComma)
                continue;

            // The comma promises one more cell, which needs room like any other.
            if (count == texts.Length)
                throw TooManyCells(texts.Length);
            texts[count++] = "";
            break;
        }

        if (count < texts.Length)
            throw new CsvException($"기존 행의 열 수({texts.Length})보다 열이 적습니다. {_csv}", CurrentLine());
    }

    private CsvException TooManyCells(int columnCount) =>
        new($"기존 행의 열 수({columnCount})보다 열이 많습니다. {_csv}", CurrentLine());

    /// <param name="endsWithComma">the line ends after this cell's comma, so that an empty cell follows</param>
    private string ReadCell(out bool endsWithComma)
    {
        string text;
        if (_csv[_position] == '"')
        {
            text = ReadQuoted();
            // Whatever stands between the closing quote and the divider is dropped.
            _position = FindDivider(_position);
        }
        else
        {
            var divider = FindDivider(_position);
            text = _csv[_position..divider];
            _position = divider;
        }

        endsWithComma = false;
        if (_position < _csv.Length && _csv[_position] == ',')
        {
            _position++;
            endsWithComma = _position < _csv.Length && _csv[_position] == '\n';
        }
        return text;
    }

    private string ReadQuoted()
    {
        var start = _position + 1;
        var hasDoubled = false;
        for (var end = _csv.IndexOf('"', start); end >= 0; end = _csv.IndexOf('"', end + 2))
        {
            // Two quotes stand for one. In "a""b" the pair is passed over, the last quote ends the
            // cell, and Replace gives a"b.
            if (end + 1 < _csv.Length && _csv[end + 1] == '"')
            {
                hasDoubled = true;
                if (end + 2 < _csv.Length)
                    continue;
                break;
            }

            _position = end + 1;
            var text = _csv[start..end];
            return hasDoubled ? text.Replace("\"\"", "\"") : text;
        }
        throw new CsvException("닫히는 쌍따옴표('\"')를 찾을 수 없습니다.", CurrentLine());
    }

    private int FindDivider(int from)
    {
        var length = _csv.AsSpan(from).IndexOfAny(',', '\n', '\r');
        return length < 0 ? _csv.Length : from + length;
    }

    private void SkipWhiteSpace()
    {
        while (_position < _csv.Length && IsWhiteSpace(_csv[_position]))
            _position++;
    }

    private int CurrentLine()
    {
        // Counts only the line feeds since the last call, so the text is counted once however
        // often the line is asked for. This needs a _position that never goes back.
        _line += _csv.AsSpan(_countedTo, _position - _countedTo).Count('\n');
        _countedTo = _position;
        return _line;
    }

    private static bool IsDataColumn(string name)
    {
        // One line of the name is enough: "#note" above "Hp" keeps the column, "#note" alone loses
        // it.
        foreach (var line in name.AsSpan().Trim().EnumerateLines())
        {
            if (line.Length > 0 && (char.IsAsciiLetter(line[0]) || line[0] == '_'))
                return true;
        }
        return false;
    }
}
