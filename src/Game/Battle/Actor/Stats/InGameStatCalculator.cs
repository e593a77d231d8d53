/*
 * Works out what a live actor's stats come to at the moment of asking. Most getters hand two
 * inputs to one shared StatCalculator: the actor's own stats and the group of its external
 * sources, both fetched from actor.Info by Own and Sources on each call. Stats that come from
 * sources alone are summed straight from the group. No result is kept here, so whoever stores one
 * has to ask again after a change. CalcHitDamage and the skill methods of this class build on
 * these getters.
 */
namespace Quarnel;

/// <summary>The numbers of a live actor, and the arithmetic of a hit.</summary>
public static partial class InGameStatCalculator
{
    /// <summary>
    /// One instance serves all actors: whom a call is about comes in only through its arguments.
    /// </summary>
    private static readonly StatCalculator _statCalculator = new();

    /// <summary>
    /// The hit methods count on the difference between two types. PER takes value as the percent of
    /// the whole, so 200 with 150 gives 300; PER_ADD takes it as what comes on top, so 200 with 100
    /// gives 400.
    /// </summary>
    public static float CalcStat(float origin, float value, CalcType calcType) => StatCalculator.CalcStat(origin, value, calcType);

    /// <summary>
    /// Needs no live actor, only its data id, level and grade, so no external sources enter into
    /// it.
    /// </summary>
    public static StatContainer<ActorStatType> GetActorStatContainer(int actorDataId, int level, GradeType grade) =>
        _statCalculator.GetActorStatContainer(actorDataId, level, grade);

    public static StatContainer<ActorStatType> GetCalcActorStatContainer(IActionActor actor) =>
        _statCalculator.GetCalcActorStatContainer(Own(actor), Sources(actor));

    /// <summary>The same into a container that is at hand, in place of what it held.</summary>
    public static void FillCalcActorStatContainer(IActionActor actor, StatContainer<ActorStatType> stats) =>
        _statCalculator.FillCalcActorStatContainer(stats, Own(actor), Sources(actor));

    public static int GetMaxLevel(IActionActor actor) => _statCalculator.CalcMaxLevelStat(Own(actor), Sources(actor));

    public static int GetMaxATKCount(IActionActor actor) => _statCalculator.CalcMaxATKCountStat(Own(actor), Sources(actor));

    public static float GetBLKChance(IActionActor actor) => _statCalculator.CalcBLKChanceStat(Own(actor), Sources(actor));

    public static float GetDodgeChance(IActionActor actor) => _statCalculator.CalcDodgeChanceStat(Own(actor), Sources(actor));

    /// <summary>
    /// CalcHitDamage doesn't ask here: it reads FinalDamageUp from the attacker's stats that are
    /// handed to it, so a hit is reckoned with the numbers it was given.
    /// </summary>
    public static float GetFinalDamageUp(IActionActor actor) => _statCalculator.CalcFinalDamageUpStat(Own(actor), Sources(actor));

    /// <summary>
    /// Points, not percent. CalcHitDamage takes them off after the reduction, so 30 left of a hit
    /// against 50 points becomes -20.
    /// </summary>
    public static float GetDEFPoint(IActionActor actor) => _statCalculator.CalcDEFPointStat(Own(actor), Sources(actor));

    /// <summary>
    /// Comes first in CalcHitDamage, on the full damage and before the defence points; the other
    /// way round the same numbers would give another result.
    /// </summary>
    public static float GetDMGReduction(IActionActor actor) => _statCalculator.CalcDMGReductionStat(Own(actor), Sources(actor));

    public static float GetCriticalChance(IActionActor actor) => _statCalculator.CalcCriticalChanceStat(Own(actor), Sources(actor));

    public static float GetCriticalDamage(IActionActor actor) => _statCalculator.CalcCriticalDamageStat(Own(actor), Sources(actor));

    public static float GetWPAChance(IActionActor actor) => _statCalculator.CalcWPAChanceStat(Own(actor), Sources(actor));

    public static float GetWPADamage(IActionActor actor) => _statCalculator.CalcWPADamageStat(Own(actor), Sources(actor));

    public static float GetMoveSpeed(IActionActor actor) => _statCalculator.CalcMoveSpeedStat(Own(actor), Sources(actor));

