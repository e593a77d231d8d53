/*
 * Computes an actor's stats in two stages. GetActorStatContainer builds the own stats from the
 * actor's table row, level and grade; the Calc methods then combine such a container with what the
 * external sources add, one stat each. GetCalcActorStatContainer and FillCalcActorStatContainer do
 * so for a whole set through AddSources. The formulas take their base from the own stats and not
 * from an earlier result, so own and combined containers must be kept apart, or the sources would
 * count twice.
 */
using OwnStats = InGame.Actor.StatContainer<InGame.Actor.ActorStatType>;
using Sources = InGame.Actor.StatContainerGroup<Quarnel.ExternalStatType, string>;

namespace Quarnel;

/// <summary>An actor's numbers: its own stats and what all sources add to them. Nothing is kept, each call computes anew.</summary>
public sealed partial class StatCalculator
{
    /// <summary>The stats that an actor has by itself.</summary>
    public OwnStats GetActorStatContainer(int actorDataId, int level, GradeType grade)
    {
        // An id without a row in the actor table throws here.
        var row = Table.Actors.ItemMap[actorDataId];
        // The lower of two limits holds: the one of the grade, and the highest level that the
        // troop table knows. The list is indexed by the grade's number, so it needs an entry for
        // each grade that is passed in.
        var maxLevel = Math.Min(Table.Config.GetIntDataList("GradeMaxLevels")[(int)grade], Table.LevelTroops.MaxLevelTroop.Level);
        // Health and attack damage grow with this level, while the Level stat further down keeps
        // the plain one.
        var levelWithGrade = Table.Actors.GetLevelWithGrade(grade, level);
        // A level above the limit is only logged, and only for playable actors. It isn't cut, so
        // the stats below are computed from the level as given.
        if (maxLevel < level && row.isPlayable)
            Log.Error($"ActorDataId : {actorDataId} Level : {level} Grade : {grade} MaxLevel : {maxLevel}");

        var hp = UpgradeCalculator.CalcUpgradeValue(row.HPUpgradeValueSet, levelWithGrade);
        // Current values and their maxima start out equal, such as Hp and MaxHp. WPAChance,
        // DodgeChance and FinalDamageUp get no entry in this list, so the formulas read them with
        // GetValueOrDefault.
        var stats = new OwnStats(
        [
            (ActorStatType.ATKDamage, UpgradeCalculator.CalcUpgradeValue(row.ATKDamageUpgradeValueSet, levelWithGrade)),
            (ActorStatType.Stamina, row.Stamina),
            (ActorStatType.MaxStamina, row.Stamina),
            (ActorStatType.Hp, hp),
            (ActorStatType.MaxHp, hp),
            (ActorStatType.RcrMaxHp, hp),
            (ActorStatType.Level, level),
            (ActorStatType.MaxLevel, maxLevel),
            (ActorStatType.MoveSpeed, row.MoveSpeed),
            (ActorStatType.SearchRange, row.SearchRange),
            (ActorStatType.CriticalChance, row.CriticalChance),
            (ActorStatType.CriticalDamage, row.CriticalDamage),
            (ActorStatType.WPADamage, 100f),
            (ActorStatType.DMGReduction, row.DMGReduction),
            (ActorStatType.BLKChance, row.BLKChance),
            (ActorStatType.MaxATKCount, row.ATKCount),
            (ActorStatType.ATKCount, row.ATKCount),
            (ActorStatType.Tenacity, row.Tenacity),
            (ActorStatType.MaxTenacity, row.Tenacity),
            (ActorStatType.MaxMoveCoolTime, row.MoveCoolTime),
            (ActorStatType.MoveCoolTime, row.MoveCoolTime),
            (ActorStatType.CDReduction, 0f),
            (ActorStatType.DRChance, 0f),
            (ActorStatType.SPADDChance, 0f),
            (ActorStatType.ATKSpeed, 0f),
        ]);

        // The two tests build on each other and on the order of the enum's values: a grade above
        // Advanced passes both and gets both bonuses, while Advanced itself can only get the
        // first.
        if (grade > GradeType.Common)
            stats.AddValue(row.AdvancedStatPair.Stat, row.AdvancedStatPair.Value);
        if (grade > GradeType.Advanced)
            stats.AddValue(row.SuperiorStatPair.Stat, row.SuperiorStatPair.Value);
        return stats;
    }

