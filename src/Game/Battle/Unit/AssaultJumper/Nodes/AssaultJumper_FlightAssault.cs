namespace Quarnel;

/// <summary>A flight out: the first plants the flag, and each leaves the skill ready for the next.</summary>
public sealed class AssaultJumper_FlightAssault : UnitNode_Base<AssaultJumper>
{
    protected override NodeStatus OnUpdate()
    {
        Actor.CurrentFlightAssaultUseCount++;
        if (Actor.Flag == null)
            Actor.SpawnFlagWithDuration(Skill.EffectValues[0]).Forget();
        Skill.FullChargeCoolTime();

        if (Actor.FindValues(SquadModuleType.ArmoredLanding) is [var seconds, var damagePercent, ..])
        {
            var damageUp = BuffInfoFactory.ATKDamageUp(damagePercent, seconds, id: "assault_jumper_atk_up");
            Actor.Self.AddBuff(Actor.Id, damageUp with { CanOverlapStatValue = false });
            Actor.Self.AddBuff(Actor.Id, BuffInfoFactory.Unstoppable(seconds, id: "assault_jumper_unstoppable"));
        }
        return NodeStatus.Success;
    }
}

/// <summary>The flight back takes up the flag. Fails while it isn't his turn to go back.</summary>
public sealed class AssaultJumper_ReturnFlightAssault : UnitNode_Base<AssaultJumper>
{
    /// <summary>Gets where the flag stood.</summary>
    public required SharedVector3 FlagPosition { get; init; }

    protected override NodeStatus OnUpdate()
    {
        if (Actor is not { CanReturnFlightAssault: true, Flag: { } flag })
            return NodeStatus.Failure;

        FlagPosition.Value = flag.Transform.Position;
        Actor.DestroyFlag();
        return NodeStatus.Success;
    }
}
