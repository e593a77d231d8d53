namespace Quarnel;

/// <summary>Throws the gravity shell to where the order aims. Fails for an order that aims nowhere.</summary>
public sealed class RifleMan_SpawnGravityGrenade : UnitNode_Base<Rifleman>
{
    public required SharedUserSkillCommandData CommandData { get; init; }

    protected override NodeStatus OnUpdate()
    {
        if (CommandData.Value.TouchPosition is not { } aim)
            return NodeStatus.Failure;
        Actor.SpawnGravityGrenade(aim);
        return NodeStatus.Success;
    }
}
