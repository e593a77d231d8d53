namespace Quarnel.Generated;

public static partial class TableList
{
    /// <summary>What makes a squad stronger, and the texts that say so.</summary>
    private static TableEntry[] Upgrades =>
    [
    ];
}
