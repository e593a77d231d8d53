using System.Numerics;

namespace Quarnel.Engine;

/// <summary>A smooth curve through all its points, measured so that one can go along it at an even pace.</summary>
internal sealed class SmoothPath
{
    private const int PiecesPerLeg = 10;

    private readonly (Vector3 Point, float Length)[] _marks;

    public SmoothPath(ReadOnlySpan<Vector3> points)
    {
        _marks = new (Vector3, float)[((points.Length - 1) * PiecesPerLeg) + 1];
        _marks[0] = (points[0], 0f);
        for (var i = 1; i < _marks.Length; i++)
        {
            var (leg, piece) = Math.DivRem(i - 1, PiecesPerLeg);
            var point = piece + 1 < PiecesPerLeg ? Between(points, leg, (piece + 1f) / PiecesPerLeg) : points[leg + 1];
            _marks[i] = (point, _marks[i - 1].Length + Vector3.Distance(_marks[i - 1].Point, point));
        }
    }

    /// <summary>The point at that share of its length.</summary>
    public Vector3 At(float share)
    {
        var length = share * _marks[^1].Length;
        for (var i = 1; i < _marks.Length; i++)
        {
            var (from, to) = (_marks[i - 1], _marks[i]);
            if (length <= to.Length && to.Length > from.Length)
                return Vector3.Lerp(from.Point, to.Point, (length - from.Length) / (to.Length - from.Length));
        }
        return _marks[^1].Point;
    }

    /// <summary>Catmull and Rom's curve: at each point it runs parallel to the line between that point's neighbours.</summary>
    private static Vector3 Between(ReadOnlySpan<Vector3> points, int leg, float t)
    {
        var (from, to) = (points[leg], points[leg + 1]);
        var before = leg > 0 ? points[leg - 1] : from - (to - from);
        var after = leg + 2 < points.Length ? points[leg + 2] : to + (to - from);
        return from + (0.5f * t * (to - before
            + (t * ((2f * before) - (5f * from) + (4f * to) - after
            + (t * ((3f * (from - to)) + after - before))))));
    }
}
