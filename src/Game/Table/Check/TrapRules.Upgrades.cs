namespace Quarnel;

public static partial class TrapRules
{
    private static IEnumerable<Trap> Upgrades =>
    [
    ];
}
