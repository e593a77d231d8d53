/*
 * Counts the game's explosion events up to a limit and spends the whole store on a single attack
 * of the troop. Storing goes on during the cool time, while the release needs CanAction, a store
 * above zero and a passed roll. The damage grows with the count and falls on the enemies around
 * the attack's first victim.
 */
namespace InGame;

/// <summary>Stores every explosion of the battle, and lets them all out at once on somebody it hits.</summary>
[ModuleFor(MutationType.EnergyDevourer)]
public sealed class MutationEnergyDevourer(MutationModuleInfo info) : PredationMutation(info)
{
    private const float DrawnDiameter = 4f;

    private int _storeCount;

    private int MaxStoreCount => (int)EffectValues[0];

    private float ExplosionChance => EffectValues[1];

    private float ExplosionDamagePercent => EffectValues[2];

    private float Diameter => EffectValues[3];

    private bool IsMaxStoreCount => _storeCount >= MaxStoreCount;

    protected override void OnInGameEvent(InGameEventType type, object[] args)
    {
        if (type != InGameEventType.Explosion || IsMaxStoreCount)
            return;
        // The count goes up inside the log text: without this line nothing would be stored.
        Log.Info($"Store {++_storeCount}");
        if (IsStanding)
            Show("effect_energydevourer_store");
    }

    protected override void OnMyActorEvent(ActorEventParam param, object[] args)
    {
        if (param is ActorEventAttack attack && CanAction && _storeCount > 0 && Utility.IsPassProbability(ExplosionChance))
            Action(attack);
    }

    protected override Task OnAction(object[] args, CancellationToken interrupted)
    {
        // With no first victim left to explode on, the store is kept for a later attack.
        if (((ActorEventAttack)args[0]).Infos is not [{ Victim: { HasActor: true, Position: var place } }, ..])
            return Task.CompletedTask;
        // An attack damage of 50 at 40 percent with 5 stored explosions gives 100 to each enemy.
        var damage = Actor.Info.Damage * ExplosionDamagePercent * _storeCount / 100f;
        Log.Info($"Explosion {_storeCount}");
        _storeCount = 0;
        foreach (var enemy in FindEnemies(place, Diameter))
            Hurt(enemy, damage);
        ShowSized("effect_energydevourer", place, Diameter, DrawnDiameter);
        return Task.CompletedTask;
    }
}