    /// <summary>All stats with what the sources add: an attack takes them along to its hits.</summary>
    public OwnStats GetCalcActorStatContainer(OwnStats own, Sources external)
    {
        var stats = own.Copy();
        AddSources(stats, own, external);
        return stats;
    }

    /// <summary>The same into a container that is at hand, in place of what it held.</summary>
    public void FillCalcActorStatContainer(OwnStats stats, OwnStats own, Sources external)
    {
        // The container to fill must not be own itself: the sums would land in the base values,
        // and the next call would add the sources on top of them.
        stats.CopyFrom(own);
        AddSources(stats, own, external);
    }

    public int CalcMaxLevelStat(OwnStats own, Sources external) => (int)own.GetValueOrDefault(ActorStatType.MaxLevel);

    /// <summary>
    /// The cast cuts off the fraction: 3 attacks and 0.9 from the sources stay 3.
    /// </summary>
    public int CalcMaxATKCountStat(OwnStats own, Sources external) =>
        (int)Sum(own, ActorStatType.MaxATKCount, external, ExternalStatType.MaxATKCount);

    public float CalcBLKChanceStat(OwnStats own, Sources external) =>
        Sum(own, ActorStatType.BLKChance, external, ExternalStatType.BLKChance);

    public float CalcDodgeChanceStat(OwnStats own, Sources external) =>
        Sum(own, ActorStatType.DodgeChance, external, ExternalStatType.DodgeChance);

    public float CalcFinalDamageUpStat(OwnStats own, Sources external) =>
        Sum(own, ActorStatType.FinalDamageUp, external, ExternalStatType.FinalDamageUp);

    /// <summary>
    /// Comes from the sources alone. Like DamageTaken and CritTakenChance it isn't written by
    /// AddSources, so a combined container doesn't show it and callers have to ask here.
    /// </summary>
    public float CalcDEFPointStat(OwnStats own, Sources external) => external.GetAllValue(ExternalStatType.DEFPoint);

    public float CalcDMGReductionStat(OwnStats own, Sources external) =>
        Sum(own, ActorStatType.DMGReduction, external, ExternalStatType.DMGReduction);

    /// <summary>
    /// The joint bonus counts in full here and again in the critical damage. With 20 of its own, 5
    /// from CriticalChance and 10 from CriticalChanceAndDamage, the chance is 35.
    /// </summary>
    public float CalcCriticalChanceStat(OwnStats own, Sources external) =>
        own.GetValueOrDefault(ActorStatType.CriticalChance)
        + (external.GetAllValue(ExternalStatType.CriticalChance) + external.GetAllValue(ExternalStatType.CriticalChanceAndDamage));

    public float CalcCriticalDamageStat(OwnStats own, Sources external) =>
        own.GetValueOrDefault(ActorStatType.CriticalDamage)
        + (external.GetAllValue(ExternalStatType.CriticalDamage) + external.GetAllValue(ExternalStatType.CriticalChanceAndDamage));

    public float CalcWPAChanceStat(OwnStats own, Sources external) =>
        Sum(own, ActorStatType.WPAChance, external, ExternalStatType.WPAChance);

    public float CalcWPADamageStat(OwnStats own, Sources external) => own.GetValueOrDefault(ActorStatType.WPADamage);

    public float CalcMoveSpeedStat(OwnStats own, Sources external)
    {
        // Both bonuses are summed before they are applied, so they don't multiply each other. The
        // joint one raises the stamina as well, in CalcMaxStaminaStat.
        var faster = external.GetAllValue(ExternalStatType.PerMoveSpeed) + external.GetAllValue(ExternalStatType.PerMoveSpeedAndStamina);
        var speed = CalcStat(own.GetValueOrDefault(ActorStatType.MoveSpeed), faster, CalcType.PER_ADD);
        // Slow works on the speed that is already raised, and the lower bound keeps a strong slow
        // from turning it negative.
        return Math.Max(0f, CalcStat(speed, external.GetAllValue(ExternalStatType.Slow), CalcType.PER_MINUS));
    }

    public float CalcMaxHpStat(OwnStats own, Sources external)
    {
        var hp = CalcStat(own.GetValueOrDefault(ActorStatType.MaxHp), external.GetAllValue(ExternalStatType.PerMaxHp), CalcType.PER_ADD);
        // The final bonus is applied to the result of the first and not summed with it, so the two
        // compound.
        return CalcStat(hp, external.GetAllValue(ExternalStatType.FinalPerMaxHp), CalcType.PER_ADD);
    }

