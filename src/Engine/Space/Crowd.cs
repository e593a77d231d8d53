using System.Numerics;
using System.Runtime.Intrinsics;

namespace Quarnel.Engine.Space;

/// <summary>Places on the ground by number, laid out so that four at a time can be told to be too far away.</summary>
internal sealed class Crowd
{
    private const int Lanes = 4;

    private float[] _xs = [];
    private float[] _zs = [];
    private int _count;

    public Vector2 this[int number]
    {
        get => new(_xs[number], _zs[number]);
        set => (_xs[number], _zs[number]) = (value.X, value.Y);
    }

    /// <summary>Before all places are set anew.</summary>
    public void Resize(int count)
    {
        _count = count;
        if (_xs.Length < count + Lanes)
            (_xs, _zs) = (new float[(count + Lanes) * 2], new float[(count + Lanes) * 2]);
    }

    /// <summary>The first from that number on who is within reach along both axes; -1 when there is none.</summary>
    public int FindNear(int first, Vector2 place, Vector2 reach)
    {
        for (var at = first; at < _count; at += Lanes)
        {
            var near = Within(_xs.AsSpan(at), place.X, reach.X) & Within(_zs.AsSpan(at), place.Y, reach.Y);
            if (near.ExtractMostSignificantBits() is var lanes and not 0)
                return at + BitOperations.TrailingZeroCount(lanes) is var found && found < _count ? found : -1;
        }
        return -1;
    }

    private static Vector128<float> Within(ReadOnlySpan<float> values, float middle, float reach) =>
        Vector128.LessThanOrEqual(Vector128.Abs(Vector128.Create(values) - Vector128.Create(middle)), Vector128.Create(reach));
}
