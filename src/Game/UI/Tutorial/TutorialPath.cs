namespace View;

/// <summary>Finds what a row names: the first name anywhere, each further one below the last. Only what is switched on counts.</summary>
public static class TutorialPath
{
    public static GameObject? Find(IReadOnlyList<string> path) => Find(path, path.Count);

    /// <summary>All of the last name, which can't be the only one.</summary>
    public static IEnumerable<GameObject> FindAll(IReadOnlyList<string> path) =>
        Find(path, path.Count - 1) is { } above ? Utility.SearchAll(above, path[^1]).Where(static it => it.IsActive) : [];

    private static GameObject? Find(IReadOnlyList<string> path, int length)
    {
        var at = length > 0 ? ObjectTree.Current.FindActive(path[0]) : null;
        for (var i = 1; i < length && at != null; i++)
            at = Utility.SearchAll(at, path[i]).Find(static it => it.IsActive);
        return at;
    }
}
