namespace Quarnel;

/// <summary>What the columns of all tables name. A column that isn't here is not looked at.</summary>
public static partial class NameRules
{
    public static IEnumerable<Finding> Check(IReadOnlyDictionary<string, TableFile> files) =>
        Fighting.Concat(Upgrades).Concat(Economy).SelectMany(rule => rule.Check(files[rule.Table]));

    private static string Lower(string text) => text.ToLowerInvariant();
}
