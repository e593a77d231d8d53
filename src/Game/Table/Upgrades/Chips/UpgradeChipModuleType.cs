/*
 * Names the effects that a module chip can add; AddModuleParser finds a member by the text of the
 * Value cell, so renaming one here means changing the cells that use it.
 */
namespace InGame;

/// <summary>What a module chip adds to its troop.</summary>
public enum UpgradeChipModuleType
{
    /// <summary>
    /// The members have no numbers of their own, so each one's value is its place in the list. A
    /// member inserted in the middle shifts all that follow, which matters wherever the number is
    /// kept.
    /// </summary>
    HealWhenKillEnemy, ATKSpeedUpWhenUseAutoSkill, CoolingActionSkillWhenKillEnemy, GearGaugeUpWhenGetShield,
    HealWhenEndNegativeEffect, HealWhenGiveCCToEnemy, IgnoreCCAfterStartStage, IgnoreCCAndATKDmgUpWhenTakeCC,
    WPAChanceUpWhenDoCritical, CriticalChanceUpUntilEnemyWeak,

    StopForATKDamageUp, BlockNextBeHit, RecoveryStaminaWhileUsing, GetLifeDrain, GetThorns,
    FullChargeGearGaugeWhenUsingAutoSkill, ChargeGearGaugeWhenUsingActionSkill, RandomNormalATKDamage,
    GetShieldWhenTakeBossAttack, HealWhenEndDebuff,

    GetInvincibleWhenAlmostDie, GetShieldWhileMoving, CoolDownActionSkillWhenDoCritical, CriticalDamageUpFarEnemy,
    CriticalChanceUpToBigEnemy, PushTouchEnemiesWhileMoving, GiveDamageWhenPushEnemy, GiveStaggerWhenCritical,
    GiveAdditionalDamageHasNegativeEffect, FasterSkillUsingTime,

    CoolDownAndReloadWhenUseNormalSkill, HideWhenTakeDamage, UnstoppableAndHealWhenGetShield,
    GetImmuneWhenOverloadNegativeEffects, CriticalUpWhileStop, CounterFarEnemyAttack,
    CounterAndKnockBackNearEnemyAttack, DamageUpByMoveDistance, DodgeUpWhenExistFewEnemies,
    ATKDamageUpWhenFullChargeActionSkill,
}
