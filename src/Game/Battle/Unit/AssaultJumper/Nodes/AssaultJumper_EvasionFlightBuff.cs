namespace Quarnel;

/// <summary>What modules let an evasive flight bring: a shield for his target, and more damage for the friends around him.</summary>
public sealed class AssaultJumper_EvasionFlightBuff : UnitNode_Base<AssaultJumper>
{
    protected override NodeStatus OnUpdate()
    {
        if (Actor.FindValues(SquadModuleType.FlightSupportI) is [var shieldSeconds, var shieldPercent, ..])
            Actor.Target.AddBuff(Actor.Id, BuffInfoFactory.Shield(shieldPercent, shieldSeconds));

        if (Actor.FindValues(SquadModuleType.FlightSupportII) is [var seconds, var damagePercent, var diameter, ..])
        {
            var damageUp = BuffInfoFactory.ATKDamageUp(damagePercent, seconds, id: "assaultjumper_auto_evasionflight_atk_up");
            foreach (var friend in Physics2D.FindInCircle(Actor.Position, diameter / 2f, Actor.Allies(Skill.Data.TargetLayers)))
                friend.Self.AddBuff(Actor.Id, damageUp with { CanOverlapStatValue = false });
        }
        return NodeStatus.Success;
    }
}
