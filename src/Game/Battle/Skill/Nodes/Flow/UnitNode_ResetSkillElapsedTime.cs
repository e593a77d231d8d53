namespace Quarnel;

/// <summary>Lets the skill's waits measure from now, as a second clip needs it. Its cool-down stays.</summary>
public sealed class UnitNode_ResetSkillElapsedTime : UnitNode_Base
{
    protected override NodeStatus OnUpdate()
    {
        Actor.TimeStamp.SetCurrentTimeStamp(SkillId.Value!);
        return NodeStatus.Success;
    }
}
