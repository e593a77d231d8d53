using Quarnel.Engine.Space;

namespace Quarnel;

/// <summary>Lets a unit slip through a crowd: it and whoever it touches take up next to no room, and grow back afterwards.</summary>
internal sealed class Squeeze
{
    private const float SecondsToGrow = 0.5f;

    /// <summary>Just above any troop's: those who stood there keep their places, and the newcomer makes way.</summary>
    private const int StandingPriority = 49;

    private readonly Unit _mover;
    private readonly int _moverId;

    /// <summary>By id: a unit that is pooled meanwhile is somebody else.</summary>
    private readonly List<int> _triggerUnits = [];

    public Squeeze(Unit mover) => (_mover, _moverId) = (mover, mover.Id);

    private static ActionActorContainer Actors => GameSystem.Instance.ActionActorContainer;

    /// <summary>Shrinks those it touches now, and lets go of those it has passed.</summary>
    public void OnUpdateSetTriggerUnitSmall()
    {
        Shrink(_mover); // again and again: another who has slipped past it lets it grow
        for (var i = _triggerUnits.Count - 1; i >= 0; i--)
        {
            var unit = Actors.Get<Unit>(_triggerUnits[i]);
            if (unit != null && _mover.Touches(unit))
                continue;
            _triggerUnits.RemoveAt(i);
            if (unit != null)
                Grow(unit).Forget();
        }
        foreach (var contact in _mover.Contacts)
        {
            if (contact is not ActionActorTriggerInfo { ActionActor: Unit unit })
                continue;
            if (!_triggerUnits.Contains(unit.Id))
                _triggerUnits.Add(unit.Id);
            Shrink(unit);
        }
    }

    /// <summary>The mover stops, and all grow back.</summary>
    public void SetOrigin()
    {
        Grow(_mover).Forget();
        _mover.ActorSystems.PhysicsSystem.Stop();
        foreach (var id in _triggerUnits)
        {
            if (Actors.TryGet<Unit>(id, out var unit))
                GrowInPlace(unit).Forget();
        }
        _triggerUnits.Clear();
    }

    private static void Shrink(Unit unit)
    {
        if (unit.NavMeshAgent is { Radius: > NavAgent.SmallestRadius, IsOnGround: true })
            unit.ActorSystems.PhysicsSystem.SetNavmeshSize(0f, 0f).Forget();
    }

    private static Task Grow(Unit unit) =>
        unit.ActorSystems.PhysicsSystem.SetNavmeshSize(unit.ActorSystems.PhysicsSystem.OriginRadius, SecondsToGrow);

    private async Task GrowInPlace(Unit unit)
    {
        var id = unit.Id;
        unit.NavMeshAgent.Priority = StandingPriority;
        try
        {
            await Grow(unit);
        }
        finally
        {
            if (Actors.IsValid(id))
                unit.NavMeshAgent.Priority = unit.NavPriority;
        }
        StopMover();
        await Wait.Seconds(Time.FixedStep);
        StopMover();
    }

    private void StopMover()
    {
        if (Actors.IsValid(_moverId) && _mover.State.CurrentState != ActorStateType.Move)
            _mover.ActorSystems.PhysicsSystem.Stop();
    }
}
