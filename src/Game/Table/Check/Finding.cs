namespace Quarnel;

/// <summary>Content that is wrong.</summary>
/// <param name="File">below the assets folder; empty when the fault can't be placed</param>
/// <param name="Line">from 1; 0 for the file as a whole</param>
/// <param name="Column">the column's name</param>
public sealed record Finding(string File, int Line, string Column, string Message)
{
    public override string ToString()
    {
        var place = Line > 0 ? $"{File}:{Line}" : File;
        return string.Join(": ", new[] { place, Column, Message }.Where(part => part.Length > 0));
    }
}
