namespace Quarnel.Playtest;

/// <summary>The tool's own dice: what it draws must not move the game's.</summary>
public sealed class Chance(int seed)
{
    // Neighbouring seeds would begin with nearly the same numbers.
    private readonly Random _random = new(unchecked((int)BitOperations.Crc32C(0u, (uint)seed * 2654435761u)));

    public bool OneIn(int times) => _random.Next(times) == 0;

    /// <summary>Both ends can come.</summary>
    public int Between(int least, int most) => _random.Next(least, most + 1);

    public float Around(float reach) => ((_random.NextSingle() * 2f) - 1f) * reach;

    public T Of<T>(IReadOnlyList<T> things) => things[_random.Next(things.Count)];

    /// <returns>the place of one of the weights</returns>
    public int ByWeight(IReadOnlyList<float> weights)
    {
        var (rest, at) = (_random.NextSingle() * weights.Sum(), 0);
        while (at < weights.Count - 1 && (rest -= weights[at]) >= 0f)
            at++;
        return at;
    }

    /// <summary>None twice; all, if there are no more.</summary>
    public List<T> Some<T>(IEnumerable<T> things, int count) => [.. things.OrderBy(_ => _random.Next()).Take(count)];
}
