/*
 * Turns the arguments for each kind of buff into a BuffInfo, without applying it to anyone. The
 * public methods choose the type, the sign of the value, the effect and its place, the end
 * condition and the extra argument, and all of them end in Make, directly or through another
 * overload. Make fills the remaining defaults and creates a new object on each call, so no state
 * is shared between buffs. Id is an alias for the type names here, not the ID of a single buff.
 */
using Id = Quarnel.GlobalNames.BuffTypeNames;

namespace Quarnel;

/// <summary>
/// The buffs that skills, modules and mutations make themselves. An effect or id that is left out is the usual one of its
/// kind.
/// </summary>
public static class BuffInfoFactory
{
    /// <summary>
    /// Immune and Unstoppable fall back to this when the caller gives no effect, while Invincible
    /// has it fixed. All three show it at ViewLocation.HP.
    /// </summary>
    public const string SpecialBuff = "effect_buff_special";
    /// <summary>
    /// Fixed for Madness and Fear, so their callers can't replace it.
    /// </summary>
    public const string SpecialDebuff = "effect_debuff_special";

    /// <summary>
    /// The fallback of both thorns buffs, but by different ways: Thorns puts it in EffectName,
    /// ThornsByMaxHp in Arg, which leaves its EffectName null.
    /// </summary>
    private const string ThornsEffect = "effect_thorns";
    /// <summary>
    /// Only for fire that is reckoned from a hit or a caster; the overload that takes the damage of
    /// a tick gets its duration from the caller.
    /// </summary>
    private const float BurningSeconds = 4f;

    /// <summary>
    /// The id renames only this buff: BuffTypeId stays Id.Madness, whatever ID the caller picks.
    /// </summary>
    public static BuffInfo Madness(float duration, string? id = null) =>
        Make(Id.Madness, id, duration, effect: SpecialDebuff, location: ViewLocation.HP);

    public static BuffInfo Hide(float duration) => Make(Id.Hide, null, duration);

    public static BuffInfo Invincible(float duration) =>
        Make(Id.Invincible, null, duration, effect: SpecialBuff, location: ViewLocation.HP);

    public static BuffInfo Cooling(float statValue, float duration) => Make(Id.Cooling, null, duration, statValue);

    public static BuffInfo CoolingActionSkill(float statValue, float duration) =>
        Make(Id.CoolingActionSkill, null, duration, statValue);

    public static BuffInfo CDReduction(float statValue, float duration) =>
        Make(Id.CDReduction, null, duration, statValue);

    public static BuffInfo Vulnerable(float duration) => Make(Id.Vulnerable, null, duration);

    public static BuffInfo Exposed(float duration) => Make(Id.Exposed, null, duration);

    public static BuffInfo Fear(float duration) =>
        Make(Id.Fear, null, duration, effect: SpecialDebuff, location: ViewLocation.HP);

    /// <summary>
    /// With the id "rage", ID is "rage" and BuffTypeId is Id.DamageUp; with none, both are
    /// Id.DamageUp. A missing effect stays null, as there is no fallback here.
    /// </summary>
    public static BuffInfo ATKDamageUp(float statValue, float duration, string? effect = null, string? id = null) =>
        Make(Id.DamageUp, id, duration, statValue, effect);

    public static BuffInfo NormalSkillDamageUp(float statValue, float duration, string? effect = null, string? id = null) =>
        Make(Id.NormalSkillDamageUp, id, duration, statValue, effect);

    public static BuffInfo ATKSpeedUp(float statValue, float duration, string? effect = null, string? id = null) =>
        Make(Id.AttackSpeedUp, id, duration, statValue, effect);

    /// <param name="statValue">by how much, above 0</param>
    public static BuffInfo ATKSpeedDown(float statValue, float duration, string? effect = null, string? id = null) =>
        Make(Id.AttackSpeedDown, id, duration, -statValue, effect);

