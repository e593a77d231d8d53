namespace Quarnel.Generated;

/// <summary>The numbers that a weapon's stat lines can show: "{Damage}", "{EffectValue,1}".</summary>
public enum WeaponStatType
{
    Damage,
    DamageEffectValue,
    MaxHpEffectValue,
    ATKRange,
    ActionLength,
    ATKCount,
    Extent,
    EffectValue,
    GearGauge,
    CoolTime,
    Shield,
    SkillDamageEffectValue,

    DogShield = 10000,
    DogHeal,
    DogTurretDMG,
}

/// <summary>The same for the rover's weapons.</summary>
public enum RcrWeaponStatType { Damage, ATKRange, ActionLength, Extent, EffectValue, ExternalArmorHp = 10000, DropCoverHp }

/// <summary>The same for what the rover's weapons learn.</summary>
public enum RcrLockedInfoStatType { EffectValue, ExternalArmorThorns, AreashellingAddMine, DropCoverExplosionDmg }
