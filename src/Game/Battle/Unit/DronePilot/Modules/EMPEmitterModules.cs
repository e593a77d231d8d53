namespace InGame;

[ModuleFor(WeaponModuleType.EMPEmitterSPADDChanceUp)]
public sealed class EMPEmitterSPADDChanceUp(WeaponModuleInfo info) : ExternalStatWeaponModule(info, ExternalStatType.SPADDChance);

/// <summary>A discharge asks it whether its drone may reload.</summary>
[ModuleFor(WeaponModuleType.EMPEmitterAutoReload)]
public sealed class EMPEmitterAutoReload(WeaponModuleInfo info) : BaseWeaponModuleWithCoolTime(info);
