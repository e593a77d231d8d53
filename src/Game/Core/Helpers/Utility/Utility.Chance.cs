/*
 * Draws random numbers, places and yes-or-no answers through Dice, and holds a few small number
 * helpers beside them. Whole-number ranges leave out their upper end while float ranges include
 * it. The two weighted draws depend on that difference: the int one looks for a running sum above
 * the drawn number, the float one for a sum that reaches it.
 */
namespace Quarnel;

public static partial class Utility
{
    public static int GetRandomRange(int minInclusive, int maxExclusive) => Dice.Range(minInclusive, maxExclusive);

    /// <summary>Both ends can come.</summary>
    public static float GetRandomRange(float minInclusive, float maxInclusive) => Dice.Range(minInclusive, maxInclusive);

    public static Vector2 GetRandomRange(Vector2 min, Vector2 max)
    {
        var x = Dice.Range(min.X, max.X);
        return new Vector2(x, Dice.Range(min.Y, max.Y));
    }

    /// <summary>Several numbers of a range; without overlap each at most once.</summary>
    public static int[] GetRandomRange(int minInclusive, int maxExclusive, int count, bool isOverlap)
    {
        if (!isOverlap && maxExclusive - minInclusive < count)
            throw new ArgumentException("Range must be larger than count if overlap is not allowed.");

        // A reversed range becomes an empty one here, because Enumerable.Range throws on a
        // negative count.
        var candidates = Enumerable.Range(minInclusive, Math.Max(0, maxExclusive - minInclusive)).ToList();
        var drawn = new int[count];
        for (var i = 0; i < count; i++)
        {
            var at = Dice.Range(0, candidates.Count);
            drawn[i] = candidates[at];
            // Without overlap a drawn number leaves the list, so it cannot come again and the next
            // draw has one fewer to choose from.
            if (!isOverlap)
                candidates.RemoveAt(at);
        }
        return drawn;
    }

    /// <summary>A place, drawn by weight; -1 when there are no weights.</summary>
    public static int GetRandomIndexByRatio(IEnumerable<int> ratios)
    {
        var weights = ratios as IReadOnlyList<int> ?? [.. ratios];
        var total = 0;
        for (var i = 0; i < weights.Count; i++)
            total += weights[i];
        if (total == 0)
            return weights.Count > 0 ? 0 : -1;

        var drawn = Dice.Range(0, total);
        var sum = 0;
        for (var i = 0; i < weights.Count; i++)
        {
            // Weights 2, 0, 3 have the total 5: a draw of 0 or 1 ends at place 0, a draw of 2 to 4
            // at place 2. The strict comparison keeps place 1, with its weight of 0, from being
            // chosen.
            sum += weights[i];
            if (sum > drawn)
                return i;
        }
        return -1;
    }

    /// <inheritdoc cref="GetRandomIndexByRatio(IEnumerable{int})"/>
    public static int GetRandomIndexByRatio(IEnumerable<float> ratios)
    {
        var weights = ratios as IReadOnlyList<float> ?? [.. ratios];
        var total = 0f;
        for (var i = 0; i < weights.Count; i++)
            total += weights[i];

        var drawn = Dice.Range(0f, total);
        var sum = 0f;
        for (var i = 0; i < weights.Count; i++)
        {
            sum += weights[i];
            // The draw can equal the total, so an equal sum has to count. Adding in the same order
            // as above makes the last sum match the total despite float rounding.
            if (sum >= drawn)
                return i;
        }
        return -1;
    }

    /// <summary>A chance in percent.</summary>
    public static bool IsPassProbability(float probability)
        => probability > 0f && (probability >= 100f || Dice.Luck() <= probability);

    /// <summary>To the nearest whole number, halves to the even one: it does not round down.</summary>
    public static int FloorToInt(float value) => (int)MathF.Round(value);

    /// <summary>Keeps the value within the limits.</summary>
    public static int Round(int value, int min, int max) => value < min ? min : value > max ? max : value;

    /// <summary>
    /// Outside 0 to 1, t is clamped: from 10 to 20 with t at 1.5 gives 20.
    /// </summary>
    public static double Lerp(double start, double end, float t) => start + ((end - start) * Math.Clamp(t, 0f, 1f));
}
