namespace Quarnel;

/// <summary>A record that its table can't read.</summary>
public sealed class TableException(string table, int line, Exception? cause)
    : Exception($"{table} 시트의 {line}번째 줄이 잘못되었습니다. 확인 후 다시 시도해주세요.", cause)
{
    public string Table { get; } = table;

    /// <summary>The line in a file without blank lines, from 1.</summary>
    public int Line { get; } = line;
}
