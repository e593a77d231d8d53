namespace Quarnel;

/// <summary>The stance in which he counters.</summary>
public sealed class SwordUser_CounterTechniqueBuff : UnitNode_Base<SwordUser>
{
    /// <summary>Shows as long as the stance lasts.</summary>
    public required SharedString EffectName { get; init; }

    public ViewLocation EffectLocation { get; init; } = ViewLocation.Middle;

    protected override void OnStart()
    {
        base.OnStart();
        var (seconds, chance) = (Skill.EffectValues[0], Skill.EffectValues[1]);
        var stance = BuffInfoFactory.Counter(chance, seconds, EffectName.Value, EffectLocation, buffId: SwordUser.CounterBuffId);
        Actor.ActorSystems.BuffSystem.AddBuff(Actor.Id, stance);
    }
}
