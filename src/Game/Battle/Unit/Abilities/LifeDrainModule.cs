namespace InGame.Actor;

/// <summary>Heals its actor by a share of what it deals.</summary>
public class LifeDrainModule : SpecialAbilityModule
{
    protected override void OnMyActorEvent(ActorEventParam param, object[] args)
    {
        if (param is not ActorEventAttack attack || InGameStatCalculator.GetLifeDrain(Actor) is not (var percent and not 0f))
            return;
        var damage = 0f;
        foreach (var hit in attack.Infos)
            damage += hit.Damage;
        HealNextFrame(percent / 100f * damage).Forget();
    }

    private async Task HealNextFrame(float amount)
    {
        if (!await Wait.NextFrame(KillToken).Quietly() && !Actor.IsDie && Actor.Info.Hp > 0f) // who is falling isn't dead yet
            Actor.Heal(amount, Actor.Id);
    }
}
