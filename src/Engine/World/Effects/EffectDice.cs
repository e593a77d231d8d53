using System.Numerics;

namespace Quarnel.Engine.World;

/// <summary>A quick source of chance for looks.</summary>
public sealed class EffectDice
{
    private uint _state = 0x9E3779B9;

    public uint Next()
    {
        _state ^= _state << 13;
        _state ^= _state >> 17;
        _state ^= _state << 5;
        return _state;
    }

    /// <summary>From 0 up to 1.</summary>
    public float Share() => (Next() >> 8) / (float)(1 << 24);

    /// <summary>From 0 up to below the count.</summary>
    public int Below(int count) => (int)(Share() * count);

    public float In(Spread spread) => spread.From + ((spread.To - spread.From) * Share());

    /// <summary>Evenly spread over the disc of radius 1.</summary>
    public Vector2 InDisc()
    {
        var (sin, cos) = MathF.SinCos(Share() * MathF.Tau);
        return new Vector2(cos, sin) * MathF.Sqrt(Share());
    }
}
