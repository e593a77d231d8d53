namespace Quarnel;

public static class ExtensionLinq
{
    /// <summary>Shuffles the list itself. With a seed it is always the same order.</summary>
    public static List<T> Mix<T>(this List<T> items, int? seed = null)
    {
        Utility.Shuffle(items, seed is { } known ? Dice.Seeded(known) : static below => Dice.Range(0, below));
        return items;
    }

    /// <summary>A shuffled copy.</summary>
    public static List<T> Mix<T>(this IEnumerable<T> items, int? seed = null) => items.ToList().Mix(seed);
}
