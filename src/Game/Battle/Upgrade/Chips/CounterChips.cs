/*
 * Holds the chips that answer hits, touches and pushes with damage or a throw. Two of them are
 * counters: IsCounter only decides and changes nothing, while OnCounter acts and uses up the rest
 * or the hit count. The other two listen to triggers and events, and leave alone whoever is not a
 * foe. Each calls ShowActing when it acts.
 */
namespace InGame;

/// <summary>Returns a shot from afar to the shooter's weak point.</summary>
[ModuleFor(UpgradeChipModuleType.CounterFarEnemyAttack)]
public sealed class CounterFarEnemyAttack(UpgradeChipModuleInfo info) : ReactiveChip(info), ICounterModule
{
    public float MinDistance => EffectValues[0];

    public float CoolTime => EffectValues[1];

    public bool IsCounter(Target attacker, float damage) => !IsResting && DistanceTo(attacker) >= MinDistance;

    public void OnCounter(Target attacker, float damage)
    {
        // The result doesn't matter here, as IsCounter has asked whether the chip is resting. The
        // call is needed to start the next rest.
        TryUse(CoolTime);
        ShowActing();
        // The chance of 100 percent makes the weak point certain, while the damage is that of the
        // hit received.
        var sureWeakPoint = new StatContainer<ActorStatType>(
            [(ActorStatType.WPADamage, InGameStatCalculator.GetWPADamage(Actor)), (ActorStatType.WPAChance, 100f)]);
        ActorHelper.Behaviour.DoDamage(
            damage, Actor.Self, Actor.Info.Team, ActorHelper.EmptyDamageFrom.Nameless, sureWeakPoint, null, attacker);
    }
}

/// <summary>Counts all hits, and throws back whoever deals the last of them from nearby.</summary>
[ModuleFor(UpgradeChipModuleType.CounterAndKnockBackNearEnemyAttack)]
public sealed class CounterAndKnockBackNearEnemyAttack(UpgradeChipModuleInfo info) : ReactiveChip(info), ICounterModule
{
    private int _currentHitCount;

    public float MaxDistance => EffectValues[0];

    public float KnockBackForce => EffectValues[1];

    public int MaxHitCount => (int)EffectValues[2];

    /// <summary>
    /// The present hit is not counted yet, hence the minus one: with a maximum of 5 it is true from
    /// four counted hits on, and the fifth is thrown back. If that one comes from too far away,
    /// counting goes on and the next from nearby is answered.
    /// </summary>
    public bool IsCounter(Target attacker, float damage) =>
        _currentHitCount >= MaxHitCount - 1 && DistanceTo(attacker) <= MaxDistance + Actor.SizeRadius;

    public void OnCounter(Target attacker, float damage)
    {
        _currentHitCount = -1; // the countered hit is still to be told
        ShowActing();
        // For an attacker that is no Unit the chip ends here, with the count already spent.
        if (!attacker.TryGetActor<Unit>(out var unit))
            return;
        ActorHelper.Behaviour.KnockBack(unit, Actor.Position, KnockBackForce, Actor.Id);
        ActorHelper.Behaviour.DoDamage(damage, Actor.Self, Actor.Info.Team, null, attacker);
    }

    protected override void BeginAfresh() => _currentHitCount = 0;

    protected override void OnBeHit(HitInfo hit) => _currentHitCount++;
}

/// <summary>Throws aside whom the troop runs into.</summary>
[ModuleFor(UpgradeChipModuleType.PushTouchEnemiesWhileMoving)]
public sealed class PushTouchEnemiesWhileMoving(UpgradeChipModuleInfo info) : ReactiveChip(info)
{
    public float KnockBackForce => EffectValues[0];

    protected override void OnTriggerEnter(GameObjectTriggerInfo triggerInfo)
    {
        // Whoever is already being knocked back is left out, so one throw isn't followed by
        // another on contact.
        if (IsMoving && triggerInfo is ActionActorTriggerInfo { ActionActor: Unit { IsKnockBackState: false } unit } && IsFoe(unit))
        {
            ActorHelper.Behaviour.KnockBack(unit, Actor.Position, KnockBackForce, Actor.Id);
            ShowActing();
        }
    }
}

/// <summary>Every push hurts, by whatever means.</summary>
[ModuleFor(UpgradeChipModuleType.GiveDamageWhenPushEnemy)]
public sealed class GiveDamageWhenPushEnemy(UpgradeChipModuleInfo info) : ReactiveChip(info)
{
    public float DamagePer => EffectValues[0];

    protected override void OnOtherEvent(ActorEventParam happened)
    {
        // The event carries only an id, and if nobody is found under it nothing happens. A
        // DamagePer of 30 with a troop damage of 200 deals 60.
        if (happened is ActorEventPush push
            && GameSystem.Instance.ActionActorContainer.TryGet(push.TargetId, out var pushed) && IsFoe(pushed))
        {
            ActorHelper.Behaviour.DoDamage(Actor.Info.Damage * DamagePer / 100f, Actor.Self, Actor.Info.Team, null, pushed.Self);
            ShowActing();
        }
    }
}
