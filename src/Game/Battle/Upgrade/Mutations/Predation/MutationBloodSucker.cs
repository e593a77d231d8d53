/*
 * Heals the troop when it attacks, if the cool time is over and the first hit is not on itself.
 * OnAction has Choose pick the hit that is worth most, counts the feeding on that victim and heals
 * by the amount. A killed victim is worth a share of its max HP instead of the damage, provided
 * that the meal timer has run out. TryEat restarts that timer and, with the BloodBath branch, lays
 * an area where the victim fell.
 */
using InGame.AOE;

namespace InGame;

/// <summary>Feeds on the best hit of an attack: on its damage, or now and then on all of whom it has killed.</summary>
[ModuleFor(MutationType.BloodSucker)]
public sealed class MutationBloodSucker(MutationModuleInfo info) : PredationMutation(info)
{
    /// <summary>How often it has fed on each victim since that one last began to bleed.</summary>
    private readonly Dictionary<int, int> _feedings = [];

    private double _nextBathTime;
    private double _nextEatTime;

    private float HealShare => EffectValues[0] / 100f * SubFactor(MutationSubType.HeavyDrinking);

    private float EatShare => EffectValues[1] / 100f;

    private float SecondsBetweenMeals => EffectValues[2];

    protected override void OnMyActorEvent(ActorEventParam param, object[] args)
    {
        if (param is ActorEventAttack attack && CanAction && attack.Infos[0].Victim.Id != Actor.Id)
            Action(attack);
    }

    protected override Task OnAction(object[] args, CancellationToken interrupted)
    {
        var (hit, amount, isMeal) = Choose(((ActorEventAttack)args[0]).Infos);
        // No hit was worth anything. The cool time runs all the same, as ActionAsync sets it
        // before OnAction.
        if (amount <= 0f)
            return Task.CompletedTask;
        // A victim that is gone can still heal by the damage done to it, but never as a meal:
        // Choose rates its max HP as 0.
        if (hit.Victim.GetActor() is { } victim)
        {
            CountFeeding(hit);
            if (isMeal && !TryEat(victim))
                return Task.CompletedTask;
        }
        Heal(amount);
        Show("effect_mutation_bloodsucker_heal");
        return Task.CompletedTask;
    }

    private (HitInfo Hit, float Amount, bool IsMeal) Choose(IReadOnlyList<HitInfo> hits)
    {
        (HitInfo Hit, float Amount, bool IsMeal) best = default;
        foreach (var hit in hits)
        {
            var isMeal = hit.IsDie && Time.Now > _nextEatTime;
            // With an EatShare of 0.05, a kill with 400 max HP is worth 20 and beats a drink of
            // 0.1 from 150 damage, which is 15.
            var amount = isMeal ? EatShare * (hit.Victim.GetActor()?.Info.MaxHp ?? 0f) : HealShare * hit.Damage;
            if (amount > best.Amount)
                best = (hit, amount, isMeal);
        }
        return best;
    }

    private void CountFeeding(HitInfo hit)
    {
        if (SubValues(MutationSubType.EndlessWine) is not [var needed, var seconds, var percent])
            return;
        // With needed at 3, the first two feedings only store their count; the third goes on,
        // clears it and makes the victim bleed.
        if ((_feedings[hit.Victim.Id] = _feedings.GetValueOrDefault(hit.Victim.Id) + 1) < (int)needed)
            return;
        _feedings.Remove(hit.Victim.Id);
        hit.Victim.AddBuff(Actor.Id, BuffInfoFactory.Bleeding(hit.Damage * percent / 100f, seconds));
    }

    /// <summary>Who bathes eats only when a bath is due too: its row must not make baths rarer than meals.</summary>
    private bool TryEat(IActionActor victim)
    {
        if (SubValues(MutationSubType.BloodBath) is [var seconds, var diameter, var percent, var rest])
        {
            if (Time.Now < _nextBathTime)
                return false;
            // The rest counts from the start of the bath, not from its end.
            _nextBathTime = Time.Now + rest;
            AreaFactory.Spawn("aoe_bloodbath", victim.Position.XOZ(), new BaseAoeBloodBath
            {
                OwnerId = Actor.Id,
                Team = Actor.Info.Team,
                Duration = seconds,
                Interval = 1f,
                Radius = diameter / 2f,
                HealRatio = percent,
                CancellationToken = AreaFactory.StageToken,
            });
        }
        victim.CanDropSkull = false;
        _nextEatTime = Time.Now + SecondsBetweenMeals;
        ShowOn(victim.Self, "effect_mutation_bloodsucker_kill");
        return true;
    }
}
