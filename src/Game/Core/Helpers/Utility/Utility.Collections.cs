using System.Diagnostics.CodeAnalysis;

namespace Quarnel;

/// <summary>Small helpers that every area uses.</summary>
public static partial class Utility
{
    /// <summary>The element at that place, or the default when there is none.</summary>
    public static T? GetSafe<T>(IEnumerable<T> items, int id, T? defaultValue = default, bool showError = false)
    {
        if (TryGet(items, id, out var found))
            return found;
        if (showError)
            Log.Error($"Index out of range: {id}");
        return defaultValue;
    }

    public static TValue? GetSafe<TKey, TValue>(
        IReadOnlyDictionary<TKey, TValue> map, TKey key, TValue? defaultValue = default, bool showError = false)
    {
        if (map.TryGetValue(key, out var found))
            return found;
        if (showError)
            Log.Error($"Key not found: {key}");
        return defaultValue;
    }

    public static bool TryGet<T>(IEnumerable<T> items, int id, [MaybeNullWhen(false)] out T result)
    {
        result = default;
        if (id < 0)
            return false;
        if (items is IReadOnlyList<T> list)
        {
            if (id >= list.Count)
                return false;
            result = list[id];
            return true;
        }
        foreach (var item in items)
        {
            if (id-- > 0)
                continue;
            result = item;
            return true;
        }
        return false;
    }

    public static void SetSafe<T>(IList<T> items, int id, T value)
    {
        if (id >= 0 && id < items.Count)
            items[id] = value;
    }

    public static T GetOr<T>(T? value, T defaultValue) where T : class => value ?? defaultValue;

    /// <summary>A negative length means up to the end.</summary>
    public static T[] SubArray<T>(T[] items, int index, int length = -1)
        => length < 0 ? items[index..] : items[index..(index + length)];

    public static void Swap<T>(ref T a, ref T b) => (a, b) = (b, a);

    public static void Swap<T>(IList<T> items, int index1, int index2) => (items[index1], items[index2]) = (items[index2], items[index1]);

    /// <summary>Shuffles in place. The generator gets a number and answers with one from 0 up to below it.</summary>
    public static IList<T> Shuffle<T>(IList<T> items, Func<int, int> random)
    {
        for (var n = items.Count; n > 1; n--)
            Swap(items, n - 1, random(n));
        return items;
    }

    /// <summary>The place of the largest value, -1 without items. A largest value of exactly 0 gives way to whatever follows.</summary>
    public static int FindMaxIndex<T, TValue>(IEnumerable<T> items, Func<T, TValue> selector) where TValue : IComparable<TValue>
    {
        var (max, maxIndex, index) = (default(TValue), -1, 0);
        foreach (var item in items)
        {
            var value = selector(item);
            if (EqualityComparer<TValue>.Default.Equals(max, default) || value.CompareTo(max) > 0)
                (max, maxIndex) = (value, index);
            index++;
        }
        return maxIndex;
    }

    /// <summary>All members from 0 up, in order; "None" at -1 is left out.</summary>
    public static List<T> GetEnumValues<T>() where T : struct, Enum
        => [.. Enum.GetValues<T>().Where(static value => ToNumber(value) >= 0).OrderBy(ToNumber)];

    /// <summary>Capital letters make no difference; what names no member gives the default.</summary>
    public static T ParseEnum<T>(string? text, T defaultValue = default) where T : struct, Enum
        => Enum.TryParse<T>(text, ignoreCase: true, out var value) ? value : defaultValue;

    public static bool IsDefinedEnum<T>(string text) where T : struct, Enum => Enum.IsDefined(typeof(T), text);

    public static bool Between<T>(T value, T min, T max) where T : struct, Enum
        => ToNumber(value) >= ToNumber(min) && ToNumber(value) <= ToNumber(max);

    public static bool Between(int value, int min, int max) => value >= min && value <= max;

    public static bool Between(float value, float min, float max) => value >= min && value <= max;

    private static long ToNumber<T>(T value) where T : struct, Enum => Convert.ToInt64(value);
}
