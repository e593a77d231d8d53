namespace Quarnel;

/// <summary>What a squad can gain in the middle of a battle.</summary>
public enum EventRewardType
{
    None,
    ReviveAll,
    Revive,
    HealAll,
    HealRCR,
    Heal,
    Squadmodule,
    SquadmoduleUpgrade,
    Squadmodule_Choice,
    SquadmoduleUpgrade_Choice,
    Mutation,
    Mutation_Choice,
    AddPet,
    RandomReward,
    ReviveCheck,
    AddAttackDamage,
    AddMaxHP,
    AddMoveSpeedAndStamina,
    AddATKSpeedAndCriticalChance,
    AddTroop,
    AddTroop_Choice,
    Expansion_Choice,
}
