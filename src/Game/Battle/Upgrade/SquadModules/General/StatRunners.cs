/*
 * Ties squad modules to the stats they raise. The classes hold no logic: each passes its stats to
 * ExternalStatSquadModuleRunner, which sets them from the effect values at the start and at each
 * change of level, and resets them when the module is killed.
 */
using static Quarnel.SquadModuleType;

namespace InGame;

/// <summary>
/// The modules of four troops share one runner, because the stat is the same and the numbers come
/// from each module's own info.
/// </summary>
[ModuleFor(RiflemanAtkSpeedUp, HeavyShielderAtkSpeedUp, DronePilotAtkSpeedUp, FangTrackerAtkSpeedUp)]
public sealed class PerATKSpeedRunner(SquadModuleInfo info) : ExternalStatSquadModuleRunner(info, ExternalStatType.PerATKSpeed);

[ModuleFor(RiflemanMaxHpUp, HeavyShielderMaxHpUp, DronePilotMaxHpUp, FangTrackerMaxHpUp)]
public sealed class PerMaxHpRunner(SquadModuleInfo info) : ExternalStatSquadModuleRunner(info, ExternalStatType.PerMaxHp);

[ModuleFor(RiflemanCritUp, HeavyShielderCritUp, DronePilotCritUp, FangTrackerCritUp)]
public sealed class CriticalChance(SquadModuleInfo info) : ExternalStatSquadModuleRunner(info, ExternalStatType.CriticalChance);

/// <summary>
/// The order counts: the first effect value goes to move speed and the second to max stamina, so
/// values of 10 and 20 give 10 and 20 in that order. A module with a single value would throw at
/// the start.
/// </summary>
[ModuleFor(RiflemanMoveUp, HeavyShielderMoveUp, DronePilotMoveUp, FangTrackerMoveUp)]
public sealed class PerMoveSpeedAndPerMaxStaminaRunner(SquadModuleInfo info)
    : ExternalStatSquadModuleRunner(info, ExternalStatType.PerMoveSpeed, ExternalStatType.PerMaxStamina);

/// <summary>
/// Needs two values as well: the first for GearGaugeDown, the second for CoolingActionSkill.
/// </summary>
[ModuleFor(RiflemanCooldownUp, HeavyShielderCooldownUp, DronePilotCooldownUp, FangTrackerCooldownUp)]
public sealed class GearGaugeDownAndCoolingActionSkillRunner(SquadModuleInfo info)
    : ExternalStatSquadModuleRunner(info, ExternalStatType.GearGaugeDown, ExternalStatType.CoolingActionSkill);

[ModuleFor(AutoReloadMod)]
public sealed class AutoReloadModRunner(SquadModuleInfo info) : ExternalStatSquadModuleRunner(info, ExternalStatType.AutoReloadChance);

[ModuleFor(SmartBlood)]
public sealed class HpRegenRunner(SquadModuleInfo info) : ExternalStatSquadModuleRunner(info, ExternalStatType.HpRegen);

[ModuleFor(BattleCycleProtocol)]
public sealed class SPADDChanceRunner(SquadModuleInfo info) : ExternalStatSquadModuleRunner(info, ExternalStatType.SPADDChance);

[ModuleFor(WeaknessChecker)]
public sealed class WPAChanceRunner(SquadModuleInfo info) : ExternalStatSquadModuleRunner(info, ExternalStatType.WPAChance);