    public static float GetMaxHp(IActionActor actor) => _statCalculator.CalcMaxHpStat(Own(actor), Sources(actor));

    /// <summary>
    /// The base that skills scale: CalcSkillDamage takes a percentage of it, so a skill of 250
    /// percent with a damage of 80 deals 200.
    /// </summary>
    public static float GetDamage(IActionActor actor) => _statCalculator.CalcDamageStat(Own(actor), Sources(actor));

    public static float GetMaxStamina(IActionActor actor) => _statCalculator.CalcMaxStaminaStat(Own(actor), Sources(actor));

    public static float GetSearchRange(IActionActor actor) => _statCalculator.CalcSearchRangeStat(Own(actor), Sources(actor));

    /// <summary>
    /// CalcHitDamage adds this to the attacker's FinalDamageUp before applying either: 20 and 30
    /// make 50 percent more, not the 56 that one after the other would give.
    /// </summary>
    public static float GetDamageTaken(IActionActor actor) => _statCalculator.CalcDamageTakenStat(Own(actor), Sources(actor));

    public static float GetCritTakenChance(IActionActor actor) => _statCalculator.CalcCritTakenChanceStat(Own(actor), Sources(actor));

    /// <summary>
    /// Own value and sources are simply added, without the calculator. A stat that isn't stored
    /// counts as 0, and the sum isn't limited here: 10 of its own with 5 and 3 from two sources is
    /// 18.
    /// </summary>
    public static float GetDRChance(IActionActor actor) =>
        Own(actor).GetValueOrDefault(ActorStatType.DRChance) + Sources(actor).GetAllValue(ExternalStatType.DRChance);

    public static float GetSPADDChance(IActionActor actor) =>
        Own(actor).GetValueOrDefault(ActorStatType.SPADDChance) + Sources(actor).GetAllValue(ExternalStatType.SPADDChance);

    /// <summary>
    /// From here on the stats come from sources alone: the actor's own container isn't looked at.
    /// </summary>
    public static float GetLifeDrain(IActionActor actor) => Sources(actor).GetAllValue(ExternalStatType.LifeDrain);

    public static float GetHpRegen(IActionActor actor) => Sources(actor).GetAllValue(ExternalStatType.HpRegen);

    public static float GetSPRChance(IActionActor actor) => Sources(actor).GetAllValue(ExternalStatType.SPRChance);

    public static float GetThorns(IActionActor actor) => Sources(actor).GetAllValue(ExternalStatType.Thorns);

    public static float GetAutoReloadChance(IActionActor actor) => Sources(actor).GetAllValue(ExternalStatType.AutoReloadChance);

    public static float GetShield(IActionActor actor) => Sources(actor).GetAllValue(ExternalStatType.Shield);

    public static float GetShieldGenerateAmount(IActionActor actor) => Sources(actor).GetAllValue(ExternalStatType.ShieldGenerateAmount);

    public static float GetShieldDurationUp(IActionActor actor) => Sources(actor).GetAllValue(ExternalStatType.ShieldDurationUp);

    public static float GetDebuffDurationReduction(IActionActor actor) => Sources(actor).GetAllValue(ExternalStatType.DebuffDurationDown);

    public static float GetFastReloadTime(IActionActor actor) => Sources(actor).GetAllValue(ExternalStatType.FastReloadTime);

    public static float GetFastInjuryStep(IActionActor actor) => Sources(actor).GetAllValue(ExternalStatType.FastInjuryStep);

    /// <summary>
    /// The share that all skills have in common. CalcSkillCooling adds CoolingActionSkill for
    /// action skills only: with 20 and 15 an action skill gets 35, another skill 20.
    /// </summary>
    public static float GetCooling(IActionActor actor) => Sources(actor).GetAllValue(ExternalStatType.Cooling);

    public static float GetCoolingActionSkill(IActionActor actor) => Sources(actor).GetAllValue(ExternalStatType.CoolingActionSkill);

    private static StatContainer<ActorStatType> Own(IActionActor actor) => actor.Info.ActorStats;

    private static StatContainerGroup<ExternalStatType, string> Sources(IActionActor actor) => actor.Info.ExternalStatGroup;
}
