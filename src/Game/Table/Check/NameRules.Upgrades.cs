/*
 * Adds `Upgrades`, an empty list of name rules, to the class.
 */
namespace Quarnel;

public static partial class NameRules
{
    private static IEnumerable<NameRule> Upgrades =>
    [
    ];
}
