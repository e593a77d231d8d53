/*
 * Modules that do nothing but hand their values to a stat, through their base class.
 */
namespace InGame;

[ModuleFor(SquadModuleType.CooldownShot)]
public sealed class CooldownShotRunner(SquadModuleInfo info) : ExternalStatSquadModuleRunner(info, ExternalStatType.GearGaugeDown);

/// <summary>
/// Its second value isn't used here: the laser beams read it as time already held.
/// </summary>
[ModuleFor(SquadModuleType.LensRotatingSystem)]
public sealed class LensRotatingSystemRunner(SquadModuleInfo info) : ExternalStatSquadModuleRunner(info, ExternalStatType.GearGaugeDown);

/// <summary>The first value is the hive's.</summary>
[ModuleFor(SquadModuleType.HostIntake)]
public sealed class HostIntakeRunner(SquadModuleInfo info)
    : ExternalStatSquadModuleRunner(info, ExternalStatType.None, ExternalStatType.CDReductionActionSkill);
