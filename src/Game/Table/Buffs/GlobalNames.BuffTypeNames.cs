/*
 * Gives code a constant for each buff type that it must refer to by id. BuffInfo.BuffTypeTableData
 * uses such an id as a key into the buff type table, so a value has to match its row letter for
 * letter, and nothing here checks that it does. Being constants, the values are compiled into the
 * code that uses them, which must be rebuilt when one changes.
 */
namespace Quarnel;

/// <summary>Names from the tables that the code knows.</summary>
public static partial class GlobalNames
{
    /// <summary>Ids of <c>Table.BuffType</c>.</summary>
    public static class BuffTypeNames
    {
        public const string Immuned = "immuned";
        public const string Shield = "shield";
        /// <summary>
        /// An id of its own: compare whole ids, since this one also starts with that of Shield.
        /// </summary>
        public const string ShieldByMaxHp = "shield_by_max_hp";
        public const string Stun = "stun";
        public const string Stagger = "stagger";
        public const string DamageUp = "damage_up";
        public const string NormalSkillDamageUp = "normal_skill_damage_up";
        public const string AttackSpeedUp = "attack_speed_up";
        public const string AttackSpeedDown = "attack_speed_down";
        public const string CriticalProbabilityUp = "critical_probability_up";
        public const string CriticalDamageUp = "critical_damage_up";
        public const string Bleeding = "bleeding";
        public const string Poisoning = "poisoning";
        public const string Burning = "burning";
        public const string MoveSpeedUp = "move_speed_up";
        public const string Slow = "slow";
        public const string Thorns = "thorns";
        public const string ThornsByMaxHp = "thorns_by_max_hp";
        public const string Unstoppable = "unstoppable";
        public const string Exposed = "exposed";
        public const string Counter = "counter";
        public const string TrackerMarking = "tracker_marking";
        public const string Cleanse = "cleanse";
        public const string HealingFactor = "healing_factor";
        public const string EmptyBuff = "empty_buff";
        public const string EmptyDebuff = "empty_debuff";
        public const string Bound = "bound";
        /// <summary>
        /// The value turns the words round, so it can't be worked out from the constant's name as
        /// most others can.
        /// </summary>
        public const string DMGReduction = "reduce_damage";
        public const string Fear = "fear";
        public const string Vulnerable = "vulnerable";
        /// <summary>
        /// Written without an underscore, unlike the other ids of several words.
        /// </summary>
        public const string CDReduction = "cdreduction";
        public const string Cooling = "cooling";
        /// <summary>
        /// Not a variant that a test for Cooling would find; the two ids need separate checks.
        /// </summary>
        public const string CoolingActionSkill = "cooling_action_skill";
        public const string Invincible = "invincible";
        public const string Hide = "hide";
        public const string DodgeChanceUp = "dodge_chance_up";
        public const string Overdrive = "overdrive";
        public const string Madness = "madness";
    }
}
