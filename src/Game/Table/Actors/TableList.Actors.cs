namespace Quarnel.Generated;

public static partial class TableList
{
    /// <summary>Everything that fights, and what it fights with.</summary>
    private static TableEntry[] Actors =>
    [
        Of<Table.Monsters>(),
    ];
}
