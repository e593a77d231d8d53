/*
 * Looks for a skull in reach at each update and, when the cool time allows, takes it off the field
 * and lets an effect fly to the troop. When the flight is over, Eat raises the max HP bonus, adds
 * to the saved count, heals, and with the GiganticBite branch hurts the enemies around. The bonus
 * lives in the troop's own stats and only the count is saved, so OnStart rebuilds the one from the
 * other on a reconnect.
 */
using InGame.Actor.FieldItem;
using InGame.Effect;

namespace InGame;

/// <summary>Eats the skulls that lie about, and grows by each for the rest of the battle.</summary>
[ModuleFor(MutationType.CorpseEater)]
public sealed class MutationCorpseEater(MutationModuleInfo info) : PredationMutation(info)
{
    private const float SkullRadius = 0.1f;
    private const float FlightSeconds = 0.5f;
    private const float TrailSeconds = 0.5f;

    private float MaxHpPercentPerSkull => EffectValues[0];

    private float Diameter => EffectValues[1];

    private SaveValues SaveValues => SaveValueContainer.GetValuesOrCreate(nameof(MutationCorpseEater));

    /// <summary>One count for all corpse eaters of the squad.</summary>
    private int EatCount
    {
        get => (int)SaveValues.GetOrDefault(0, 0f);
        set => SaveValues.Set(0, value);
    }

    protected override void OnStart(bool isReconnect)
    {
        if (isReconnect)
            Grow(EatCount);
    }

    protected override void OnUpdate()
    {
        var items = GameSystem.Instance.FieldItemContainer;
        // The skull's own radius is added so that touching its edge is enough: a diameter of 6
        // reaches 3.1 far.
        if (CanAction && items.FindNear<FieldItemSkull>(Actor.Position, (Diameter / 2f) + SkullRadius) is { } skull)
            Action(skull);
    }

    protected override Task OnAction(object[] args, CancellationToken interrupted)
    {
        // This works only because ActionAsync has set the cool time already; the zero stays, and
        // the next update may eat again.
        if (Utility.IsPassProbability(SubValue(MutationSubType.SporadicBinge)))
            SetRemainCoolTime(0f);
        var skull = (FieldItemSkull)args[0];
        var place = skull.Position;
        // Gone at once, so that no other search finds the same skull during the flight. Its place
        // is read before.
        skull.FieldItemDestroy();
        Effects.SpawnWithHolder("effect_corpseeater_skull", place, onSpawn: flying =>
        {
            flying.GetFunction<DestroyByTime>().Set(FlightSeconds + TrailSeconds);
            flying.GetFunction<FollowTarget>().Set(new Target(place), Actor.Self, FlightSeconds);
            ((CorpseEaterSkull)flying).Hide(FlightSeconds);
        });
        // Not awaited, so the action ends here and the cool time runs while the skull is in the
        // air.
        Eat().Forget();
        return Task.CompletedTask;
    }

    /// <summary>A skull in the air arrives, also after a death or the stage's end.</summary>
    private async Task Eat()
    {
        if (await Wait.Seconds(FlightSeconds, KillToken).Quietly())
            return;
        Grow(1);
        EatCount++;
        HealPercent(SubValue(MutationSubType.Supplement));
        if (SubValues(MutationSubType.GiganticBite) is [var percent, var diameter])
        {
            foreach (var enemy in FindEnemies(Actor.Position, diameter))
            {
                Hurt(enemy, Actor.Info.Damage * percent / 100f);
                ShowOn(enemy, "effect_hit_2");
            }
        }
        Show("effect_corpseeater");
    }

    private void Grow(int skulls) => OwnStats.AddValue(ExternalStatType.PerMaxHp, MaxHpPercentPerSkull * skulls);
}