    /// <summary>
    /// The value keeps its sign, so a reduction is given as a positive number. ATKSpeedDown
    /// differs: it negates what it gets, and 20 is stored as -20.
    /// </summary>
    public static BuffInfo DMGReduction(float statValue, float duration, string? effect = null, string? id = null) =>
        Make(Id.DMGReduction, id, duration, statValue, effect);

    public static BuffInfo Bound(float duration, string? effect = null, string? id = null) =>
        Make(Id.Bound, id, duration, effect: effect);

    public static BuffInfo Thorns(float statValue, float duration, string? effect = null, string? id = null) =>
        Make(Id.Thorns, id, duration, statValue, effect ?? ThornsEffect);

    /// <param name="statValue">in percent of the bearer's maximum HP</param>
    public static BuffInfo ThornsByMaxHp(float statValue, float duration, string? effect = null) =>
        Make(Id.ThornsByMaxHp, null, duration, statValue, arg: effect ?? ThornsEffect);

    /// <summary>
    /// The caller has no say in the duration: it is 5, and the end condition is None instead of the
    /// usual Time.
    /// </summary>
    public static BuffInfo HealingFactor(float statValue) =>
        Make(Id.HealingFactor, null, 5f, statValue, end: BuffEndConditionType.None);

    /// <summary>
    /// Stored as given, not negated as in ATKSpeedDown, so the two slowing buffs carry opposite
    /// signs for the same positive argument.
    /// </summary>
    public static BuffInfo Slow(float statValue, float duration, string? effect = null, string? id = null) =>
        Make(Id.Slow, id, duration, statValue, effect);

    /// <summary>
    /// The duration is stored whatever the end condition is. Callers that leave the condition out
    /// get Time.
    /// </summary>
    public static BuffInfo CriticalChanceUp(
        float statValue,
        float duration,
        BuffEndConditionType endConditionType = BuffEndConditionType.Time,
        string? effect = null,
        string? buffId = null) => Make(Id.CriticalProbabilityUp, buffId, duration, statValue, effect, end: endConditionType);

    /// <summary>
    /// Unlike CriticalChanceUp, this has no default end condition, so each caller must choose one.
    /// </summary>
    public static BuffInfo CriticalDamageUp(
        float statValue, float duration, BuffEndConditionType endConditionType, string? effect = null, string? buffId = null) =>
        Make(Id.CriticalDamageUp, buffId, duration, statValue, effect, end: endConditionType);

    public static BuffInfo Immune(float duration, string? effect = null, string? id = null) =>
        Make(Id.Immuned, id, duration, effect: effect ?? SpecialBuff, location: ViewLocation.HP);

    /// <summary>
    /// Takes its length from StaggerBuffType, so a change there reaches every stagger made here.
    /// </summary>
    public static BuffInfo Stagger() => Make(Id.Stagger, null, StaggerBuffType.StaggerDuration, effect: "");

    /// <param name="effectLocation">of the given effect; the usual one turns above the head</param>
    public static BuffInfo Stun(
        float duration, string? effect = null, ViewLocation effectLocation = ViewLocation.Middle, string? buffId = null) => effect == null
        ? Make(Id.Stun, buffId, duration, effect: "effect_stun_head", location: ViewLocation.Top)
        : Make(Id.Stun, buffId, duration, effect: effect, location: effectLocation);

    public static BuffInfo Cleanse(float duration, string? effect = null) =>
        Make(Id.Cleanse, null, duration, effect: effect);

    /// <param name="damage">of the hit that poisons; a tenth of it comes back each second</param>
    public static BuffInfo Poisoning(float damage) =>
        Make(Id.Poisoning, null, 12f, damage * 0.1f, "effect_debuff_poisoned", end: BuffEndConditionType.None, canOverlap: false);

    /// <summary>
    /// EffectName is fixed, and the caller's effect travels in Arg instead; passing one doesn't
    /// replace the bleeding effect. As with Poisoning, CanOverlapStatValue is false, while Make
    /// would set it to true by default.
    /// </summary>
    public static BuffInfo Bleeding(float damagePerSec, float duration, string? effect = null, string? id = null) =>
        Make(Id.Bleeding, id, duration, damagePerSec, "effect_debuff_bleeding", canOverlap: false, arg: effect);

