/*
 * Numbers sixty weapon upgrades as consecutive values from 0, three in a row for each of the
 * twenty weapons, in the order in which Weapon lists them. No member has a written value, so
 * position alone fixes the number: the first of a weapon's three equals the weapon's own value
 * times three. Inserting, removing or moving a name shifts the number of those behind it.
 */
namespace InGame;

/// <summary>What a weapon learns at its levels: three for each weapon, in the order of the weapons.</summary>
public enum WeaponModuleType
{
    RifleShotATKRangeUp, RifleShotDmgUpOneTimeAfterReload, RifleShotKnockBack,

    GrenadeGearGaugeDown, GrenadeBurning, GrenadeSpawnOnDie,

    ShieldGeneratorShieldUp, ShieldGeneratorEncore, ShieldGeneratorRecoveryHp,

    /// <summary>
    /// The prefix is not spelled like OverloadFireSystem in Weapon; the two correspond by their
    /// place in the order, not by name.
    /// </summary>
    OverfireSystemAdditionalFire, OverfireSystemUnstoppableDmgReduction, OverfireSystemNearEnemyDmgUp,

    GravityShellATKSpeedUpPerEnemy, GravityShellDurationUp, GravityShellDurationUpOnEnemyKill,

    /// <summary>
    /// HeavyPistolShield is 5 in Weapon, so its three start at 5 * 3 = 15 and end at 17.
    /// </summary>
    HeavyPistolShieldReloadSpeedUp, HeavyPistolShieldShieldDurationUp, HeavyPistolShieldDamageUpNearEnemy,

    ShieldThrusterBLKChanceUp, ShieldThrusterHealOnEnemyHit, ShieldThrusterGearGaugeUp,

    DrugDustingKitDurationUp, DrugDustingKitDoDamageWhenStagger, DrugDustingKitDurationUpWhenNormalATK,

    PortableEnergyShieldCoolDown, PortableEnergyShieldResetMoveCD, PortableEnergyShieldAroundDamage,

    FlyingExplosiveSpawnOnGetInjury, FlyingExplosiveArmorHpUp, FlyingExplosiveStagger,

    PistolDroneDamageUpWhileStop, PistolDroneStaggerChance, PistolDroneStunAfterReload,

    EMPEmitterSPADDChanceUp, EMPEmitterAutoReload, EMPEmitterSPReturn,

    InterceptionLaserNormalATKDamageUp, InterceptionLaserDurationUp, InterceptionLaserTriggerDamage,

    BombDroneHiveSpawnBombDroneOnReload, BombDroneHiveCDDown, BombDroneHiveBombDroneCntUp,

    NanoDroneHiveSpawn, NanoDroneHiveMoveSpeedUp, NanoDroneHiveGetHostIntake,

    WhistleRifleDogATKSpeedUp, WhistleRifleBonusMarkingChance, WhistleRifleCriticalChanceUp,

    CyberneticsLeashMaxHpUp, CyberneticsLeashShieldUp, CyberneticsLeashHeal,

    DogTurretStagger, DogTurretPenetration, DogTurretAutoEquip,

    HighDensityBulletCriticalChanceUp, HighDensityBulletDurationUp, HighDensityBulletDamageUp,

    ParasiticBurstShotAutoRun, ParasiticBurstShotRangeUp, ParasiticBurstShotStaggerAndRecovery,
}
