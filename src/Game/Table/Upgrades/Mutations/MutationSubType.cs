/*
 * Numbers the branches by position: None is -1, PersistentAggression 0, and the rest count up
 * across the blank lines, so inserting a member shifts those after it. Table.Mutation treats None
 * as an empty branch slot.
 */
namespace Quarnel;

/// <summary>The branches of a mutation.</summary>
public enum MutationSubType
{
    None = -1,

    PersistentAggression, HeightenCruelty, AgrressionEmission, PerishlessInstinct, SpritOfHunter, HuntingFear,
    Supplement, SporadicBinge, GiganticBite,

    HeavyDrinking, EndlessWine, BloodBath, RisingFlesh, ThornFlesh, TornadoOfRageness, SonicationScream,
    WideVibration, Resonance,

    Kindling, MoreFirewoods, FlyingSparks, CurrentExpansion, OutputEnhancement, LightningImpact, ThickCarapace,
    WeaponizeCarapace, PermanentCarapace,

    LightDrops, AcidBlood, BloodChain, EarlyMadness, MadnessSpirit, DeathlessMadman, GreatAppetite, HugePredator,
    CompleteAbsorption,

    DamageRelease, OverSterilization, HorrorOfContagion, BiggerExplosion, BurningTissue, ChainExplosion,
    LimitBreaking, FailureAdaptation, InfiniteCycle,
}
