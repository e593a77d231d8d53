namespace Quarnel;

/// <summary>Heals the actor itself, or with any other target type its target.</summary>
public sealed class UnitNode_Heal : UnitNode_UseTargetsBase
{
    public required SharedFloat HealAmount { get; init; }

    protected override NodeStatus OnUpdate()
    {
        var healed = TargetType == ActorHelper.TargetType.Self ? Actor : Actor.Target.GetActor();
        healed?.Heal(HealAmount.Value, Actor.Id);
        return NodeStatus.Success;
    }
}
