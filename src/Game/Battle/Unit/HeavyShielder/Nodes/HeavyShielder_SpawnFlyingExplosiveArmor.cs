namespace Quarnel;

/// <summary>Sends the armour to whom the order names. Fails when he has fallen meanwhile.</summary>
public sealed class HeavyShielder_SpawnFlyingExplosiveArmor : UnitNode_Base<HeavyShielder>
{
    public required SharedUserSkillCommandData SkillCommandData { get; init; }

    protected override NodeStatus OnUpdate()
    {
        if (SkillCommandData.Value.Target.GetActor() is not { IsDie: false } friend)
            return NodeStatus.Failure;

        Actor.SpawnFlyingExplosiveArmor(friend, useCoolTimeLock: true);
        return NodeStatus.Success;
    }
}
