namespace Quarnel.Generated;

public static partial class TableList
{
    /// <summary>The world, what it yields and what things cost.</summary>
    private static TableEntry[] Economy =>
    [
    ];
}
