namespace Quarnel;

/// <summary>From now on the machine dashes off whenever its saw stops at full speed.</summary>
public sealed class WorkingMachine_ChainSawCaterpillar : UnitNode_Base<WorkingMachine>
{
    protected override void OnStart()
    {
        base.OnStart();
        var values = Skill.EffectValues;
        (Actor.MaxMoveSpeedUpDuration, Actor.MaxMoveSpeedUp, Actor.CanUseMoveSpeedUp) = (values[0], values[1], true);
    }
}
