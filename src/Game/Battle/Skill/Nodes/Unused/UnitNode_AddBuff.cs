/*
 * Gives a buff by its id to each target that still exists, and can take it back when the tree
 * ends. The base class gathers the target ids in `OnStart`; `OnUpdate` and the clean-up both look
 * up actors from that list, so those gone in the meantime are skipped.
 */
namespace Quarnel;

/// <summary>Gives a buff of the table.</summary>
public sealed class UnitNode_AddBuff : UnitNode_UseTargetsBase
{
    public required SharedString BuffInfoId { get; init; }

    /// <summary>
    /// Passed on as 0 when not given.
    /// </summary>
    public SharedInt? Level { get; init; }

    /// <summary>When this tree ends, they lose every buff of that id, whoever gave it.</summary>
    public bool RemoveBuffOnCompleteBT { get; init; }

    public ViewLocation EffectLocation { get; init; } = ViewLocation.Middle;

    public override void CheckNames(TreeCheck check) => check.Buff(BuffInfoId);

    protected override NodeStatus OnUpdate()
    {
        using var targets = GetTargetActors();
        foreach (var target in targets)
            target.ActorSystems.BuffSystem.AddBuff(Actor.Id, BuffInfoId.Value!, Level?.Value ?? 0, EffectLocation);
        return NodeStatus.Success;
    }

    protected override void OnBehaviorCompleteAfterStart()
    {
        if (!RemoveBuffOnCompleteBT)
            return;
        using var targets = GetTargetActors();
        foreach (var target in targets)
            target.ActorSystems.BuffSystem.RemoveAllBuff(BuffInfoId.Value!);
    }
}
