namespace Quarnel;

/// <summary>Shows an effect on each of its targets.</summary>
public sealed class UnitNode_Effect : UnitNode_UseTargetsBase
{
    private readonly List<AddressableHolder> _effectHolders = [];

    public required SharedString EffectName2 { get; init; }

    public ViewLocation EffectLocation { get; init; } = ViewLocation.Middle;

    public bool IsAttachToUnit { get; init; }

    /// <summary>Shows it there instead. Counts only as a variable of the tree.</summary>
    public SharedVector3? Position { get; init; }

    /// <summary>It points to the side on which this actor stands.</summary>
    public bool LookCaster { get; init; }

    /// <summary>For one that doesn't end by itself.</summary>
    public bool RemoveOnCompleteBT { get; init; }

    public override void CheckNames(TreeCheck check) => check.Template(EffectName2);

    protected override NodeStatus OnUpdate()
    {
        using var targets = GetTargetActors();
        foreach (var target in targets)
        {
            var holder = System.EffectService.SpawnWithHolder(EffectName2.Value, Actor, target, EffectLocation, IsAttachToUnit, LookCaster);
            if (!Position.IsNone())
                holder.GetResult()?.Transform.Position = Position.Value;
            if (RemoveOnCompleteBT)
                _effectHolders.Add(holder);
        }
        return NodeStatus.Success;
    }

    protected override void OnBehaviorCompleteAfterStart()
    {
        foreach (var holder in _effectHolders)
            holder.Destroy();
        _effectHolders.Clear();
    }
}