    /// <param name="damage">of each tick</param>
    public static BuffInfo Burning(float damage, float duration, string? id = null) =>
        Make(Id.Burning, id, duration, damage, "effect_debuff_burning", end: BuffEndConditionType.None);

    /// <param name="damage">of the hit that sets fire</param>
    public static BuffInfo Burning(float damage) => Burning(damage * BurningBuffType.DamageRatio, BurningSeconds);

    /// <summary>
    /// Goes through two more overloads: the caster's damage counts as that of the hit, is
    /// multiplied by BurningBuffType.DamageRatio to get the damage of a tick, and lasts
    /// BurningSeconds.
    /// </summary>
    public static BuffInfo Burning(IActionActor caster) => Burning(caster.Info.Damage);

    /// <summary>
    /// Carries two effects: effect goes with the buff itself and may stay null, while
    /// effectOnCounter travels in Arg and falls back to "effect_counter". The chance is stored as
    /// StatValue.
    /// </summary>
    public static BuffInfo Counter(
        float drChance,
        float duration,
        string? effect = null,
        ViewLocation effectLocation = ViewLocation.Middle,
        string? effectOnCounter = null,
        string? buffId = null) =>
        Make(Id.Counter, buffId, duration, drChance, effect, effectLocation, arg: effectOnCounter ?? "effect_counter");

    /// <summary>
    /// Set up like Immune, with the same fallback effect and location; only the type differs.
    /// </summary>
    public static BuffInfo Unstoppable(float duration, string? effect = null, string? id = null) =>
        Make(Id.Unstoppable, id, duration, effect: effect ?? SpecialBuff, location: ViewLocation.HP);

    /// <param name="shieldRatio">in percent of the bearer's maximum HP</param>
    public static BuffInfo Shield(float shieldRatio, float? duration = null, string? effect = null, string? id = null) =>
        Make(Id.Shield, id, duration ?? ShieldBuffType.Duration, shieldRatio, effect ?? "effect_shield_on");

    public static BuffInfo DodgeChanceUp(float statValue, float duration) =>
        Make(Id.DodgeChanceUp, null, duration, statValue);

    /// <summary>
    /// The effect has a fixed name but no location of its own, so it gets Make's default,
    /// ViewLocation.Middle.
    /// </summary>
    public static BuffInfo Overdrive(float duration) =>
        Make(Id.Overdrive, null, duration, effect: "effect_overdrive");

    /// <summary>Does nothing by itself: somebody looks for it.</summary>
    public static BuffInfo Empty(
        string buffId,
        float duration,
        bool isDebuff,
        BuffEndConditionType endConditionType = BuffEndConditionType.Time,
        string? effect = null,
        ViewLocation effectLocation = ViewLocation.Middle) =>
        Make(isDebuff ? Id.EmptyDebuff : Id.EmptyBuff, buffId, duration, effect: effect, location: effectLocation, end: endConditionType);

    /// <summary>
    /// The single place where a BuffInfo is created, so a changed default reaches every method that
    /// leaves that argument out. Left out, the value is 0, the effect null, the location Middle,
    /// the end condition Time, and overlapping is allowed. Arg is an untyped object: the methods
    /// here put only effect names or null in it, and whoever reads it must know the type of buff.
    /// </summary>
    private static BuffInfo Make(
        string type,
        string? id,
        float duration,
        float statValue = 0f,
        string? effect = null,
        ViewLocation location = ViewLocation.Middle,
        BuffEndConditionType end = BuffEndConditionType.Time,
        bool canOverlap = true,
        object? arg = null) => new()
        {
            ID = id ?? type,
            BuffTypeId = type,
            EndConditionType = end,
            Duration = duration,
            StatValue = statValue,
            EffectName = effect,
            EffectLocation = location,
            CanOverlapStatValue = canOverlap,
            Arg = arg,
        };
}
