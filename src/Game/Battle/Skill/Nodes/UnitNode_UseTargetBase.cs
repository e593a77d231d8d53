using System.Diagnostics.CodeAnalysis;

namespace Quarnel;

/// <summary>A task that is about one actor: its own, its target, its parent, or one whose id a variable holds.</summary>
public abstract class UnitNode_UseTargetBase : UnitNode_Base
{
    protected readonly List<int> _targetIds = [];

    /// <summary>Counts only as a variable of the tree.</summary>
    public SharedInt? TargetId { get; init; }

    /// <summary>Whether <see cref="TargetType"/> decides in place of any id. Naming one is enough.</summary>
    public bool UseTargetType { get; init; }

    public ActorHelper.TargetType TargetType
    {
        get;
        init => (field, UseTargetType) = (value, true);
    }

    protected override void OnStart()
    {
        base.OnStart();
        UpdateTarget();
    }

    protected override NodeStatus OnUpdate()
    {
        UpdateTarget();
        return NodeStatus.Success;
    }

    protected virtual void UpdateTarget()
    {
        _targetIds.Clear();
        if (UseTargetType)
        {
            if (ActorHelper.GetInfo.GetTarget(Actor, TargetType) is { } target)
                _targetIds.Add(target.Id);
        }
        else if (!TargetId.IsNone())
        {
            _targetIds.Add(TargetId.Value);
        }
    }

    /// <summary>Of several, the first.</summary>
    protected bool TryGetTargetActor([NotNullWhen(true)] out IActionActor? target) =>
        (target = _targetIds.Count > 0 ? ActionActorContainer.Get(_targetIds[0]) : null) != null;
}
