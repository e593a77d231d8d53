using System.Numerics;
using System.Runtime.InteropServices;

namespace Quarnel.Engine.Space;

/// <summary>
/// The ground that agents walk on: rectangles. Fields are open, so a straight way, a step around what stands there and
/// making room for each other do what a path search would.
/// </summary>
public sealed partial class Navigation
{
    private const float ArrivalDistance = 0.02f;
    private const float LookAheadSeconds = 0.6f;
    private const float PushPerSecond = 20f;

    /// <summary>So far above another one's priority that it stands like a wall.</summary>
    private const int Unmoved = 10;

    /// <summary>Rounding must not hide a neighbour from the rough search.</summary>
    private const float Margin = 1e-3f;

    /// <summary>
    /// What those of one side leave each other beyond their bodies, so that each is seen in a crowd: more in depth, where
    /// one hides the next. Foes come as near as they can.
    /// </summary>
    private static readonly Vector2 ElbowRoom = new(1.2f, 1.6f);

    private readonly List<NavAgent> _agents = [];
    private readonly List<Spot> _spots = [];
    private readonly Crowd _places = new();
    private readonly List<(Vector2 Min, Vector2 Max)> _areas = [];
    private float _largestRadius;

    /// <summary>What others must know of an agent in this frame, beside its place.</summary>
    private readonly record struct Spot(float Radius, int Priority, int Side, float Spread, bool Avoids, bool HasPath);

    /// <summary>Opens a rectangle of ground, until the answer is disposed.</summary>
    public IDisposable AddArea(Vector3 center, Vector3 size)
    {
        var half = new Vector2(size.X, size.Z) / 2f;
        var area = (Flat(center) - half, Flat(center) + half);
        _areas.Add(area);
        return R3.Disposable.Create(() => _areas.Remove(area));
    }

    public bool IsWalkable(Vector3 point) => IsWalkable(Flat(point));

    /// <summary>The nearest point where one can stand; keeps the height. Unchanged when there is no ground at all.</summary>
    public Vector3 FindNearest(Vector3 point)
    {
        if (_areas.Count == 0 || IsWalkable(point))
            return point;
        var flat = Flat(point);
        var nearest = Vector2.Clamp(flat, _areas[0].Min, _areas[0].Max);
        foreach (var (min, max) in _areas)
        {
            var inside = Vector2.Clamp(flat, min, max);
            if (Vector2.DistanceSquared(inside, flat) < Vector2.DistanceSquared(nearest, flat))
                nearest = inside;
        }
        return new Vector3(nearest.X, point.Y, nearest.Y);
    }

    /// <summary>The nearest point where one can stand, if it is near enough.</summary>
    public bool TrySample(Vector3 point, float distance, out Vector3 found)
    {
        found = FindNearest(point);
        return IsWalkable(found) && Vector2.Distance(Flat(found), Flat(point)) <= distance;
    }

    internal void Add(NavAgent agent) => _agents.Add(agent);

    internal void Remove(NavAgent agent) => _agents.RemoveSame(agent);

    internal void Run()
    {
        if (Time.Delta <= 0f)
            return;
        NoteSpots();
        for (var i = 0; i < _agents.Count; i++)
            Steer(_agents[i]);
        for (var i = 0; i < _agents.Count; i++)
            Walk(_agents[i]);
        NoteSpots();
        MakeRoom();
    }

    /// <summary>Everyone looks at everyone: that is quick only over plain numbers that lie together.</summary>
    private void NoteSpots()
    {
        CollectionsMarshal.SetCount(_spots, _agents.Count);
        var spots = CollectionsMarshal.AsSpan(_spots);
        _places.Resize(spots.Length);
        _largestRadius = 0f;
        for (var i = 0; i < spots.Length; i++)
        {
            var agent = _agents[i];
            spots[i] = new Spot(agent.Radius, agent.Priority, agent.Side, agent.Spread, agent.Avoids, agent.HasPath);
            _places[i] = Flat(agent.Transform.Position);
            _largestRadius = Math.Max(_largestRadius, agent.Radius);
        }
    }

    private bool IsWalkable(Vector2 flat)
    {
        foreach (var (min, max) in _areas)
        {
            if (flat.X >= min.X - 1e-4f && flat.Y >= min.Y - 1e-4f && flat.X <= max.X + 1e-4f && flat.Y <= max.Y + 1e-4f)
                return true;
        }
        return false;
    }

    private void Steer(NavAgent agent)
    {
        if (!agent.HasPath)
        {
            agent.Velocity = default;
            return;
        }
        var position = Flat(agent.Transform.Position);
        var way = Flat(agent.Destination) - position;
        var distance = way.Length();
        var wanted = Direction(way) * Math.Min(agent.Speed, distance / Time.Delta);
        if (agent.Avoids)
            wanted = Around(agent, position, wanted, distance);
        var change = wanted - Flat(agent.Velocity);
        var most = agent.Acceleration * Time.Delta;
        // Braking is free: who arrives stops on the spot instead of circling it.
        if (change.Length() > most && distance > agent.Speed * 0.2f)
            change = Direction(change) * most;
        var velocity = Flat(agent.Velocity) + change;
        agent.Velocity = new Vector3(velocity.X, 0f, velocity.Y);
    }

