namespace Quarnel;

/// <summary>What the columns of all tables name. A column that isn't here is not looked at.</summary>
public static partial class NameRules
{
    /// <summary>The merge makes these: after one that was broken off all would seem to be missing.</summary>
    private static NameKind[] Merged => [NameKind.Actor, NameKind.Text, StatText];

    public static IEnumerable<Finding> Check(IReadOnlyDictionary<string, TableFile> files, bool isMerged) =>
        Fighting.Concat(Upgrades).Concat(Economy).Where(rule => isMerged || !Merged.Contains(rule.Kind))
            .SelectMany(rule => rule.Check(files[rule.Table]));

    private static string Lower(string text) => text.ToLowerInvariant();
}
