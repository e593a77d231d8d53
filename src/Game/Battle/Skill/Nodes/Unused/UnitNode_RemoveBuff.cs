/*
 * Looks up the ids gathered in `OnStart` and clears the buff from each actor still there; without
 * any target it succeeds all the same.
 */
namespace Quarnel;

/// <summary>Takes away all buffs of one id.</summary>
public sealed class UnitNode_RemoveBuff : UnitNode_UseTargetsBase
{
    public required SharedString BuffInfoId { get; init; }

    protected override NodeStatus OnUpdate()
    {
        using var targets = GetTargetActors();
        foreach (var target in targets)
            target.ActorSystems.BuffSystem.RemoveAllBuff(BuffInfoId.Value!);
        return NodeStatus.Success;
    }
}
