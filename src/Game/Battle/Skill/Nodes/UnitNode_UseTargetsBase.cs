namespace Quarnel;

/// <summary>A task that is about any number of actors.</summary>
public abstract class UnitNode_UseTargetsBase : UnitNode_UseTargetBase
{
    /// <summary>Counts only as a variable of the tree.</summary>
    public SharedIntList? TargetIds { get; init; }

    protected override void UpdateTarget()
    {
        base.UpdateTarget();
        if (!UseTargetType && !TargetIds.IsNone() && TargetIds.Value is { } ids)
            _targetIds.AddRange(ids);
    }

    /// <summary>Those that are still there, in a list to dispose.</summary>
    protected Candidates GetTargetActors()
    {
        var actors = Candidates.Rent();
        foreach (var id in _targetIds)
        {
            if (ActionActorContainer.TryGet(id, out var actor))
                actors.Add(actor);
        }
        return actors;
    }

    /// <summary>Those that are still there, as an attack takes them.</summary>
    protected Target[] GetTargets()
    {
        using var actors = GetTargetActors();
        var targets = new Target[actors.Count];
        for (var i = 0; i < targets.Length; i++)
            targets[i] = actors[i].Self;
        return targets;
    }
}
