namespace Brindlewick;

/// <summary>A text that is no table.</summary>
public class CsvException(string message, int line = 0) : Exception(message)
{
    /// <summary>The line in the text, from 1; 0 when the fault stands on no line.</summary>
    public int Line { get; } = line;
}

/// <summary>A column without a name.</summary>
public sealed class CsvHeaderColumnEmptyException(int index, int line = 0)
    : CsvException($"{index + 1}번째 컬럼 헤더가 없습니다.", line)
{
    public int Index { get; } = index;
}
