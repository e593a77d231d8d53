namespace Quarnel;

/// <summary>A cell that was read once.</summary>
public interface IParser
{
    object? Value { get; }
}

/// <summary>Reads a cell in a small syntax of its own when it is made, and keeps the value.</summary>
public abstract class StringParser<TValue> : IParser
{
    protected StringParser(string text) => Value = Parse(text);

    public TValue Value { get; set; }

    object? IParser.Value => Value;

    /// <summary>Called by the constructor: the fields of a derived class aren't set yet.</summary>
    protected abstract TValue Parse(string text);
}
