namespace Quarnel;

/// <summary>What the void leaves in a troop.</summary>
public enum MutationType
{
    None = -1,

    HeightenAggression, HuntingInstinct, Berserker, ColdBlood,

    CorpseEater, BloodSucker, WeakPredation, EnergyDevourer,

    RageFlesh, ShockwaveScream, PollutionRelease, ReflexEvasion,

    BurningSkin, HyperBioCurrent, ExplosionDisorder, AThingOfVoid,

    SpinyCarapace, SymbiosisBlood, UltraAdaptation, PollutionAdaptation, BodyProp,
}

/// <summary>Where a mutation leads.</summary>
public enum MutationGroupType { Survival, Revelation, Adaptation, Predation, Brutality }