    public float CalcDamageStat(OwnStats own, Sources external) =>
        CalcStat(own.GetValueOrDefault(ActorStatType.ATKDamage), external.GetAllValue(ExternalStatType.PerATKDamage), CalcType.PER_ADD);

    public float CalcMaxStaminaStat(OwnStats own, Sources external)
    {
        var more = external.GetAllValue(ExternalStatType.PerMaxStamina) + external.GetAllValue(ExternalStatType.PerMoveSpeedAndStamina);
        return CalcStat(own.GetValueOrDefault(ActorStatType.MaxStamina), more, CalcType.PER_ADD);
    }

    public float CalcSearchRangeStat(OwnStats own, Sources external) =>
        LengthenRange(own.GetValueOrDefault(ActorStatType.SearchRange), external);

    public float CalcDamageTakenStat(OwnStats own, Sources external) => external.GetAllValue(ExternalStatType.DamageTaken);

    public float CalcCritTakenChanceStat(OwnStats own, Sources external) => external.GetAllValue(ExternalStatType.CritTakenChance);

    /// <summary>
    /// Each formula reads own and external, never stats, so the order of these lines doesn't
    /// matter.
    /// </summary>
    private void AddSources(OwnStats stats, OwnStats own, Sources external)
    {
        stats.SetValue(ActorStatType.MoveSpeed, CalcMoveSpeedStat(own, external));
        // Only the maximum is raised. Hp, Stamina and ATKCount aren't written here and keep the
        // values taken over from own.
        stats.SetValue(ActorStatType.MaxHp, CalcMaxHpStat(own, external));
        stats.SetValue(ActorStatType.MaxStamina, CalcMaxStaminaStat(own, external));
        stats.SetValue(ActorStatType.MaxATKCount, CalcMaxATKCountStat(own, external));
        stats.SetValue(ActorStatType.ATKDamage, CalcDamageStat(own, external));
        stats.SetValue(ActorStatType.CriticalChance, CalcCriticalChanceStat(own, external));
        stats.SetValue(ActorStatType.CriticalDamage, CalcCriticalDamageStat(own, external));
        stats.SetValue(ActorStatType.WPAChance, CalcWPAChanceStat(own, external));
        stats.SetValue(ActorStatType.WPADamage, CalcWPADamageStat(own, external));
        stats.SetValue(ActorStatType.DMGReduction, CalcDMGReductionStat(own, external));
        stats.SetValue(ActorStatType.BLKChance, CalcBLKChanceStat(own, external));
        stats.SetValue(ActorStatType.DodgeChance, CalcDodgeChanceStat(own, external));
        stats.SetValue(ActorStatType.FinalDamageUp, CalcFinalDamageUpStat(own, external));
        stats.SetValue(ActorStatType.SearchRange, CalcSearchRangeStat(own, external));
        // This and the next three have no Calc method of their own. The cool time reduction for
        // action skills alone, CDReductionActionSkill, is not included.
        stats.SetValue(ActorStatType.CDReduction, Sum(own, ActorStatType.CDReduction, external, ExternalStatType.CDReduction));
        stats.SetValue(ActorStatType.DRChance, Sum(own, ActorStatType.DRChance, external, ExternalStatType.DRChance));
        stats.SetValue(ActorStatType.SPADDChance, Sum(own, ActorStatType.SPADDChance, external, ExternalStatType.SPADDChance));
        // Added as a plain sum, in spite of the percentage in the source's name. The bonuses for
        // one kind of skill, such as PerNormalSkillATKSpeed, stay out.
        stats.SetValue(ActorStatType.ATKSpeed, Sum(own, ActorStatType.ATKSpeed, external, ExternalStatType.PerATKSpeed));
    }

    /// <summary>
    /// Own share and sources are simply added, without a percentage: 5 and 10 give 15.
    /// </summary>
    private static float Sum(OwnStats own, ActorStatType stat, Sources external, ExternalStatType externalStat) =>
        own.GetValueOrDefault(stat) + external.GetAllValue(externalStat);

    /// <summary>
    /// The fixed bonus goes in before the percentage, which therefore raises it too: with a range
    /// of 5 and a bonus of 1, the percentage is taken of 6.
    /// </summary>
    private static float LengthenRange(float range, Sources external) =>
        CalcStat(
            range + external.GetAllValue(ExternalStatType.NormalSkillATKRange),
            external.GetAllValue(ExternalStatType.PerNormalSkillATKRange),
            CalcType.PER_ADD);
}
