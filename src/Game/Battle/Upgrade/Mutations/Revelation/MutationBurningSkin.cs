/*
 * Sets the troop on fire whenever the cool time is over, in an action that lasts for many ticks.
 * Each tick fits the flames to the current diameter, waits half a second and then burns the
 * enemies inside. Diameter and damage slide from their full value towards a last share. The cool
 * time stands still until the last tick or an interruption ends the action.
 */
namespace InGame;

/// <summary>From time to time the troop goes up in flames, which scorch all enemies around and slowly die down.</summary>
[ModuleFor(MutationType.BurningSkin)]
public sealed class MutationBurningSkin(MutationModuleInfo info) : RevelationMutation(info)
{
    private const float SecondsPerTick = 0.5f;
    private const float DrawnDiameter = 5f;

    private AddressableHolder? _flames;

    private float TickCount => EffectValues[0] / SecondsPerTick;

    private float Diameter => EffectValues[1];

    private float LastDiameterShare => EffectValues[2] / 100f;

    private float MaxHpShare => EffectValues[3] / 100f;

    private float LastDamageShare => EffectValues[4] / 100f;

    protected override void OnUpdate()
    {
        if (CanAction)
            Action();
    }

    protected override async Task OnAction(object[] args, CancellationToken interrupted)
    {
        _flames = Wear("effect_mutation_burningskin", ViewLocation.Bottom);
        ThrowSparks();
        for (var tick = 0; tick < TickCount; tick++)
        {
            // With 8 ticks and a last share of 0.5, tick 4 has a factor of 0.75 and the final one,
            // tick 7, has 0.5625: the last share itself is not quite reached.
            var diameter = Diameter * float.Lerp(1f, LastDiameterShare, tick / TickCount);
            Resize(_flames, diameter / DrawnDiameter);
            // Returns without taking the flames off, since the pause or death that interrupts
            // calls AllClear itself.
            if (await Wait.Seconds(SecondsPerTick, interrupted).Quietly())
                return;
            Burn(diameter, MaxHpShare * float.Lerp(1f, LastDamageShare, tick / TickCount));
        }
        AllClear();
    }

    protected override void AllClear() => TakeOff(ref _flames);

    private void ThrowSparks()
    {
        using var enemies = Actor.FindEnemies();
        foreach (var enemy in enemies.Take((int)SubValue(MutationSubType.FlyingSparks)).ToTargets())
            enemy.AddBuff(Actor.Id, BuffInfoFactory.Burning(Actor));
    }

    private void Burn(float diameter, float maxHpShare)
    {
        var enemies = FindEnemies(Actor.Position, diameter);
        // More enemies make it hotter for each: 20 percent and 3 enemies give a factor of 1.6.
        var damage = Actor.Info.MaxHp * maxHpShare * (1f + (SubValue(MutationSubType.MoreFirewoods) * enemies.Length / 100f));
        foreach (var enemy in enemies)
            Scorch(enemy, damage, MutationSubType.Kindling);
    }
}
