namespace InGame.Actor;

/// <summary>A drone hits less hard outside a band around its pilot.</summary>
public sealed class PistolDroneCalcDamageModule(SpecialAbilityModule.ModuleInfo info)
    : SpecialAbilityModule(info), ICalcRealFinalDamageModule
{
    public float MinDistance => EffectValues[0];

    public float MaxDistance => EffectValues[1];

    /// <summary>What is left of the damage outside, in percent.</summary>
    public float DecreaseRatio => EffectValues[2];

    public float CalcDamage(float originDamage, Target target, ActorHelper.BaseDamageFrom damageFrom, AttackType attackType)
    {
        if (Actor is not DroneUnit { Parent: { } pilot })
            return originDamage;
        var distance = pilot.Position.GroundDistance(target.Position);
        return distance >= MinDistance && distance <= MaxDistance ? originDamage : originDamage * DecreaseRatio / 100f;
    }
}
