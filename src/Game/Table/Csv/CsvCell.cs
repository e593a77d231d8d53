/*
 * Wraps a cell's text and converts to and from string implicitly, so rows can take plain texts.
 */
namespace Brindlewick;

/// <summary>One cell's text.</summary>
public readonly record struct CsvCell(string Value)
{
    public static implicit operator string(CsvCell cell) => cell.Value;

    public static implicit operator CsvCell(string value) => new(value);

    public override string ToString() => Value;
}
