namespace Quarnel;

/// <summary>What buffs, chips, cyberware, weapons, modules and mutations add to an actor.</summary>
public enum ExternalStatType
{
    None = -1,

    CriticalChance = 0,
    CriticalDamage = 1,
    CriticalChanceAndDamage = 2,
    MaxATKCount = 3,
    DMGReduction = 4,
    WPAChance = 5,

    PerATKDamage = 10000,

    // The attack speed of one kind of skill is found by its number: this one plus the kind.
    PerATKSpeed = 10001,
    PerNormalSkillATKSpeed = 10002,
    PerAutoSkillATKSpeed = 10003,
    PerActionSkillATKSpeed = 10004,
    PerMaxHp = 10005,
    FinalPerMaxHp = 10006,
    PerMoveSpeed = 10007,
    PerMaxStamina = 10008,
    PerMoveSpeedAndStamina = 10009,

    NormalSkillATKRange = 20000,
    GearGaugeDown = 20001,

    PerNormalSkillDamage = 30000,
    PerNormalSkillATKRange = 30001,
    PerAutoSkillEfficiency = 30002,
    PerActionSkillEfficiency = 30003,
    PerGearGaugeDown = 30004,
    PerGearGauge = 30005,

    CDReduction = 40000,
    CDReductionActionSkill = 40001,
    Cooling = 40002,
    CoolingActionSkill = 40003,
    AddCoolTime = 40004,
    AddCoolTimeActionSkill = 40005,
    Shield = 40006,
    ShieldGenerateAmount = 40007,
    ShieldDurationUp = 40008,
    DamageTaken = 40009,
    CritTakenChance = 40010,
    BLKChance = 40011,
    DodgeChance = 40012,
    Slow = 40013,
    DEFPoint = 40014,
    FinalDamageUp = 40015,
    DebuffDurationDown = 40016,
    FastReloadTime = 40017,
    FastInjuryStep = 40018,

    HpRegen = 50000,
    SPRChance = 50001,
    SPADDChance = 50002,
    AutoReloadChance = 50003,
    Thorns = 50004,
    LifeDrain = 50005,
    DRChance = 50006,
}
