/*
 * Identifies the squad modules, grouped by troop and then by equipment. Members take their numbers
 * from their position, starting at 0 after None, so inserting, removing or moving one renumbers
 * those behind it. The names matter too: SquadModuleGuide and SquadModules parse them from table
 * text with Enum.Parse, so the spelling here must match the data even where it looks odd.
 */
namespace Quarnel;

/// <summary>What a squad can pick up between stages. Saved games know the numbers: add only at the end.</summary>
public enum SquadModuleType
{
    /// <summary>
    /// Stands for no module and, at -1, leaves 0 for the first real one.
    /// </summary>
    None = -1,

    // Numbers that every armed troop can have more of.
    RiflemanAtkSpeedUp, RiflemanMaxHpUp, RiflemanCritUp, RiflemanMoveUp, RiflemanCooldownUp,

    /// <summary>
    /// Each of the four troops here has the same five upgrades in the same order, so this block
    /// starts at 5 and the next two at 10 and 15. Sword user and assault jumper have no such block.
    /// </summary>
    HeavyShielderAtkSpeedUp, HeavyShielderMaxHpUp, HeavyShielderCritUp, HeavyShielderMoveUp, HeavyShielderCooldownUp,

    DronePilotAtkSpeedUp, DronePilotMaxHpUp, DronePilotCritUp, DronePilotMoveUp, DronePilotCooldownUp,

    FangTrackerAtkSpeedUp, FangTrackerMaxHpUp, FangTrackerCritUp, FangTrackerMoveUp, FangTrackerCooldownUp,

    // The whole squad.
    AutoReloadMod, ReloadBoost, SmartBlood, EnergyDisperser, BattleCycleProtocol, TacticalPositioning,
    WeaknessChecker, ConcentrationDrug,

    // Rifleman: rifle, grenades, shield generator, overfire, gravity shell.
    FatBullet, RifleingUpgrade, ShockMac, SmartBullet, TacticalAI, ExplosionBullet, OverChargedBurster,
    HyperPenetrator, Fireworks,

    /// <summary>
    /// Starts at 37. The starting numbers given on these groups are a check that nothing above has
    /// moved.
    /// </summary>
    HandGrenade, GrenadeUpgrade, ToxicAdditives, NerveGas, GrenadeSpree, PrecisionSpliter, GrenadeOverflow,
    SchrodingerBomb,

    /// <summary>
    /// Starts at 45.
    /// </summary>
    ShieldGenerator, HighCapacityShield, ExpansionShield, LargeShieldBattery, ElectricityShield, EnergySpreeShield,
    StimulantShield, VoltageRelease, ShieldOverload,

    /// <summary>
    /// Starts at 54.
    /// </summary>
    OverfireSystem, OverheatBarrel, SpreeFatBullet, SpreeMag, SuppressiveFire, OverheatBullet, HeavyBulletSpree,
    BurningSea,

    /// <summary>
    /// Starts at 62.
    /// </summary>
    GravityShellLauncher, GFieldPowerUp, GravityCompression, GnawingGravity, GravityImpact, GravityShackle,
    ParticleRelease, SpaceSinking,

    // Sword user.
    HeavySlashStance, PrecisionPrediction, PerfectionStance, BurningPoint, FlameCutter,

    // Heavy shielder: pistol, shield thruster, dusting kit, energy shield, explosive armour.
    LargeCaliberPistol, BarrierShocker, ShotgunMod, OverloadedSlug, HeavyBullet, StopperBullet, ShieldBatteryMac,
    EnergyTransporter, ShieldStorm,

    /// <summary>
    /// Starts at 84, after the sword user's five and the pistol group.
    /// </summary>
    ShieldThruster, SharpenShield, CoverReload, LegBreaker, TheCrusher, ImprovedCrush, ShockBoost, GodofDestroy,

    /// <summary>
    /// Starts at 92.
    /// </summary>
    DrugDustingKit, LargeDrugBottle, FirstDoping, PainAmplifier, RegenConcentrate, SecondDoping, Overdose, SteamMaker,
    DrugCycleSystem,

    /// <summary>
    /// Starts at 101.
    /// </summary>
    PortableEnergyShield, AntiDamageField, EnhancedShield, MagneticShield, HyperMagneticShield, AccelerationField,
    MagneticExplosion, GreatBlackOut,

    /// <summary>
    /// Starts at 109.
    /// </summary>
    FlyingExplosiveArmor, AdditionalArmor, ReactiveArmor, HeavyLoadedArmor, BlockGuider, BurningCompound, Avatar,
    Tornado,

    // Drone pilot: drones, EMP, laser, bomb drones, nano drones.
    DroneShotUpgrade, CooldownShot, CoolingMac, BladePropeller, PropellerUpgrade, ResidualCurrent,
    ResidualCurrentShock, TwoHeadSnake, Cerberus,

    /// <summary>
    /// Starts at 126.
    /// </summary>
    EMPEmitter, HighVoltageShock, ShockDiffuser, HighVoltageNet, TrackingNet, Leakage, LeakageBullet, SecondWave,

    /// <summary>
    /// Starts at 134.
    /// </summary>
    InterceptionLaser, Overcharger, AmplifyingLens, BatteryUpgrade, LensRotatingSystem, DivisionLaser, HeatExplosion,
    ReflecFraction,

    /// <summary>
    /// Starts at 142.
    /// </summary>
    BombDroneHive, OverLoadedPack, BombingUpgrade, OverloadedCore, SuicideShock, PortableDroneFactory,
    FastProductionLine, SteelRain, MachineStorm,

    /// <summary>
    /// Starts at 151.
    /// </summary>
    NanoDroneHive, HostIntake, HighDensityCrowd, InternalPenetrate, MadnessProtocol, ChainReaction, Vortex,
    Hyperplasia,

    // Assault jumper.
    HeatReleaseSystem, FlightSupportI, FlightSupportII, ArmoredLanding, ManueverAssault,

    // Fang tracker: rifle, leash, dog turret, heavy bullet, parasitic shot.
    SharpenMarker, PrecisionSight, ProtectDog, SplitRicochetBullet, MarkingForKill, MarkingDataCollector,
    SplitRicochetMarker, MassBleeding,

    /// <summary>
    /// Starts at 172.
    /// </summary>
    CyberneticsLeash, DogExoUpgrade, BeastRestorative, ThornArmorDog, SteelThorns, DogNerveBoost, FullLoadDog,
    ThreeMusketeers,

    /// <summary>
    /// Starts at 180.
    /// </summary>
    DogTurret, EnhancedTurret, AdditionalBattery, TurretArmor, MissileLauncher, Ejection, BattleRecharger, LastPawty,

    /// <summary>
    /// Starts at 188.
    /// </summary>
    HighDensityBullet, WarheadUpgrade, BladeRush, DogBooster, DoNotDisturb, BladeMarker, SpiralPenetrator,
    PenetrationUpgrade, LoadedKill,

    /// <summary>
    /// Starts at 197.
    /// </summary>
    ParasiticBurstShot, ExplosionUpgrade, HugeShellPackage, ParasiticMarking, GiantKiller, ImpactMaximizer,
    DeathSentence, DanceParty,

    // The expedition itself.
    QuickCoolingSys, MetalExtractor, MaterialCollector, AdaptiveFirstAid, VitalSynchronizer, VoidDetector,
    /// <summary>
    /// RewardHacking is 211, so the next member added behind it becomes 212, whichever troop it is
    /// for.
    /// </summary>
    RewardHacking,
}