    /// <summary>Turns the way aside where it would soon run into something that doesn't make way.</summary>
    private Vector2 Around(NavAgent agent, Vector2 position, Vector2 wanted, float distance)
    {
        var speed = wanted.Length();
        if (speed < 1e-4f)
            return wanted;
        var ahead = wanted / speed;
        var reach = Math.Min(distance, speed * LookAheadSeconds);
        var aside = 0f;
        var widest = agent.Radius + _largestRadius;
        var half = ahead * ((reach + widest) / 2f);
        var (middle, sight) = (position + half, Vector2.Abs(half) + new Vector2(widest + Margin));
        for (var i = _places.FindNear(0, middle, sight); i >= 0; i = _places.FindNear(i + 1, middle, sight))
        {
            // Itself among them: it never lies ahead.
            if (_spots[i] is not { Avoids: true } other || (other.Priority >= agent.Priority && other.HasPath))
                continue;
            var turn = Aside(_places[i], other.Radius);
            if (turn != 0f && IsWall(other, agent))
                return PastWalls(agent, position, ahead, distance) * speed;
            aside += turn;
        }
        if (aside == 0f)
            return wanted;
        var left = new Vector2(-ahead.Y, ahead.X);
        return Direction(ahead + (left * Math.Clamp(aside, -1.5f, 1.5f))) * speed;

        float Aside(Vector2 obstacle, float radius)
        {
            var offset = obstacle - position;
            var forward = Vector2.Dot(offset, ahead);
            var room = radius + agent.Radius;
            if (forward <= 0f || forward > reach + room)
                return 0f;
            var side = Cross(ahead, offset);
            if (MathF.Abs(side) >= room)
                return 0f;
            var urgency = (1f - (MathF.Abs(side) / room)) * (1f - Math.Max(0f, (forward - room) / (reach + 1e-3f)));
            return side > 0f ? -urgency : urgency;
        }
    }

    private void Walk(NavAgent agent)
    {
        if (!agent.HasPath)
            return;
        var position = agent.Transform.Position;
        var next = FindNearest(position + (agent.Velocity * Time.Delta));
        agent.Transform.Position = next with { Y = position.Y };
        if (Vector2.Distance(Flat(next), Flat(agent.Destination)) <= ArrivalDistance)
            agent.Stop();
    }

    /// <summary>Pushes apart those that stand too close; the less important one gives way.</summary>
    private void MakeRoom()
    {
        var spots = CollectionsMarshal.AsSpan(_spots);
        var farthest = Vector2.One;
        foreach (ref readonly var spot in spots)
            farthest = Vector2.Max(farthest, ElbowRoom * spot.Spread);
        for (var i = 0; i < spots.Length; i++)
        {
            ref readonly var a = ref spots[i];
            if (!a.Avoids)
                continue;
            var reach = farthest * (a.Radius + _largestRadius + Margin);
            for (var j = _places.FindNear(i + 1, _places[i], reach); j >= 0; j = _places.FindNear(j + 1, _places[i], reach))
            {
                ref readonly var b = ref spots[j];
                var room = a.Radius + b.Radius;
                // Who walks past one that stands needs no more room than his body, or a way that he saw would close on him.
                var stretch = a.Side == b.Side && a.HasPath == b.HasPath ? ElbowRoom * Math.Max(a.Spread, b.Spread) : Vector2.One;
                var apart = (_places[j] - _places[i]) / stretch;
                if (apart.LengthSquared() >= room * room || !b.Avoids)
                    continue;
                var distance = apart.Length();
                // Two on one spot part in a direction of their own, the same in every run.
                var direction = distance < 1e-4f ? new Vector2(MathF.Cos(i + j), MathF.Sin(i + j)) : apart / distance;
                var push = direction * stretch * ((room - distance) * Math.Min(1f, Time.Delta * PushPerSecond));
                var share = Math.Clamp(0.5f + ((a.Priority - b.Priority) * 0.5f / Unmoved), 0f, 1f);
                _places[i] = Push(_agents[i], -push * share);
                _places[j] = Push(_agents[j], push * (1f - share));
            }
        }
    }

    private static Vector2 Push(NavAgent agent, Vector2 way)
    {
        agent.Move(new Vector3(way.X, 0f, way.Y));
        return Flat(agent.Transform.Position);
    }

    private static Vector2 Flat(Vector3 point) => new(point.X, point.Z);

    private static float Cross(Vector2 a, Vector2 b) => (a.X * b.Y) - (a.Y * b.X);

    private static Vector2 Direction(Vector2 way) => way.LengthSquared() < 1e-10f ? default : Vector2.Normalize(way);
}
