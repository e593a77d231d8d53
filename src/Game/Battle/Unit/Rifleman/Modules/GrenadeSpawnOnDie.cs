/*
 * Answers the rifleman's death with a random number of grenades around him; the effect values must
 * hold the fewest, the most and the scatter radius, in this order.
 */
namespace InGame;

/// <summary>When he falls, live grenades roll out of his pockets.</summary>
[ModuleFor(WeaponModuleType.GrenadeSpawnOnDie)]
public sealed class GrenadeSpawnOnDie(WeaponModuleInfo info) : BaseWeaponModule(info)
{
    private int FewestGrenades => (int)EffectValues[0];

    private int MostGrenades => (int)EffectValues[1];

    private float ScatterRadius => EffectValues[2];

    protected override void OnDie()
    {
        if (Actor is not Rifleman rifleman)
            return;
        // The number is drawn once, the place anew for each grenade.
        for (var left = Dice.Range(FewestGrenades, MostGrenades + 1); left > 0; left--)
            rifleman.SpawnGrenade(rifleman.Position + (Dice.InDisc().XOY() * ScatterRadius));
    }
}
