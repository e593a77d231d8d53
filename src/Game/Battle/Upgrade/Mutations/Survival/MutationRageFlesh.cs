/*
 * Strikes back when a single hit costs the bearer a large enough share of its maximum health.
 * IsCounter makes that decision, OnCounter passes attacker and damage to Action, and OnAction
 * unpacks them in the same order. Thorns and the tornado join in only if SubValues delivers
 * exactly as many values as their patterns name.
 */
using InGame.AOE;

namespace InGame;

/// <summary>Throws a heavy hit back, and heals by it.</summary>
[ModuleFor(MutationType.RageFlesh)]
public sealed class MutationRageFlesh(MutationModuleInfo info) : SurvivalMutation(info), ICounterModule
{
    private float RecoveryShare => EffectValues[0] / 100f * SubFactor(MutationSubType.RisingFlesh);

    private float TriggerShare => EffectValues[1] / 100f;

    /// <summary>
    /// Measured against full health, not what is left: with EffectValues[1] at 20 and MaxHp at 500,
    /// hits from 100 upwards count.
    /// </summary>
    public bool IsCounter(Target attacker, float damage) => CanAction && damage / Actor.Info.MaxHp >= TriggerShare;

    public void OnCounter(Target attacker, float damage) => Action(attacker, damage);

    protected override Task OnAction(object[] args, CancellationToken interrupted)
    {
        var (attacker, damage) = ((Target)args[0], (float)args[1]);
        Hurt(attacker, damage);
        // If the returned blow leaves no attacker behind, everything below is skipped, the healing
        // too.
        if (!attacker.HasActor)
            return Task.CompletedTask;

        Log.Info("CounterRageFlesh");
        Heal(damage * RecoveryShare);
        if (SubValues(MutationSubType.ThornFlesh) is [var percent, var seconds])
            AddBuff(BuffInfoFactory.Thorns(damage * percent / 100f, seconds));
        RaiseTornado(damage);
        Show("effect_mutation_rageflesh");
        return Task.CompletedTask;
    }

    private void RaiseTornado(float damage)
    {
        if (SubValues(MutationSubType.TornadoOfRageness) is not [var seconds, var percent, var diameter])
            return;
        // The total is spread over ticks one second apart: a hit of 200 at 150 percent over 3
        // seconds gives 100 a tick.
        AreaFactory.Spawn("aoe_tornadoofrageness", Actor.Position, new BaseAoeTickDamageInfo
        {
            AttackerId = Actor.Id,
            Damage = damage * percent / 100f / seconds,
            CastFilter = Actor.Enemies(),
            Radius = diameter / 2f,
            Duration = seconds,
            Interval = 1f,
            CancellationToken = AreaFactory.StageToken,
        });
    }
}
