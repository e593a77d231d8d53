/*
 * Names the expansions and serves as key of their table, where cells also refer to them by name,
 * as in "EnhancedTurret,2", so a renamed member needs its cells changed too.
 */
namespace Quarnel;

/// <summary>What the rift's mining machine can be extended with.</summary>
public enum Expansion
{
    EnhancedTurret,
    QuickReloader,
    HugeMachineGun,
    FlammableAdditive,
    PenetrationUpgrade,
    UltraAcidGrenade,
    SharpShrapnel,
    EnhancedBarrier,
    HighPoweredBarrier,
    BarrierRegenerator,
    StructuralDestabilizer,
    AggressionControl,
    InterferenceField,
    StorageTank,
    RiftStoneCompiler,
    MultiExtractor,
    MachineGunTurret,
    HEShellLauncher,
    AntiMaterialRound,
    AcidBombLauncher,
    ShrapnelShellLauncher,
    FlameBarrier,
    RepulsiveBarrier,
    HighVoltageBarrier,
}
