namespace Quarnel;

/// <summary>What the mining machine can be armed with.</summary>
public enum MiningMachineMainWeapon { MachineGunTurret, HEShellLauncher, AntiMaterialRound, FlameBarrier, RepulsiveBarrier }
