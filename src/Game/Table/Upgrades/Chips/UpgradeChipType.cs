/*
 * Links the tables of chips: items name a type, and UpgradeChips and StringUpgradeChip have their
 * rows under it. The grade is not part of the type, so one type serves several items.
 * StringUpgradeChip also builds the localization keys from the member's name in lower case.
 */
namespace Quarnel;

/// <summary>What a chip does. The same chip exists in several grades and for several parts.</summary>
public enum UpgradeChipType
{
    // One stat.
    ATKEnhancerChip, ATKAcceleratorChip, DMGAccuratorChip, DMGMaximizerChip, DurabilityEnhancerChip, DMGMinimizerChip,
    StabilizerChip, WallBuilderChip, MomentAcceleratorChip, MovementAcceleratorChip, CardioEnhancerChip,
    WeaponCoolerChip, PWPEnhancerChip, SASEnhancerChip, SWPEnhancerChip, RegeneratorChip, HardBlockerChip,
    EnergyOverloaderChip, WeakFinderChip, FireExpanderChip, WallExpanderChip,

    // One trick.
    EnemyRecyclerChip, HeatGiverChip, KillingOverclockArchitecture, EnergyConnectorArchitecture,
    RegenImmunityArchitecture, PainExchangeArchitecture, EarlyFervorArchitecture, RevengeSavorArchitecture,
    /// <summary>
    /// Spelling counts, as the name goes into the text keys: PathAnalizerArchitecture looks for
    /// "upgradechip_name_pathanalizerarchitecture" and the same with "desc". Renaming a member
    /// means renaming both.
    /// </summary>
    DeepBlowingArchitecture, AnnihilatorArchitecture, TheMoleArchitecture, PathAnalizerArchitecture,
    RunnersHighArchitecture,

    DMGFinisherChip, ATKCounterChip, EnergyOptimizerChip, LifeDrainerChip, BladeArmorChip, HardnessEnhancerChip,

    ReductionArchitecture, CirculationArchitecture, SalvoFireArchitecture, QuantumAttackArchitecture,
    VIPHunterArchitecture, OverhealingArchitecture, FinalSurvivorArchitecture, DefenseRunnerArchitecture,
    ChanceCheckerArchitecture, GlidingShellArchitecture, WeakExpanderArchitecture, ColdFinishArchitecture,
    HeavyMassArchitecture, MassforImpactArchitecture, MindCutterArchitecture, WeakScorningArchitecture,

    // Superior ones change how a troop fights.
    CyclicDestruction, AggresiveContinuity, Ambusher, ShieldofInvincible, DetoxifyingToxin, LaserFocus,
    HostilitysBetrayal, MartialArts, OverheatRunner,
}
