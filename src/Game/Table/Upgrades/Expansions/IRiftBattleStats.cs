namespace Quarnel;

/// <summary>What the texts of expansions ask of the running battle. The rift mode answers.</summary>
public interface IRiftBattleStats
{
    float MiningMachineDamage { get; }

    /// <summary>null while the machine doesn't have the skill.</summary>
    float? GetMiningMachineSkillDamage(string skillId);

    /// <summary>What the squad's HP add to a barrier.</summary>
    float GetTroopsTotalMaxHp(float hpPercent);
}
