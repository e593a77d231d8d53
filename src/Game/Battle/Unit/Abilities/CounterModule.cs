/*
 * IsCounter rolls the dice and OnCounter strikes back, but neither calls the other: whoever
 * handles the hit has to ask first. The answer passes on the full damage it was given, then shows
 * effects on both sides.
 */
namespace InGame.Actor;

/// <summary>With luck gives a hit back to whoever dealt it.</summary>
public class CounterModule : SpecialAbilityModule, ICounterModule
{
    /// <summary>In percent.</summary>
    public virtual float CounterChance => InGameStatCalculator.GetDRChance(Actor);

    public virtual bool IsCounter(Target attacker, float damage) => Utility.IsPassProbability(CounterChance);

    public virtual void OnCounter(Target attacker, float damage)
    {
        Log.Info("Counter");
        ActorHelper.Behaviour.DoDamage(damage, new Target(Actor), Actor.Info.Team, null, attacker);
        RunEffect(Actor);
        // The attacker may have no actor; then only the effect on it is left out.
        if (attacker.GetActor() is { } struck)
            GameSystem.Instance.EffectService.SpawnWithHolder("effect_hit_2", struck, ViewLocation.Middle);
    }

    public void RunEffect(IActionActor target)
    {
        if (target.ActorSystems.BuffSystem.GetBuffType(GlobalNames.BuffTypeNames.Counter) is not { } counters)
            return;
        foreach (var buff in counters.GetAllBuffs())
        {
            // The buff's argument names the effect to show, so a buff without one shows nothing.
            if (buff.Info.Arg?.ToString() is { Length: > 0 } effect)
                GameSystem.Instance.EffectService.SpawnWithHolder(effect, target, ViewLocation.Middle);
        }
    }
}
