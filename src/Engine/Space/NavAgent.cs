using System.Numerics;

namespace Quarnel.Engine.Space;

/// <summary>
/// Walks its object over the ground: towards a destination, around blockers, past others. Its place may be written from
/// outside at any time; it goes on from there.
/// </summary>
public sealed class NavAgent : Component
{
    public const float SmallestRadius = 0.03f;

    private Vector3? _destination;

    public float Speed { get; set; } = 3f;

    public float Acceleration { get; set; } = 20f;

    public float Radius { get; set; } = 0.3f;

    /// <summary>0 is the most important: others make way for it.</summary>
    public int Priority { get; set; } = 50;

    /// <summary>Those of one side keep a little apart; others stand body to body.</summary>
    public int Side { get; set; }

    /// <summary>How much farther than others it keeps from its own side.</summary>
    public float Spread { get; set; } = 1f;

    /// <summary>Whether it minds others at all.</summary>
    public bool Avoids { get; set; } = true;

    public Vector3 Velocity { get; internal set; }

    /// <summary>Where it walks to, or where it stands.</summary>
    public Vector3 Destination => _destination ?? Transform.Position;

    public bool HasPath => _destination != null;

    public bool IsOnGround => IsOn && Navigation.IsWalkable(Transform.Position);

    private static Navigation Navigation => FrameLoop.Current.Navigation;

    /// <summary>Walks there from now on; false when nobody can stand there. Cheap when nothing changed.</summary>
    public bool TryGoTo(Vector3 destination)
    {
        if (_destination == destination)
            return true;
        if (!IsOnGround || !Navigation.IsWalkable(destination))
            return false;
        _destination = destination;
        return true;
    }

    public void Stop()
    {
        _destination = null;
        Velocity = default;
    }

    /// <summary>Moves by that much, as far as the ground goes.</summary>
    public void Move(Vector3 offset)
    {
        var position = Transform.Position;
        var goal = Navigation.FindNearest(position + offset);
        Transform.Position = goal with { Y = position.Y };
    }

    /// <summary>Puts it there; false when nobody can stand there.</summary>
    public bool Warp(Vector3 position)
    {
        if (!Navigation.IsWalkable(position))
            return false;
        Stop();
        Transform.Position = position;
        return true;
    }

    protected override void OnEnable() => Navigation.Add(this);

    protected override void OnDisable()
    {
        Stop();
        Navigation.Remove(this);
    }
}
