using System.Numerics;

namespace Quarnel.Engine;

/// <summary>The one source of chance. The same seed gives the same battle.</summary>
public static class Dice
{
    private static Random _random = new();
    private static float? _heldLuck;

    /// <summary>For what is only seen or heard: how much of it is shown must not move the battle.</summary>
    public static World.EffectDice Looks { get; private set; } = new();

    /// <summary>The looks begin anew too: a shaken camera moves what the pointer means.</summary>
    public static void Seed(int seed) => (_random, Looks, _heldLuck) = (new Random(seed), new(), null);

    /// <summary>For rehearsals: what is thrown in there moves no later throw.</summary>
    public static T Aside<T>(Func<T> draw)
    {
        var real = _random;
        _random = new Random(0);
        try
        {
            return draw();
        }
        finally
        {
            _random = real;
        }
    }

    /// <summary>What a chance in percent is held against.</summary>
    public static float Luck() => _heldLuck ?? Range(0f, 100f);

    /// <summary>For comparing battles: until the next seed all chances share one throw, so that a further one moves no other.</summary>
    public static void HoldLuck() => HoldLuck(Range(0f, 100f));

    /// <summary>For measuring: chances that are held against evenly spread throws show their size soon.</summary>
    public static void HoldLuck(float luck) => _heldLuck = luck;

    /// <summary>A source of its own, always the same for a seed: takes a number, gives one from 0 up to below it.</summary>
    public static Func<int, int> Seeded(int seed) => new Random(seed).Next;

    /// <summary>The upper end is excluded; equal ends give that number.</summary>
    public static int Range(int from, int below) => from == below ? from : _random.Next(Math.Min(from, below), Math.Max(from, below));

    /// <summary>Both ends can come.</summary>
    public static float Range(float from, float to) => from + ((to - from) * (_random.Next(1 << 24) / (float)((1 << 24) - 1)));

    /// <summary>Evenly spread over the disc of radius 1.</summary>
    public static Vector2 InDisc()
    {
        var (sin, cos) = MathF.SinCos(Range(0f, MathF.Tau));
        return new Vector2(cos, sin) * MathF.Sqrt(Range(0f, 1f));
    }
}
