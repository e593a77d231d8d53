namespace Quarnel;

public enum DamageBlockType { None, Block, Dodge, Counter }

/// <summary>What became of one hit on one victim.</summary>
public record struct HitInfo(
    ActorHelper.BaseDamageFrom DamageFrom,
    Target Attacker,
    int AttackerTeam,
    Target Victim,
    float BeforeHp,
    float Damage,
    bool IsDie,
    bool IsCritical,
    bool IsWPA,
    bool IsActorAttack,
    DamageBlockType DamageBlockType)
{
    /// <param name="damage">also what a shield has taken</param>
    public HitInfo(
        ActorHelper.BaseDamageFrom damageFrom,
        Target attacker,
        int attackerTeam,
        Target victim,
        bool victimIsDead,
        float damage,
        float beforeHp,
        AttackType attackType,
        DamageBlockType damageBlockType = DamageBlockType.None)
        : this(
            damageFrom,
            attacker,
            attackerTeam,
            victim,
            beforeHp,
            damage,
            victimIsDead,
            (attackType & AttackType.CriticalAttack) != 0,
            (attackType & AttackType.WeaknessPointAttack) != 0,
            attacker.Id > 0,
            damageBlockType)
    {
    }

    /// <summary>Avoided in any way.</summary>
    public readonly bool IsBlock => DamageBlockType != DamageBlockType.None;

    /// <summary>Of an enemy: neither a broken crate nor a fallen comrade is one.</summary>
    public readonly bool IsKill => IsDie && Table.Monsters.ItemMap.ContainsKey(Victim.DataId);

    public static HitInfo NoHit(
        ActorHelper.BaseDamageFrom damageFrom, Target attacker, int attackerTeam, float beforeHp, DamageBlockType damageBlockType) =>
        new(damageFrom, attacker, attackerTeam, Target.Empty, false, 0f, beforeHp, AttackType.None, damageBlockType);
}
