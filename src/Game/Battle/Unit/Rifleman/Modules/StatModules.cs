namespace InGame;

/// <summary>The second value is the rifle's: it adds to the critical damage of his shots alone.</summary>
[ModuleFor(SquadModuleType.RifleingUpgrade)]
public sealed class RifleingUpgradeRunner(SquadModuleInfo info)
    : ExternalStatSquadModuleRunner(info, ExternalStatType.PerNormalSkillATKRange);

/// <summary>A smaller magazine, so that more of them drop. What they do on the ground is their own affair.</summary>
[ModuleFor(SquadModuleType.Fireworks)]
public sealed class FireworksRunner(SquadModuleInfo info) : BaseSquadModuleRunner(info)
{
    protected override void OnStart() => OwnStats.SetValue(ExternalStatType.MaxATKCount, -(int)EffectValues[0]);

    protected override void OnKill() => OwnStats.Reset();
}

[ModuleFor(WeaponModuleType.RifleShotATKRangeUp)]
public sealed class RifleShotATKRangeUp(WeaponModuleInfo info) : ExternalStatWeaponModule(info, ExternalStatType.NormalSkillATKRange);

[ModuleFor(WeaponModuleType.GrenadeGearGaugeDown)]
public sealed class GrenadeGearGaugeDown(WeaponModuleInfo info) : ExternalStatWeaponModule(info, ExternalStatType.GearGaugeDown);
