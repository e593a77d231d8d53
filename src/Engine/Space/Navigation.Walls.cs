using System.Numerics;

namespace Quarnel.Engine.Space;

public sealed partial class Navigation
{
    private const int Turns = 24;
    private const float WallSight = 1.2f;

    private static readonly Vector2[] _turns = [.. Enumerable.Range(0, Turns).Select(ToTurn)];

    private readonly List<(Vector2 Offset, float Room)> _walls = [];

    private static bool IsWall(in Spot other, NavAgent agent) => agent.Priority - other.Priority >= Unmoved;

    /// <summary>
    /// Leaning away from each wall by itself would lead between two that stand close. So it takes the nearest way that is
    /// free of all, beginning halfway to where it already goes: from each new step the other side might look nearer.
    /// </summary>
    private Vector2 PastWalls(NavAgent agent, Vector2 position, Vector2 ahead, float distance)
    {
        var reach = Math.Min(distance, WallSight);
        NoteWalls(agent, position, reach);
        if (_walls.Count == 0)
            return ahead;
        var first = Direction(ahead + Direction(Flat(agent.Velocity)));
        if (first == default)
            first = ahead;
        foreach (var turn in _turns)
        {
            var way = new Vector2((first.X * turn.X) - (first.Y * turn.Y), (first.X * turn.Y) + (first.Y * turn.X));
            if (IsFree(way, reach) && IsWalkable(position + (way * agent.Radius)))
                return way;
        }
        return ahead;
    }

    private void NoteWalls(NavAgent agent, Vector2 position, float reach)
    {
        _walls.Clear();
        var (goal, sight) = (Flat(agent.Destination) - position, new Vector2(reach + agent.Radius + _largestRadius));
        for (var i = _places.FindNear(0, position, sight); i >= 0; i = _places.FindNear(i + 1, position, sight))
        {
            var (offset, room) = (_places[i] - position, _spots[i].Radius + agent.Radius);
            // One that it goes up to is not in its way.
            if (_spots[i].Avoids && IsWall(_spots[i], agent) && Vector2.DistanceSquared(offset, goal) > room * room)
                _walls.Add((offset, room));
        }
    }

    private bool IsFree(Vector2 way, float reach)
    {
        foreach (var (offset, room) in _walls)
        {
            var (forward, side) = (Vector2.Dot(offset, way), Cross(way, offset));
            if (forward > 0f && MathF.Abs(side) < room && forward - MathF.Sqrt((room * room) - (side * side)) < reach)
                return false;
        }
        return true;
    }

    /// <summary>Straight on, a little left, a little right, more to the left, and so on until it is back.</summary>
    private static Vector2 ToTurn(int number)
    {
        var (sin, cos) = MathF.SinCos(MathF.Tau / Turns * ((number + 1) / 2) * (number % 2 == 0 ? 1f : -1f));
        return new Vector2(cos, sin);
    }
}
