namespace Quarnel.Generated;

/// <summary>What the workshop can learn. Saved games know the numbers: add only at the end.</summary>
public enum Technology
{
    None = -1,

    RaidOpsUnlock, PreSquadModUnlock, BugBioengineerUnlock, PreSquadModLimitUp, NectarUnlock, NectarLimitUp,
    SupplyHackingUnlock, VoidDetectorUnlock, HealKitDropUp, SquadmodRerollLimitUp, SuperiorSquadmodChanceUp,
    VoidFactorDropChanceUp, ConquestMaxUp, RaidTicketLimitUp, DeliveryLimitUp, NectarEffectUp,

    ReloadBoostUnlock, EnergyDisperserUnlock, TacticalRehargingUnlock, ConcentrationDrugUnlock,
    AdvancedTroopAttackPowerUp, AdvancedTroopMaxHPUp, AdvancedTroopSkillHasteUp, AdvancedTroopCriticalChanceUp,
    AttackerAutoReloadChanceUp, TankerBlockChanceUp, JammerOverchargingChanceUp, SniperWeaknessStrikeChanceUp,
    PowerRecruitTimeReduce, ConflictZoneCooltimeReduce, AdvancedSquadmodChanceUp, KillPointGainUp, MetalGainUp,
    HealKitEffectUp, ConquestOutputUp, TacticalPointGainUp,

    TacticalWeaponEffectUp, TroopAttackPowerUp, TroopMaxHPUp, TroopMaxStaminaUp, TroopAttackSpeedUp,
    TroopDamageReductionUp, TroopMoveSpeedUp, TroopCriticalChanceUp, TroopDodgeChanceUp, TroopSkillHasteUp,
}

/// <summary>What learning a technology does; it decides how its value is written.</summary>
public enum TechnologyType { None = -1, EffectValue, TroopStatUp, SquadModuleUnlock, SquadModuleChanceUp }
